/*
 * Shows a token as a short list: an optional name row with the picture, then the identifier row
 * with a copy icon. The copy icon is only a picture, so a tap works through the row's `onPress`,
 * which the caller supplies.
 */
import { Icon, Picture, Steezy, View } from '@verdane/uikit';
import { List } from '@/legacy-uikit/List/List';

interface Row {
  label: string;
  text?: string;
  onPress?(): void;
}

interface TokenIdentityProps {
  /** Left out without a text. */
  name: Row;
  /**
   * Unlike the name, this row is drawn even without a text.
   */
  id: Row;
  image?: string | null;
  isRound?: boolean;
}

/** A token's name with its picture, over its identifier. */
export function TokenIdentity({ name, id, image, isRound }: TokenIdentityProps) {
  return (
    <List compact={false}>
      {!!name.text && (
        <List.Item
          title={name.label}
          subtitle={name.text}
          onPress={name.onPress}
          value={<Picture uri={image || undefined} style={[styles.picture, isRound && styles.round]} />}
        />
      )}
      <List.Item
        title={id.label}
        subtitle={id.text}
        onPress={id.onPress}
        value={
          <View style={styles.copy}>
            <Icon name="ic-copy-16" color="iconSecondary" />
          </View>
        }
      />
    </List>
  );
}

/**
 * `round` is half of the 40 point side, which makes a circle. It comes after `picture` in the
 * style array, so its radius replaces the 8.
 */
const styles = Steezy.create({
  picture: { width: 40, height: 40, borderRadius: 8 },
  round: { borderRadius: 20 },
  copy: { margin: 4 },
});
