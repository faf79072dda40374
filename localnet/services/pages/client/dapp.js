// Speaks to the wallet whose browser shows this page.
const bridge = window.verdane?.tonconnect;

const output = document.querySelector('output');
const show = (reply) => {
  output.textContent = typeof reply === 'string' ? reply : JSON.stringify(reply);
};

if (!bridge) show("Open this page in the wallet's own browser.");

let lastId = 0;
/**
 * Each request takes the next number as its id, sent as text: '1', then '2'.
 */
const request = (method, params) => bridge.send({ id: String(++lastId), method, params });

const actions = {
  connect: () =>
    bridge.connect(2, {
      manifestUrl: `${location.origin}/tonconnect-manifest.json`,
      items: [{ name: 'ton_addr' }, { name: 'ton_proof', payload: 'local network' }],
    }),
  // The parameters are a list holding one JSON string, not an object. The 100000000 nanotons are
  // 0.1 TON.
  pay: async ({ receiver }) =>
    request('sendTransaction', [
      JSON.stringify({
        valid_until: await inFiveMinutes(),
        messages: [{ address: receiver, amount: '100000000' }],
      }),
    ]),
  disconnect: () => bridge.disconnect(),
};

for (const button of document.querySelectorAll('button')) {
  button.addEventListener('click', async () => {
    try {
      show((await actions[button.name](button.dataset)) ?? 'Done');
    } catch (error) {
      show(String(error));
    }
  });
}

// Asks on load, so an earlier connection shows without a click; the answer and a failure both end
// in the output.
bridge?.restoreConnection().then(show, show);
