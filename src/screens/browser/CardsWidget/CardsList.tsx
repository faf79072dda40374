/*
 * Lists payment cards, with a tile that shows each card's last four digits. Accounts are flattened
 * into one row per card, carrying the account's balance in TON and its fiat value. Pressing any
 * row opens the same web view, without telling it which card was pressed.
 */
import { Icon, List, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { useFonts } from 'expo-font';
import { useNavigation } from '@/navigation/useNavigation';
import { monoFonts } from '@/shared/components/mono-fonts';
import { useGetTokenPrice } from '@/shared/tokens/useTokenPrice';
import { formatter } from '@/utils/amounts/formatter';
import { isIOS } from '@/utils/appearance/scaling';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { type CardAccount, CardKind } from '@/wallet/managers/CardsManager';
import { getColorByFourDigits } from './tile-color';

/** A row for each card; those of one account show its balance. */
export function CardsList({ accounts }: { accounts: CardAccount[] }) {
  const nav = useNavigation();
  const getPrice = useGetTokenPrice();
  // The result is ignored, so the list doesn't wait for the fonts of the tiles.
  useFonts(monoFonts);
  // The amounts are worked out once per account and copied to its cards: an account of 5 TON with
  // two cards gives two rows of 5 TON each, so the rows can't be added up. An account without
  // cards gives no row.
  const rows = accounts.flatMap(({ balance, cards }) => {
    const amount = formatter.fromNano(balance);
    return cards.map((card) => ({ ...card, amount, fiat: getPrice('ton', amount).formatted.totalFiat }));
  });
  return (
    <>
      <List indent={false}>
        {rows.map(({ lastFourDigits, kind, amount, fiat }) => (
          <List.Item
            key={lastFourDigits}
            leftContent={<CardTile digits={lastFourDigits} isVirtual={kind === CardKind.VIRTUAL} />}
            title={`Card *${lastFourDigits}`}
            subtitle={capitalizeFirstLetter(kind)}
            value={`${amount} TON`}
            subvalue={fiat}
            onPress={() => nav.push('HoldersWebView', {})}
          />
        ))}
      </List>
      <Spacer y={16} />
    </>
  );
}

/**
 * The background is computed from the digits, so it needs no stored colour. Virtual cards also get
 * a cloud in the corner.
 */
function CardTile({ digits, isVirtual }: { digits: string; isVirtual: boolean }) {
  return (
    <View style={[styles.tile, { backgroundColor: getColorByFourDigits(digits) }]}>
      <Text color="constantWhite" style={digitsStyle}>
        {digits}
      </Text>
      {isVirtual && (
        <View style={styles.cloud}>
          <Icon name="ic-cloud-12" color="constantWhite" />
        </View>
      )}
    </View>
  );
}

const digitsStyle = {
  fontFamily: isIOS ? 'SFMono-Bold' : 'RobotoMono-Bold',
  fontSize: 8.5,
  lineHeight: 10,
} as const;

/**
 * The cloud is positioned absolutely, which keeps the digits centred whether it is there or not.
 */
const styles = Steezy.create({
  tile: { width: 30, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  cloud: { position: 'absolute', right: 2, bottom: 2 },
});
