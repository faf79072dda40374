import { useEffect, useReducer } from 'react';
import { processColor } from 'react-native';
import { systemBars } from '@/platform/system/system-bars';
import type { BarStyle } from '@/platform/system/system-bars/types';
import { isAndroid } from '@/utils/appearance/scaling';

interface StatusBar {
  style?: BarStyle;
  /** Of the strip behind the bar; Android only. */
  color?: string;
}

interface StatusBarCommand {
  name: string;
  args?: unknown;
}

function reduceStatusBar(bar: StatusBar, { name, args }: StatusBarCommand): StatusBar {
  const value: unknown = Array.isArray(args) ? args[0] : undefined;
  if (name === 'status-bar.setStatusBarStyle' && (value === 'dark' || value === 'light')) {
    return { ...bar, style: value };
  }
  if (name === 'status-bar.setStatusBarBackgroundColor' && typeof value === 'string') {
    return isAndroid && processColor(value) != null ? { ...bar, color: value } : bar;
  }
  return bar;
}

/** The status bar as the page wants it, for as long as the screen is open. */
export function useStatusBar() {
  const [bar, change] = useReducer(reduceStatusBar, {});
  useEffect(() => (bar.style ? systemBars.override({ statusBar: bar.style }) : undefined), [bar.style]);
  return [bar, change] as const;
}
