import type { SwallowClick } from './swallow-click';

/** The browser would press what the mouse lets go of after a swipe. */
export const swallowClick: SwallowClick = () => {
  const swallow = (event: Event) => {
    event.stopPropagation();
    // Links and checkboxes act without any listener.
    event.preventDefault();
  };
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
};
