/*
 * Asks for confirmation to renew a set of expiring domains, and shows the amount, the number of
 * recipients and the fee before it starts. Addresses reported as renewed are collected while the
 * run goes on, and they drive the progress button. If the run fails, they are taken off the list,
 * so that the next confirmation covers, and prices, just the remainder.
 */
import { copyText, List, Modal, Text } from '@verdane/uikit';
import { useEffect, useState } from 'react';
import { t } from '@/i18n/translator';
import { openSheet } from '@/navigation/navigation';
import { ActionFooter } from '@/shared/signing/ActionFooter/ActionFooter';
import { useActionFooter } from '@/shared/signing/ActionFooter/useActionFooter';
import { useFiatValue } from '@/shared/tokens/useTokenPrice';
import { Toast } from '@/store/toast';
import { asNanoAmount } from '@/utils/amounts/amount';
import { CryptoCurrencies } from '@/utils/amounts/currencies';
import { formatter } from '@/utils/amounts/formatter';
import { fromNano } from '@/utils/amounts/units';
import { useUnmountSignal } from '@/utils/hooks/useUnmountSignal';
import type { ExpiringDomain } from '@/wallet/indexer/replies/dns';
import type { Wallet } from '@/wallet/Wallet';
import { RENEWAL_AMOUNT } from './domain-orders';
import { FeeRow } from './FeeRow';
import { RenewAllProgressButton } from './RenewAllProgressButton';
import { estimateRenewalFee, renewAll } from './renewAll';

interface ConfirmRenewAllParams {
  wallet: Wallet;
  domains: readonly ExpiringDomain[];
}

export const openConfirmRenewAllDomains = (wallet: Wallet, domains: readonly ExpiringDomain[]) =>
  openSheet({
    path: 'ConfirmRenewAll',
    component: ConfirmRenewAllDomains,
    params: { wallet, domains },
  });

/**
 * The result has three states: undefined while the first estimate runs, null when an estimate
 * failed, and otherwise the fee. FeeRow shows a placeholder for the first.
 */
function useRenewalFee(wallet: Wallet, domains: readonly string[]) {
  const [fee, setFee] = useState<bigint | null>();
  // The caller may build a new array at each render. A joined string compares by value, so the
  // estimate is repeated when the addresses change and not at every render.
  const key = domains.join();
  useEffect(() => {
    // Keeps a slow estimate for an earlier list from overwriting the fee of the current one.
    let isCurrent = true;
    const show = (estimated: bigint | null) => isCurrent && setFee(estimated);
    estimateRenewalFee(wallet, key.split(',')).then(show, () => show(null));
    return () => {
      isCurrent = false;
    };
  }, [wallet, key]);
  return fee;
}

function ConfirmRenewAllDomains({ wallet, domains }: ConfirmRenewAllParams) {
  const { footerRef, onConfirm } = useActionFooter(wallet);
  const untilClosed = useUnmountSignal();
  // Grows over all tries and holds no address twice, since its length is the progress shown
  // against the full number of domains.
  const [renewed, setRenewed] = useState<readonly string[]>([]);
  // The list a running renewal was confirmed for; undefined when none is running or the last one
  // failed.
  const [confirmed, setConfirmed] = useState<readonly string[]>();
  // A second try is for what the first has left.
  const left = domains
    .map(({ dns_item }) => dns_item.address)
    .filter((address) => !renewed.includes(address));
  // While a run goes on, the confirmed list keeps the amount and fee still, although left shrinks
  // with each renewal. Take 10 domains of which 4 are renewed before a failure: the sheet shows 10
  // throughout the run, then 6 for the second try.
  const due = confirmed ?? left;
  const fee = useRenewalFee(wallet, due);
  const count = due.length;
  // Multiplied as whole nanotons before the conversion, so no rounding enters the total.
  const total = fromNano(asNanoAmount(RENEWAL_AMOUNT * BigInt(count)));
  const amount = formatter.format(total, { currency: 'TON', currencySeparator: 'wide' });
  const fiat = useFiatValue(CryptoCurrencies.Ton, total);
  const recipients = t('dns_addresses', { count });

  const confirm = onConfirm(async ({ startLoading }) => {
    // Set before the first renewal can be reported, or the amount would start to fall while the
    // user watches.
    setConfirmed(left);
    try {
      await renewAll(wallet, left, {
        signal: untilClosed.current,
        onStart: startLoading,
        // An interrupted try goes on telling, beside the second.
        onRenewed: (address) => setRenewed((current) => [...new Set([...current, address])]),
      });
    } catch (error) {
      // Returns the sheet to what is left, then throws on so that the footer's handler learns of
      // the failure. After a success the list stays, and the amount doesn't drop to zero.
      setConfirmed(undefined);
      throw error;
    }
  });

  return (
    <Modal>
      <Modal.Header title={t('confirm_renew_all_domains_title')} />
      <Modal.Content>
        <List>
          <List.Item
            title={<Text color="textSecondary">{t('txActions.amount')}</Text>}
            value={amount}
            subvalue={`≈ ${fiat.formatted.totalFiat}`}
            onPress={copyText(amount)}
          />
          <List.Item
            title={<Text color="textSecondary">{t('txActions.signRaw.recipient')}</Text>}
            value={recipients}
            onPress={copyText(recipients)}
          />
          <FeeRow fee={fee} />
        </List>
      </Modal.Content>
      <Modal.Footer>
        <ActionFooter
          ref={footerRef}
          redirectToActivity={false}
          loader={<RenewAllProgressButton renewed={renewed.length} total={domains.length} />}
          onPressConfirm={confirm}
          responseOptions={{ onDone: () => Toast.show(t('domains_renewed')) }}
        />
      </Modal.Footer>
    </Modal>
  );
}
