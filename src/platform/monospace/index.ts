/*
 * Picks the monospaced font family by system: Menlo on iOS, `monospace` elsewhere.
 */
import { Platform } from 'react-native';
import type { Monospace } from './types';

export const monospace: Monospace = { fontFamily: Platform.OS === 'ios' ? 'Menlo' : 'monospace' };
