/*
 * Imitates two search engines over one small set of made-up completions and one list of apps. The
 * suggestion routes and the result page read the query through the same function, so they trim and
 * check it alike.
 */
import type { FastifyInstance, RouteHandlerMethod } from 'fastify';
import * as v from 'valibot';
import { read } from '../http/input';
import { onSites, originOf } from '../http/origin';
import { appIds, describeApp } from './app-api/catalogue';
import { escapeHtml, page } from './pages/layout';

const querySchema = v.object({ q: v.optional(v.string(), '') });

/**
 * The empty ending comes first, so the typed text itself leads the suggestions.
 */
const endings = ['', ' wallet', ' price', ' staking', ' news', ' domains'];

function completions(query: unknown): { text: string; phrases: string[] } {
  const text = read(querySchema, query).q.trim();
  // "ton" gives "ton", "ton wallet", "ton price" and so on; a query of blanks gives no phrases.
  return { text, phrases: text ? endings.map((ending) => text + ending) : [] };
}

/** Every search finds the same apps. */
const showResults: RouteHandlerMethod = (request, reply) => {
  const { text } = completions(request.query);
  // An app without a description is dropped here by way of the empty list.
  const results = appIds.flatMap((id) => describeApp(id, originOf(request)) ?? []);
  const list = results.map(({ url, name }) => `<p><a href="${url}">${escapeHtml(name)}</a></p>`);
  return reply.type('text/html').send(page(`${text} – search`, list.join('\n')));
};

/** Two search engines: what each suggests while somebody types, in its own form, and its page of results. */
export function registerSearch(app: FastifyInstance): void {
  app.get('/ac/', (request) => completions(request.query).phrases.map((phrase) => ({ phrase })));
  app.get('/complete/search', (request) => {
    const { text, phrases } = completions(request.query);
    // This engine's form is a pair of the text and its phrases, while the other one gets a list of
    // objects.
    return [text, phrases];
  });
  app.get('/', onSites('duckduckgo'), showResults);
  app.get('/search', onSites('google'), showResults);
}
