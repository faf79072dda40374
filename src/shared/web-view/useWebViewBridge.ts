import { useMemo, useRef } from 'react';
import * as v from 'valibot';
import { type Open, usePageOpen } from '@/navigation/open-requests';
import type { PageMessage, WebViewHandle } from '@/platform/views/web-view/types';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { ARRIVE, createDeliveryScript, createPageScript } from './page-script';

export interface PageCall {
  /** From the page: check them. */
  args: unknown[];
  /** The address of the page that calls. */
  url: string;
  /** Aborts when a new page takes the caller's place, also at the same address: nobody will get the answer. */
  signal: AbortSignal;
  /** For what the call has the user asked. Null while something lies over the page. */
  open: Open | null;
}

/** What pages get from the wallet: values as they are, and methods that answer a promise. */
export interface PageObject {
  values: object;
  methods: Record<string, (call: PageCall) => unknown>;
}

const callSchema = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ object: v.string(), id: v.string(), method: v.string(), args: v.array(v.unknown()) }),
);

/**
 * Puts an object into every page of a web view: `window.verdane.tonconnect`, or the name given. The calls run here,
 * and only the page that made one gets its answer. A new object's methods hold at once, its values from the next page
 * on. Returns the view's `ref`, `script` and `onMessage`, and what sends an event to the page's listeners.
 */
export function useWebViewBridge({ values, methods }: PageObject, name = 'verdane.tonconnect') {
  const ref = useRef<WebViewHandle>(null);
  const page = useRef(new AbortController());
  const getOpen = usePageOpen();
  const shape = JSON.stringify({ name, values, methods: Object.keys(methods) });
  const script = useMemo(() => createPageScript(JSON.parse(shape)), [shape]);

  const onMessage = useEffectEvent(async ({ text, url }: PageMessage) => {
    const { success, output: call } = v.safeParse(callSchema, text);
    if (!success || call.object !== name) return;
    const { id, method, args } = call;
    if (method === ARRIVE) {
      page.current.abort();
      page.current = new AbortController();
    }
    if (!Object.hasOwn(methods, method)) return;
    const { signal } = page.current;
    const open = getOpen();
    const answer = await Promise.resolve()
      .then(() => methods[method]?.({ args, url, signal, open }))
      .then(
        (result) => ({ id, result }),
        (error) => ({ id, failed: true as const, error: error instanceof Error ? error.message : undefined }),
      );
    ref.current?.run(createDeliveryScript(name, answer), url);
  });

  const sendEvent = useEffectEvent((event: unknown) =>
    ref.current?.run(createDeliveryScript(name, { event })),
  );

  return [ref, script, onMessage, sendEvent] as const;
}
