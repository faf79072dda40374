import { createPort } from '@/utils/createPort';
import { getDomainFromURL } from '@/utils/links/urls';
import { ownDomains, PUBLIC_DOMAIN } from '@/utils/release';

const calls = new Map<string, { supersede(): void }>();
const badHosts = new Map<string, string>();

/** Shows the hosts whose requests fail at the moment. */
export const badHostsPort = createPort<(hosts: string[]) => void>('badHosts', () => {});

const report = () => badHostsPort.get()([...new Set(badHosts.values())]);

/** Users know our own services by one name. */
function nameHost(url: string) {
  const host = getDomainFromURL(url);
  return ownDomains.some((domain) => host.includes(domain)) ? PUBLIC_DOMAIN : host;
}

/**
 * Repeats a request every three seconds until it succeeds. A later call with the same key takes its place, and the
 * promise of the earlier one rejects without a reason.
 */
export function withRetry<Rest extends unknown[], Result>(
  key: string,
  request: (url: string, ...rest: Rest) => Promise<Result>,
  url: string,
  ...rest: Rest
) {
  calls.get(key)?.supersede();

  return new Promise<Result>((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const call = {
      supersede() {
        clearTimeout(timer);
        reject();
      },
    };
    calls.set(key, call);

    const settle = (finish: () => void) => {
      if (calls.get(key) === call) finish();
    };
    const attempt = () =>
      request(url, ...rest).then(
        (result) =>
          settle(() => {
            calls.delete(key);
            badHosts.delete(key);
            report();
            resolve(result);
          }),
        () =>
          settle(() => {
            badHosts.set(key, nameHost(url));
            report();
            timer = setTimeout(attempt, 3000);
          }),
      );
    void attempt();
  });
}
