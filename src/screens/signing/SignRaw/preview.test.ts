/*
 * Checks the preview of a signing request with fixed addresses and no chain. The first group reads
 * messages alone, the next follows the TON attached to token transfers, and the third adds
 * emulations that agree, differ or are incomplete. The last two tests check the total at risk.
 * Most cases build messages, pass them through a helper that flattens each row to one string, and
 * compare the strings.
 */
import { Address, beginCell, type Cell, comment, toNano } from '@ton/core';
import * as v from 'valibot';
import { asNanoAmount, asPlainAmount } from '@/utils/amounts/amount';
import { createDomainRenewalBody } from '@/wallet/contracts/domain-bodies';
import { messageConsequences } from '@/wallet/indexer/replies/events';
import { JettonVerificationType } from '@/wallet/indexer/words';
import { createAction, createEvent, OWNER, rawAddress } from '@/wallet/testing/fixtures';
import { jettonBurn, jettonTransfer, nftTransfer } from '../../../../localnet/chain/assets/transfers';
import { formatValue, getActionTitle } from './action-texts';
import { createPreview } from './preview';
import type { OwnAssets } from './readMessage';

/**
 * Seven distinct raw addresses. MASTER is the token itself, while USDT is the owner's jetton
 * wallet for it; orders go to the second, and metadata names the first.
 */
const [MASTER, USDT, NFT, CONTRACT, ALICE, THIEF, BATTERY] = [1, 2, 3, 4, 5, 6, 7].map(rawAddress);
/**
 * The same accounts as parsed objects, which the cell builders need.
 */
const [owner, alice, thief] = [OWNER, ALICE, THIEF].map((raw) => Address.parse(raw));
/**
 * Keeps the first and last four characters. The bounceable flag alters the friendly form, so a
 * contract and a plain wallet are expected in different spellings.
 */
const short = (address: string, bounceable = false) => {
  const friendly = Address.parse(address).toString({ bounceable });
  return `${friendly.slice(0, 4)}...${friendly.slice(-4)}`;
};

const usdt = { address: MASTER, name: 'Tether USD', symbol: 'USD₮', decimals: 6 };
/**
 * What the wallet is known to own: 120 USD₮ and one NFT. CONTRACT is deliberately in neither list,
 * so an order sent there concerns an asset that isn't held.
 */
const own: OwnAssets = {
  owner: OWNER,
  batteryAccount: BATTERY,
  nfts: { [NFT]: {} },
  jettons: [
    {
      jettonAddress: MASTER,
      walletAddress: USDT,
      balance: asPlainAmount('120'),
      metadata: usdt,
      verification: JettonVerificationType.Whitelist,
      isCompressed: false,
      isTransferable: true,
    },
  ],
};

const message = (address: string, tons: string, body?: Cell, stateInit?: string) => ({
  address,
  amount: asNanoAmount(toNano(tons)),
  payload: body?.toBoc().toString('base64'),
  stateInit,
});

/**
 * Passing the fixture through the reply schema gives the preview the same parsed shape as a real
 * reply, and a malformed fixture fails here.
 */
const emulate = (fields: object, risk?: object, trace?: object) =>
  v.parse(messageConsequences, { event: createEvent(1, fields), risk, trace });

/** An account receives so many TON, which sets off the rest. */
const trace = (address: string, tons: string, ...children: object[]) => ({
  transaction: { account: { address }, in_msg: { value: toNano(tons).toString() }, total_fees: 0 },
  children,
});

/**
 * Joins title, value, subtitle and notes with commas. A missing part leaves an empty place, which
 * is why the burn is expected to end in a comma and a space.
 */
const print = (request: ReturnType<typeof message>[], consequences?: ReturnType<typeof emulate>) => {
  const preview = createPreview(own, request, consequences);
  const rows = preview.rows.map(({ action, subtitle, notes }) =>
    [getActionTitle(action), formatValue(action), subtitle, ...notes].join(', '),
  );
  // Tested against undefined, so that an empty comment would still be listed and not pass for
  // none.
  const comments = preview.deliveries.flatMap(({ action: { payload } }) =>
    payload && 'comment' in payload && payload.comment !== undefined ? [payload.comment] : [],
  );
  return { ...preview, rows, comments };
};

/**
 * The excess returns to the owner, so by default the attached TON isn't given away.
 */
const toAlice = { to: alice, excessTo: owner };
const withStrayBit = (body: Cell) => beginCell().storeSlice(body.beginParse()).storeBit(1).endCell();
/**
 * An order that the preview can't name, so it has to be shown as a call.
 */
const unknownOrder = beginCell().storeUint(7, 32).endCell();
/** Up to the recipient: the excess address is cut short. */
const cutShort = beginCell()
  .storeUint(0x0f8a7ea5, 32)
  .storeUint(0, 64)
  .storeCoins(5_000_000n)
  .storeAddress(alice);

describe('the cells', () => {
  // Each case gives a name, one message, the expected rows and the expected comments. Where a
  // transfer is cut short or its token isn't held, a second row for the attached TON is expected.
  test.each([
    ['TON', message(ALICE, '1'), [`Send, 1 TON, ${short(ALICE)}`], []],
    ['a comment', message(ALICE, '1', comment('Rent')), [`Send, 1 TON, ${short(ALICE)}`], ['Rent']],
    ['to the wallet itself', message(OWNER, '1'), ['Send, 1 TON, To your address'], []],
    ['to the battery', message(BATTERY, '1'), [`Send, 1 TON, ${short(BATTERY)} · Verdane Battery`], []],
    [
      'a call',
      message(CONTRACT, '5', unknownOrder),
      [`Send, 5 TON, ${short(CONTRACT, true)}, Call contract`],
      [],
    ],
    [
      'a call to its own token',
      message(USDT, '0.05', unknownOrder),
      [`Send, 0.05 TON, ${short(USDT, true)}, Call contract, Can move your USD₮`],
      [],
    ],
    [
      'a call to its own NFT',
      message(NFT, '0.05', unknownOrder),
      [`Send, 0.05 TON, ${short(NFT, true)}, Call contract, Can move your NFT`],
      [],
    ],
    [
      'a change of its own domain',
      message(NFT, '0.05', createDomainRenewalBody()),
      [`Send, 0.05 TON, ${short(NFT, true)}, Call contract, Renews or changes your domain`],
      [],
    ],
    [
      'a state init',
      message(ALICE, '1', undefined, 'te6c'),
      [`Send, 1 TON, ${short(ALICE)}, Deploys a contract`],
      [],
    ],
    [
      'a token',
      message(USDT, '0.05', jettonTransfer(119_999_999n, toAlice, comment('Gift'))),
      [`Send, 119.999999 USD₮, ${short(ALICE)}`],
      ['Gift'],
    ],
    [
      'a token with a stray bit at its end',
      message(USDT, '0.05', withStrayBit(jettonTransfer(5_000_000n, toAlice))),
      [`Send, 5 USD₮, ${short(ALICE)}`],
      [],
    ],
    [
      'a token without an end',
      message(USDT, '0.05', cutShort.endCell()),
      [`Send, 5 USD₮, ${short(ALICE)}`, 'Send, 0.05 TON, May not come back'],
      [],
    ],
    ['a burn', message(USDT, '0.05', jettonBurn(5_000_000n, owner)), ['Burn, 5 USD₮, '], []],
    ['an NFT', message(NFT, '0.05', nftTransfer(toAlice)), [`Send, NFT, ${short(ALICE)}`], []],
    [
      'a token that the wallet does not hold',
      message(CONTRACT, '0.05', jettonTransfer(5n, toAlice)),
      [`Send, 5 token units, ${short(ALICE)}`, 'Send, 0.05 TON, May not come back'],
      [],
    ],
  ])('%s', (_, request, rows, comments) => {
    expect(print([request])).toMatchObject({ rows, comments });
  });
});

describe('TON beside a token has a row', () => {
  // Moves a single token unit, so that the cases differ only in the attached TON and where it
  // goes.
  const attach = (tons: string, delivery: object = {}) =>
    message(USDT, tons, jettonTransfer(1n, { ...toAlice, ...delivery }));

  // The last column is the TON that the extra row must show, or undefined for no such row. Twenty
  // transfers with 0.1 each give one row of 2, although a single 0.1 gives none.
  test.each([
    ['only pays for gas', [attach('0.1')], undefined],
    ['is much', [attach('8')], '8'],
    ['adds up', Array(20).fill(attach('0.1')), '2'],
    ['leaves its excess to another', [attach('0.1', { excessTo: thief })], '0.1'],
    ['is forwarded', [attach('0.3', { forward: toNano('0.2') })], '0.3'],
  ])('if it %s', (_, request, tons) => {
    const { rows } = print(request);
    // The token rows stay one for each message, and the TON row, where there is one, comes second,
    // after the first of them.
    expect(rows).toHaveLength(request.length + (tons ? 1 : 0));
    if (tons) expect(rows[1]).toBe(`Send, ${tons} TON, May not come back`);
  });

  // The battery covers 0.5 TON completely, so there is one row and nothing at risk. At 0.6 it
  // covers none: the TON row returns and the full 0.6 counts, not just the 0.1 above.
  test.each([
    ['0.5', 1, '0'],
    ['0.6', 2, '0.6'],
  ])('and counts as at risk, unless the battery pays it: %s TON', (tons, count, total) => {
    // Forwarding would earn a TON row even for a small amount, so a lone token row shows that the
    // battery made the difference.
    const forwarded = attach(tons, { forward: toNano('0.2') });
    // The emulation foresees the same sum as the cells order, so the larger of the two is that
    // sum, and only the battery's share can lower it.
    const told = emulate({ actions: [] }, { ton: String(toNano(tons)), jettons: [], nfts: [] });
    const { rows, risk } = createPreview(own, [forwarded], told, true);
    expect(rows).toHaveLength(count);
    expect(risk.ton).toBe(String(toNano(total)));
  });

  // The 8 TON have a row of their own, so the 7.9 that come back are a gain against it. The 0.1
  // has no row, and as nothing returns, all of it is shown as a fee.
  test('and what comes back of it is a refund', () => {
    const returned = trace(OWNER, '0', trace(USDT, '8', trace(OWNER, '7.9')));
    expect(print([attach('8')], emulate({ actions: [] }, undefined, returned)).extra).toBe('7900000000');
    const kept = trace(OWNER, '0', trace(USDT, '0.1'));
    expect(print([attach('0.1')], emulate({ actions: [] }, undefined, kept)).extra).toBe('-100000000');
  });
});

describe('an emulation', () => {
  // The trace ends before the message to Alice. Her 5 TON must not be taken for money that stayed,
  // so the extra remains the event's own -6000000.
  test('whose trace was cut promises no refund', () => {
    const emulation = emulate({ actions: [], extra: -6_000_000 }, undefined, trace(OWNER, '0'));
    expect(print([message(ALICE, '5')], emulation).extra).toBe('-6000000');
  });

  const sent = {
    sender: { address: OWNER },
    recipient: { address: ALICE, name: 'shop.ton', is_wallet: false },
  };
  // This message and the fixture below describe the same transfer of 5 USD₮, so that each case can
  // change one fact.
  const tokens = message(USDT, '0.05', jettonTransfer(5_000_000n, toAlice));
  // The same kind of order, but sent to an account that is no known jetton wallet; its units have
  // no name or decimals.
  const unknownUnits = message(CONTRACT, '0.05', jettonTransfer(120_000_000n, toAlice));
  const tokensTold = { ...sent, amount: '5000000', jetton: usdt };

  test('adds a name, a failure and the expected result', () => {
    const swap = { user_wallet: { address: OWNER }, ton_in: '1', amount_out: '7', jetton_master_out: usdt };
    const failed = {
      ...createAction('TonTransfer', { ...sent, amount: toNano('1').toString() }),
      status: 'failed',
    };
    // The TON transfer matches the signed row and lends it a name and a status. The swap matches
    // none, so it stays among the expected results.
    const actions = [failed, createAction('JettonSwap', swap)];
    const { rows, expected } = createPreview(own, [message(ALICE, '1')], emulate({ actions }));
    expect(rows).toMatchObject([
      { subtitle: `${short(ALICE, true)} · shop.ton`, action: { status: 'failed' } },
    ]);
    expect(expected).toMatchObject([{ type: 'JettonSwap' }]);
  });

  // The row keeps the signed amount and symbol whatever the emulation says, and the differing
  // action is not listed as a second transfer.
  test.each([
    ['another recipient', { recipient: { address: THIEF } }],
    ['a smaller amount', { amount: '5' }],
    ['another symbol', { jetton: { ...usdt, symbol: 'PBL' } }],
  ])('that tells %s changes nothing', (_, lie) => {
    const actions = [createAction('JettonTransfer', { ...tokensTold, ...lie })];
    expect(print([tokens], emulate({ actions, is_scam: true }))).toMatchObject({
      rows: [expect.stringMatching(/^Send, 5 USD₮, /)],
      expected: [],
      isContradicted: false,
    });
  });

  // Here the difference touches what the amount means or which token moves, so the preview is
  // marked as contradicted, which disables the confirm button in the sheet.
  test.each([
    ['other decimals', { jetton: { ...usdt, decimals: 9 } }],
    ['another token', { jetton: { ...usdt, address: CONTRACT } }],
  ])('that names %s leaves nothing to sign', (_, lie) => {
    const actions = [createAction('JettonTransfer', { ...tokensTold, ...lie })];
    expect(print([tokens], emulate({ actions })).isContradicted).toBe(true);
  });

  // The emulation tells of 120 USD₮ leaving, which no readable message orders. The other messages
  // have a smaller amount or an unknown token, so their rows must not swallow it.
  test.each([
    ['alone', [], OWNER],
    ['beside a smaller transfer that fails', [tokens], ALICE],
    ['beside a transfer to another that fails', [tokens], THIEF],
    ['beside as many units of an unknown token', [unknownUnits], ALICE],
  ])('of a token that leaves by an order nobody knows shows it as sent, %s', (_, others, to) => {
    const call = message(USDT, '0.05', unknownOrder);
    const told = { ...tokensTold, amount: '120000000', recipient: { address: to } };
    const actions = [createAction('JettonTransfer', told)];
    // The unknown call is last in the request, so the neighbouring orders get the first chance to
    // match.
    const { expected } = createPreview(own, [...others, call], emulate({ actions }));
    expect(expected.map((action) => `${getActionTitle(action)} ${formatValue(action)}`)).toEqual([
      'Send 120 USD₮',
    ]);
  });
});

test('the total covers what the cells order and what the emulation foresees beyond them', () => {
  const request = [
    message(USDT, '0.05', jettonTransfer(5_000_000n, toAlice)),
    message(NFT, '0.05', nftTransfer(toAlice)),
  ];
  const other = { quantity: '7', jetton: { ...usdt, address: CONTRACT } };
  // Overlaps on purpose. The single nanoton is below the 0.1 TON ordered, the one unit of USD₮
  // yields to the 5000000 in the cells, and the NFT is named by both yet counts once. Only the
  // other jetton is new and is added.
  const told = { ton: '1', jettons: [{ quantity: '1', jetton: usdt }, other], nfts: [{ address: NFT }] };
  expect(createPreview(own, request, emulate({}, told)).risk).toMatchObject({
    ton: String(toNano('0.1')),
    jettons: [{ quantity: '5000000', jetton: usdt }, other],
    nftCount: 1,
  });
});

// No amount can be read from these orders, so the whole balance counts: 120 tokens at 6 decimals
// make 120000000 units, and the NFT counts as one.
test('the total covers all that an unknown order could move', () => {
  const request = [message(USDT, '0.05', unknownOrder), message(NFT, '0.05', unknownOrder)];
  expect(createPreview(own, request).risk).toMatchObject({
    jettons: [{ quantity: '120000000', jetton: usdt }],
    nftCount: 1,
  });
});
