/*
 * Sends usage events and errors to the configured endpoint, without making callers wait for the
 * answer. `trackEvent` and `recordError` both go through `report`, but only events depend on
 * `initStats` and on the application key. A mark in storage tells the first launch from later
 * ones.
 */
import { device } from '@/platform/system/device';
import { storage } from '@/platform/system/storage';
import { network } from '@/utils/requests/network';
import { config } from '@/wallet/config/config';
import { withoutPhrases } from './withoutSecrets';

export enum Events {
  SendSuccess = 'send_success',
  SendOpen = 'send_open',
}

export enum SendAnalyticsFrom {
  WalletScreen = 'WalletScreen',
  TonScreen = 'TonScreen',
  TokenScreen = 'TokenScreen',
  SignRaw = 'SignRaw',
}

const LAUNCHED_KEY = 'launched_before';

let isStarted = false;

/** Events before this call are dropped. */
export function initStats(): void {
  isStarted = true;
}

/**
 * Without an endpoint in the configuration the record is dropped. A failed request is swallowed,
 * so no caller learns of it.
 */
function report(kind: 'events' | 'errors', record: object) {
  const endpoint = config.get('aptabaseEndpoint');
  if (endpoint) network.post(`${endpoint}/analytics/${kind}`, { params: record }).catch(() => {});
}

/** Never fails. Analytics is off while the configuration has no application key. */
export function trackEvent(name: string, properties: object = {}): void {
  const appKey = config.get('aptabaseAppKey');
  if (isStarted && appKey) {
    report('events', {
      name,
      properties,
      appKey,
      appVersion: device.appVersion,
      userId: device.uniqueId,
    });
  }
}

/**
 * Call it after `initStats`: before that `trackEvent` drops the event, yet the mark is still
 * written, so no later launch would send it.
 */
export async function trackFirstLaunch(): Promise<void> {
  try {
    if (await storage.getItem(LAUNCHED_KEY)) return;
    trackEvent('first_launch');
    await storage.setItem(LAUNCHED_KEY, 'true');
  } catch {
    // Analytics never reports a failure.
  }
}

/** Sends an uncaught error to crash reporting. Never fails. */
export function recordError(error: Error, fatal: boolean): void {
  report('errors', {
    name: withoutPhrases(String(error)),
    message: withoutPhrases(error.message),
    stack: error.stack && withoutPhrases(error.stack),
    fatal,
  });
}
