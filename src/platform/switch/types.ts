/*
 * Types a switch as a component that takes React Native's switch props.
 */
import type { ComponentType } from 'react';
import type { SwitchProps } from 'react-native';

export type PlatformSwitch = ComponentType<SwitchProps>;
