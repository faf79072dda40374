import type { IconNames } from '../Icon/icons';

/** What a wallet can carry in place of an emoji, in the order in which the picker offers it. */
export const WALLET_ICONS = [
  'ic-wallet-32',
  'ic-leaf-32',
  'ic-lock-32',
  'ic-key-32',
  'ic-inbox-32',
  'ic-snowflake-32',
  'ic-sparkles-32',
  'ic-sun-32',
  'ic-hare-32',
  'ic-flash-32',
  'ic-bank-card-32',
  'ic-gear-32',
  'ic-hand-raised-32',
  'ic-magnifying-glass-circle-32',
  'ic-flash-circle-32',
  'ic-dollar-circle-32',
  'ic-euro-circle-32',
  'ic-sterling-circle-32',
  'ic-chinese-yuan-circle-32',
  'ic-ruble-circle-32',
  'ic-indian-rupee-circle-32',
] as const satisfies IconNames[];
