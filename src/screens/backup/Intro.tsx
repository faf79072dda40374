import { Spacer, Steezy, Text, View } from '@verdane/uikit';

interface IntroProps {
  title: string;
  caption: string;
  /** Smaller type, for low screens. */
  isCompact?: boolean;
}

/** The centred title and caption that each step of a backup begins with. */
export function Intro({ title, caption, isCompact }: IntroProps) {
  return (
    <View style={styles.intro}>
      <Text type={isCompact ? 'h3' : 'h2'} role="heading" textAlign="center">
        {title}
      </Text>
      <Spacer y={4} />
      <Text type={isCompact ? 'body2' : 'body1'} color="textSecondary" textAlign="center">
        {caption}
      </Text>
    </View>
  );
}

const styles = Steezy.create({ intro: { paddingHorizontal: 16 } });
