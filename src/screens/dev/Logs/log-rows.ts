/*
 * Turns a log entry into strings for a row, and a row into the text to copy.
 */
import { format } from '@/i18n/dates';
import type { LogEntry } from '@/store/main/storage';

/**
 * The key is the position, so equal entries still get different keys.
 */
export const toLogRow = ({ ts, trace, payload, screen }: LogEntry, index: number) => ({
  key: String(index),
  time: format(ts, 'hh:mm:ss dd MMMM yyyy'),
  message: JSON.stringify(payload),
  trace,
  screen,
});
export type LogRow = ReturnType<typeof toLogRow>;

export const describeRow = ({ screen, time, message, trace }: LogRow) =>
  `Screen: ${screen}\nTime: ${time}\nMessage: ${message}\nStack: ${trace}`;
