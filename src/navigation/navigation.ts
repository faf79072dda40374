import { throttle } from '@/utils/throttle';
import { goBack, navigate, popTo, popToTop, push, replace, reset } from './helpers';

// One throttle for both: a double tap may run through either.
const limit = throttle((open: typeof navigate, name: string, params?: object) => open(name, params), 700);

/** Navigation for code outside screens; a second `navigate` or `push` right after the first is dropped. */
export const navigation = {
  navigate: (name: string, params?: object) => limit(navigate, name, params),
  push: (name: string, params?: object) => limit(push, name, params),
  replace,
  popToTop,
  popTo,
  goBack,
  reset,
};
