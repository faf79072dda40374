import { isTransferOp, parseTonLink } from './ton-links';

const none = { match: false, operation: '', address: '', query: {} };

test.each([
  [
    'ton://transfer/ADDR?amount=1e3&text=hi+there%21',
    { match: true, operation: 'transfer', address: 'ADDR', query: { amount: '1e3', text: 'hi there!' } },
  ],
  [
    'verdane://inscription-transfer/ADDR/more',
    { match: true, operation: 'inscription-transfer', address: 'ADDR', query: {} },
  ],
  ['ton://transfer', { match: true, operation: 'transfer', address: '', query: {} }],
  ['ton://', { match: true, operation: '', address: '', query: {} }],
  [
    'ton://transfer/ADDR?bin&&a=1&a=2&b=x=y#z',
    { match: true, operation: 'transfer', address: 'ADDR', query: { bin: null, a: ['1', '2'], b: 'x=y#z' } },
  ],
  [
    'ton://transfer/ADDR?text=%zz%E0%A4%A&text%20=100%&x=1?bin=1',
    {
      match: true,
      operation: 'transfer',
      address: 'ADDR',
      query: { text: '%zz%E0%A4%A', 'text ': '100%', x: '1' },
    },
  ],
  ['TON://transfer/ADDR', none],
  [' ton://transfer/ADDR', none],
  ['https://evil.example/transfer/ADDR', none],
  ['ADDR', none],
  [undefined, none],
])('%s', (link, parts) => {
  expect(parseTonLink(link)).toEqual(parts);
});

test('names of object members are names like any other', () => {
  const { query } = parseTonLink('ton://transfer/ADDR?__proto__=1&__proto__=2&constructor=3');
  expect(Object.entries(query)).toEqual([
    ['__proto__', ['1', '2']],
    ['constructor', '3'],
  ]);
  expect(Object.getPrototypeOf(query)).toBe(Object.prototype);
});

test.each([
  ['transfer', true],
  ['inscription-transfer', true],
  ['Transfer', false],
  ['', false],
])('"%s" is a transfer: %s', (operation, isTransfer) => {
  expect(isTransferOp(operation)).toBe(isTransfer);
});
