import { configureStore, Tuple } from '@reduxjs/toolkit';
import { batchingReducer } from './root-reducer';
import { withoutSecrets } from './withoutSecrets';
import { workflowMiddleware } from './workflows';

// Inspection only displays what a sanitizer returns, so its type doesn't matter.
const sanitize = <Value>(value: Value) => withoutSecrets(value) as Value;

export const store = configureStore({
  reducer: batchingReducer,
  // No thunks, and no checks for plain data: actions carry callbacks, and the wallet slice holds live objects.
  middleware: () => new Tuple(workflowMiddleware),
  devTools: __DEV__ && { actionSanitizer: sanitize, stateSanitizer: sanitize },
});
