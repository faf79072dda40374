/*
 * Checks the loader and the jetton list over HTTP against a local test network instead of mocked
 * replies. `welcome` first gives the wallet its gifts; the same history is then read in pages, as
 * a whole, by action id and by jetton.
 */
import { Address } from '@ton/core';
import { welcome } from '../../../localnet/chain';
import { Skyvane } from '../indexer/Skyvane';
import { AppStorage } from '../state/AppStorage';
import { OWNER } from '../testing/fixtures';
import { startTestNetwork } from '../testing/startTestNetwork';
import { ActivityLoader } from './ActivityLoader';
import { JettonActivityList } from './JettonActivityList';

test("a wallet's gifts are paged through, found by id, and listed by jetton", async () => {
  const localnet = await startTestNetwork();
  try {
    await welcome(localnet.chains.mainnet, localnet.assets.mainnet, Address.parse(OWNER));
    const loader = new ActivityLoader(
      OWNER,
      new Skyvane({ baseUrl: () => localnet.url, baseHeaders: () => ({}) }),
    );

    const newest = await loader.loadTonActions({ limit: 3 });
    const oldest = await loader.loadTonActions({ limit: 3, cursor: newest.cursor });
    const { actions } = await loader.loadTonActions();
    // Two pages of three join into the whole history, without a gap or a repeated action.
    expect([...newest.actions, ...oldest.actions]).toEqual(actions);
    expect(oldest.cursor).toBeNull();

    // The last action is the oldest: 25 Toncoin, counted in units of 10^-9.
    const [first] = actions.slice(-1);
    expect(first).toMatchObject({ type: 'TonTransfer', destination: 'in', amount: { value: '25000000000' } });
    expect(await loader.loadTonAction(first.action_id)).toEqual(first);

    const usdt = localnet.assets.mainnet.jettons.usdt.toString();
    const list = new JettonActivityList('gifts', loader, new AppStorage());
    await list.load(usdt);
    // 120000000 with 6 decimals is 120 USD₮. The match also fixes the lengths: one section with
    // one row.
    expect(list.state.data.sections[usdt]).toMatchObject([
      { data: [{ destination: 'in', amount: { value: '120000000', symbol: 'USD₮', decimals: 6 } }] },
    ]);
  } finally {
    // Runs after a failed expectation, too, so the server does not outlive the test.
    await localnet.close();
  }
});
