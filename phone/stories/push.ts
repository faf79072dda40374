/*
 * One stored wallet goes through three starts: locked without a lock screen, locked with biometry,
 * and a plain restart. In the first two a push arrives before the unlock and must reach the
 * phone's storage, and only then does the story look for the usual screens. The last start checks
 * the first picture, and that the first message is in the history.
 */
import assert from 'node:assert/strict';
import { listStoredItems, makeWallet } from '../../e2e/support/stored-wallets';
import type { Story } from '../Story';
import { storeItems } from '../wallet';

/** A push starts the app while the phone is locked. Later its user comes in as after any other start, also by a link. */
export const story: Story = async ({ phone, localnet }) => {
  const wallet = await makeWallet(localnet, { isSetUp: true });
  const receive = async (message: string) => {
    const data = {
      type: 'console_dapp_notification',
      account: wallet.friendly,
      name: 'Lantern Books',
      message,
    };
    await phone.until('a task for messages', () => phone.native.notifications.receive(data));
    // Until something is stored under this name the check gives undefined, which keeps the wait
    // going.
    const isStored = () => phone.disk.storage.get('notificationsMultiwallet')?.includes(message);
    await phone.until(`"${message}" stored`, isStored);
  };

  storeItems(phone, listStoredItems([wallet]));
  phone.launch({ startsLocked: true });
  await receive('Without a lock');
  // Opened while the phone is still locked, so the link has to be kept until the unlock below.
  phone.native.links.openInApp(`ton://transfer/${wallet.friendly}?amount=1000000000`);
  phone.native.system.unlock();
  await phone.see('Confirm and send');

  storeItems(phone, listStoredItems([wallet], { lockScreen: true, biometry: true }));
  await phone.restart({ startsLocked: true });
  await receive('With a face');
  phone.native.system.unlock();
  await phone.see('Toncoin');

  // `storeItems` only sets the names it is given and deletes none, so what the app saved under
  // other names stays.
  storeItems(phone, listStoredItems([wallet]));
  phone.disk.storage.set('address-counter', JSON.stringify({ state: { remainingCopies: 0 } }));
  await phone.restart();
  await phone.weighScriptBefore('Toncoin');
  // Read once, without waiting: a text that vanished a moment later would already be a failure.
  assert(!phone.readTexts().includes('Your address'), 'The first picture should have what is stored');
  await phone.tap('History');
  await phone.see('Without a lock');
};
