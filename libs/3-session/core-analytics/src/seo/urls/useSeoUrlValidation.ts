import type { UrlOptions } from './resolveUrlAction';

/**
 * Does nothing in this app, on the phone or in the browser. The address rules describe the indexed
 * site; the app has addresses of its own, and applied to those they would send a player away from
 * event pages and call real routes not found.
 */
export function useSeoUrlValidation(_options: UrlOptions = {}): void {}
