import { links } from '@/platform/system/links';

let newest: string | undefined;
let stopListening = () => {};

/**
 * Until it is taken, the newest link from the system waits. Call it while the first modules load: where the system has
 * started the app for a push, a link may be what opens it later, and iOS doesn't report that one as the launch link.
 */
export function awaitLinks(): void {
  stopListening = links.subscribe((url) => {
    newest = url;
  });
}

/** Whoever takes it listens for the next ones. */
export function takeWaitingLink(): string | undefined {
  stopListening();
  const url = newest;
  newest = undefined;
  return url;
}
