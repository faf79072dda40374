/*
 * Shows a centred title over a caption; the title takes presses through the optional
 * `onTitlePress`, and `suppressHighlighting` keeps it from lighting up when pressed.
 */
import { Spacer, Text, View } from '@verdane/uikit';

interface StepHeadingProps {
  title: string;
  caption: string;
  onTitlePress?(): void;
}

export function StepHeading({ title, caption, onTitlePress }: StepHeadingProps) {
  return (
    <View>
      <Text role="heading" type="h2" textAlign="center" suppressHighlighting onPress={onTitlePress}>
        {title}
      </Text>
      <Spacer y={4} />
      <Text color="textSecondary" textAlign="center">
        {caption}
      </Text>
    </View>
  );
}
