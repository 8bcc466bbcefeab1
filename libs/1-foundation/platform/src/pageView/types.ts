import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AllowedOrigins } from './pageRules';

export interface PageMessage {
  /** As the page sent it: a text on the phone, any value in the browser. */
  data: unknown;
  /** Where the page that sent it comes from; "null" for a page given as text. */
  origin: string;
}

export interface PageViewHandle {
  /** Delivers a "message" event to the page, as long as it still shows a document of its own origin, or any may. */
  post(data: unknown): void;
  /** Runs a script in the page. In the browser only pages that the app writes listen. */
  run(script: string): void;
  reload(): void;
}

export interface PageViewProps {
  /** A web page. Only http and https are loaded. Give this or `html`. */
  url?: string;
  /**
   * A document as text. Whoever wrote it, it gets neither the app's origin nor its storage, and nothing runs in it but
   * `scriptBeforeLoad`: no script, form or frame of its own.
   */
  html?: string;
  /** The text is a page that the app writes, with scripts and forms. Never for a text from outside. */
  isOwnPage?: boolean;
  /** The URL that a text passes for on the phone, for scripts that are licensed to one site. Never for a text from outside. */
  baseUrl?: string;
  /** Accessible name of the page. */
  title: string;
  /** Hears the page itself and the origins of `allowedOrigins`, no other frame. */
  onMessage?: (message: PageMessage) => void;
  /** With "any", every page is heard and spoken to that this one leads to. Never where a message may move money. */
  allowedOrigins?: AllowedOrigins;
  /**
   * Asked before the page goes to another address; false keeps it where it is. Without it a web
   * page moves freely, links of a text open outside the app. A browser doesn't ask for web pages.
   */
  onNavigate?: (url: string) => boolean;
  /** Runs before the page's own scripts. A browser allows it in pages given as text only. */
  scriptBeforeLoad?: string;
  onLoad?: () => void;
  onError?: (reason: string) => void;
  scrollEnabled?: boolean;
  /** Without a cache. Its cookies go with the player, as those of all pages do. Phone only. */
  privateMode?: boolean;
  /** The app's background shows where the page has none. A browser does so by itself. */
  isSeenThrough?: boolean;
  /** What it opens in a new window opens outside, and the page stays. Phone only: a browser does so by itself. */
  opensWindowsOutside?: boolean;
  /** What the page may use, such as "camera; fullscreen". The phone reads "fullscreen" and "encrypted-media". */
  allow?: string;
  /** The frame's `sandbox` attribute for a web page in a browser. By default it may do all but steer the app's tab. */
  sandbox?: string;
  ref?: Ref<PageViewHandle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
