import { OpenFeatureProvider, useOpenFeatureClientStatus } from '@openfeature/react-sdk';
import { OpenFeature, ProviderStatus } from '@openfeature/web-sdk';
import type { ReactNode } from 'react';
import { FlagDomainContext } from './FlagDomainContext';
import { VarantisOFREPProvider } from './provider/VarantisOFREPProvider';

interface FeatureFlagProviderProps {
  children: ReactNode;
  domain?: string;
  /** Shows `fallback` until the provider is ready; else the children read defaults meanwhile. */
  waitForFlags?: boolean;
  fallback?: ReactNode;
}

/** The status alone can't tell a failed first request from a failed refresh, which must not take the screen away. */
function hasFlags(status: ProviderStatus, domain: string | undefined): boolean {
  if (status === ProviderStatus.READY) return true;
  const provider = OpenFeature.getProvider(domain);
  return provider instanceof VarantisOFREPProvider && provider.hasBeenReady;
}

function WhenReady({ children, domain, fallback }: FeatureFlagProviderProps) {
  return hasFlags(useOpenFeatureClientStatus(), domain) ? children : fallback;
}

export function FeatureFlagProvider({
  children,
  domain,
  waitForFlags = false,
  fallback = null,
}: FeatureFlagProviderProps) {
  return (
    <FlagDomainContext value={domain}>
      <OpenFeatureProvider domain={domain}>
        {waitForFlags ? (
          <WhenReady domain={domain} fallback={fallback}>
            {children}
          </WhenReady>
        ) : (
          children
        )}
      </OpenFeatureProvider>
    </FlagDomainContext>
  );
}
