/*
 * Keeps a list of faults and applies them through two Fastify hooks. An arriving request takes the
 * first fault that matches; it acts before the handler or, with replyOnly, waits in a WeakMap
 * until the reply is about to go out. Open websockets and event streams are tracked by socket, so
 * that a new drop fault reaches them too.
 */
import type { Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import type {} from '@fastify/websocket';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import * as v from 'valibot';
import { milliseconds, read } from '../http/input';

const faultSchema = v.object({
  method: v.optional(v.pipe(v.string(), v.toUpperCase())),
  path: v.string(),
  status: v.optional(v.pipe(v.number(), v.integer(), v.minValue(200), v.maxValue(599))),
  delay: v.optional(milliseconds),
  body: v.optional(v.unknown()),
  times: v.optional(v.pipe(v.number(), v.integer(), v.minValue(1))),
  drop: v.optional(v.boolean()),
  replyOnly: v.optional(v.boolean()),
});

/** How requests go wrong: the README has the fields. */
export type Fault = v.InferOutput<typeof faultSchema>;

export interface Faults {
  breakRoute(fault: Fault): void;
  /** Ends all faults. */
  mendRoutes(): void;
}

const FAULTS_PATH = '/localnet/faults';

/** Lets a test or a curious person break any route: the requests that match fail, hang or answer otherwise. */
export function registerFaults(app: FastifyInstance): Faults {
  let faults: Fault[] = [];
  const brokenReplies = new WeakMap<FastifyRequest, Fault>();
  /** Websockets and streams of events, by path. */
  const streams = new Map<Socket, string>();
  const follow = ({ raw: { socket }, url }: FastifyRequest) => {
    streams.set(socket, pathOf(url));
    socket.once('close', () => streams.delete(socket));
  };

  app.addHook('onRequest', async (request, reply) => {
    const path = pathOf(request.url);
    // The route that sets and clears faults is exempt, or a fault on "*" could not be cleared over
    // HTTP.
    if (path === FAULTS_PATH) return;
    const fault = faults.find((candidate) => matches(candidate, request.method, path));
    if (fault) {
      // With times 2, the first request leaves 1, the second leaves 0 and takes the fault off the
      // list, and the third passes. Without times it stays until mendRoutes.
      if (fault.times !== undefined && --fault.times === 0)
        faults = faults.filter((other) => other !== fault);
      if (fault.replyOnly) {
        brokenReplies.set(request, fault);
      } else {
        if (fault.delay) await sleep(fault.delay, undefined, { ref: false });
        if (fault.drop) {
          // Fastify must leave the reply alone from here on, since its connection is about to go.
          reply.hijack();
          request.raw.socket.destroy();
          return;
        }
        // A fault with nothing but a delay falls through here: the request still reaches its
        // handler, only later.
        if (isAnswer(fault)) return answer(reply, fault);
      }
    }
    if (request.ws) {
      follow(request);
      const { socket } = request.raw;
      // Only the client's first frame tells that its socket is open.
      if (fault?.replyOnly && fault.drop) socket.once('data', () => socket.cork());
    }
  });

  app.addHook('onSend', async (request, reply, payload) => {
    if (reply.getHeader('content-type') === 'text/event-stream') follow(request);
    const fault = brokenReplies.get(request);
    if (!fault) return payload;
    if (fault.delay) await sleep(fault.delay, undefined, { ref: false });
    if (fault.drop) request.raw.socket.destroy();
    if (!isAnswer(fault)) return payload;
    const { status, type, text } = toReply(fault);
    // The handler's length would not fit the text that replaces its payload.
    reply.code(status).type(type).removeHeader('content-length');
    return text;
  });

  function breakRoute(fault: Fault) {
    // A copy, since its times are counted down.
    faults.push({ ...fault });
    if (!fault.drop) return;
    for (const [socket, path] of streams) {
      // Streams are stored without their method and count as GET, so a fault for POST passes them
      // by.
      if (!matches(fault, 'GET', path)) continue;
      // A corked socket stays open but holds back what is written to it; mendRoutes does not
      // release it.
      if (fault.replyOnly) socket.cork();
      else socket.destroy();
    }
  }

  function mendRoutes() {
    faults = [];
  }

  app.post(FAULTS_PATH, (request, reply) => {
    breakRoute(read(faultSchema, request.body));
    reply.code(204).send();
  });

  app.delete(FAULTS_PATH, (_request, reply) => {
    mendRoutes();
    reply.code(204).send();
  });

  return { breakRoute, mendRoutes };
}

const isAnswer = ({ status, body }: Fault) => status !== undefined || body !== undefined;

/**
 * A status alone gets the default error body, a body alone gets 200.
 */
function toReply({ status = 200, body = { error: 'Fault set by a test' } }: Fault) {
  return typeof body === 'string'
    ? { status, type: 'text/plain', text: body }
    : { status, type: 'application/json', text: JSON.stringify(body) };
}

function answer(reply: FastifyReply, fault: Fault) {
  const { status, type, text } = toReply(fault);
  return reply.code(status).type(type).send(text);
}

function matches({ method, path: pattern }: Fault, requestMethod: string, path: string): boolean {
  if (method !== undefined && method !== requestMethod) return false;
  const parts = pattern.split('*').map((part) => part.replace(/[\\^$.+?()[\]{}|]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
}

function pathOf(url: string): string {
  return url.split('?', 1)[0] ?? url;
}
