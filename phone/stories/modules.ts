import type { Story } from '../Story';

/** Every module runs once, so that what a phone's engine lacks is found at the top of any screen. */
export const story: Story = async ({ phone }) => {
  phone.launch();
  await phone.see('Create New Wallet');
  phone.runOwnModules();
};
