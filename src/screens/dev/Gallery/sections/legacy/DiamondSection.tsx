/*
 * Draws a large diamond for each value of AccentKey with its translated name, then two small ones
 * that are given an nftIcon.
 */
import { t } from '@/i18n/translator';
import { AccentKey, Steezy, Text, TonDiamondIcon, View } from '@/legacy-uikit';

/** Stands in for an NFT's drawing. */
const drawing = `data:image/svg+xml,${encodeURIComponent(
  '<svg viewBox="0 0 10 10"><path fill="#FA5AAF" d="M5 2 8 5 5 8 2 5z"/><circle fill="#000" cx="5" cy="5" r="1"/></svg>',
)}`;

/**
 * The accent's value is also the end of its translation key, so a new accent needs a matching
 * entry under appearance_accent_name.
 */
export function DiamondSection() {
  return (
    <View style={styles.grid}>
      {Object.values(AccentKey).map((id) => (
        <View key={id}>
          <TonDiamondIcon id={id} size={108} rounded={false} />
          <Text variant="body3">{t(`appearance_accent_name.${id}`)}</Text>
        </View>
      ))}
      <TonDiamondIcon id={AccentKey.flamingo} size={44} nftIcon={{ uri: drawing }} />
      <TonDiamondIcon id={AccentKey.sky} size={44} nftIcon={{ uri: '' }} disabled />
    </View>
  );
}

const styles = Steezy.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
