/*
 * An update is announced to the local network before the app starts. Android must then end with
 * one package at the installer, while on iOS the network's list of requests must show no check for
 * updates.
 */
import assert from 'node:assert/strict';
import type { Story } from '../Story';
import { launchWithWallet } from '../wallet';

/** Android downloads a new version and opens the installer. An iPhone leaves updates to its store. */
export const story: Story = async ({ phone, localnet }) => {
  await fetch(`${localnet.url}/localnet/update`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ package: 'good' }),
  });
  await launchWithWallet(phone, localnet);
  if (phone.platform === 'ios') {
    // These steps give the app time to ask; right after the launch a missing request would prove
    // little.
    await phone.tap('Settings');
    await phone.tap('Security');
    await phone.see('Change passcode');
    const requests = await (await fetch(`${localnet.url}/localnet/requests`)).text();
    assert.doesNotMatch(requests, /check-for-updates/);
    return;
  }
  await phone.tap('Download');
  await phone.tap('Tap to update');
  await phone.until('the installer', () => phone.native.packages.installed.length === 1);
};
