/*
 * Resolves a help link to the web view path of an allowed support page in the player's region.
 * Only a page that findAllowedPage returns goes into the address; otherwise the link opens
 * SUPPORT_HOME.
 */
import { supportConfig } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { buildSupportWebViewPath } from '../../webView/buildSupportWebViewPath';
import { findAllowedPage, SUPPORT_HOME, SUPPORT_WEBVIEW_ROUTE } from '../../webView/supportWebviewConfig';
import type { DeeplinkTarget } from '../types';
import { slot } from './aliases';

/** A link names a help page, never an address: what opens inside the app is ours. */
function resolveSupportPage(_target: string, params: URLSearchParams): string {
  const page = findAllowedPage(params.get('page')?.trim() ?? '');
  if (!page) return SUPPORT_HOME;
  // Trailing slashes go, as the template adds its own.
  const base = supportConfig.helpBaseUrl.replace(/\/+$/, '');
  // Read at each resolution, so a changed jurisdiction counts for the next link; "nj" stands in
  // when there is none.
  const region = getCurrentJurisdiction()?.jurisdictionCode ?? 'nj';
  return buildSupportWebViewPath(`${base}/${region}/support/${page}`);
}

export const supportPageTarget: DeeplinkTarget = {
  target: SUPPORT_WEBVIEW_ROUTE,
  params: [{ canonical: 'page', aliases: [slot(1), 'supportpage', 'slug'] }],
  resolve: resolveSupportPage,
};
