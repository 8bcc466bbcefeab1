/*
 * Builds the route's path, encoding the address so that its own ?, & and # stay inside the url
 * parameter.
 */
import { SUPPORT_WEBVIEW_ROUTE } from './supportWebviewConfig';

export const buildSupportWebViewPath = (url: string): string =>
  `/${SUPPORT_WEBVIEW_ROUTE}?url=${encodeURIComponent(url)}`;
