import { type Address, type Cell, type MessageRelaxed, toNano } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { WalletContractV5R1 } from '@ton/ton';
import type { SandboxChain } from '../chain';
import { nextSeqno, signTransfer } from '../chain/sign-transfer';
import { inBackground } from '../http/background';
import { type IncomingPayment, readIncomingPayment } from './incoming-payment';

const keys = keyPairFromSeed(Buffer.from('services of local test networks.'));
const supply = toNano(1_000_000);

/** What each service keeps its money in. */
const serviceWallets = { relay: 0, batteryFund: 1 } as const;

/** A wallet that one of the services holds the key of. */
export class ServiceWallet {
  readonly address: Address;
  private readonly wallet: WalletContractV5R1;
  private turn: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly chain: SandboxChain,
    service: keyof typeof serviceWallets,
  ) {
    const context = {
      workchain: 0,
      walletVersion: 'v5r1',
      subwalletNumber: serviceWallets[service],
    } as const;
    const walletId = { networkGlobalId: -239, context };
    this.wallet = WalletContractV5R1.create({ publicKey: keys.publicKey, walletId });
    this.address = this.wallet.address;
    chain.place(this.address, this.wallet.init, supply);
  }

  /** Tells of the money and the tokens that reach the wallet, once all that comes of them is done. */
  onPayment(what: string, take: (payment: IncomingPayment) => Promise<unknown>): void {
    this.chain.subscribe(({ finished, transactions }) => {
      if (!finished) return;
      for (const { address, transaction } of transactions) {
        const payment = address.equals(this.address) && readIncomingPayment(transaction);
        if (payment) inBackground(what, take(payment));
      }
    });
  }

  async sign(message: MessageRelaxed): Promise<Cell> {
    const seqno = nextSeqno(await this.chain.account(this.address));
    const timeout = this.chain.now() + 60;
    return signTransfer(this.wallet, { seqno, secretKey: keys.secretKey, timeout, messages: [message] });
  }

  /** One message at a time: each needs the number that follows the last one's. */
  send(message: MessageRelaxed): Promise<string> {
    const sent = this.turn.then(async () => this.chain.send(await this.sign(message)));
    this.turn = sent.catch(() => undefined);
    return sent;
  }
}
