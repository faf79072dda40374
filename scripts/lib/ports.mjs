import { createServer } from 'node:net';
import { fail } from './run.mjs';

const DEFAULT_PORT = 8080;

/** 8443 beside 8080; the port after 8080 belongs to the bundler. */
const TLS_PORT_OFFSET = 363;

/** Where the local network is served. Ends the process, with a word on it, if that can't be. */
export async function choosePorts() {
  const port = readPort('PORT', DEFAULT_PORT);
  const tlsPort = readPort('TLS_PORT', port && port + TLS_PORT_OFFSET);
  for (const [name, wanted] of Object.entries({ PORT: port, TLS_PORT: tlsPort })) {
    if (!(await isFree(wanted))) {
      fail(`Port ${wanted} is in use. Choose another: ${name}=${wanted + 10} npm start`);
    }
  }
  return { port, tlsPort };
}

function readPort(name, usual) {
  const port = Number(process.env[name] || usual);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) fail(`${name} must be a port number.`);
  return port;
}

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '0.0.0.0', () => server.close(() => resolve(true)));
  });
