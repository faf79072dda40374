/*
 * Draws the bar above a page: back on the left, title and subtitle in the middle, menu and close
 * in a pill on the right. It keeps no state: the caller passes in what to show and handles the
 * presses. The subtitle is the connected wallet's address if there is one, else the page's domain.
 * The menu comes in as a finished element, because BrowserMenu already imports MenuButton from
 * here and an import back would form a circle.
 */
import { Icon, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import type { ReactElement } from 'react';
import { t } from '@/i18n/translator';
import { keepEnd } from '@/platform/views/keep-end';
import { getDomainFromURL } from '@/utils/links/urls';
import { Address } from '@/wallet/address/Address';
import { getFlag } from '@/wallet/config/flags';

interface BrowserNavBarProps {
  title: string;
  url: string;
  /** Of the wallet that the page is connected to. */
  connectedAddress?: string;
  /**
   * Hides the back button when false, while the column that holds it keeps its width.
   */
  canGoBack: boolean;
  /** The button that opens the menu. */
  menu: ReactElement;
  onBackPress(): void;
  onClosePress(): void;
  /** Without it, the title can't be pressed. */
  onTitlePress?(): void;
}

/**
 * Widens the touch area of the small buttons: one that is 32 high answers over 12 + 32 + 12 = 56.
 */
const hitSlop = { top: 12, bottom: 12, left: 4, right: 4 };

export function BrowserNavBar(props: BrowserNavBarProps) {
  const { title, url, connectedAddress, canGoBack, menu, onBackPress, onClosePress, onTitlePress } = props;
  // The left column is drawn even when it is empty, otherwise the title would shift as the back
  // button comes and goes. An empty title shows as '...', and an empty connectedAddress counts as
  // none.
  return (
    <View style={styles.inset}>
      <View style={styles.bar}>
        <View style={styles.side}>
          {canGoBack && (
            <TouchableOpacity
              accessibilityLabel={t('accessibility.back')}
              hitSlop={hitSlop}
              style={styles.back}
              onPress={onBackPress}
            >
              <Icon name="ic-chevron-left-16" color="buttonSecondaryForeground" />
            </TouchableOpacity>
          )}
        </View>
        <TouchableOpacity style={styles.middle} disabled={!onTitlePress} onPress={onTitlePress}>
          <Text type="label2" numberOfLines={1} textAlign="center">
            {title || '...'}
          </Text>
          <View style={styles.subtitle}>
            {connectedAddress ? <ConnectedWallet address={connectedAddress} /> : <Site url={url} />}
          </View>
        </TouchableOpacity>
        <View style={[styles.side, styles.right]}>
          <View style={styles.pill}>
            {menu}
            <View style={styles.divider} />
            <TouchableOpacity
              accessibilityLabel={t('accessibility.close')}
              hitSlop={hitSlop}
              style={styles.button}
              onPress={onClosePress}
            >
              <Icon name="ic-close-16" color="buttonSecondaryForeground" />
            </TouchableOpacity>
          </View>
        </View>
      </View>
    </View>
  );
}

function ConnectedWallet({ address }: { address: string }) {
  // The flag is worded the other way round: with address_style_nobounce on, bounceable is false.
  // The form is thus chosen here, whatever form the address came in.
  const shown = new Address(address, { bounceable: !getFlag('address_style_nobounce') });
  // Taken from the address as given and passed on to toFriendly, so that the shortened text keeps
  // the testnet mark.
  const testOnly = Address.isTestnet(address);
  return (
    <>
      <View style={styles.dot} />
      <Text type="body3" color="textSecondary" numberOfLines={1}>
        {Address.toShort(shown.toFriendly({ testOnly }))}
      </Text>
    </>
  );
}

function Site({ url }: { url: string }) {
  return (
    <>
      {url.startsWith('https') && <Icon name="ic-lock-12" color="iconSecondary" />}
      {/* A host's owner stands at its end. */}
      <Text type="body3" color="textSecondary" {...keepEnd}>
        {getDomainFromURL(url)}
      </Text>
    </>
  );
}

/**
 * The pill holds two buttons of 43 and a divider of 1, 87 in all, which fits the side width of 88.
 * Widen a button and the side must grow too, on both ends of the bar.
 */
const styles = Steezy.create(({ colors, safeArea }) => ({
  inset: { paddingTop: safeArea.top },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  // As wide as the buttons on the right, so that the title stands in the middle.
  side: { width: 88 },
  right: { alignItems: 'flex-end' },
  back: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.buttonSecondaryBackground,
  },
  middle: { flex: 1, alignItems: 'center', minHeight: 36, justifyContent: 'center' },
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.accentGreen },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    borderRadius: 16,
    backgroundColor: colors.buttonSecondaryBackground,
  },
  button: { width: 43, height: 32, alignItems: 'center', justifyContent: 'center' },
  divider: { width: 1, height: 16, backgroundColor: colors.separatorAlternate },
}));

/** The trigger of the menu, in the bar's pill. */
export function MenuButton({ onPress }: { onPress?: () => void }) {
  // Shares its size and touch area with the close button, so that the two halves of the pill
  // match. onPress is optional because BrowserMenu creates the button without one, as the child of
  // its popup.
  return (
    <TouchableOpacity
      accessibilityLabel={t('accessibility.more')}
      hitSlop={hitSlop}
      style={styles.button}
      onPress={onPress}
    >
      <Icon name="ic-ellipsis-16" color="buttonSecondaryForeground" />
    </TouchableOpacity>
  );
}
