/*
 * Prints one sample line for each text variant, set in that variant and naming its font, size and
 * line height.
 */
import { Steezy, View } from '@verdane/uikit';
import { Text, textVariants } from '@/legacy-uikit/Text';
import { DevScreen } from './DevScreen';

/**
 * Object.keys yields plain strings, so the cast restores the variant names for the lookup below.
 */
const variants = Object.keys(textVariants) as (keyof typeof textVariants)[];

export const DevText = () => (
  <DevScreen title="Typography">
    {variants.map((variant) => {
      const { fontFamily, fontSize, lineHeight } = textVariants[variant];
      return (
        <View key={variant} style={styles.sample}>
          <Text variant={variant}>{`${variant} - ${fontFamily}/${fontSize}/${lineHeight}`}</Text>
        </View>
      );
    })}
  </DevScreen>
);

const styles = Steezy.create({ sample: { marginHorizontal: 12, marginBottom: 16 } });
