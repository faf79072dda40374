/*
 * Lays out the connected apps as a grid of icons with names, or a message when there are none. A
 * tap goes to openApp; a long press asks first and disconnects the app after a yes. The list comes
 * from the caller and nothing is removed from it here, so a cell goes when the caller passes a
 * list without it.
 */
import { FastImage, Steezy, Text, TouchableOpacity, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { alerts } from '@/platform/system/alerts';
import type { ConnectedApp } from '@/tonconnect/connected-apps/records';
import { TonConnect } from '@/tonconnect/TonConnect';
import { IsTablet, TabletMaxWidth } from '@/utils/appearance/layout';
import { deviceWidth } from '@/utils/appearance/scaling';
import { toShortName } from '@/utils/texts/text';
import { openApp } from '../parts/openApp';

const APPS_ITEMS_IN_ROW = IsTablet ? 6 : 4;
const GAP = 4;
const gridWidth = IsTablet ? TabletMaxWidth : deviceWidth;
/**
 * The 24 is the grid's padding of 12 on both sides. On a phone 390 wide, (390 - 24 - 12) / 4 =
 * 88.5, so four cells and three gaps fill the row exactly. Change the padding in the styles and
 * this must change too, or the last cell may wrap.
 */
const cellWidth = (gridWidth - 24 - GAP * (APPS_ITEMS_IN_ROW - 1)) / APPS_ITEMS_IN_ROW;

/**
 * Cancel has no handler, so closing the alert that way leaves the connection as it is.
 */
function askToRemove({ name, url }: ConnectedApp) {
  alerts.show(t('browser.remove_alert.title', { name: toShortName(name) }), undefined, [
    { text: t('cancel'), style: 'cancel' },
    {
      text: t('browser.remove_alert.approve_button'),
      style: 'destructive',
      // The url tells the apps apart, here as in the grid's keys.
      onPress: () => TonConnect.disconnect(url),
    },
  ]);
}

/** A tap opens an app, a long press removes it. */
export function ConnectedApps({ connectedApps }: { connectedApps: ConnectedApp[] }) {
  // Returned outside the grid, so that its flex can fill the height and centre the text.
  if (connectedApps.length === 0) return <NoApps />;
  return (
    <View style={styles.grid}>
      {connectedApps.map((app) => (
        <AppItem key={app.url} app={app} />
      ))}
    </View>
  );
}

function NoApps() {
  return (
    <View style={styles.empty}>
      <Text role="heading" type="h2" textAlign="center">
        {t('browser.connected_empty_title')}
      </Text>
      <Text color="textSecondary" textAlign="center">
        {t('browser.connected_empty_text')}
      </Text>
    </View>
  );
}

/**
 * A screen reader can't easily make a long press, so the same question is also offered as a named
 * accessibility action. An app without an icon keeps its tinted box, and the names stay in line.
 */
function AppItem({ app }: { app: ConnectedApp }) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityActions={[{ name: 'longpress', label: t('browser.remove_alert.approve_button') }]}
      onAccessibilityAction={() => askToRemove(app)}
      style={styles.cell}
      onPress={() => openApp(app)}
      onLongPress={() => askToRemove(app)}
    >
      <View style={styles.iconBox}>{!!app.icon && <FastImage source={app.icon} style={styles.icon} />}</View>
      <Text type="body3" numberOfLines={1} textAlign="center">
        {app.name}
      </Text>
    </TouchableOpacity>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    width: '100%',
    maxWidth: gridWidth,
    alignSelf: 'center',
    columnGap: GAP,
    paddingHorizontal: 12,
    paddingTop: 8,
  },
  cell: { width: cellWidth, alignItems: 'center', gap: 8, paddingVertical: 8, paddingHorizontal: 4 },
  iconBox: {
    width: 64,
    height: 64,
    borderRadius: corners.medium,
    overflow: 'hidden',
    backgroundColor: colors.backgroundContentTint,
  },
  icon: { width: '100%', height: '100%' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 32 },
}));
