/*
 * Plays a hardware wallet in the browser by answering its binary requests in memory. `exchange`
 * checks that the device is in reach, lets `answer` dispatch on the instruction and appends a
 * status. Requests to sign are parsed by a `Reader`, described in `ledger.display` and held until
 * the shared `ledger` object holds the user's answer. `changes` has to fire whenever that object
 * or the reach changes, since nothing else wakes a waiting request. Keys follow from the seed and
 * the path alone.
 */
import { DeviceModelId, getDeviceModel } from '@ledgerhq/devices';
import Transport from '@ledgerhq/hw-transport';
import { Address, type Builder, beginCell, fromNano } from '@ton/core';
import { keyPairFromSeed } from '@ton/crypto';
import { sha256_sync, sign } from '@/platform/libraries/ton-crypto';
import type { PlayedLedger } from '@/platform/window-device/types';
import type { Listeners } from '../listeners';

/**
 * Two-byte codes that end each reply, high byte first: 0x6985 is sent as 69 85.
 */
const STATUS = {
  ok: 0x9000,
  locked: 0x5515,
  refused: 0x6985,
  failed: 0x6f00,
  unknownInstruction: 0x6d00,
  otherApp: 0x6e00,
  blindSigningOff: 0xbd00,
};

/**
 * Thrown while a request is answered, to make the reply a bare status; `exchange` passes other
 * errors on to its caller.
 */
class StatusError extends Error {
  constructor(readonly status: number) {
    super(status.toString(16));
  }
}

/** What a cell's hash needs of one that it refers to. */
interface CellRef {
  depth: number;
  hash: Buffer;
}

/** The hash of an ordinary cell whose references are known only by theirs: a Ledger never sees the payload. */
function hashCell(builder: Builder, refs: readonly CellRef[]): CellRef {
  // Only the bits are used. References stored in the builder itself would be lost, so they have to
  // come in `refs`.
  const { bits } = builder.endCell();
  // Bits lacking to a full byte: 4 for a length of 12, and 0 for 16.
  const missing = (8 - (bits.length % 8)) % 8;
  const padded = beginCell().storeBits(bits);
  // The padding is a 1 followed by zeros: for 4 missing bits, 1 << 3 gives 1000.
  if (missing) padded.storeUint(1 << (missing - 1), missing);
  const depths = refs.map(({ depth }) => Buffer.from([depth >> 8, depth & 0xff]));
  // The order is fixed by the cell format: two descriptor bytes, the data, all depths, then all
  // hashes. The second byte is odd when the data was padded: 12 bits give 1 + 2 = 3, 16 bits give
  // 2 + 2 = 4.
  const representation = Buffer.concat([
    Buffer.from([refs.length, Math.floor(bits.length / 8) + Math.ceil(bits.length / 8)]),
    padded.asSlice().loadBuffer(Math.ceil(bits.length / 8)),
    ...depths,
    ...refs.map(({ hash }) => hash),
  ]);
  // The -1 gives a cell without references the depth 0.
  return {
    depth: Math.max(-1, ...refs.map(({ depth }) => depth)) + 1,
    hash: sha256_sync(representation),
  };
}

/** Reads the numbers and addresses of a request in their order. */
class Reader {
  private position = 0;
  constructor(private readonly data: Buffer) {}

  /**
   * `subarray` stops at the end of the data, so a request that is too short yields fewer bytes
   * here and no error.
   */
  bytes(length: number): Buffer {
    this.position += length;
    return this.data.subarray(this.position - length, this.position);
  }
  rest = () => this.bytes(this.data.length - this.position);
  uint = (length: number) => (length === 0 ? 0 : this.bytes(length).readUIntBE(0, length));
  /**
   * The extra 0 lets zero bytes read as 0, where BigInt would throw on a bare "0x".
   */
  bigUint = (length: number) => BigInt(`0x0${this.bytes(length).toString('hex')}`);
  /**
   * A length byte, then the amount in that many bytes: 02 01 00 is 256.
   */
  coins = () => this.bigUint(this.uint(1));
  /**
   * The first byte counts the steps of 4 bytes each, so 5 steps take 20 bytes.
   */
  path = () => this.bytes(4 * this.uint(1));
  address() {
    // As a signed byte, 0xff is -1, the masterchain.
    const workchain = this.uint(1);
    return new Address(workchain === 0xff ? -1 : workchain, this.bytes(32));
  }
  /**
   * Properties are evaluated in the order written, so the depth must stay before the hash.
   */
  ref = (): CellRef => ({ depth: this.uint(2), hash: this.bytes(32) });
}

/** The order for the one message that a request describes, and what the device shows of it. */
function readTransfer(request: Buffer) {
  // The reads below must keep their order, as the place of each field depends on the lengths and
  // flags before it.
  const reader = new Reader(request);
  if (reader.uint(1) !== 0) throw new StatusError(STATUS.failed);
  const seqno = reader.uint(4);
  const timeout = reader.uint(4);
  const amount = reader.coins();
  const to = reader.address();
  const bounce = reader.uint(1) === 1;
  const sendMode = reader.uint(1);
  // A flag byte tells whether a reference follows. A list of none or one can be spread into the
  // references below.
  const stateInit = reader.uint(1) ? [reader.ref()] : [];
  const payload = reader.uint(1) ? [reader.ref()] : [];
  // Without a payload there is nothing to hide and no flag to read; with one, the next byte
  // decides.
  const isDisplayed = payload.length === 0 || reader.uint(1) === 1;

  // The first four bits are the message's tag, IHR disabled, bounce and bounced. A state init
  // takes two bits, present and held in a reference; without one a single 0 is stored.
  const message = beginCell()
    .storeUint(bounce ? 0b0110 : 0b0100, 4)
    .storeAddress(null)
    .storeAddress(to)
    .storeCoins(amount)
    .storeBit(false)
    .storeCoins(0)
    .storeCoins(0)
    .storeUint(0, 96)
    .storeUint(stateInit.length ? 0b11 : 0, stateInit.length ? 2 : 1)
    .storeBit(payload.length > 0);
  const order = beginCell()
    .storeUint(698983191, 32)
    .storeUint(timeout, 32)
    .storeUint(seqno, 32)
    .storeUint(0, 8)
    .storeUint(sendMode, 8);
  return {
    isDisplayed,
    hash: hashCell(order, [hashCell(message, [...stateInit, ...payload])]).hash,
    display: `Send ${fromNano(amount)} TON to ${to.toString({ bounceable: bounce })}`,
  };
}

/** Agrees to everything. */
export const willingLedger: PlayedLedger = {
  id: 'ledger-1',
  seed: 'ledger',
  locked: false,
  app: 'TON',
  version: '2.1.0',
  blindSigning: true,
  answer: 'accept',
  display: '',
};

/** A Ledger with its TON app, for the browser: it answers the requests that go over Bluetooth, with keys of its own. */
export class PlayedLedgerTransport extends Transport {
  override deviceModel = getDeviceModel(DeviceModelId.nanoX);
  private readonly stopWatching: () => void;
  /**
   * Set by the first part of a transfer and needed again once the last part has come.
   */
  private path: Buffer = Buffer.alloc(0);
  private chunks: Buffer[] = [];

  constructor(
    private readonly ledger: PlayedLedger,
    private readonly changes: Listeners<void>,
    private readonly isInReach: () => boolean,
  ) {
    super();
    // Notices a loss of reach between requests too. `disconnect` ends this subscription, so later
    // changes don't emit the event again.
    this.stopWatching = changes.subscribe(() => {
      if (!isInReach()) this.disconnect();
    });
  }

  override async close() {
    this.stopWatching();
  }

  override async exchange(request: Buffer): Promise<Buffer> {
    if (!this.isInReach()) throw new Error('The device is gone');
    try {
      return Buffer.concat([await this.answer(request), this.writeStatus(STATUS.ok)]);
    } catch (error) {
      if (error instanceof StatusError) return this.writeStatus(error.status);
      throw error;
    }
  }

  private writeStatus = (status: number) => Buffer.from([status >> 8, status & 0xff]);

  private disconnect() {
    this.stopWatching();
    this.emit('disconnect');
  }

  /**
   * The header is five bytes, of which the third and the fifth, a parameter and the length, are
   * skipped; whatever follows is data.
   */
  private async answer([system, instruction, , part, , ...bytes]: Buffer): Promise<Buffer> {
    const { locked, app, version } = this.ledger;
    const data = Buffer.from(bytes);
    if (locked) throw new StatusError(STATUS.locked);
    // Comes before the check of the app, because it tells which app is open: a 1, then each text
    // after its length, such as 3 and "TON".
    if (system === 0xb0) {
      const texts = [app, version].flatMap((text) => [Buffer.from([text.length]), Buffer.from(text)]);
      return Buffer.concat([Buffer.from([1]), ...texts]);
    }
    if (app !== 'TON') throw new StatusError(STATUS.otherApp);
    switch (instruction) {
      case 0x03:
        // "2.1.0" becomes the bytes 2, 1 and 0.
        return Buffer.from(version.split('.').map(Number));
      case 0x05:
        return this.deriveKeys(new Reader(data).path()).publicKey;
      case 0x06:
        return this.takeTransfer(part, data);
      case 0x08:
        return this.signProof(data);
      case 0x0a:
        return Buffer.from([this.ledger.blindSigning ? 1 : 0]);
      default:
        throw new StatusError(STATUS.unknownInstruction);
    }
  }

  /**
   * The hash turns a seed text and path of any length into the 32 bytes that a key pair's seed
   * needs.
   */
  private deriveKeys(path: Buffer) {
    return keyPairFromSeed(sha256_sync(Buffer.concat([Buffer.from(this.ledger.seed), path])));
  }

  /** The path comes first, then the transfer in parts, the last of them marked by a 0. */
  private async takeTransfer(part: number | undefined, data: Buffer): Promise<Buffer> {
    if (part === 0x03) {
      this.path = new Reader(data).path();
      // Drops what an unfinished transfer may have left, which would otherwise end up in front of
      // this one.
      this.chunks = [];
      return Buffer.alloc(0);
    }
    this.chunks.push(data);
    if (part === 0x02) return Buffer.alloc(0);
    const { hash, display, isDisplayed } = readTransfer(Buffer.concat(this.chunks));
    // Checked before the user is asked, so nothing is displayed for a payload that this setting
    // rules out.
    if (!isDisplayed && !this.ledger.blindSigning) throw new StatusError(STATUS.blindSigningOff);
    return this.askUser(display, this.path, hash);
  }

  private async signProof(data: Buffer): Promise<Buffer> {
    const reader = new Reader(data);
    const path = reader.path();
    const domain = reader.bytes(reader.uint(1));
    const time = reader.bytes(8);
    const payload = reader.rest();
    const domainLength = Buffer.alloc(4);
    domainLength.writeUInt32LE(domain.length);
    const { hash: account } = Address.parse(await this.findAddress(path));
    // The four zero bytes are the workchain, 0 as in `findAddress`. The time is copied before it
    // is turned round, because `reverse` works in place and `time` shares the request's memory.
    const message = Buffer.concat([
      Buffer.from('ton-proof-item-v2/'),
      Buffer.alloc(4),
      account,
      domainLength,
      domain,
      Buffer.from(time).reverse(),
      payload,
    ]);
    const prefixed = Buffer.concat([
      Buffer.from([0xff, 0xff]),
      Buffer.from('ton-connect'),
      sha256_sync(message),
    ]);
    return this.askUser(`Prove the address to ${domain}`, path, sha256_sync(prefixed));
  }

  private async findAddress(path: Buffer): Promise<string> {
    // Imported on use, so the wallet contracts load only when an address is to be proved.
    const { WalletContractV4 } = await import('@ton/ton');
    const { publicKey } = this.deriveKeys(path);
    return WalletContractV4.create({ workchain: 0, publicKey }).address.toRawString();
  }

  private async askUser(display: string, path: Buffer, hash: Buffer): Promise<Buffer> {
    this.ledger.display = display;
    try {
      await this.waitForAnswer();
    } finally {
      // Also runs after a refusal or a lost device, so no old text stays on the display.
      this.ledger.display = '';
    }
    const signature = sign(hash, this.deriveKeys(path).secretKey);
    // Each part follows its length: 1 + 64 + 1 + 32 = 98 bytes, before `exchange` adds the status.
    return Buffer.concat([Buffer.from([64]), signature, Buffer.from([32]), hash]);
  }

  private waitForAnswer(): Promise<void> {
    return new Promise((resolve, reject) => {
      // Runs at once and again on each change until settled; an `answer` other than these four
      // keeps the request waiting.
      const read = () => {
        if (!this.isInReach()) return settle(new Error('The device is gone'));
        const { answer } = this.ledger;
        if (answer === 'accept') settle();
        if (answer === 'refuse') settle(new StatusError(STATUS.refused));
        if (answer === 'fail') settle(new StatusError(STATUS.failed));
        if (answer === 'disconnect') {
          settle(new Error('The device is gone'));
          this.disconnect();
        }
      };
      const stop = this.changes.subscribe(read);
      const settle = (error?: Error) => {
        stop();
        if (error) reject(error);
        else resolve();
      };
      // Comes last because an answer given beforehand settles right away, which needs both `stop`
      // and `settle` to be set.
      read();
    });
  }
}
