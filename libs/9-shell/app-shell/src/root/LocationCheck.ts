import { isCoolingOff$ } from '@varantis/cashier/open';
import { useIsAuthFlowInProgress } from '@varantis/core-auth';
import { geoModalRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useGeoComplianceLifecycle } from '@varantis/core-geolocation/lifecycle';
import {
  fetchDialogCode,
  GEO_ROUTE_PATH,
  useGeoComplianceRoute,
  useIsOnRacebookRoute,
} from '@varantis/core-geolocation/routes';
import { restoreCsaInfo, useGeoCsaBridge } from '@varantis/post-login/activation';
import { areSafeguardsRunning } from '@varantis/platform';
import { useIsAttestationPending } from '@varantis/post-login/afterLogin';
import { useValue } from '@varantis/state';
import { usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/** Features that know the location only from the bus ask for its modal there too. */
function useGeoModalBridge(): void {
  const { openStatusModal } = useGeoComplianceRoute({ enabled: false });
  const open = useEffectEvent(openStatusModal);
  useEffect(() => messageBus.on(geoModalRequestedTopic, () => open()), []);
}

function LocationCheck(): null {
  useGeoComplianceLifecycle();
  useGeoModalBridge();

  // The login screen leaves by going back, which would pop a modal above it instead.
  const isOnLogin = usePathname() === '/login';
  const isLoggingIn = useIsAuthFlowInProgress();
  // The racebook tells of its own check; two modals about one place would be one too many.
  const isOnRacebook = useIsOnRacebookRoute();
  const enabled = !isOnLogin && !isLoggingIn && !isOnRacebook;
  const isAttestationPending = useIsAttestationPending();
  // Nobody who takes a break from betting is invited to an account in another state.
  const mayInvite = useValue(() => areSafeguardsRunning() && !isCoolingOff$.get());
  const deferToCsa = useGeoCsaBridge({ enabled: enabled && mayInvite });
  useGeoComplianceRoute({ enabled: enabled && !isAttestationPending, deferToCsa });
  return null;
}

/** The check starts only once it could tell of a failure, and knows what it may offer. */
export async function loadLocationCheck() {
  await Promise.all([fetchDialogCode(GEO_ROUTE_PATH), restoreCsaInfo()]);
  return LocationCheck;
}
