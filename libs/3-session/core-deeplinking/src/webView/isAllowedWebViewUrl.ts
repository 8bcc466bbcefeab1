/*
 * Decides whether an address is a help page that may be shown in the app. It must be secure and
 * share the configured help site's origin, its path must lie below that site's base path, and the
 * remaining segments must fit one of three shapes, with page names looked up in the allowlist.
 */
import { supportConfig } from '@varantis/core-buildtime-config';
import { isSecureAddress } from '@varantis/platform';
import { parseUrl } from './parseUrl';
import { findAllowedPage } from './supportWebviewConfig';

const isSupport = (segment = '') => segment.toLowerCase() === 'support';
const withoutEnd = (path: string) => path.replace(/\/+$/, '');

/**
 * decodeURIComponent throws on a malformed escape such as %ZZ, which then counts as not allowed.
 */
function isAllowedPage(segment = ''): boolean {
  try {
    return findAllowedPage(decodeURIComponent(segment)) !== undefined;
  } catch {
    return false;
  }
}

/** "<region>/support", "support/<page>" or "<region>/support/<page>". */
function isAllowedPath(segments: string[]): boolean {
  const [first, second, third] = segments;
  // Two segments fit two shapes, so the first one decides: support/chat is judged by its page,
  // nj/support by its second word.
  if (segments.length === 2) return isSupport(first) ? isAllowedPage(second) : isSupport(second);
  return segments.length === 3 && isSupport(second) && isAllowedPage(third);
}

/** Whether a page may be shown inside the app, where it would pass for the app itself. */
export function isAllowedWebViewUrl(url: string | null | undefined): boolean {
  const page = parseUrl(url ?? '');
  const help = parseUrl(supportConfig.helpBaseUrl);
  if (!page || !help || !isSecureAddress(page.href) || page.origin !== help.origin) return false;
  const base = withoutEnd(help.pathname);
  const path = withoutEnd(page.pathname);
  // The slash keeps a base of /help from matching /helpx.
  if (!path.startsWith(`${base}/`)) return false;
  return isAllowedPath(path.slice(base.length).split('/').filter(Boolean));
}
