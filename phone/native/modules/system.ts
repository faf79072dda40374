/*
 * Plays the phone's settings, its sizes and the system services that React Native asks for at its
 * start. Most answers are constants that depend on the platform alone. The lock is the state that
 * changes: it decides the app state at launch, and unlock clears it and tells the app that it is
 * active.
 */
import { showApp } from '../bundle';
import { playExpoModules } from '../expo-modules';
import { host } from '../host';
import { later, nextFrame } from '../runtime';
import { constants, emitDeviceEvent, playTurboModules } from '../turbo-modules';
import { windowSize } from '../views';

// Facts about the phone, which is English and dark, and what React Native itself asks of the system.

const isIos = host.platform === 'ios';
/**
 * Window and screen share this one object, so the app sees no system bars taken off the window's
 * size; they appear only as insets.
 */
const display = { ...windowSize, scale: 3, fontScale: 1 };
const insets = { top: isIos ? 47 : 24, bottom: isIos ? 34 : 24, left: 0, right: 0 };

/**
 * Importers see the new value after unlock, but the initial app state below is computed once, when
 * this module is evaluated.
 */
export let isLocked = host.startsLocked;

/** The user unlocks the phone, and opens the app. */
export function unlock(): void {
  isLocked = false;
  // Android's screen is posted before the state change; on an iPhone only the event is sent.
  if (!isIos) host.post(showApp);
  host.post(() => emitDeviceEvent('appStateDidChange', { app_state: 'active' }));
}

const animations = {
  // An animation jumps to its end: nothing is drawn in between, and the next frame reports it as
  // finished.
  startAnimatingNode: (_id: number, _tag: number, _config: object, done: (result: object) => void) =>
    nextFrame(() => done({ finished: true })),
};

playTurboModules({
  Appearance: { getColorScheme: () => 'dark' },
  AppState: constants({ initialAppState: isLocked ? 'background' : 'active' }),
  DeviceInfo: constants({ Dimensions: { window: display, screen: display }, isEdgeToEdge: true }),
  ExceptionsManager: { reportException: ({ message }: Error) => host.fault(message) },
  I18nManager: constants({ isRTL: false }),
  NativeAnimatedModule: animations,
  NativeAnimatedTurboModule: animations,
  NativeIdleCallbacksCxx: {
    // Idle time is simply the next frame, with a fixed 40 milliseconds said to remain.
    requestIdleCallback: (task: IdleRequestCallback) =>
      nextFrame(() => task({ didTimeout: false, timeRemaining: () => 40 })),
    // This works because the idle callback's id is that of a frame.
    cancelIdleCallback: (id: number) => cancelAnimationFrame(id),
  },
  NativeMicrotasksCxx: {
    // A resolved promise queues the task behind the microtasks that already wait.
    queueMicrotask: (task: () => void) => void Promise.resolve().then(host.guarded(task)),
  },
  PlatformConstants: constants({
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    ...(isIos ? { osVersion: '18.5', interfaceIdiom: 'phone' } : { Version: 35, uiMode: 'normal' }),
  }),
  RNCSafeAreaContext: constants({
    initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...windowSize } },
  }),
  SourceCode: constants({ scriptURL: isIos ? 'file:///app/main.jsbundle' : 'assets://index.android.bundle' }),
  StatusBarManager: constants({ HEIGHT: insets.top }),
});

/** Of a build that updates itself. */
const manifest = { extra: { checkForUpdates: true } };

playExpoModules({
  ExpoApplication: { nativeApplicationVersion: host.appVersion, nativeBuildVersion: '1' },
  ExpoDevice: { deviceType: 1, hasPlatformFeatureAsync: () => later(() => true) },
  ExpoLocalization: {
    getCalendars: () => [{ timeZone: 'UTC' }],
    getLocales: () => [
      {
        languageTag: 'en-US',
        languageCode: 'en',
        regionCode: 'US',
        decimalSeparator: '.',
        digitGroupingSeparator: ',',
      },
    ],
  },
  ExponentConstants: { executionEnvironment: 'bare', appOwnership: null, manifest },
});
