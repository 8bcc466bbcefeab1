/*
 * Gives the children one flag domain, both through its own context and through the OpenFeature
 * provider, and can hold them back until that domain's provider is ready.
 */
import { OpenFeatureProvider, useOpenFeatureClientStatus } from '@openfeature/react-sdk';
import { ProviderStatus } from '@openfeature/web-sdk';
import type { ReactNode } from 'react';
import { FlagDomainContext } from './FlagDomainContext';

export interface FeatureFlagProviderProps {
  children: ReactNode;
  domain?: string;
  /** Shows `fallback` until the provider is ready; else the children read defaults meanwhile. */
  waitForFlags?: boolean;
  fallback?: ReactNode;
}

function WhenReady({ children, fallback }: { children: ReactNode; fallback: ReactNode }) {
  // Only NOT_READY holds the children back. A provider that ended in ERROR shows them too, so a
  // failure can't leave the fallback standing.
  return useOpenFeatureClientStatus() === ProviderStatus.NOT_READY ? fallback : children;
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
        {waitForFlags ? <WhenReady fallback={fallback}>{children}</WhenReady> : children}
      </OpenFeatureProvider>
    </FlagDomainContext>
  );
}
