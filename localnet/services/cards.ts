import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../http/input';

const accountsSchema = v.object({
  walletKind: v.string(),
  network: v.picklist(['ton-mainnet', 'ton-testnet']),
  address: addressText,
});

/** The card partner: every wallet has one virtual card there, with nothing on it. */
export function registerCards(app: FastifyInstance): void {
  app.post('/v2/public/accounts', (request) => {
    const { address } = read(accountsSchema, request.body);
    const lastFourDigits = String(address.hash.readUInt32BE(0) % 10_000).padStart(4, '0');
    return { accounts: [{ balance: '0', cards: [{ lastFourDigits, kind: 'virtual' }] }] };
  });
}
