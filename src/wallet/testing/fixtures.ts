import * as v from 'valibot';
import { accountEvent } from '../indexer/replies/events';
import { jettonBalances } from '../indexer/replies/jettons';
import { nftItem } from '../indexer/replies/nfts';

/* Indexer documents that the local network has no example of. They pass the schemas of real replies. */

/** A raw address that differs for each number. */
export const rawAddress = (id: number) => `0:${id.toString(16).padStart(64, '0')}`;

export const OWNER = rawAddress(0xa11ce);
export const STRANGER = rawAddress(0xb0b);

export const createJettonPreview = (fields: object = {}) => ({
  address: rawAddress(1),
  name: 'Pebble',
  symbol: 'PBL',
  decimals: 2,
  verification: 'whitelist',
  ...fields,
});

export const createJettonsReply = (...rows: object[]) =>
  v.parse(jettonBalances, {
    balances: rows.map((row) => ({
      balance: '150',
      wallet_address: { address: rawAddress(2) },
      jetton: createJettonPreview(),
      ...row,
    })),
  });

export const createNft = (fields: object = {}) => v.parse(nftItem, { address: rawAddress(3), ...fields });

export const createAction = (type: string, payload?: object) => ({
  type,
  status: 'ok',
  simple_preview: { name: type },
  [type]: payload,
});

/** One TON arrives, unless `fields` has other `actions`. The higher its number, the newer the event. */
export const createEvent = (id: number, fields: object = {}) =>
  v.parse(accountEvent, {
    event_id: `e${id}`,
    account: { address: OWNER },
    timestamp: 1_700_000_000 + id,
    lt: id,
    is_scam: false,
    in_progress: false,
    extra: 0,
    actions: [createAction('TonTransfer', { amount: 1e9, recipient: { address: OWNER } })],
    ...fields,
  });
