/*
 * Checks on a running engine and its local network that transfers from outside reach the wallet's
 * balance and activity list without a refresh by the test. Both tests share one engine and must
 * run in order, since the second expects the balance and events of the first plus its own.
 */
import { Address, toNano } from '@ton/core';
import { WalletContractVersion } from '../model/contract-version';
import { eventually, refresh, startTestEngine, type TestEngine } from '../testing/startTestEngine';

let engine: TestEngine;
beforeAll(async () => {
  engine = await startTestEngine({ version: WalletContractVersion.v5R1, balance: '0' });
  await engine.addWallet({ balance: '0' });
  await eventually(() => expect(engine.wallet.battery.state.data.excessesAccount).toBeDefined());
  // The first test counts requests, so loads still under way from the start would be counted
  // there.
  await refresh(engine.wallet);
});
afterAll(() => engine.close());

const control = (path: string, method: string, body?: object) =>
  fetch(`${engine.localnet.url}/localnet/${path}`, {
    method,
    ...(body && { headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) }),
  });

async function listRequests(): Promise<string[]> {
  const requests: { path: string; query: object }[] = await (await control('requests', 'GET')).json();
  return requests.map(({ path, query }) => path + JSON.stringify(query));
}

const sendFromOutside = (tons: number) =>
  engine.localnet.chains.mainnet.fund(Address.parse(engine.wallet.address.ton.raw), toNano(tons));

/**
 * Also waits for loading to end, so that a request list taken afterwards covers the whole update.
 */
const untilShown = (ton: number, events: number) =>
  eventually(() => {
    const { balances, activityList, status } = engine.wallet;
    // The account pays a storage fee for every second between two transfers.
    expect(Number(balances.state.data.ton)).toBeCloseTo(ton, 5);
    expect(activityList.state.data.sections.flatMap(({ data }) => data)).toHaveLength(events);
    expect(status.data.isLoading).toBe(false);
  });

test('a transfer from outside shows by itself, for at most ten requests and none twice', async () => {
  const before = (await listRequests()).length;
  await sendFromOutside(3);
  await untilShown(3, 1);

  const requests = (await listRequests()).slice(before);
  expect(requests.length).toBeLessThanOrEqual(10);
  // The set drops repeats, so the lists are equal only if no path came twice with the same query.
  expect(requests).toEqual([...new Set(requests)]);
});

test('a transfer that came while the socket was down shows after the reconnect', async () => {
  await control('faults', 'POST', { path: '/v2/websocket', drop: true });
  // Sent while the fault is in force, so the wallet has to learn of it by loading anew after the
  // reconnect.
  await sendFromOutside(2);
  await control('faults', 'DELETE');
  // 3 from the first test and 2 from this one, each an event of its own.
  await untilShown(5, 2);
});
