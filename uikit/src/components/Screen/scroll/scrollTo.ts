import type { ScrollContainer } from '../../../ports/tab-bar';

/** Scrolls a container of any kind to an offset. */
export function scrollTo(container: ScrollContainer, y: number, animated = true) {
  if ('scrollToOffset' in container) container.scrollToOffset({ offset: y, animated });
  else if ('scrollTo' in container) container.scrollTo({ y, animated });
  else container.getScrollResponder()?.scrollTo({ y, animated });
}
