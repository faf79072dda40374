import { createSenders } from './senders';

test('a call belongs to the open page, unless a frame of another site makes it', () => {
  const delivered: string[] = [];
  const senders = createSenders(({ text, url }) => delivered.push(`${text} from ${url}`));
  const receive = (text: string, url: string) => senders.receive({ text, url });

  receive('early', 'https://shop.test');
  senders.open('https://shop.test/cart');
  receive('later', 'https://shop.test');
  receive('advertisement', 'https://ads.test');
  receive('look-alike', 'https://shop.test.evil.test');
  receive('no origin', 'null');
  senders.open('https://shop.test/paid');
  senders.open('https://ads.test');

  expect(delivered).toEqual(['early from https://shop.test/cart', 'later from https://shop.test/cart']);
});
