/*
 * Collects reports about transactions and collectibles in an array that lives as long as the
 * registered app, and lists them again on request. Both posting routes check the body, work out
 * who reports from the same header and append; nothing is written to disk.
 */
import { Address } from '@ton/core';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { addressText, read } from '../http/input';
import { RequestError } from '../http/RequestError';
import { read as readToken } from '../http/tokens';

const transactionReport = v.object({ comment: v.optional(v.string()), recipient: addressText });
const nftReport = v.object({ is_scam: v.boolean() });

interface Report {
  /** The event's identifier or the collectible's raw address. */
  subject: string;
  isScam: boolean;
  comment?: string;
  /** Null when the reporting wallet has no proof token. */
  from: string | null;
}

/** Takes users' reports and hands out the list of apps that the browser warns about. */
export function registerScamReports(app: FastifyInstance): void {
  const reports: Report[] = [];
  // The header may be absent or repeated, hence the conversion to text. A token that can't be read
  // gives null, and the report is still taken.
  const reporter = (token: string | string[] | undefined) =>
    readToken(String(token ?? ''))?.address.toRawString() ?? null;

  app.post<{ Params: { event: string } }>('/v1/report/tx/:event', (request) => {
    const { comment } = read(transactionReport, request.body);
    const from = reporter(request.headers['x-tonconnect-auth']);
    // This route's body carries no verdict, so a report on a transaction counts as scam.
    reports.push({ subject: request.params.event, isScam: true, comment, from });
    return {};
  });

  app.post<{ Params: { nft: string } }>('/v1/report/:nft', (request) => {
    const { is_scam: isScam } = read(nftReport, request.body);
    // Address.parse throws on other text, so the form is checked first to answer 400.
    if (!Address.isFriendly(request.params.nft) && !Address.isRaw(request.params.nft)) {
      throw new RequestError(400, 'The address of the collectible is wrong');
    }
    // The friendly and the raw form of one address end up as the same subject.
    const subject = Address.parse(request.params.nft).toRawString();
    reports.push({ subject, isScam, from: reporter(request.headers['x-tonconnect-auth']) });
    return {};
  });

  app.get('/v1/report', () => ({ reports }));
  app.get('/v1/tonconnect/blacklisted', () => ({ dapps: [{ url: 'https://free-ton-giveaway.example' }] }));
}
