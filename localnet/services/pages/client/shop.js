/**
 * Runs the shop's page as an app outside the wallet, on the TonConnect SDK. A click on connect
 * fetches a payload and asks the wallet to sign it; the status listener then receives the
 * connection and sends the proof to the server, which answers with the address it accepted. The
 * listener is set before the restore at the end, because a restored connection is reported through
 * it too.
 */
const root = location.origin + location.pathname;
const app = new TonConnectSDK.TonConnect({
  manifestUrl: `${root}/manifest.json`,
  // The SDK would ask outside services for the wallets that there are, and report to others.
  walletsListSource: `${root}/wallets.json`,
  analytics: { mode: 'off' },
});

const output = document.querySelector('output');
const link = document.querySelector('a');
const show = (text) => {
  output.textContent = text;
};

async function ask(path, body) {
  const headers = { 'content-type': 'application/json' };
  // Without a body the options stay undefined, and fetch sends a plain GET.
  const options = body && { method: 'POST', headers, body: JSON.stringify(body) };
  const reply = await fetch(`${root}/${path}`, options);
  const answer = await reply.json();
  if (!reply.ok) throw new Error(answer.error);
  return answer;
}

async function signIn({ account, connectItems }) {
  const { proof } = connectItems?.tonProof ?? {};
  // A connection without a proof, such as a restored one, is only greeted; the server is not
  // asked.
  if (!proof) return show(`Welcome back, ${account.address}`);
  const { address } = await ask('sign-in', {
    address: account.address,
    proof: { ...proof, state_init: account.walletStateInit },
  });
  show(`Signed in as ${address}`);
}

app.onStatusChange(
  (wallet) => {
    link.hidden = true;
    if (wallet) signIn(wallet).catch((error) => show(error.message));
    else show('Signed out');
  },
  (error) => show(error.message),
);

const actions = {
  async connect() {
    const { payload } = await ask('payload');
    const [{ embedded, jsBridgeKey, universalLink, bridgeUrl }] = await app.getWallets();
    const request = { tonProof: payload };
    show('Waiting for the wallet');
    // In the wallet's own browser there is no other way round.
    if (embedded) return app.connect({ jsBridgeKey }, { request });
    // With a bridge address, connect returns a link at once; the status listener hides it when the
    // wallet answers.
    link.href = app.connect({ universalLink, bridgeUrl }, { request });
    link.hidden = false;
  },
  async pay({ receiver }) {
    show('Waiting for the wallet');
    const validUntil = await inFiveMinutes();
    const messages = [{ address: receiver, amount: '100000000' }];
    const { boc } = await app.sendTransaction({ validUntil, messages });
    show(`Paid: ${boc}`);
  },
  disconnect: () => app.disconnect(),
};

for (const button of document.querySelectorAll('button')) {
  button.addEventListener('click', () =>
    actions[button.name](button.dataset).catch((error) => show(error.message)),
  );
}

app.restoreConnection();
