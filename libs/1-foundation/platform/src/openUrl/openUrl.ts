import { canOpenBySystem, openBySystem, openInApp } from './openers';
import { planOpening } from './planOpening';

interface OpenUrlOptions {
  /**
   * Web pages open in the browser view over the app, unless the system's browser is asked for. Asked for by name,
   * the view also shows pages of our own site, which would open in the app otherwise.
   */
  browser?: 'in-app' | 'system';
}

let webOrigin = () => '';

/** Start-up hands over the edition's web site, under which paths such as "/odds/nfl" are opened. */
export function registerWebOrigin(origin: () => string): void {
  webOrigin = origin;
}

/** Where `openUrl` would lead, for links that a browser may open by itself, as in a new tab. */
export function resolveUrl(address: string | null | undefined): string | undefined {
  const opening = planOpening(address ?? '', webOrigin());
  return opening.by === 'nobody' ? undefined : opening.url;
}

/**
 * Every address that leaves the app goes through here. Never rejects: true when someone took the
 * address, false when it may not be opened or nothing on the device opens it.
 */
export async function openUrl(address: string | null | undefined, options: OpenUrlOptions = {}): Promise<boolean> {
  const opening = planOpening(address ?? '', webOrigin());
  if (opening.by === 'nobody') return false;
  try {
    const { browser } = options;
    if (opening.by === 'browser' && browser !== 'system') await openInApp(opening.url, browser === 'in-app');
    else await openBySystem(opening.url);
    return true;
  } catch {
    return false;
  }
}

/** Whether an installed app takes the address. */
export const canOpenUrl = (address: string): Promise<boolean> => canOpenBySystem(address).catch(() => false);
