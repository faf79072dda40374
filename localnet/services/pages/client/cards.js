/**
 * Drives the card page through objects on window: one asks the wallet for a transfer or to close,
 * another controls a main button. Page buttons are wired by name, so each name must be a key of
 * actions.
 */
const wallet = window['ton-x'];
const mainButton = window['main-button'];

const output = document.querySelector('output');
/**
 * Turns the callback into a promise; a refusal resolves too, as an answer whose type is not 'ok'.
 */
const call = (name, args) => new Promise((resolve) => wallet.call(name, args, resolve));

const actions = {
  'top-up': async ({ receiver }) => {
    const { network } = wallet.config;
    const answer = await call('tx', { network, to: receiver, value: '1000000000' });
    output.textContent = answer.type === 'ok' ? 'The money is on its way.' : answer.message;
  },
  close: () => wallet.call('closeApp', {}, () => {}),
};

if (wallet) {
  document.querySelector('#account').textContent = wallet.config.address;
  window['status-bar'].statusBar.setStatusBarStyle('dark');

  mainButton.setParams({ text: 'Order a card', isVisible: true, isActive: true });
  mainButton.onClick(() => {
    mainButton.showProgress();
    output.textContent = 'Your card is ordered.';
    setTimeout(() => {
      mainButton.hideProgress();
      mainButton.hide();
    }, 500);
  });
} else {
  output.textContent = "Open this page in the wallet's browser.";
}

for (const button of document.querySelectorAll('button')) {
  button.addEventListener('click', () => actions[button.name](button.dataset));
}
