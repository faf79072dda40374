import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../http/input';

const querySchema = v.object({ q: v.optional(v.string(), '') });

const endings = ['', ' wallet', ' price', ' staking', ' news', ' domains'];

function completions(query: unknown): { text: string; phrases: string[] } {
  const text = read(querySchema, query).q.trim();
  return { text, phrases: text ? endings.map((ending) => text + ending) : [] };
}

/** What two search engines suggest while somebody types, each in its own form. */
export function registerSearch(app: FastifyInstance): void {
  app.get('/ac/', (request) => completions(request.query).phrases.map((phrase) => ({ phrase })));
  app.get('/complete/search', (request) => {
    const { text, phrases } = completions(request.query);
    return [text, phrases];
  });
}
