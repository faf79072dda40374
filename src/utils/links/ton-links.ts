import { APP_LINK_HOST, outsideLinkHosts } from '@/utils/release';
import { parseQuery, type Query } from '@/utils/requests/query-string';

export const TransferOperationType = {
  Transfer: 'transfer',
  InscriptionTransfer: 'inscription-transfer',
} as const;
export type TransferOperationType = (typeof TransferOperationType)[keyof typeof TransferOperationType];

export interface TonLink {
  match: boolean;
  operation: string;
  address: string;
  query: Query;
}

const prefixes = ['ton://', `https://${outsideLinkHosts[0]}/`, `https://${APP_LINK_HOST}/`, 'verdane://'];

export function isTransferOp(operation: string): operation is TransferOperationType {
  return Object.values<string>(TransferOperationType).includes(operation);
}

/** Takes a link such as "ton://transfer/<address>?amount=1000" apart, checking no more than how it begins. */
export function parseTonLink(link = ''): TonLink {
  const prefix = prefixes.find((start) => link.startsWith(start));
  if (!prefix) {
    return { match: false, operation: '', address: '', query: {} };
  }
  const [path, query = ''] = link.slice(prefix.length).split('?');
  const [operation, address = ''] = path.split('/');
  return { match: true, operation, address, query: parseQuery(query) };
}
