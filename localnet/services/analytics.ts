/*
 * Checks reported events and errors against loose schemas and keeps them in two lists that live as
 * long as the server. Control routes read the lists back, and the caller gets the same object, so
 * it sees later reports too.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { read } from '../http/input';

/**
 * A loose object keeps the fields that aren't listed here, so whatever else an app sends shows up
 * in the report.
 */
const eventSchema = v.looseObject({
  name: v.string(),
  properties: v.optional(v.record(v.string(), v.unknown())),
  client: v.optional(v.string()),
  userId: v.optional(v.string()),
});
const errorSchema = v.looseObject({
  name: v.string(),
  message: v.string(),
  stack: v.optional(v.string()),
  fatal: v.optional(v.boolean()),
});

/** What apps have reported, oldest first. */
export interface Reports {
  events: v.InferOutput<typeof eventSchema>[];
  errors: v.InferOutput<typeof errorSchema>[];
}

/** Collects analytics events and uncaught errors. */
export function registerAnalytics(app: FastifyInstance): Reports {
  const reports: Reports = { events: [], errors: [] };

  app.post('/analytics/events', ({ body }) => {
    reports.events.push(read(eventSchema, body));
    return {};
  });
  app.post('/analytics/errors', ({ body }) => {
    reports.errors.push(read(errorSchema, body));
    return {};
  });

  app.get('/localnet/analytics', () => reports.events);
  app.get('/localnet/errors', () => reports.errors);
  return reports;
}
