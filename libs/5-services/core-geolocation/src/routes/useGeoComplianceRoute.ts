import { authState, AuthStatus, timeLimitDeferralState$ } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { UseGeo } from '../store/createGeoCompliance';
import { useGeoCompliance } from '../store/defaultInstance';
import { geoPlatform, shouldAutoPopupGeoModal, shouldShowGeoModal } from '../store/scenarios';
import type { GeoComplianceState, GeoStatus } from '../store/types';
import { GEO_ERROR_ROUTE_PATH, GEO_ROUTE_PATH } from './paths';

export interface GeoComplianceRouteOptions {
  /** Whether the modal opens by itself. The two operations work either way. */
  enabled?: boolean;
  useGeo?: UseGeo;
  routePath?: string;
  errorRoutePath?: string;
  /** Leaves a player who is in another state to cross-state activation. */
  deferToCsa?: boolean;
}

const lastSegment = (path: string) => path.split('/').findLast(Boolean);

/** Opens the location modal: by itself once for each failure, and on request. */
export function useGeoComplianceRoute(options: GeoComplianceRouteOptions = {}) {
  const { enabled = true, deferToCsa = false, useGeo = useGeoCompliance } = options;
  const { routePath = GEO_ROUTE_PATH, errorRoutePath = GEO_ERROR_ROUTE_PATH } = options;
  const routeSegment = lastSegment(routePath) ?? 'geo-compliance';
  const errorSegment = lastSegment(errorRoutePath) ?? 'geo-compliance-error';
  const { state } = useGeo();
  const isAuthenticated = useValue(() => authState.status.get() === AuthStatus.AUTHENTICATED);
  const pendingTimeLimitLogout = useValue(timeLimitDeferralState$.pendingTimeLimitLogout);
  const router = useRouter();
  const path = usePathname();
  const hasOpened = useRef(false);
  const lastToldStatus = useRef<GeoStatus>(undefined);

  const isDeferred = deferToCsa && state.status === 'out-of-bounds' && state.reason === 'CROSS_STATE';

  function open(): boolean {
    if (hasOpened.current || path.includes(routeSegment)) return false;
    hasOpened.current = true;
    router.push(routePath);
    return true;
  }

  useEffect(() => {
    if (!path.includes(routeSegment) && !path.includes(errorSegment)) hasOpened.current = false;
  }, [path, routeSegment, errorSegment]);

  // An event, so that a change of page alone opens nothing.
  const tell = useEffectEvent(({ status }: GeoComplianceState) => {
    if (status === lastToldStatus.current || /\/(registration|verification)/.test(path)) return;
    // A retry that fails inside the open modal has been told too: the next recovery check must not reopen it.
    if (open() || [routeSegment, errorSegment].includes(lastSegment(path) ?? '')) lastToldStatus.current = status;
  });

  useEffect(() => {
    if (state.status !== 'error' && state.status !== 'out-of-bounds') lastToldStatus.current = undefined;
    const mayOpen = enabled && isAuthenticated && !pendingTimeLimitLogout && !isDeferred;
    if (mayOpen && shouldAutoPopupGeoModal(state, geoPlatform())) tell(state);
  }, [state, enabled, isAuthenticated, pendingTimeLimitLogout, isDeferred, routePath]);

  return {
    openModal: () => void open(),
    /** Only when the state has something to show. */
    openStatusModal() {
      if (shouldShowGeoModal(state, geoPlatform()) && !isDeferred) open();
    },
  };
}
