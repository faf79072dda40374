import { later } from './runtime';

/** How a native module answers that the user has allowed it. */
export const grant = () =>
  later(() => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' }));
