import { createParser, type EventSourceMessage } from 'eventsource-parser';
import { delay } from '@/utils/timing/delay';

// Phones have no `EventSource`, and a browser's can't begin after a given event.

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 8000;
/** The bridge sends a heartbeat every few seconds; a connection without any is dead. */
const SILENCE_MS = 45_000;

async function read(url: string, signal: AbortSignal, onData: () => void, onEvent: EventListener) {
  const response = await fetch(url, { signal, headers: { Accept: 'text/event-stream' } });
  const reader = response.ok && response.body?.getReader();
  if (!reader) return;
  const parser = createParser({ onEvent });
  const decoder = new TextDecoder();
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return;
    onData();
    parser.feed(decoder.decode(value, { stream: true }));
  }
}

type EventListener = (event: EventSourceMessage) => void;

/** Reads server-sent events until the returned function is called. A broken stream is opened again at a new URL. */
export function openEventStream(getUrl: () => string, onEvent: EventListener): () => void {
  let isClosed = false;
  let connection = new AbortController();
  let watchdog: ReturnType<typeof setTimeout> | undefined;

  const run = async () => {
    let pause = FIRST_PAUSE_MS;
    while (!isClosed) {
      connection = new AbortController();
      const expectData = () => {
        clearTimeout(watchdog);
        watchdog = setTimeout(() => connection.abort(), SILENCE_MS);
      };
      expectData();
      const onData = () => {
        pause = FIRST_PAUSE_MS;
        expectData();
      };
      await read(getUrl(), connection.signal, onData, (event) => isClosed || onEvent(event)).catch(() => {});
      clearTimeout(watchdog);
      if (isClosed) return;
      await delay(pause);
      pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
    }
  };
  void run();

  return () => {
    isClosed = true;
    clearTimeout(watchdog);
    connection.abort();
  };
}
