/*
 * Offers React Native's own switch under the shared type.
 */
import { Switch as NativeSwitch } from 'react-native';
import type { PlatformSwitch } from './types';

export const Switch: PlatformSwitch = NativeSwitch;
