/*
 * Creates the provider of one flag domain, registers it with OpenFeature under its first context,
 * and passes its events on to monitoring. The provider is also kept on the FlagDomain, whose abort
 * signal ends the event handlers when clearProviderInstances forgets the domain.
 */
import { OpenFeature, ProviderEvents } from '@openfeature/web-sdk';
import monitoring, { DOMAIN } from '@varantis/core-monitoring';
import { ApiGatewayClient, createFetchFromClient } from '@varantis/core-networking';
import { flagKeys } from './catalogue/flagCatalogue';
import type { FlagDomain } from './domains';
import { VarantisOFREPProvider } from './provider/VarantisOFREPProvider';
import { buildContextState } from './targeting/contextState';

const BREADCRUMB = 'FeatureFlags';
const fetchImplementation = createFetchFromClient(ApiGatewayClient);

/**
 * Without the signal, the handlers of a forgotten domain would stay, and one set up again would
 * report each event twice.
 */
function reportEvents(domain: string | undefined, signal: AbortSignal): void {
  const client = OpenFeature.getClient(domain);
  client.addHandler(
    ProviderEvents.Ready,
    () => monitoring.recordBreadCrumb(BREADCRUMB, { message: 'Provider initialized' }),
    { signal },
  );
  client.addHandler(
    ProviderEvents.Error,
    (details) =>
      monitoring.captureError(new Error(details?.message ?? 'Unknown feature flag error'), {
        domain: DOMAIN.APP_PERFORMANCE,
        metric: 'feature_flags.provider_error',
      }),
    { signal },
  );
  client.addHandler(
    ProviderEvents.ConfigurationChanged,
    (details) =>
      monitoring.recordBreadCrumb(BREADCRUMB, {
        message: 'flags changed',
        flagsChanged: (details?.flagsChanged ?? []).join(','),
      }),
    { signal },
  );
}

interface Place {
  baseUrl: string;
  code: string;
  platform: string;
}

export function createProvider(flagDomain: FlagDomain, domain: string | undefined, place: Place): void {
  const provider = new VarantisOFREPProvider({ baseUrl: place.baseUrl, fetchImplementation, keys: flagKeys });
  flagDomain.provider = provider;
  // Given along with the provider, so that its first evaluation already knows state and platform.
  // The targeting key is the same for everyone.
  const context = { targetingKey: 'app', state: buildContextState(place.code), platform: place.platform };
  if (domain) OpenFeature.setProvider(domain, provider, context);
  else OpenFeature.setProvider(provider, context);
  // Late enough: OpenFeature runs a Ready handler at once when the provider is already ready.
  reportEvents(domain, flagDomain.listening.signal);
}
