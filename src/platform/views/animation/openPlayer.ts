import type { AnimationItem } from 'lottie-web';
import type { AnimationDocument, AnimationPlayerHandle } from './types';

interface BrowserPlayer extends AnimationPlayerHandle {
  close(): void;
}

/**
 * Plays a document in an element. The library is fetched once something plays; its light form can't run code that a
 * document brings along.
 */
export function openPlayer(
  container: Element,
  source: AnimationDocument,
  options: { loop: boolean; onFinish: () => void },
): BrowserPlayer {
  let isClosed = false;
  let opening: Promise<AnimationItem> | undefined;
  const finish = () => {
    if (!isClosed) options.onFinish();
  };

  const open = async () => {
    const { default: library } = await import('lottie-web/build/player/lottie_light');
    // The library writes into the document that it is given.
    const animationData = structuredClone(source);
    const item = library.loadAnimation({ container, animationData, loop: options.loop, autoplay: false });
    item.addEventListener('complete', finish);
    return item;
  };

  const apply = (change: (item: AnimationItem) => void) => {
    opening?.then(change).catch(() => {});
  };

  return {
    play(from = source.ip, to = source.op) {
      if (!opening) {
        opening = open();
        opening.catch(finish);
      }
      apply((item) => item.isPaused && item.playSegments([from, to], true));
    },
    reset() {
      apply((item) => {
        item.resetSegments(true);
        item.goToAndStop(source.ip, true);
      });
    },
    close() {
      isClosed = true;
      apply((item) => item.destroy());
    },
  };
}
