import { useUser } from '@varantis/core-auth';
import { DepositThresholdNotificationModal } from '@varantis/responsible-gaming/depositThreshold';
import { GamingLimitsReaffirmationOverlay } from '@varantis/responsible-gaming/reaffirmation';
import { RealityCheckNotification } from '@varantis/responsible-gaming/realityCheck';
import { Fragment } from 'react';
import { CoolOffNotification } from './CoolOffNotification';

interface ResponsibleGamingModalsProps {
  /** While the player confirms an account in another state, or the like, the monthly reminder waits. */
  isInCSAFlow?: boolean;
}

/**
 * Every notice about responsible gaming, above whatever page is open. Each decides by itself when it shows, and
 * several may be open at once: the later ones lie on top. One that logged-out players get too stands in the
 * root's own list.
 */
export function ResponsibleGamingModals(_props: ResponsibleGamingModalsProps) {
  const { user, isAuthenticated } = useUser();
  if (!isAuthenticated || !user) return null;
  return (
    // Keyed by player, so that nothing of one player's notices is left for the next.
    <Fragment key={user.id}>
      <RealityCheckNotification />
      <CoolOffNotification />
      <GamingLimitsReaffirmationOverlay />
      <DepositThresholdNotificationModal />
    </Fragment>
  );
}
