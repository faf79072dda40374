/*
 * Links a segmented control to a step indicator, so that choosing a segment moves the steps, and
 * shows a table of paragraphs below.
 */
import { SegmentedControl, Spacer, StepIndicator, Table } from '@verdane/uikit';
import { useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';

const paragraphs = [
  'A short paragraph.',
  'A paragraph with more text than one line holds, so that it wraps beside its bullet.',
];
const items = ['First', 'The second', '3'];

export function SegmentSection() {
  const [index, setIndex] = useState(0);
  const pageOffset = useSharedValue(0);

  // The control gets the new index at once, while the indicator's offset is animated towards the
  // same number: going from 0 to 2, it passes through 1 on the way.
  const select = (next: number) => {
    setIndex(next);
    pageOffset.set(withTiming(next));
  };

  return (
    <>
      <SegmentedControl items={items} index={index} onChange={select} />
      <Spacer y={16} />
      <StepIndicator steps={items.length} pageOffset={pageOffset} offsetInterval={1} />
      <Spacer y={16} />
      <Table>
        {paragraphs.map((paragraph) => (
          <Table.Paragraph key={paragraph}>{paragraph}</Table.Paragraph>
        ))}
      </Table>
    </>
  );
}
