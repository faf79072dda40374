import type { Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import type {} from '@fastify/websocket';
import type { FastifyInstance, FastifyReply } from 'fastify';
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
});

type Fault = v.InferOutput<typeof faultSchema>;

const FAULTS_PATH = '/localnet/faults';

/** Lets a test or a curious person break any route: the requests that match fail, hang or answer otherwise. */
export function registerFaults(app: FastifyInstance): void {
  let faults: Fault[] = [];
  const websockets = new Map<Socket, string>();

  app.addHook('onRequest', async (request, reply) => {
    const path = pathOf(request.url);
    if (path === FAULTS_PATH) return;
    const fault = faults.find((candidate) => matches(candidate, request.method, path));
    if (fault) {
      if (fault.times !== undefined && --fault.times === 0)
        faults = faults.filter((other) => other !== fault);
      if (fault.delay) await sleep(fault.delay, undefined, { ref: false });
      if (fault.drop) {
        reply.hijack();
        request.raw.socket.destroy();
        return;
      }
      if (fault.status !== undefined || fault.body !== undefined) return answer(reply, fault);
    }
    if (request.ws) {
      const { socket } = request.raw;
      websockets.set(socket, path);
      socket.once('close', () => websockets.delete(socket));
    }
  });

  app.post(FAULTS_PATH, (request, reply) => {
    const fault = read(faultSchema, request.body);
    faults.push(fault);
    if (fault.drop) {
      for (const [socket, path] of websockets) if (matches(fault, 'GET', path)) socket.destroy();
    }
    reply.code(204).send();
  });

  app.delete(FAULTS_PATH, (_request, reply) => {
    faults = [];
    reply.code(204).send();
  });
}

function answer(reply: FastifyReply, { status = 200, body = { error: 'Fault set by a test' } }: Fault) {
  reply.code(status);
  return typeof body === 'string' ? reply.type('text/plain').send(body) : reply.send(body);
}

function matches({ method, path: pattern }: Fault, requestMethod: string, path: string): boolean {
  if (method !== undefined && method !== requestMethod) return false;
  const parts = pattern.split('*').map((part) => part.replace(/[\\^$.+?()[\]{}|]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
}

function pathOf(url: string): string {
  return url.split('?', 1)[0] ?? url;
}
