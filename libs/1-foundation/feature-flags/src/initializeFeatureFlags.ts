import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { AppState } from 'react-native';
import { createProvider } from './createProvider';
import { domainKey, domains, getContext, setContext, type FlagDomain } from './domains';
import { refreshFeatureFlags } from './refreshFeatureFlags';
import { buildContextState } from './targeting/contextState';
import { detectPlatform } from './targeting/platforms';

interface FeatureFlagsOptions {
  domain?: string;
  jurisdictionCode?: string | null;
  /** The base of the feature API for a jurisdiction, or nothing when it has none. */
  apiBaseUrl: (code: string) => string | null | undefined;
  platform?: string;
}

/** Sets a domain up once; from then on its flags follow the jurisdiction. Returns a stop function. */
export function initializeFeatureFlags(options: FeatureFlagsOptions): () => void {
  const { domain, jurisdictionCode, apiBaseUrl, platform = detectPlatform() } = options;
  const key = domainKey(domain);
  if (domains.has(key)) return () => {};
  const flagDomain: FlagDomain = { listening: new AbortController() };
  domains.set(key, flagDomain);

  function follow(code: string | null | undefined): void {
    const baseUrl = code ? apiBaseUrl(code) : null;
    if (!code || !baseUrl) return;
    const { provider } = flagDomain;
    if (!provider) {
      createProvider(flagDomain, domain, { baseUrl, code, platform });
      return;
    }
    const state = buildContextState(code);
    const moved = provider.getBaseUrl() !== baseUrl;
    if (!moved && getContext(domain).state === state) return;
    if (moved) {
      // Emptied before the new context is set: no flag of the old place may be read in the new one.
      provider.setBaseUrl(baseUrl);
      provider.invalidateCache();
    }
    setContext(domain, { ...getContext(domain), state });
  }

  follow(jurisdictionCode);
  const stopFollowing = jurisdiction$.jurisdictionCode.onChange(({ value }) => follow(value));
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' && flagDomain.provider?.getBaseUrl()) refreshFeatureFlags(domain);
  });

  const stop = (): void => {
    stopFollowing();
    subscription.remove();
  };
  flagDomain.listening.signal.addEventListener('abort', stop);
  return stop;
}
