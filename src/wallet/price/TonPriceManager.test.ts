/*
 * Drives the price manager with replies that the test releases by hand, so that they can arrive
 * late or out of order. The storage is in memory and can be handed to a second manager, which
 * plays a restart.
 */
import type { TokenRates } from '../indexer/replies/fields';
import { MemoryStore } from '../testing/TestPhone';
import { TonPriceManager } from './TonPriceManager';

jest.spyOn(console, 'log').mockImplementation(() => {});

function createManager(storage = new MemoryStore()) {
  const waiting: ((reply: { rates: Record<string, TokenRates> }) => void)[] = [];
  const getRates = jest.fn(
    () => new Promise<{ rates: Record<string, TokenRates> }>((resolve) => waiting.push(resolve)),
  );
  const manager = new TonPriceManager({ rates: { getRates, getChartRates: jest.fn() } }, storage);

  /** Starts a load; the result answers it. */
  const load = () => {
    // `load` reaches `getRates` before its first await, so the resolver popped next belongs to
    // this very call.
    const done = manager.load();
    const resolve = waiting.pop();
    return (prices: TokenRates['prices']) => {
      resolve?.({ rates: { TON: { prices: { TON: 1, ...prices }, diff_24h: { USD: '+1%', EUR: '+2%' } } } });
      return done;
    };
  };
  return { manager, getRates, load };
}

test('no price is kept under another currency than its own', async () => {
  const { manager, getRates, load } = createManager();
  await load()({ USD: 5 });
  // Asked for while the currency is still USD, and answered after the switch to EUR: the whole
  // reply is dropped, so `usd` stays 5 instead of becoming 6.
  const answerLate = load();

  manager.setFiatCurrency('eur');
  await answerLate({ USD: 6 });
  expect(manager.state.data.ton).toEqual({ fiat: 0, usd: 5, ton: 1, diff_24h: '' });

  await load()({ USD: 5, EUR: 4 });
  expect(getRates).toHaveBeenLastCalledWith({ tokens: 'TON', currencies: 'TON,USD,EUR' });
  expect(manager.state.data.ton).toEqual({ fiat: 4, usd: 5, ton: 1, diff_24h: '+2%' });
});

test('an older reply and a failure leave the newest price', async () => {
  const { manager, getRates, load } = createManager();
  // Request 1 is the older. Once 2 is answered, the reply to 1 counts as stale.
  const [answerOlder, answerNewer] = [load(), load()];
  await answerNewer({ USD: 6 });
  await answerOlder({ USD: 5 });
  getRates.mockRejectedValue(new Error('offline'));
  await manager.load();
  expect(manager.state.data.ton.fiat).toBe(6);
});

test("the older app's currency is taken over", async () => {
  const storage = new MemoryStore();
  storage.items.set('mainnet_default_primary_currency', 'eur');
  await createManager(storage).manager.rehydrate();
  expect([...storage.items.keys()]).toEqual(['ton_price']);

  // The old key is gone by now, so this manager can know the currency from `ton_price` alone.
  const { manager } = createManager(storage);
  await manager.rehydrate();
  expect(manager.state.data.currency).toBe('eur');
});
