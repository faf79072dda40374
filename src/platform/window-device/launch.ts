type LaunchParameter = 'link' | 'push';

/** What the page's address says about how the app was launched. */
export function readLaunch(name: LaunchParameter): string | null {
  return new URLSearchParams(window.location.search).get(name);
}

/** From now on the app counts as opened by hand. */
export function forgetLaunch(): void {
  const address = new URL(window.location.href);
  const names: LaunchParameter[] = ['link', 'push'];
  for (const name of names) {
    address.searchParams.delete(name);
  }
  window.history.replaceState(null, '', address);
}
