// The wallet's browser puts this object into the page; elsewhere the page only shows prices.
const wallet = window.verdaneStonfi;

const find = (id) => document.querySelector(`#${id}`);
/**
 * The page and its API are siblings: a path that ends in /swap gives one that ends in /swaps, and
 * any prefix stays.
 */
const api = location.pathname.replace(/swap$/, 'swaps');
const query = new URLSearchParams(location.search);
const tokens = new Map();

const idOf = (token) => token.jetton_master ?? 'TON';

/** Typed text in the token's smallest units; undefined while it is no amount. */
function smallestUnits(text, decimals) {
  // Takes a dot or a comma. Text that does not match falls back to an empty list, which leaves
  // whole undefined.
  const [, whole, fraction = ''] = /^(\d+)(?:[.,](\d*))?$/.exec(text.trim()) ?? [];
  if (whole === undefined || fraction.length > decimals) return undefined;
  // With 9 decimals, '1,5' becomes '1' and '500000000', so 1500000000n, without floating-point
  // rounding.
  return BigInt(whole + fraction.padEnd(decimals, '0'));
}

function asText(units, decimals) {
  // The extra digit keeps a zero before the point: '5000000' with 9 decimals becomes '0005000000'
  // and shows as 0.0050. Later digits are cut, not rounded.
  const digits = units.padStart(decimals + 1, '0');
  const whole = digits.slice(0, digits.length - decimals);
  return `${whole}.${digits.slice(digits.length - decimals, digits.length - decimals + 4)}`;
}

async function ask(path, parameters) {
  const reply = await fetch(`${api}/${path}?${new URLSearchParams(parameters)}`);
  const answer = await reply.json();
  if (!reply.ok) throw new Error(answer.error);
  return answer;
}

function order() {
  const fromAsset = find('from').value;
  const fromAmount = smallestUnits(find('amount').value, tokens.get(fromAsset).decimals);
  // 0n is falsy, so a zero amount gives no order, just like text that is no amount.
  return fromAmount ? { fromAsset, toAsset: find('to').value, fromAmount: String(fromAmount) } : undefined;
}

async function showQuote() {
  const wanted = order();
  const answer = wanted && (await ask('calculate', wanted));
  find('quote').textContent = answer
    ? asText(answer.trades[0].toAmount, tokens.get(wanted.toAsset).decimals)
    : '–';
}

async function swap() {
  const wanted = order();
  if (!wanted || !wallet)
    throw new Error(wallet ? 'Enter an amount.' : "Open this page in the wallet's browser.");
  const message = await ask('order', { ...wanted, wallet: await wallet.address });
  await wallet.sendTransaction({ valid_until: await inFiveMinutes(), messages: [message] });
  wallet.close();
}

async function start() {
  // The map must be filled before the first quote, since order looks up the decimals there.
  for (const token of (await ask('tokens')).tokens) {
    tokens.set(idOf(token), token);
    for (const list of ['from', 'to']) find(list).add(new Option(token.symbol, idOf(token)));
  }
  find('from').value = tokens.has(query.get('ft')) ? query.get('ft') : 'TON';
  const other = [...tokens.keys()].find((id) => id !== find('from').value);
  find('to').value = tokens.has(query.get('tt')) ? query.get('tt') : other;
  await showQuote();
}

/**
 * Wraps an action as an event handler: success clears the last problem, and a failure shows its
 * message or, if it has none, the fixed text.
 */
const run = (action) => () =>
  action().then(
    () => {
      find('problem').textContent = '';
    },
    (error) => {
      find('problem').textContent = error?.message ?? 'The swap was not sent.';
    },
  );

for (const id of ['amount', 'from', 'to']) find(id).addEventListener('input', run(showQuote));
find('swap').addEventListener('click', run(swap));
find('close').addEventListener('click', () => wallet?.close());
run(start)();
