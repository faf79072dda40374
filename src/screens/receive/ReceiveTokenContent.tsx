/*
 * Lays out the body of a receive screen: heading, white card with the QR code and the full
 * address, then the copy and share buttons. The caller decides on texts, logo and code content,
 * while the watch-only tag depends on the wallet from context. The address serves for display,
 * copying and sharing; the QR code may hold a different text, such as a transfer link.
 */
import { Button, copyText, Icon, Spacer, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import type { ReactElement } from 'react';
import { t } from '@/i18n/translator';
import { Tag } from '@/legacy-uikit/Tag';
import { WholeAddress } from '@/shared/components/WholeAddress';
import { UnverifiedTokenLabel } from '@/shared/tokens/UnverifiedTokenLabel';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { ReceiveQRCode } from './ReceiveQRCode';
import { useShare } from './useShare';

interface ReceiveTokenContentProps {
  /** Shown, copied and shared. */
  address: string;
  /** The text of the QR code; the address if absent. */
  qrAddress?: string;
  /**
   * Drawn over the centre of the code. Its presence also raises the error correction from medium
   * to quartile, which makes up for the modules it hides.
   */
  logo?: ReactElement;
  title: string;
  description: string;
  isUnverified?: boolean;
  /**
   * Multiplies the preferred module size of 8. If the code is drawn with cells of 10, a scale of 1
   * shrinks it to 80% of its square; with cells of 8 or less, it fills the square and grows no
   * further.
   */
  qrCodeScale: number;
}

export function ReceiveTokenContent(props: ReceiveTokenContentProps) {
  // The default applies when qrAddress is undefined, so a plain address code needs no second
  // property.
  const { address, qrAddress = address, logo, title, description, qrCodeScale } = props;
  const wallet = useWallet();
  const share = useShare(address);
  // One handler for two places: tapping the address in the card and pressing the copy button do
  // the same.
  const copy = copyText(address, t('address_copied'));

  return (
    <View style={styles.content}>
      <View style={styles.intro}>
        <Text role="heading" type="h3" textAlign="center">
          {title}
        </Text>
        <Text type="body1" color="textSecondary" textAlign="center">
          {description}
        </Text>
        {props.isUnverified && (
          <View style={styles.mark}>
            <UnverifiedTokenLabel />
          </View>
        )}
      </View>

      <View style={styles.card}>
        <ReceiveQRCode value={qrAddress} logo={logo} scale={qrCodeScale} />
        <TouchableOpacity accessibilityHint={t('receiveModal.copy')} onPress={copy}>
          <WholeAddress address={address} fontSize={16} color="constantBlack" textAlign="center" />
        </TouchableOpacity>
        {wallet?.isWatchOnly && (
          <View style={styles.tag}>
            <Tag type="warningLight" withLeftSpacing={false}>
              {t('watch_only')}
            </Tag>
          </View>
        )}
      </View>

      <View style={styles.buttons}>
        <Button
          size="medium"
          color="secondary"
          title={t('receiveModal.copy')}
          leftContent={<Icon name="ic-copy-16" color="buttonSecondaryForeground" />}
          onPress={copy}
        />
        <Spacer x={12} />
        <Button
          size="icon"
          color="secondary"
          icon={<Icon name="ic-share-16" color="buttonSecondaryForeground" />}
          accessibilityLabel={t('receiveModal.share')}
          buttonStyle={styles.share.static}
          onPress={share}
        />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors }) => ({
  content: { alignItems: 'center', paddingBottom: 32 },
  intro: { maxWidth: 390, gap: 4, paddingTop: 24, paddingBottom: 32, paddingHorizontal: 32 },
  mark: { alignItems: 'center' },
  card: {
    width: 296,
    alignItems: 'center',
    paddingBottom: 24,
    borderRadius: 20,
    backgroundColor: colors.constantWhite,
  },
  tag: { marginTop: 12 },
  buttons: { flexDirection: 'row', marginTop: 16 },
  share: { width: 48, height: 48, borderRadius: 24 },
}));
