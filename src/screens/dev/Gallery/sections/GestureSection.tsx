/*
 * Collects samples that react to a slide, open a full page or block the app for a while. The
 * counter under the sliders goes up with each completed slide of the enabled one.
 */
import { BlockingLoader, List, SlideButton, Spacer, Text } from '@verdane/uikit';
import { useState } from 'react';
import { DevSheetPaths } from '../../Sheets/routes';
import { StepsSample } from './pager/StepsSample';
import { TabsSample } from './pager/TabsSample';
import { SampleItem } from './SampleItem';

export function GestureSection() {
  const [slides, setSlides] = useState(0);

  // Nothing cancels the timer when the section unmounts, so the loader still goes away after 3000
  // ms. The hide function is passed bare and therefore runs without BlockingLoader as its
  // receiver.
  const block = () => {
    BlockingLoader.show();
    setTimeout(BlockingLoader.hide, 3000);
  };

  return (
    <>
      <SlideButton text="Slide to confirm" onSuccessSlide={() => setSlides((count) => count + 1)} />
      <Spacer y={8} />
      <SlideButton text="Disabled" disabled onSuccessSlide={() => {}} />
      <Text textAlign="center" color="textSecondary">{`Confirmed ${slides}×`}</Text>
      <List indent={false}>
        <SampleItem title="Pages below a common header" Sample={TabsSample} />
        <SampleItem title="A flow of steps" Sample={StepsSample} />
        <List.Item title="Stories" navigate={DevSheetPaths.Stories} chevron />
        <List.Item title="Block the app for 3 seconds" onPress={block} />
      </List>
    </>
  );
}
