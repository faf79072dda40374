import { useMemo, useState } from 'react';
import { config } from './config';

/** Features that the boot service switches without a release. The names are its own, typo included. */
export type Flag =
  | 'address_style_notice'
  | 'address_style_nobounce'
  | 'address_style_settings'
  | 'disable_apperance'
  | 'disable_dapps'
  | 'disable_feedback_button'
  | 'disable_keystone'
  | 'disable_ledger'
  | 'disable_nft_markets'
  | 'disable_signer'
  | 'disable_support_button'
  | 'disable_swap'
  | 'tonstakers_beta';

/** Mainnet's flags hold on both networks. A missing one is false. */
export const getFlag = (name: Flag) => Boolean(config.get('flags')[name]);

export const useFlag = (name: Flag) => useMemo(() => getFlag(name), [name]);

/** The flags as they were when the component mounted. */
export function useFlags<Name extends Flag>(names: readonly Name[]) {
  const [flags] = useState(() => Object.fromEntries(names.map((name) => [name, getFlag(name)])));
  // `Object.fromEntries` forgets the keys' type.
  return flags as Record<Name, boolean>;
}
