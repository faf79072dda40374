/*
 * Uses React Native's own `View`, narrowed to the props of `BoxProps`.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { BoxProps } from './types';

export const Box: ComponentType<BoxProps> = View;
