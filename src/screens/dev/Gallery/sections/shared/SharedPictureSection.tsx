/*
 * Gathers icon buttons, staking icons, a QR code, a chart, a remote picture, skeletons and tabs in
 * one column. Everything is drawn from constants and the section holds no state. The scrolling
 * tabs are drawn in place, while the collapsing ones are handed to SampleItem as a component,
 * since they take a whole screen and need an onClose.
 */
import { List, Steezy, View } from '@verdane/uikit';
import { Chart, IconButton, IconButtonList, Skeleton } from '@/legacy-uikit';
import { QRCode } from '@/legacy-uikit/QRCode/QRCode';
import { ProxyImage } from '@/shared/components/images/ProxyImage';
import { SwapIcon } from '@/shared/components/SwapIcon';
import { StakedTonIcon } from '@/shared/staking/StakedTonIcon';
import { SampleItem } from '../SampleItem';
import { CollapsingTabsSample, ScrollingTabsSample } from './CollapsingTabsSample';

/**
 * The position in the array becomes x, so the points run from (0, 3) to (7, 9).
 */
const points = [3, 5, 4, 8, 6, 7, 11, 9].map((y, x) => ({ x, y }));

export function SharedPictureSection() {
  // The buttons cover an icon given by name, an icon given as an element, and the disabled state.
  // The second staking icon has no size, so it shows the default.
  return (
    <View style={styles.column}>
      <IconButtonList>
        <IconButton title="Send" iconName="ic-arrow-up-28" />
        <IconButton title="Swap" icon={<SwapIcon animated />} />
        <IconButton title="Buy or sell" iconName="ic-plus-28" disabled />
      </IconButtonList>
      <View style={styles.row}>
        <StakedTonIcon size="xsmall" pool={{ implementation: 'tf' }} />
        <StakedTonIcon pool={{ implementation: 'whales' }} />
        <StakedTonIcon size="medium" pool={{ implementation: 'tf' }} />
        <StakedTonIcon size="large" pool={{ implementation: 'liquidTF' }} />
      </View>
      <View style={styles.row}>
        <QRCode value="ton://transfer/verdane.ton" size={120} />
        <Chart points={points} width={96} height={48} />
        <ProxyImage
          uri="https://verdane.test/localnet/pictures/tile-coins-140.svg"
          resize={44}
          accessibilityLabel=""
          style={styles.picture}
        />
      </View>
      <View style={styles.row}>
        <Skeleton.Line />
        <Skeleton.Line width={100} height={28} />
        <Skeleton.LineOpacity width={60} />
      </View>
      <Skeleton.List />
      <ScrollingTabsSample />
      <List indent={false}>
        <SampleItem title="Tabs under a collapsing header" Sample={CollapsingTabsSample} />
      </List>
    </View>
  );
}

/**
 * A radius of 22 is half of 44 and makes the picture round; its side matches the resize value
 * asked for above.
 */
const styles = Steezy.create({
  column: { gap: 24 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  picture: { width: 44, height: 44, borderRadius: 22 },
});
