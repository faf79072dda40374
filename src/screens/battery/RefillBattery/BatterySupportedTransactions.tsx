/*
 * Lists the kinds of transaction the battery supports with the charges that each one costs. When
 * editable, the rows are switches under a heading; otherwise they are plain items. A switch keeps
 * no state of its own: its value is read from the battery's state, and a change goes to the
 * wallet's battery.
 */
import { List, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { SwitchItem } from '@/legacy-uikit/List/SwitchItem';
import { capitalizeFirstLetter } from '@/utils/texts/text';
import { useWallet } from '@/wallet/hooks/WalletContext';
import { useBatteryState } from '@/wallet/hooks/wallet-state';
import { countChargesPerAction, supportedTransactions } from './supported-transactions';

/** What the battery pays for, and what that costs. An empty battery offers no choice. */
export function BatterySupportedTransactions({ editable }: { editable: boolean }) {
  const wallet = useWallet();
  const enabled = useBatteryState((state) => state.supportedTransactions);

  return (
    <>
      {editable && (
        <View style={styles.heading}>
          <Text role="heading" type="h2" textAlign="center">
            {t('battery.transactions.settings')}
          </Text>
          <Spacer y={4} />
          <Text color="textSecondary" textAlign="center">
            {t('battery.transactions.description')}
          </Text>
        </View>
      )}
      <List>
        {supportedTransactions.map(({ kind, type }) => {
          // `kind` names the row and is the key for its cost and its switch, while `type` just
          // picks the noun used in the subtitle.
          const title = capitalizeFirstLetter(t(`battery.transactions.types.${kind}`));
          const count = countChargesPerAction(kind);
          const subtitle = t('battery.transactions.charges_per_action', {
            count,
            transactionName: t(`battery.transactions.type.${type}`),
          });
          // Both branches carry the same key, title and subtitle, so the costs can be read in
          // either mode.
          return editable ? (
            <SwitchItem
              key={kind}
              title={title}
              subtitle={subtitle}
              value={enabled[kind]}
              onChange={(value) => wallet?.battery.setSupportedTransaction(kind, value)}
            />
          ) : (
            <List.Item key={kind} title={title} subtitle={subtitle} />
          );
        })}
      </List>
    </>
  );
}

const styles = Steezy.create({ heading: { paddingHorizontal: 32, paddingBottom: 32 } });
