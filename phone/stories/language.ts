import type { Story } from '../Story';
import { launchWithWallet } from '../wallet';

/** The first screen is in the stored language, whose table loads late. */
export const story: Story = async ({ phone, localnet }) => {
  const state = { selectedLanguage: 'ru' };
  phone.disk.storage.set('in-app-language', JSON.stringify({ state, version: 0 }));
  await launchWithWallet(phone, localnet, { ton: 1 });
  await phone.tap('Отправить');
  await phone.see('Получатель');
};
