/*
 * Passes on React Native's switch unchanged, under a shared type.
 */
import type { ComponentType } from 'react';
import { Switch as NativeSwitch, type SwitchProps } from 'react-native';

export type PlatformSwitch = ComponentType<SwitchProps>;

export const Switch: PlatformSwitch = NativeSwitch;
