import { appState } from '@/platform/system/app-state';
import { delay } from './delay';

/**
 * For what is only shown for a moment before work goes on. Ends as soon as the app is in the background: nobody sees it
 * there, and Android's timers stand still.
 */
export async function delayInView(ms: number): Promise<void> {
  if (appState.current === 'background') return;
  let stop = () => {};
  const leaving = new Promise<void>((resolve) => {
    stop = appState.subscribe((state) => {
      if (state === 'background') resolve();
    });
  });
  await Promise.race([delay(ms), leaving]);
  stop();
}
