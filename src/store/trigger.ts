import type { PayloadAction } from '@reduxjs/toolkit';

/** The reducer of an action that changes no state and only starts a workflow. */
export const trigger =
  <Payload>() =>
  (_state: unknown, _action: PayloadAction<Payload>) => {};
