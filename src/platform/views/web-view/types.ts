import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  goBack(): void;
  reload(): void;
  /** Runs a script in the page. With an address, only if the page still has that address's origin. */
  run(script: string, url?: string): void;
}

export interface PageMessage {
  /** What the page gave to `window.ReactNativeWebView.postMessage`. */
  text: string;
  /** The address of the page that sent it. */
  url: string;
}

export interface PageState {
  url: string;
  title: string;
  /** From 0 to 1. */
  progress: number;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** A new address is loaded as soon as it is given. */
  url: string;
  /** Runs in every page before its own scripts; a new one from the next page on. */
  script?: string;
  /**
   * Asked before the page goes to another address, not for what `url` names. Without it, web pages load. `findPage`
   * resolves to the address of the page that is open.
   */
  shouldLoad?(url: string, findPage: () => Promise<string>): boolean;
  onMessage?(message: PageMessage): void;
  onProgress?(state: PageState): void;
  /** The address has changed, or its page has arrived. */
  onNavigate?(state: { url: string; canGoBack: boolean }): void;
  /** Also for an error's page. Android says it of what failed, too, right before `onLoadError`. */
  onLoad?(): void;
  /**
   * Nothing answers at the address, or the phone has taken the page's memory back. On Android nothing loads in the same
   * view after that: give a new one its `key`.
   */
  onLoadError?(): void;
  /** The page that is about to load has a status from 400 up. Android tells its address only afterwards. */
  onErrorStatus?(status: number): void;
  /** Media and the keyboard may start without a touch. */
  startsMedia?: boolean;
  /** Android draws a bright page dark. */
  isDark?: boolean;
  /** Pulling down reloads, and a swipe from the edge goes through the history. */
  hasGestures?: boolean;
  isScrollable?: boolean;
  /** The bar with arrows above an iPhone's keyboard. */
  hasKeyboardBar?: boolean;
  /** Lets a computer look into the page. */
  isDebuggable?: boolean;
  style?: StyleProp<ViewStyle>;
}
