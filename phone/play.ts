import { join } from 'node:path';
import { startLocalnet } from '../localnet/server';
import { loadLayout } from './host/layout';
import { describeFault } from './host/source-map';
import type { Platform } from './host/types';
import { Phone } from './Phone';
import type { Story } from './Story';

const TIMEOUT_MS = 10 * 60_000;

// Plays one story in this process: play.ts android send <the bundle's file> [a folder for pictures]

async function main(platform: Platform, name: string, bundle: string, pictures?: string) {
  const fail = (error: unknown) => {
    console.error(`\n${describeFault(error, bundle)}`);
    process.exit(1);
  };
  // Node.js also reports the rejections of the phone's context here.
  process.on('unhandledRejection', fail);
  process.on('uncaughtException', fail);

  setTimeout(() => fail('The story takes longer than ten minutes.'), TIMEOUT_MS);

  const { story }: { story: Story } = await import(join(__dirname, 'stories', name));
  const [layout, localnet] = await Promise.all([loadLayout(), startLocalnet({ port: 0, quiet: true })]);
  const camera = pictures ? (await import('./host/camera')).createCamera(pictures) : undefined;
  const phone = new Phone({ platform, bundle, layout, localnet: localnet.url, onFault: fail, camera });
  await story({ phone, localnet }).finally(() => phone.takePicture());
  process.exit(0);
}

const [platform, name, bundle, pictures] = process.argv.slice(2);
void main(platform as Platform, name, bundle, pictures);
