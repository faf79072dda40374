/*
 * Draws a card whose single button opens the appearance screen with this item's address as the
 * selected accent. The item gives an accent id and the id gives the colours, which also paint the
 * button, so the user sees the accent before choosing it.
 */
import { Steezy, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Icon } from '@/legacy-uikit/icons/Icon';
import type { LegacyIconNames } from '@/legacy-uikit/icons/icons';
import { Text } from '@/legacy-uikit/Text';
import { AppearanceAccents, getAccentIdByDiamondsNFT } from '@/legacy-uikit/theme/accents';
import { openAppearance } from '@/navigation/routes/open';
import type { OldNftItem } from '@/shared/collectibles/OldNftItem';

/** Offers the colours of a diamond. */
export function TonDiamondFeature({ nft }: { nft: OldNftItem }) {
  // The colours are destructured at once, so the id must have an entry in `AppearanceAccents`. The
  // screen mounts this card only for items that pass its check for diamonds.
  const { colors } = AppearanceAccents[getAccentIdByDiamondsNFT(nft)];
  return (
    <View style={styles.card}>
      <Text role="heading" variant="label1">
        {t('nft_features')}
      </Text>
      <Text variant="body2" color="foregroundSecondary">
        {t('nft_diamonds_description')}
      </Text>
      <View style={styles.badges}>
        <FeatureButton
          iconName="ic-appearance-16"
          title={t('nft_change_theme')}
          color={colors.accentPrimary}
          highlightColor={colors.accentPrimaryLight}
          onPress={() => openAppearance({ selectedAccentNFTAddress: nft.address })}
        />
      </View>
    </View>
  );
}

interface FeatureButtonProps {
  title: string;
  iconName: LegacyIconNames;
  color: string;
  highlightColor: string;
  onPress(): void;
}

/**
 * The accent lies on the outer view and the press colour on `Highlight` within it, so the pill
 * keeps its colour at rest.
 */
const FeatureButton = ({ title, iconName, color, highlightColor, onPress }: FeatureButtonProps) => (
  <View style={[styles.pill, { backgroundColor: color }]}>
    <Highlight highlightColor={highlightColor} onPress={onPress}>
      <View style={styles.pillContent}>
        <Icon name={iconName} color="buttonPrimaryForeground" />
        <Text variant="label2" color="buttonPrimaryForeground">
          {title}
        </Text>
      </View>
    </Highlight>
  </View>
);

/**
 * The pill's radius of 18 is half its height of 36, which makes the ends full half circles.
 * `overflow` cuts the highlight to that shape; without it a press would show square corners.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  card: {
    gap: 4,
    marginBottom: 16,
    padding: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContent,
  },
  badges: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12 },
  pill: { borderRadius: 18, overflow: 'hidden' },
  pillContent: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 10,
    paddingRight: 16,
  },
}));
