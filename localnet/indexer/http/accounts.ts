/*
 * Registers the routes that read accounts, their keys and their wallets. The path is checked
 * first, then the indexer is asked; a missing key or seqno becomes a 404.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../../http/input';
import { RequestError } from '../../http/RequestError';
import { accountDocument } from '../accounts/account-document';
import type { Indexer } from '../Indexer';
import { accountIn } from './input';

/**
 * Buffer.from with 'hex' stops silently at the first bad digit, so the text is checked beforehand.
 * 64 digits make the 32 bytes of a key.
 */
const byKey = v.object({
  key: v.pipe(v.string(), v.regex(/^[0-9a-f]{64}$/i, 'must be 64 hex digits')),
});

export function registerAccounts(app: FastifyInstance, indexer: Indexer): void {
  const { wallets } = indexer;

  app.get('/v2/accounts/:id', ({ params }) => accountDocument(accountIn(params), indexer));

  app.get('/v2/accounts/:id/publickey', async ({ params }) => {
    const key = await wallets.publicKey(accountIn(params));
    if (!key) throw new RequestError(404, 'The account has no public key');
    return { public_key: key.toString('hex') };
  });

  app.get('/v2/pubkeys/:key/wallets', async ({ params }) => {
    const found = await wallets.ofKey(Buffer.from(read(byKey, params).key, 'hex'));
    return { accounts: await Promise.all(found.map((address) => accountDocument(address, indexer))) };
  });

  app.get('/v2/wallet/:id/seqno', async ({ params }) => {
    const seqno = await wallets.seqno(accountIn(params));
    // Compared with null because 0 is a valid seqno, that of a wallet yet to send.
    if (seqno === null) throw new RequestError(404, 'The account is no wallet');
    return { seqno };
  });
}
