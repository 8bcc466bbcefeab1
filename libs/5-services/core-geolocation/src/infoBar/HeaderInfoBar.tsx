/*
 * Puts the location bar into a header, with the modal's opener behind its details press. The bar
 * is held back while a login is in progress and on the racebook's routes.
 */
import { useAuthState, useIsAuthFlowInProgress } from '@varantis/core-auth';
import { useIsOnRacebookRoute } from '../routes/paths';
import { useGeoComplianceRoute } from '../routes/useGeoComplianceRoute';
import { GeoComplianceInfoBar } from './GeoComplianceInfoBar';

export function HeaderInfoBar() {
  const { isAuthenticated } = useAuthState();
  const { openModal } = useGeoComplianceRoute({ enabled: false });
  const isLoggingIn = useIsAuthFlowInProgress();
  // The racebook has a bar of its own.
  const isOnRacebook = useIsOnRacebookRoute();
  return (
    <GeoComplianceInfoBar
      isAuthenticated={isAuthenticated}
      onViewDetails={openModal}
      suppressed={isLoggingIn || isOnRacebook}
    />
  );
}
