import { isWebLink } from './linkClasses';

/** With these in it, the address would lead straight back into the app. */
const REDIRECT_KEYS = ['af_dp', 'af_qr', 'af_xp', 'shortlink'];

/** The web address of a link for a shop's device; null when it isn't one for a browser. */
export function buildRetailWebHandoffUrl(url: string): string | null {
  if (!isWebLink(url)) return null;
  try {
    const address = new URL(url);
    for (const key of REDIRECT_KEYS) address.searchParams.delete(key);
    return ['https:', 'http:'].includes(address.protocol) ? address.toString() : null;
  } catch {
    return null;
  }
}
