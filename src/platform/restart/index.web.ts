import type { RestartApp } from './types';

export const restartApp: RestartApp = async () => {
  // Whoever opens the app again does so without the link that launched it.
  const address = new URL(window.location.href);
  address.searchParams.delete('link');
  window.history.replaceState(null, '', address);
  window.location.reload();
};
