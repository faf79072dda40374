import type { OnKeyActivation } from './key-activation';

/** Keys and screen readers click with a click count of 0. */
export const onKeyActivation: OnKeyActivation = (activate) => ({
  onClick: ({ detail }: MouseEvent) => detail === 0 && activate(),
});
