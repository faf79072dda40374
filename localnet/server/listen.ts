/*
 * Serves one Fastify app over HTTP and, on request, over HTTPS through a second Node server that
 * hands its traffic to the same app. If a port fails to open, the app is closed before the error
 * goes on, and a busy port surfaces as PortTaken.
 */
import { createServer, type Server } from 'node:https';
import type { AddressInfo } from 'node:net';
import type { FastifyInstance } from 'fastify';
import { generate } from 'selfsigned';

export class PortTaken extends Error {
  constructor(readonly port: number) {
    super(`Port ${port} is in use`);
    this.name = 'PortTaken';
  }
}

/** Opens the app's port and, if one is given, a second that speaks TLS. Closing the app closes both. */
export async function listen(
  app: FastifyInstance,
  port: number,
  tlsPort: number | undefined,
): Promise<{ port: number; tlsPort?: number }> {
  // Has to come before app.listen: it adds a hook, which Fastify refuses once the app has started.
  const secure = tlsPort === undefined ? undefined : await secureServer(app);
  try {
    await opened(port, app.listen({ port, host: '0.0.0.0' }));
    if (secure && tlsPort !== undefined) await opened(tlsPort, listening(secure, tlsPort));
  } catch (error) {
    await app.close();
    throw error;
  }
  return { port: portOf(app.server), ...(secure && { tlsPort: portOf(secure) }) };
}

/** Speaks TLS with a self-signed certificate for "localhost", made anew at every start. */
async function secureServer(app: FastifyInstance): Promise<Server> {
  const { private: key, cert } = await generate([{ name: 'commonName', value: 'localhost' }], {
    keyType: 'ec',
    algorithm: 'sha256',
  });
  const server = createServer({ key, cert }, (request, response) => app.routing(request, response));
  // Websocket upgrades bypass the request handler, so they are passed on to the server where the
  // websocket plugin listens.
  server.on('upgrade', (...upgrade) => app.server.emit('upgrade', ...upgrade));
  app.addHook('preClose', async () => {
    server.close();
    // close alone would wait for connections that are still busy.
    server.closeAllConnections();
  });
  return server;
}

function listening(server: Server, port: number): Promise<void> {
  return new Promise((resolve, reject) => {
    // A failed listen arrives as an event, not as an exception.
    server.once('error', reject).listen(port, '0.0.0.0', resolve);
  });
}

async function opened(port: number, attempt: Promise<unknown>): Promise<void> {
  try {
    await attempt;
  } catch (error) {
    throw (error as NodeJS.ErrnoException).code === 'EADDRINUSE' ? new PortTaken(port) : error;
  }
}

function portOf(server: Pick<Server, 'address'>): number {
  return (server.address() as AddressInfo).port;
}
