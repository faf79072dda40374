/*
 * Builds the scripts that give a page its side of the bridge. Three factories are kept as source
 * text, joined into one script that runs them at once and hangs the frozen results on `window`.
 * All of them post JSON through the same function, while answers come back as further scripts that
 * call `__response`. Freezing is shallow and the counters and callbacks live in closures, so the
 * page can't replace a method, yet registering callbacks still works.
 */
import type { SafeAreaInsets } from '@/platform/system/device/types';

/**
 * Reaches the page through JSON.stringify as `config` of the "ton-x" object, so a field must
 * survive JSON to arrive unchanged.
 */
export interface InjectConfig {
  version: number;
  platform: string;
  platformVersion: string;
  network: 'mainnet' | 'testnet';
  /** Friendly and bounceable. */
  address: string;
  /** In Base64. */
  publicKey: string;
}

export type InjectResult = { type: 'ok'; data: unknown } | { type: 'error'; message: string };

// The objects run in the page as text, so they may use nothing from outside.

const createMainButton = `function (post) {
  var count = 0;
  var callbacks = {};
  var send = function (name, args) { return function () { post({ data: { name: 'main-button.' + name, args: args } }); }; };
  return {
    __MAIN_BUTTON_AVAILIBLE: true,
    setText: function (text) { send('setText', { text: text })(); },
    onClick: function (callback) {
      var id = count++;
      callback.__id = id;
      callbacks[id] = callback;
      post({ id: id, data: { name: 'main-button.onClick' } });
    },
    offClick: function (callback) {
      var id = callback.__id === undefined ? count : callback.__id;
      post({ id: id, data: { name: 'main-button.offClick' } });
      delete callbacks[id];
    },
    showProgress: function (leaveActive) { send('showProgress', { leaveActive: leaveActive })(); },
    hideProgress: send('hideProgress'),
    show: send('show'),
    hide: send('hide'),
    enable: send('enable'),
    disable: send('disable'),
    setParams: function (params) { send('setParams', params)(); },
    __response: function (event) {
      if (event && callbacks[event.id] && event.data) return callbacks[event.id](event.data);
      var last = Object.keys(callbacks).map(Number).sort(function (a, b) { return b - a; })[0];
      if (last !== undefined) callbacks[last]();
    },
  };
}`;

/**
 * Each setter wraps its value in an array: setStatusBarStyle('dark') posts the args ["dark"], and
 * the receiver has to read the first element.
 */
const createStatusBar = `function (post, safeArea) {
  var send = function (name) {
    return function (value) { post({ data: { name: 'status-bar.' + name, args: [value] } }); };
  };
  return {
    __STATUS_BAR_AVAILIBLE: true,
    statusBar: Object.freeze({
      setStatusBarStyle: send('setStatusBarStyle'),
      setStatusBarBackgroundColor: send('setStatusBarBackgroundColor'),
    }),
    safeArea: Object.freeze(safeArea),
  };
}`;

/**
 * Ids count up from 0, which is why the id is tested by its type: a plain truth test would drop
 * the answer to the first call. The callback is removed before it runs, so a repeated answer finds
 * nothing, even if the callback throws.
 */
const createTonX = `function (post, config) {
  var count = 0;
  var callbacks = {};
  return {
    __IS_TON_X: true,
    config: Object.freeze(config),
    call: function (name, args, callback) {
      var id = count++;
      callbacks[id] = callback;
      post({ id: id, data: { name: name, args: args } });
    },
    __response: function (event) {
      if (!event || typeof event.id !== 'number' || !event.data || !callbacks[event.id]) return;
      var callback = callbacks[event.id];
      delete callbacks[event.id];
      callback(event.data);
    },
  };
}`;

/** The objects through which the cards app knows the wallet and speaks to it. */
export const createInjectSource = (config: InjectConfig, safeArea: SafeAreaInsets) => `
(function () {
  var post = function (message) { window.ReactNativeWebView.postMessage(JSON.stringify(message)); };
  window['main-button'] = Object.freeze((${createMainButton})(post));
  window['status-bar'] = Object.freeze((${createStatusBar})(post, ${JSON.stringify(safeArea)}));
  window['ton-x'] = Object.freeze((${createTonX})(post, ${JSON.stringify(config)}));
})();`;

/**
 * The JSON stands in the script as an object literal. An undefined id is left out by
 * JSON.stringify, so the page ignores such an answer.
 */
export const createResponse = (id: number | undefined, data: InjectResult) =>
  `window['ton-x'].__response(${JSON.stringify({ id, data })})`;

/** Has the page call the click callback that it registered last. */
export const MAIN_BUTTON_RESPONSE = "window['main-button'].__response()";
