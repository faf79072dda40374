/*
 * Weighs the script that the Android release runs before its first list row, and its whole
 * bytecode, each against the bare app. Both bundles run on a `Phone`, one after the other, with
 * the same layout and local network.
 */
import { statSync } from 'node:fs';
import { startLocalnet } from '../../localnet/server';
import { loadLayout } from '../../phone/host/layout';
import { Phone } from '../../phone/Phone';
import { launchWithWallet } from '../../phone/wallet';
import { findScript } from '../../scripts/lib/phone-app.mjs';
import { type Figure, kilobytes } from '../figure';

const [app, bare] = ['dist/android', 'dist/bare/android'].map((folder) => findScript('android', folder));

/** What the Android release runs until its first list row, on the played phone, and how large it is as a whole. */
export async function script(): Promise<Figure[]> {
  const localnet = await startLocalnet({ port: 0, welcome: false, quiet: true });
  const layout = await loadLayout();
  const install = (bundle: string) =>
    new Phone({
      platform: 'android',
      bundle,
      layout,
      localnet: localnet.url,
      // Thrown on, so that a fault in the app ends the benchmark instead of yielding a figure.
      onFault(error) {
        throw error;
      },
    });

  const barePhone = install(bare);
  barePhone.launch();
  const bareRun = await barePhone.weighScriptBefore('Row 0');
  barePhone.close();

  const phone = install(app);
  await launchWithWallet(phone, localnet, { gifts: true });
  // The run that is weighed starts here, after the launch that brought the wallet in.
  await phone.restart();
  const run = await phone.weighScriptBefore('Toncoin');
  phone.close();
  await localnet.close();

  // Expects the bytecode beside the script under the same name, with `.hbc` in place of `.js`.
  const [size, bareSize] = [app, bare].map((file) => statSync(file.replace(/\.js$/, '.hbc')).size);
  return [
    {
      name: 'script that the Android release has run before the first list row ÷ bare',
      value: run / bareRun,
      target: 1.75,
      detail: `${kilobytes(run)} and ${kilobytes(bareRun)} of minified modules`,
    },
    {
      name: 'whole Hermes bytecode ÷ bare',
      value: size / bareSize,
      target: 3,
      detail: `${kilobytes(size)} and ${kilobytes(bareSize)}`,
    },
  ];
}
