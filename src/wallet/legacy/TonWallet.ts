/*
 * Sends Toncoin, jettons and inscriptions for one wallet, signs subscription orders and deploys
 * lockups. A transfer first makes sure that no earlier send is unanswered, then gathers its
 * parameters, emulates a build marked as an estimate, checks the funds, and only then signs and
 * publishes. Estimates share the preparing and emulating steps but stop there. Inscriptions become
 * Toncoin transfers through a carrier, while subscription orders are handed back signed for
 * someone else to send. Methods that need a contract's own answer use the node API; account
 * records come from the indexer.
 */
import { type Cell, SendMode, comment as textComment } from '@ton/core';
import { t } from '@/i18n/translator';
import { asNanoAmount, type NanoAmount, type PlainAmount } from '@/utils/amounts/amount';
import { fromNano, toNano } from '@/utils/amounts/units';
import { Logger } from '@/utils/errors/logger';
import { CanceledActionError } from '@/utils/requests/cancellation-errors';
import { HttpError } from '@/utils/requests/http';
import { Address } from '../address/Address';
import { tonAddress } from '../address/tonAddress';
import { BatterySupportedTransaction } from '../battery/BatteryManager';
import { isActiveAccount } from '../indexer/replies/accounts';
import type { Inscription } from '../indexer/replies/jettons';
import { AccountsApi } from '../indexer/rest/apis/accounts';
import { BlockchainApi } from '../indexer/rest/apis/blockchain';
import type { Account } from '../indexer/rest/models/accounts';
import { createRestConfiguration } from '../indexer/rest/runtime';
import { ONE_TON } from '../model/ton-constants';
import { debugLogPort } from '../ports';
import { getCorrectedTime } from '../proof/chain-clock';
import { DEFAULT_SEND_MODE, getSignerType, loadTerms } from '../send/build-boc';
import {
  emulateBoc,
  emulateWithAmpleBalance,
  getFee,
  getWholeFee,
  setBalanceForEmulation,
} from '../send/emulate-boc';
import { InsufficientFundsError, SendError } from '../send/errors';
import { type Cost, findShortfall } from '../send/funds';
import { loadInscriptionCarrier } from '../send/inscription-transfer';
import { buildJettonTransferBoc, type JettonTransferParams } from '../send/jetton-transfer';
import { getAccountKey, untold } from '../send/outgoing';
import { assertNoUnansweredSend, readNews } from '../send/previous-send';
import { sendBoc, sendBocWithBattery } from '../send/send-boc';
import { buildTonTransferBoc, type TonTransferParams } from '../send/ton-transfer';
import { trackSend } from '../send/track-send';
import { SignerType } from '../transactions/ledger-transaction';
import { TransactionService } from '../transactions/TransactionService';
import type { Wallet } from '../Wallet';
import { buildPluginBoc, createSubscriptionPlugin } from './subscription-plugin';
import { Ton } from './Ton';
import { TonHttpApi } from './TonHttpApi';
import type { UnlockedVault, Vault } from './Vault';

/** A text comment, or a ready body such as an encrypted one. */
export type Payload = string | Cell;

/** The net cost in TON, and whether the battery would pay it. */
export type FeePair = [fee: PlainAmount, battery: boolean];

/**
 * The seqno that the order was signed with, and the fee as emulated beforehand, not as charged. A
 * Toncoin transfer whose emulation failed reports a fee of zero.
 */
export interface Sent {
  seqno: number;
  fee: PlainAmount;
}

/**
 * TON that goes to the plugin along with its removal: 7,000,000 nanotons.
 */
const PLUGIN_REMOVAL_GAS = Ton.toNano('0.007');
const ZERO = fromNano(0n);

/**
 * An empty string gives no body at all instead of an empty comment. A cell passes through
 * untouched.
 */
const toBody = (payload: Payload) =>
  typeof payload === 'string' ? (payload ? textComment(payload) : undefined) : payload;

/** Fails with words for the user in place of the cause. */
const failWith = (message: string) => (cause: unknown) => {
  // Since this throws on each call, `.catch(failWith(…))` keeps the result type of the promise
  // that it guards.
  throw new Error(message, { cause });
};

/** A `SendError` stays: it says more, such as that the outcome is unknown. So does a cancellation, which says nothing. */
function failToPublish(cause: unknown): never {
  const isKept = cause instanceof SendError || cause instanceof CanceledActionError;
  throw isKept ? cause : new Error(t('send_publish_tx_error'), { cause });
}

/**
 * One wallet's transfers on the road of the store's workflows, its subscriptions and its lockup. Unlike the builders
 * in `send`, which it stands on, it opens no sheet: a shortfall is an error.
 */
export class TonWallet {
  /** Cancels a transfer until it is signed. */
  signal?: AbortSignal;
  /**
   * These three clients are bound to the wallet's network when the object is made, so a
   * `TonWallet` can't be reused for the other network.
   */
  private readonly accountsApi: AccountsApi;
  private readonly blockchainApi: BlockchainApi;
  private readonly provider: TonHttpApi;

  constructor(
    private readonly vault: Vault,
    private readonly wallet: Wallet,
  ) {
    const configuration = createRestConfiguration(wallet.isTestnet);
    this.accountsApi = new AccountsApi(configuration);
    this.blockchainApi = new BlockchainApi(configuration);
    this.provider = new TonHttpApi(wallet.isTestnet);
  }

  isLockup(): boolean {
    // Goes by the vault's version, whereas `createSubscription` goes by the wallet's. The two must
    // describe the same wallet.
    return this.vault.getVersion().startsWith('lockup');
  }

  // Accounts

  getWalletInfo(address: string): Promise<Account> {
    return this.accountsApi.getAccount({ accountId: address });
  }

  async getPublicKeyByAddress(address: string): Promise<Buffer> {
    const { publicKey } = await this.accountsApi.getPublicKeyByAccountID({ accountId: address });
    return Buffer.from(publicKey, 'hex');
  }

  /** Whether a bounceable address has no contract yet, so that the sender should be warned. */
  async isInactiveAddress(address: string): Promise<boolean> {
    // The form of the address is tested first, so a non-bounceable one costs no request.
    return Address.isBounceable(address) && !isActiveAccount((await this.getWalletInfo(address)).status);
  }

  async getLockupBalances(
    account: Account,
  ): Promise<[liquid: PlainAmount, restricted: PlainAmount, locked: PlainAmount]> {
    try {
      // A contract that isn't deployed can't run get methods. Its whole balance counts as liquid,
      // as no restriction is readable yet.
      if (!isActiveAccount(account.status)) {
        const { balance } = await this.blockchainApi.getRawAccount({ accountId: account.address });
        return [Ton.fromNano(balance), ZERO, ZERO];
      }
      // The stack is read by position, and its first number includes the other two.
      const [total, restricted, locked] = await this.provider.runGetMethod(
        this.wallet.contract.address,
        'get_balances',
      );
      // A total of 10 TON with 2 restricted and 3 locked leaves 5 liquid.
      return [fromNano(total - restricted - locked), fromNano(restricted), fromNano(locked)];
    } catch (error) {
      // A 404 means an address that has nothing yet, so it reads as three zeros. Other failures go
      // on to the caller, who must not take them for an empty wallet.
      if (error instanceof HttpError && error.status === 404) return [ZERO, ZERO, ZERO];
      throw error;
    }
  }

  // Toncoin and inscriptions

  createTonTransfer(params: TonTransferParams): Promise<string> {
    return buildTonTransferBoc(this.wallet, this.signerFor(params), params);
  }

  async estimateFee(
    recipient: string,
    amount: PlainAmount,
    payload?: Payload,
    sendMode?: SendMode,
  ): Promise<FeePair> {
    const params = await this.prepareTonTransfer(recipient, amount, payload, sendMode);
    // The battery flag is false because `transfer` sends Toncoin without the battery.
    return [fromNano(getFee(await this.emulateTonTransfer(params))), false];
  }

  async transfer(
    recipient: string,
    amount: PlainAmount,
    payload?: Payload,
    sendMode?: SendMode,
  ): Promise<Sent> {
    // Comes before the terms are loaded: while an earlier send is unanswered, a new order could
    // take the same seqno.
    await assertNoUnansweredSend(this.wallet);
    const params = await this.prepareTonTransfer(recipient, amount, payload, sendMode);
    // A failed emulation doesn't stop a Toncoin transfer. It leaves null, so the check of funds
    // goes without an emulation and the returned fee is zero. `jettonTransfer` is stricter, as it
    // needs the emulation to choose its route.
    const emulation = await this.emulateTonTransfer(params).catch((error) => {
      debugLogPort.get()('[Transfer]: error estimate fee', Logger.getErrorMessage(error));
      return null;
    });
    // When everything is sent, the chain decides the amount, so comparing the requested one plus a
    // fee would refuse a valid order. A lockup is still checked, but without the emulation.
    if (!isSendAll(params))
      await this.requireFunds({ amount: params.sendAmount, emulation, withRestricted: true });
    else if (this.isLockup()) await this.requireFunds({ amount: params.sendAmount, withRestricted: true });

    // A second build, now with the real signer and the cancel signal. The one in
    // `emulateTonTransfer` served the estimate alone and is never published.
    const boc = await this.createTonTransfer({ ...params, signal: this.signal });
    await sendBoc(this.wallet, boc, false).catch(failToPublish);
    return { seqno: params.seqno, fee: emulation ? fromNano(getFee(emulation)) : ZERO };
  }

  async estimateInscriptionFee(...order: InscriptionOrder): Promise<FeePair> {
    // The carrier yields recipient, amount and body in the order that `prepareTonTransfer` takes
    // them; the send mode stays at its default.
    const params = await this.prepareTonTransfer(...(await this.loadCarrier(order)));
    return [fromNano(getWholeFee(await this.emulateTonTransfer(params))), false];
  }

  async inscriptionTransfer(...order: InscriptionOrder): Promise<Sent> {
    // From here it is a plain Toncoin transfer, with the same checks and errors.
    return this.transfer(...(await this.loadCarrier(order)));
  }

  // Jettons

  createJettonTransfer(params: JettonTransferParams, isRelayed = false): Promise<string> {
    // The form of the message must match the way it is sent: `jettonTransfer` passes one flag both
    // here and to the choice between battery and ordinary sending.
    return buildJettonTransferBoc(
      this.wallet,
      this.signerFor(params),
      params,
      isRelayed ? 'internal' : 'external',
    );
  }

  async estimateJettonFee(
    jettonWallet: string,
    recipient: string,
    amount: NanoAmount,
    payload: Payload = '',
  ): Promise<FeePair> {
    // The estimate attaches `ONE_TON`, the default of `prepareJettonTransfer`, not the amount that
    // the user will attach later.
    const params = await this.prepareJettonTransfer(jettonWallet, recipient, amount, payload);
    const { emulateResult, battery } = await this.emulateJettonTransfer(params);
    return [fromNano(getWholeFee(emulateResult)), battery];
  }

  /** `attached` is the TON that goes along for gas. */
  async jettonTransfer(
    jettonWallet: string,
    recipient: string,
    amount: NanoAmount,
    payload: Payload,
    sendWithBattery: boolean,
    attached: NanoAmount,
  ): Promise<Sent> {
    await assertNoUnansweredSend(this.wallet);
    // Must precede `prepareJettonTransfer`, which reads the balance from the store and would
    // otherwise work with an old one.
    await this.wallet.jettons.load();
    const prepared = await this.prepareJettonTransfer(jettonWallet, recipient, amount, payload);
    const { balance, metadata } = prepared.jetton;
    // The store keeps the balance in whole tokens, so it is scaled first: '5' with 6 decimals
    // becomes 5000000 and covers an amount of 5000000, but not 5000001.
    if (BigInt(toNano(balance, metadata.decimals)) < BigInt(amount)) throw new InsufficientFundsError();

    // Replaces the default `ONE_TON` before the emulation, so that fee and check of funds apply to
    // what will really be attached.
    const params = { ...prepared, jettonTransferAmount: BigInt(attached) };
    const emulation = await this.emulateJettonTransfer(params).catch(
      failWith(t('send_fee_estimation_error')),
    );
    // Whoever lends the gas gets the excess.
    const isRelayed = sendWithBattery && emulation.battery;
    const excessesAccount = isRelayed ? await this.wallet.battery.getExcessesAccount() : undefined;
    // A relayed transfer skips this check, because the gas doesn't come from the wallet. Otherwise
    // the wallet must hold the attached TON as well as the fee.
    if (!isRelayed) {
      await this.requireFunds({ amount: params.jettonTransferAmount, emulation: emulation.emulateResult });
    }

    const { signal } = this;
    const boc = await this.createJettonTransfer({ ...params, excessesAccount, signal }, isRelayed);
    const sending = isRelayed ? sendBocWithBattery(this.wallet, boc) : sendBoc(this.wallet, boc, false);
    await sending.catch(failToPublish);
    return { seqno: params.seqno, fee: fromNano(getWholeFee(emulation.emulateResult)) };
  }

  // Subscriptions and lockups

  async isSubscriptionActive(plugin: string): Promise<boolean> {
    const { workChain, hash } = tonAddress(plugin);
    // The get method takes an address as two integers, workchain and hash: a hash ending in ff
    // with zeros before it, on workchain 0, gives [0n, 255n].
    const args = [BigInt(workChain), BigInt(`0x${hash.toString('hex')}`)];
    const [isInstalled] = await this.provider.runGetMethod(
      this.wallet.contract.address,
      'is_plugin_installed',
      args,
    );
    // TVM writes true as -1, so the test is for anything but zero; comparing with 1 would miss it.
    return isInstalled !== 0n;
  }

  /** The fee that is shown before subscribing: more for a wallet that the request deploys too. */
  async estimateSubscriptionFee(): Promise<NanoAmount> {
    const { status } = await this.lookUp(this.wallet.address.ton.raw);
    // Fixed amounts, not an emulation: 0.03 TON for an active wallet, 0.1 for one that is still to
    // be deployed.
    return asNanoAmount(Ton.toNano(isActiveAccount(status) ? '0.03' : '0.1'));
  }

  /** Signs the request; the subscriptions service sends it. */
  async createSubscription(beneficiary: string, amount: NanoAmount, period: number, subscriptionId: number) {
    // Refused before any request or signature, since the plugin order is made for v4 wallets.
    if (!this.wallet.version.startsWith('v4'))
      throw new Error(`A ${this.wallet.version} wallet takes no plugins`);
    // Must come before signing: once the service holds the signed message, this code can't stop it
    // from being sent on the wrong network.
    this.wallet.subscriptions.api.assertServesNetwork();
    await assertNoUnansweredSend(this.wallet);
    const fee = await this.estimateSubscriptionFee();
    // The first payment is due at once, so 0.5 TON with a fee of 0.03 needs 0.53.
    await this.requireFunds({ amount: BigInt(amount) + BigInt(fee) });

    const order = await loadTerms(this.wallet);
    // Read once, because the plugin's terms and the returned `startAt` must agree. A second
    // reading could differ by a second and describe another subscription.
    const startAt = getCorrectedTime();
    const { address: wallet } = this.wallet.contract;
    const terms = {
      wallet,
      beneficiary: tonAddress(beneficiary),
      amount: BigInt(amount),
      period,
      startAt,
      subscriptionId,
    };
    const { address, install } = createSubscriptionPlugin(terms);
    // Nothing is published or tracked here; the caller gets the signed message along with the
    // terms that the service needs.
    const signedTx = await buildPluginBoc(this.wallet, { ...order, signal: this.signal }, install);
    return {
      subscriptionAddress: address.toRawString(),
      walletAddress: wallet.toRawString(),
      signedTx,
      fee,
      startAt,
    };
  }

  /** Nothing when the plugin isn't installed. */
  async getCancelSubscriptionBoc(plugin: string): Promise<string | undefined> {
    this.wallet.subscriptions.api.assertServesNetwork();
    // Asked before the check for unanswered sends, so a plugin that is already gone gives
    // undefined even while another transfer is pending.
    if (!(await this.isSubscriptionActive(plugin))) return undefined;
    await assertNoUnansweredSend(this.wallet);
    const { balance } = await this.lookUp(this.wallet.address.ton.raw);
    // Estimate and final order share these terms, so the fee is judged for the very order that
    // gets signed.
    const order = await loadTerms(this.wallet);
    const removal = {
      type: 'removePlugin',
      address: tonAddress(plugin),
      forwardAmount: PLUGIN_REMOVAL_GAS,
    } as const;
    const forEstimate = await buildPluginBoc(this.wallet, { ...order, isEstimate: true }, removal);
    // An ample balance keeps the emulation from failing for lack of TON. The real balance is
    // compared with the fee on the next line, where an exact match still passes.
    const { emulateResult } = await emulateWithAmpleBalance(this.wallet, forEstimate, PLUGIN_REMOVAL_GAS);
    if (getFee(emulateResult) > BigInt(balance)) throw new InsufficientFundsError();
    // Built again, this time to be sent, with the signal that can cancel it before it is signed.
    return buildPluginBoc(this.wallet, { ...order, signal: this.signal }, removal);
  }

  /** Deploys a lockup wallet with a first order that sends nothing. */
  async deploy(vault: UnlockedVault): Promise<void> {
    if (!this.isLockup()) throw new Error('Wallet is not lockup');
    const { contract } = this.wallet;
    const secretKey = await vault.getTonPrivateKey();
    // Seqno 0 belongs to a contract that has processed nothing yet. The same 0 goes into the
    // external message below.
    const order = await contract.createTransfer({
      seqno: 0,
      secretKey,
      messages: [],
      sendMode: DEFAULT_SEND_MODE,
    });
    const boc = TransactionService.externalMessage(contract, 0, order).toBoc().toString('base64');
    // A transfer right after it must wait for its block, since both would use the first seqno.
    const post = () => this.provider.sendBoc(boc).then(() => true);
    // Read before `trackSend` and put back after it; reading it later could return the news of
    // this deployment instead.
    const unheard = readNews(this.wallet);
    // `isTimeless` marks an order that doesn't expire, so the passing of time can't prove that it
    // failed.
    await trackSend(this.wallet, boc, post, { isTimeless: true });
    // It has paid nobody, and nobody could read the news of the last transfer.
    untold.set({ [getAccountKey(this.wallet)]: unheard });
  }

  /**
   * The same request as `getWalletInfo`, but a failure carries words for the user and keeps the
   * cause.
   */
  private lookUp(address: string): Promise<Account> {
    return this.getWalletInfo(address).catch(failWith(t('send_get_wallet_info_error')));
  }

  /**
   * An estimate uses the same signer type for any wallet. Only a build meant for sending asks how
   * this wallet signs.
   */
  private signerFor({ isEstimate }: { isEstimate?: boolean }) {
    return isEstimate ? SignerType.Signer : getSignerType(this.wallet);
  }

  /** The account record only decides the bounce flag: the money goes to the address that the user confirmed. */
  private async prepareTonTransfer(
    recipient: string,
    amount: PlainAmount,
    payload: Payload = '',
    sendMode: SendMode = DEFAULT_SEND_MODE,
  ): Promise<TonTransferParams> {
    // Neither request needs the other, so they run together; if either fails, nothing is prepared.
    const [{ status }, terms] = await Promise.all([this.lookUp(recipient), loadTerms(this.wallet)]);
    // Bouncing needs both a bounceable address and an active contract; otherwise money for a new
    // wallet would return to the sender. The added flag leaves the caller's mode intact: 128
    // becomes 128 | 2 = 130.
    return {
      ...terms,
      recipient,
      sendAmount: BigInt(toNano(amount)),
      payload: toBody(payload),
      bounce: isActiveAccount(status) && Address.isBounceable(recipient),
      // W5 refuses an external order whose messages could fail.
      sendMode: sendMode | SendMode.IGNORE_ERRORS,
    };
  }

  private async emulateTonTransfer(params: TonTransferParams) {
    const boc = await this.createTonTransfer({ ...params, isEstimate: true });
    // Sending everything depends on the real balance, so that is what it is emulated with. A fixed
    // amount gets an ample one, which leaves finding a shortfall to `requireFunds`.
    const emulation = isSendAll(params)
      ? emulateBoc(this.wallet, boc)
      : emulateWithAmpleBalance(this.wallet, boc, params.sendAmount);
    return (await emulation).emulateResult;
  }

  private async loadCarrier([ticker, type, recipient, amount, comment = '']: InscriptionOrder) {
    const request = {
      recipient,
      inscription: { ticker, type },
      sendAmountNano: BigInt(amount),
      payload: toBody(comment),
    };
    const carrier = await loadInscriptionCarrier(this.wallet, request);
    // The carrier counts in nanotons while `prepareTonTransfer` takes plain TON, hence the
    // conversion. `as const` keeps the tuple, so callers can spread it into parameters.
    return [carrier.recipient, fromNano(carrier.sendAmountNano), carrier.payload] as const;
  }

  private async prepareJettonTransfer(
    jettonWallet: string,
    recipient: string,
    amount: NanoAmount,
    payload: Payload,
  ): Promise<JettonTransferParams> {
    // The account record isn't used; the lookup is there so that a recipient who can't be looked
    // up stops the transfer early.
    const [, terms] = await Promise.all([this.lookUp(recipient), loadTerms(this.wallet)]);
    // Searches what the store already holds and loads nothing. `Address.compare` is used because
    // one address can be written in several forms.
    const jetton = this.wallet.jettons.state.data.jettonBalances.find(({ walletAddress }) =>
      Address.compare(walletAddress, jettonWallet),
    );
    // A jetton that isn't listed counts as a balance of zero.
    if (!jetton) throw new InsufficientFundsError();
    return {
      ...terms,
      jetton,
      recipient,
      jettonAmount: BigInt(amount),
      jettonTransferAmount: ONE_TON,
      payload: toBody(payload),
    };
  }

  private async emulateJettonTransfer(params: JettonTransferParams) {
    const { battery } = this.wallet;
    // The battery comes into play only if it is set to pay for jetton transfers; the emulation
    // then reports whether it would.
    const withRelayer = battery.state.data.supportedTransactions[BatterySupportedTransaction.Jetton];
    // An empty battery pays for its own recharge.
    const isRecharge = Address.compare(params.recipient, battery.fundReceiver);
    const boc = await this.createJettonTransfer({ ...params, isEstimate: true });
    // The emulated balance of 2 TON covers the default attachment of 1 TON and its fees, so a fee
    // can be shown even to a wallet that holds too little.
    return emulateBoc(
      this.wallet,
      boc,
      [setBalanceForEmulation(this.wallet, 2n * ONE_TON)],
      withRelayer,
      isRecharge,
    );
  }

  private async requireFunds(cost: Cost): Promise<void> {
    if (await findShortfall(this.wallet, cost)) throw new InsufficientFundsError();
  }
}

/**
 * One parameter list for estimating and sending, so both take the same arguments. The amount
 * counts the inscription's smallest units, not TON.
 */
type InscriptionOrder = [
  ticker: string,
  type: Inscription['type'],
  recipient: string,
  amount: NanoAmount,
  comment?: Payload,
];

/**
 * Tests one bit, since other flags may be set beside it: 130 & 128 is 128, so 130 still sends
 * everything. A missing mode counts as 0.
 */
const isSendAll = ({ sendMode = 0 }: TonTransferParams) =>
  (sendMode & SendMode.CARRY_ALL_REMAINING_BALANCE) !== 0;
