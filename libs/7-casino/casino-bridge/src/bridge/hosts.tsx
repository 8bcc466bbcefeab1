/*
 * Starts and stops the bridge that fits the feature flags, and publishes the current route for the
 * modules that follow it. Each host component renders nothing and ties a bridge to an effect,
 * whose cleanup ends it. The casino host also waits for a valid jurisdiction and restarts its
 * bridge when the state changes.
 */
import { messageBus, routeStateTopic } from '@varantis/core-data-stream';
import { useCasinoFlag, useDominaraBuilderFlag } from '@varantis/feature-flags';
import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect } from 'react';

import { useCasinoValidJurisdiction } from '../region/useCasinoValidJurisdiction';
import { createCasinoBridgeFeature, createSessionBridgeFeature } from './bridges';
import { casinoBridgeConfig } from './config';
import { releaseSessionBridge } from './sessionModule';
import { reportError } from '../runner/failures';

const reportAs = (metric: string) => (error: unknown) => reportError(error, metric);

function usePublishRouteState(): void {
  const pathname = usePathname();
  // Compared as text, because an object with the same parameters but a new identity would run the
  // effect and publish the route again.
  const parameters = JSON.stringify(useGlobalSearchParams());
  useEffect(() => {
    messageBus.emit(routeStateTopic, { pathname, params: JSON.parse(parameters) });
  }, [pathname, parameters]);
}

function CasinoBridgeInit(): null {
  usePublishRouteState();
  const jurisdiction = useCasinoValidJurisdiction('CasinoBridge');
  const code = jurisdiction.status === 'valid' ? jurisdiction.region.jurisdictionCode : undefined;
  useEffect(() => {
    if (!code) return undefined;
    const onError = reportAs('bridge.initialization_error');
    const stop = createCasinoBridgeFeature(casinoBridgeConfig(code), { onError });
    // React runs this before the effect starts a bridge for another state. Without the release the
    // session would still count as taken, and the next bridge would skip its session module and
    // report a duplicate.
    return () => {
      stop();
      releaseSessionBridge();
    };
  }, [code]);
  return null;
}

function SessionBridgeInit(): null {
  usePublishRouteState();
  useEffect(() => {
    const onError = reportAs('session_bridge.initialization_error');
    const stop = createSessionBridgeFeature({ enableAuth: true, loginRoute: '/login' }, { onError });
    return () => {
      stop();
      releaseSessionBridge();
    };
  }, []);
  return null;
}

/** Mounted once. The tier game runs in states without a casino too, and needs the session there. */
export function SbkCasinoBridgeInit() {
  const isCasinoOn = useCasinoFlag();
  const isTierGameOn = useDominaraBuilderFlag();
  // The casino bridge contains the session module too, so the two hosts exclude each other and the
  // casino wins when both flags are on.
  if (isCasinoOn) return <CasinoBridgeInit />;
  return isTierGameOn ? <SessionBridgeInit /> : null;
}
