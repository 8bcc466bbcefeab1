import {
  deeplinkingConfig,
  getPamRegionCountryState,
  getSettings,
  isCasinoOnly,
} from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { RedirectUrls } from '../api/schemas';

type ProviderStatus = 'success' | 'pending' | 'failure';

const STATUSES: readonly (string | null)[] = ['success', 'pending', 'failure'] satisfies ProviderStatus[];

/** As the edition's web site is served: https, but for the sandbox. */
function appLinkOrigin(): string {
  // The sign-up's own site has a host of its own, and only a page of that one can tell it how a window ended.
  if (getSettings().isRegistrationSite) return globalThis.location.origin;
  if (!deeplinkingConfig.appLinkHost) return '';
  return new URL(deeplinkingConfig.webOrigin).origin;
}

/** Where a provider sends the player back to. The app's own links, which only the payment window listens for. */
export function buildRedirectUrls(
  methodName: string,
  flow: 'deposit' | 'withdrawal-connect' = 'deposit',
): RedirectUrls {
  const code = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const { country } = getPamRegionCountryState(code || null);
  const product = isCasinoOnly ? 'casino' : 'bet';
  const page =
    flow === 'deposit'
      ? `pam-deposits?from=${encodeURIComponent(methodName.replace(/\s/g, ''))}`
      : 'pam-withdrawal?type=accountConnection';
  const base = `${appLinkOrigin()}/${country}/${code}/${product}/payments/${page}&status=`;
  return { success: `${base}success`, failure: `${base}failure`, pending: `${base}pending` };
}

/** Null for whatever is no return of ours. */
export function matchRedirectStatus(url: string, { success }: RedirectUrls): ProviderStatus | null {
  try {
    const received = new URL(url);
    const expected = new URL(success);
    if (received.origin !== expected.origin || !received.pathname.startsWith(expected.pathname)) return null;
    const status = received.searchParams.get('status');
    return STATUSES.includes(status) ? (status as ProviderStatus) : null;
  } catch {
    return null;
  }
}
