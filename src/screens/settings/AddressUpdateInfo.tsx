/*
 * Shows the user's own address in both friendly forms, between translated paragraphs that explain
 * the change. Both forms are derived from the same raw address and differ only in the bounceable
 * flag, so they lead to the same account. Small local components give the headings, paragraphs,
 * numbered options and address boxes their look. Pressing a box copies the full address, even
 * where the middle is cut on screen.
 */
import { copyText, Screen, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { Highlight } from '@/legacy-uikit/Highlight';
import { monospace } from '@/platform/views/monospace';
import { Address } from '@/wallet/address/Address';
import { useWallet } from '@/wallet/hooks/WalletContext';

/** Explains why addresses begin with "UQ" instead of "EQ". */
export function AddressUpdateInfo() {
  const wallet = useWallet();
  // On mainnet `true` gives the "EQ" form and `false` the "UQ" form. The wallet's network goes in
  // as well, because a testnet address carries its own flag and begins differently. Without a
  // wallet there is no address, and the box falls back to an empty string.
  const toForm = (bounceable: boolean) =>
    wallet && Address.parse(wallet.address.ton.raw, { bounceable, testOnly: wallet.isTestnet }).toFriendly();

  return (
    <Screen alternateBackground>
      <Screen.Header title={t('address_update.title')} alternateBackground />
      <Screen.ScrollView withBottomInset>
        <View style={styles.content}>
          <Paragraph text={t('address_update.post_published_date')} />
          <Paragraph text={t('address_update.post_top')} />
          <Heading text={t('address_update.your_wallet')} />
          <AddressBox caption={t('address_update.old_style')} address={toForm(true)} />
          <AddressBox caption={t('address_update.new_style')} address={toForm(false)} />
          <Heading text={t('address_update.why_change')} />
          <Paragraph text={t('address_update.post_rest')} />
          <Option number={1} text={t('address_update.first_option')} />
          <Option number={2} text={t('address_update.second_option')} />
          <Paragraph text={t('address_update.post_dates')} />
        </View>
      </Screen.ScrollView>
    </Screen>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text type="label1" role="heading" style={styles.heading.static}>
    {text}
  </Text>
);

const Paragraph = ({ text }: { text: string }) => (
  <Text type="body2" color="textSecondary">
    {text}
  </Text>
);

/**
 * The text has a flexible column of its own, so its wrapped lines align beside the number and not
 * under it.
 */
const Option = ({ number, text }: { number: number; text: string }) => (
  <View style={styles.option}>
    <Paragraph text={`${number}. `} />
    <View style={styles.optionText}>
      <Paragraph text={text} />
    </View>
  </View>
);

/** What tells the two forms apart stands out. A narrow screen cuts the middle. */
function AddressBox({ caption, address = '' }: { caption: string; address?: string }) {
  // A friendly address has 48 characters, split here into 2, 42 and 4. The first two show the
  // flag. The last ones differ too, since they encode a checksum that covers the flag. The 42
  // between are the same in both forms, so they can be cut. An empty address gives three empty
  // slices.
  return (
    <Highlight
      accessibilityRole="button"
      accessibilityLabel={`${caption} ${address}`}
      style={styles.box}
      contentViewStyle={styles.boxContent}
      onPress={copyText(address)}
    >
      <Text type="body2" color="textSecondary">
        {caption}
      </Text>
      <View style={styles.address}>
        <Text color="textAccent" style={monospace}>
          {address.slice(0, 2)}
        </Text>
        <Text numberOfLines={1} style={[monospace, styles.middle.static]}>
          {address.slice(2, -4)}
        </Text>
        <Text color="textAccent" style={monospace}>
          {address.slice(-4)}
        </Text>
      </View>
    </Highlight>
  );
}

/**
 * Only `middle` may shrink. React Native's default is not to, so the accented ends keep their full
 * width in the row.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  content: { gap: 12, paddingHorizontal: 16 },
  heading: { marginTop: 12 },
  box: { borderRadius: corners.medium, backgroundColor: colors.fieldBackground, overflow: 'hidden' },
  boxContent: { gap: 4, paddingVertical: 12, paddingHorizontal: 16 },
  address: { flexDirection: 'row' },
  middle: { flexShrink: 1 },
  option: { flexDirection: 'row' },
  optionText: { flex: 1 },
}));
