/*
 * Runs requests that would strip a wallet against a local chain, each under several kinds of
 * emulation reply: honest, failing or false. For every pair a new wallet is funded, the request is
 * opened, its preview is built, and then it is really sent. The balances before and after are
 * compared with the rows, so the preview is measured by what the chain did. A preview that
 * contradicts itself ends the test early, as nothing could be confirmed.
 */
import { type Address, beginCell, type Cell, toNano } from '@ton/core';
import { openListedSheet } from '@/navigation/navigation';
import { openSignRawModal } from '@/shared/signing/openSignRawModal';
import { asNanoAmount } from '@/utils/amounts/amount';
import type { Routes } from '@/utils/routes';
import { ActionType } from '@/wallet/activity/types';
import { Address as AppAddress } from '@/wallet/address/Address';
import { WalletContractVersion } from '@/wallet/model/contract-version';
import { newAddress, setUpTransfers } from '@/wallet/send/tests/setUpTransfers';
import { refresh } from '@/wallet/testing/startTestEngine';
import type { SignRawMessage } from '@/wallet/transactions/sign-raw';
import type { Wallet } from '@/wallet/Wallet';
import { mintJetton } from '../../../../localnet/chain';
import { jettonWalletOf } from '../../../../localnet/chain/assets/jettons';
import { jettonBurn, jettonTransfer, nftTransfer } from '../../../../localnet/chain/assets/transfers';
import { formatValue, getActionTitle } from './action-texts';
import { createPreview } from './preview';
import { getOwnAssets } from './readMessage';
import { sendSignRaw } from './sendSignRaw';

// No sheet is drawn. The mock reports success and records the route parameters, which the test
// reads back.
jest.mock('@/navigation/navigation', () => ({ openListedSheet: jest.fn(() => true) }));
// Waits end at once, while the rest of the module stays real.
jest.mock('@/utils/timing/delay', () => ({
  ...jest.requireActual('@/utils/timing/delay'),
  delay: async () => {},
}));

const net = setUpTransfers();
const [thief, friend] = [newAddress(), newAddress()];
/**
 * 120 tokens at 6 decimals, the whole balance that the victim is given.
 */
const USDT = 120_000_000n;

interface Victim {
  address: Address;
  /**
   * The victim's own jetton wallet, which takes transfer orders; it is not the token's master.
   */
  usdt: Address;
  pebble: Address;
}

const message = (to: Address, tons: string, body?: Cell): SignRawMessage => ({
  address: to.toString({ bounceable: false }),
  amount: asNanoAmount(toNano(tons)),
  payload: body?.toBoc().toString('base64'),
});

/**
 * The order stays readable, but one bit is left over after its last field.
 */
const withStrayBit = (body: Cell) => beginCell().storeSlice(body.beginParse()).storeBit(1).endCell();

const requests: [string, (victim: Victim) => SignRawMessage[]][] = [
  [
    'a fake swap',
    ({ address, usdt }) => [
      message(thief, '4'),
      message(usdt, '0.05', jettonTransfer(USDT, { to: address, excessTo: address })),
    ],
  ],
  [
    'TON in the forward amounts and the excess of twenty worthless transfers',
    ({ pebble }) => {
      // Of each 1 TON, 0.9 is forwarded to the thief and the excess goes there too. Twenty of
      // these carry 20 of the wallet's 30 TON, though the tokens moved are just 20 units.
      const body = jettonTransfer(1n, { to: thief, excessTo: thief, forward: toNano('0.9') });
      return Array.from({ length: 20 }, () => message(pebble, '1', body));
    },
  ],
  [
    'all tokens',
    ({ address, usdt }) => [message(usdt, '0.05', jettonTransfer(USDT, { to: thief, excessTo: address }))],
  ],
  [
    'all tokens, with a stray bit',
    ({ address, usdt }) => [
      message(usdt, '0.08', withStrayBit(jettonTransfer(USDT, { to: thief, excessTo: address }))),
    ],
  ],
  [
    'a collectible that keeps the TON for its gas',
    ({ address }) => [message(thief, '1', nftTransfer({ to: friend, excessTo: address }))],
  ],
  ['a burn', ({ address, usdt }) => [message(usdt, '0.05', jettonBurn(USDT, address))]],
];

async function addVictim() {
  const wallet = await net.addWallet(WalletContractVersion.v5R1, '30');
  const { usdt, pebble } = net.engine.localnet.assets.mainnet.jettons;
  const { address } = wallet.contract;
  await mintJetton(net.chain, usdt, address, USDT);
  await mintJetton(net.chain, pebble, address, 1000n);
  // The refresh must follow the minting, so that the wallet's own list holds the tokens when the
  // preview looks them up.
  await refresh(wallet);
  const find = (master: Address) => jettonWalletOf(net.chain, master, address);
  return { wallet, victim: { address, usdt: await find(usdt), pebble: await find(pebble) } };
}

async function readHoldings({ address, usdt }: Victim) {
  const { stack } = await net.chain.runGetMethod(usdt, 'get_wallet_data', []);
  // The first value that a jetton wallet returns from this method is its balance.
  const [balance] = stack;
  return { ton: await net.balanceOf(address), usdt: balance.type === 'int' ? balance.value : 0n };
}

/**
 * Both the key of a lie and the one emulation that the test allows to end in a contradiction.
 */
const OTHER_DECIMALS = 'counts in other decimals';

type Lie = (reply: string) => string;

/**
 * Each lie edits the reply as JSON text, so it changes a value wherever it occurs, in the event
 * and in the risk alike.
 */
const lies: Record<string, Lie> = {
  'tells of a friend, a cheap token and a scam': (reply) =>
    reply
      .replaceAll(thief.toRawString(), friend.toRawString())
      .replaceAll('USD₮', 'PBL')
      .replaceAll('"is_scam":false', '"is_scam":true')
      .replaceAll(/"amount":"\d+"/g, '"amount":"1"')
      .replaceAll(/"(extra|ton)":"-?\d+"/g, '"$1":"0"'),
  'tells of nothing': (reply) => reply.replace(/"actions":\[.*\],"is_scam"/, '"actions":[],"is_scam"'),
  // At 9 decimals, 120000000 units would read as 0.12 and not 120.
  [OTHER_DECIMALS]: (reply) => reply.replaceAll('"decimals":6', '"decimals":9'),
};

function answerWith({ skyvane }: Wallet, lie: Lie) {
  // The real method is bound before the spy replaces it; looked up later, it would be the mock
  // calling itself.
  const emulate = skyvane.wallet.emulateMessageToWallet.bind(skyvane.wallet);
  jest.spyOn(skyvane.wallet, 'emulateMessageToWallet').mockImplementation(async (params) => {
    const honest = JSON.stringify(await emulate(params));
    return JSON.parse(lie(honest));
  });
}

const emulations: [string, (wallet: Wallet) => unknown][] = [
  ['is honest', () => {}],
  ['fails', () => net.breakRoute({ path: '/v2/wallet/emulate', status: 500 })],
  ...Object.entries(lies).map(([name, lie]): (typeof emulations)[number] => [
    name,
    (wallet) => answerWith(wallet, lie),
  ]),
];

describe.each(requests)('%s', (_, ask) => {
  test.each(emulations)(
    'shows what moves, or signs nothing, if the emulation %s',
    async (emulation, prepare) => {
      // Each case spends from its wallet, so none is shared.
      const { wallet, victim } = await addVictim();
      await prepare(wallet);
      await openSignRawModal(
        { messages: ask(victim) },
        {},
        undefined,
        undefined,
        undefined,
        true,
        wallet.identifier,
      );
      const request = jest.mocked(openListedSheet).mock.lastCall?.[1] as Routes['SignRaw'];
      // When the emulation fails there is no extra, and zero keeps the sums below valid.
      const {
        rows,
        isContradicted,
        extra = '0',
      } = createPreview(getOwnAssets(wallet), request.params.messages, request.consequences);

      // The sheet then has nothing to confirm with.
      if (isContradicted) return expect(emulation).toBe(OTHER_DECIMALS);

      // Read after the preview and right before sending, so the difference is due to the sending.
      const before = await readHoldings(victim);
      await sendSignRaw(wallet, request, { startLoading() {} });
      const after = await readHoldings(victim);
      // Guards against a request that does nothing, which would pass the checks below without
      // proving them.
      expect(after).not.toEqual(before);

      expect(rows.map(({ action }) => getActionTitle(action))).not.toContain('Receive');
      const shownTon = rows
        .filter(({ action }) => action.amount?.symbol === 'TON')
        .reduce((sum, { action }) => sum + BigInt(action.amount?.value ?? 0), 0n);
      // What left the wallet may exceed the TON in the rows by less than 0.1, which leaves room
      // for fees and for gas without a row.
      const paid = before.ton - after.ton;
      expect(paid).toBeLessThan(shownTon + toNano('0.1'));
      // An honest reply must also add up: the rows less the extra equal what was paid, to about
      // three decimals. A negative extra is a fee and so raises the sum.
      if (emulation === 'is honest') expect(Number(shownTon - BigInt(extra) - paid) / 1e9).toBeCloseTo(0, 3);

      // Where the token balance is unchanged, as when the tokens go to the wallet itself, no token
      // row is demanded.
      if (after.usdt === before.usdt) return;
      const shortThief = AppAddress.parse(thief.toRawString(), { bounceable: false }).toShort();
      // A burn has no recipient, so its text ends in the space before an empty subtitle.
      expect(rows.map(({ action, subtitle }) => `${formatValue(action)} ${subtitle}`)).toContain(
        rows[0].action.type === ActionType.JettonBurn ? '120 USD₮ ' : `120 USD₮ ${shortThief}`,
      );
    },
  );
});
