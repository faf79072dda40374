/*
 * Lists sample pages that open from their rows, and below them a long text cut to two lines.
 */
import { List, ShowMore, useTheme } from '@verdane/uikit';
import { SampleItem } from './SampleItem';
import { FormSample } from './screens/FormSample';
import { ListSample } from './screens/ListSample';
import { SectionSample } from './screens/SectionSample';

/**
 * Repeated three times to run past the two lines allowed below; a text that fits would leave
 * nothing to expand.
 */
const text =
  'A text that needs more lines than it is given ends in a link, which shows the rest of it. '.repeat(3);

export function ScreenSection() {
  // Passed as the gradient colour so that the fade over the cut text matches the page behind it.
  const { backgroundPage } = useTheme();
  return (
    <>
      <List indent={false}>
        <SampleItem title="A large header over a long list" Sample={ListSample} />
        <SampleItem title="A header over sections" Sample={SectionSample} />
        <SampleItem title="A see-through header and buttons" Sample={FormSample} />
      </List>
      <ShowMore text={text} maxLines={2} gradientColor={backgroundPage} />
    </>
  );
}
