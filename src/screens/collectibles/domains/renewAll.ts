import { internal } from '@ton/core';
import { ONE_YEAR_MILISEC } from '@/i18n/dates';
import { t } from '@/i18n/translator';
import { sign } from '@/platform/libraries/ton-crypto';
import { createDomainRenewalBody } from '@/wallet/contracts/domain-bodies';
import { getCorrectedTime } from '@/wallet/proof/chain-clock';
import { type Abortable, buildSignerBoc, loadTerms, signUnlessAborted } from '@/wallet/send/build-boc';
import { emulateWithAmpleBalance, getWholeFee } from '@/wallet/send/emulate-boc';
import { getNews, IndexerLatencyError, mayHaveSent, PartlySentError, SendError } from '@/wallet/send/errors';
import { getUpfrontFee, requireFunds } from '@/wallet/send/funds';
import { assertNoUnansweredSend, forgetNews, readNews } from '@/wallet/send/previous-send';
import { type Send, sendInTurn } from '@/wallet/send/send-boc';
import { TransactionService } from '@/wallet/transactions/TransactionService';
import type { Wallet } from '@/wallet/Wallet';
import { RENEWAL_AMOUNT } from './domain-orders';
import { followRenewal, isRenewing, loadLease } from './leases';

/** What every contract version can send in one transfer. */
const BATCH_SIZE = 4;

/** Another try renews the rest. */
class PartlyRenewedError extends SendError {
  override name = 'PartlyRenewedError';
  constructor(sent: number, total: number) {
    super(t('sign_raw.partly_sent', { sent, total }));
  }
}

interface RenewalOptions extends Abortable {
  /** The user has agreed, and the first transfer is about to leave. */
  onStart(): void;
  onRenewed(domain: string): void;
}

/**
 * Renews domains, given by their items' addresses, in as many transfers as it takes, and asks for the key once. Resolves
 * when the chain shows every renewal, and rejects if one is missing.
 */
export async function renewAll(
  wallet: Wallet,
  domains: readonly string[],
  { signal, onStart, onRenewed }: RenewalOptions,
) {
  await assertNoUnansweredSend(wallet);
  const batches = toBatches(domains);
  await requireFundsForAll(wallet, batches, signal);
  const secretKey = await signUnlessAborted(signal, () => wallet.signer.getPrivateKey());
  onStart();

  // The sheet shows what is left. But it may be closed, and another payment be news since.
  let ownNews: ReturnType<typeof readNews>;
  const forgetOwnNews = () => {
    if (!ownNews?.isInDoubt && readNews(wallet) === ownNews) forgetNews(wallet);
  };

  const renewals: Promise<boolean>[] = [];
  const renew = async (batch: readonly string[], send: Send) => {
    const leases = await Promise.all(batch.map((domain) => loadLeaseSurely(wallet, domain)));
    const terms = await loadTerms(wallet);
    // An earlier run may have renewed some meanwhile, and still be at it behind a closed sheet.
    const due = batch.filter((domain, index) => !isRenewing(domain) && !isFresh(leases[index]));
    if (due.length > 0) {
      const boc = await TransactionService.createTransfer(
        wallet.contract,
        async (order) => sign(order.hash(), secretKey),
        { ...terms, mustExpire: true, messages: createMessages(due) },
      );
      await send(boc);
      ownNews = readNews(wallet);
    }
    batch.forEach((domain, index) => {
      const renewal = followRenewal(wallet, domain, isFresh(leases[index]) ? 0 : leases[index]);
      renewals.push(renewal);
      void renewal.then((isRenewed) => isRenewed && onRenewed(domain));
    });
  };

  const steps = batches.map((batch) => (send: Send) => renew(batch, send));
  await sendInTurn(wallet, steps, { awaitsLast: true }).catch((error) => {
    if (!(error instanceof PartlySentError)) throw error;
    const { sent, cause } = error;
    // Nobody can tell about the next ones.
    if (mayHaveSent(cause)) throw cause;
    forgetOwnNews();
    throw getNews(cause) === 'unpaid' ? new PartlyRenewedError(sent * BATCH_SIZE, domains.length) : cause;
  });
  const renewed = (await Promise.all(renewals)).filter(Boolean).length;
  if (renewed < domains.length) {
    forgetOwnNews();
    throw new PartlyRenewedError(renewed, domains.length);
  }
}

/** In nanotons, beside what each domain gets. */
export async function estimateRenewalFee(wallet: Wallet, domains: readonly string[]): Promise<bigint> {
  const transfers = await emulateBatches(wallet, toBatches(domains));
  return transfers.reduce((sum, { amount, emulation }) => sum + getWholeFee(emulation, amount), 0n);
}

const toBatches = (domains: readonly string[]) =>
  Array.from({ length: Math.ceil(domains.length / BATCH_SIZE) }, (_, index) =>
    domains.slice(index * BATCH_SIZE, (index + 1) * BATCH_SIZE),
  );

/** The domain was renewed lately: one that lapses soon was last renewed almost a year ago. */
const isFresh = (filledUpAt: number) => (getCorrectedTime() - filledUpAt) * 1000 < ONE_YEAR_MILISEC / 2;

/** Without the time before, nobody could tell whether the renewal has come through. */
async function loadLeaseSurely(wallet: Wallet, domain: string) {
  const filledUpAt = await loadLease(wallet, domain);
  if (filledUpAt === null) throw new IndexerLatencyError();
  return filledUpAt;
}

const createMessages = (domains: readonly string[]) =>
  domains.map((to) => internal({ to, value: RENEWAL_AMOUNT, bounce: true, body: createDomainRenewalBody() }));

async function emulateBatches(wallet: Wallet, batches: string[][]) {
  const terms = { ...(await loadTerms(wallet)), isEstimate: true };
  return Promise.all(
    batches.map(async (batch) => {
      const amount = RENEWAL_AMOUNT * BigInt(batch.length);
      const boc = await buildSignerBoc(wallet, { ...terms, messages: createMessages(batch) });
      return { amount, emulation: (await emulateWithAmpleBalance(wallet, boc, amount)).emulateResult };
    }),
  );
}

/** With too little, the chain would accept some transfer, take its fee and renew nothing. */
async function requireFundsForAll(wallet: Wallet, batches: string[][], signal?: AbortSignal) {
  const transfers = await emulateBatches(wallet, batches);
  const cost = transfers.reduce((sum, { amount, emulation }) => sum + amount + getUpfrontFee(emulation), 0n);
  await requireFunds(wallet, { amount: cost, signal });
}
