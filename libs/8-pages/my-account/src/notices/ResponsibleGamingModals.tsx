import { ACCOUNT_PATHS, openAccountMenu } from '@varantis/account-flow/menu';
import { useUser } from '@varantis/core-auth';
import { DepositThresholdNotificationModal } from '@varantis/responsible-gaming/depositThreshold';
import { RGMonthlyReminderOverlay } from '@varantis/responsible-gaming/notices/reminder';
import { RgVideoModal } from '@varantis/responsible-gaming/notices/video';
import { GamingLimitsReaffirmationOverlay } from '@varantis/responsible-gaming/reaffirmation';
import { RealityCheckNotification } from '@varantis/responsible-gaming/realityCheck';
import { usePathname } from 'expo-router';
import { Fragment } from 'react';
import { CoolOffNotification } from './CoolOffNotification';
import { TRWLoginNotification } from './TRWLoginNotification';

const openGamingLimits = () => openAccountMenu(ACCOUNT_PATHS.responsibleGaming.gamingLimits);

/** Nobody is invited to something else in the middle of these. */
const FLOWS = /\/(registration|verification|account-flows)(\/|$)/;

interface ResponsibleGamingModalsProps {
  /** While the player confirms an account in another state, or the like, the monthly reminder waits. */
  isInCSAFlow?: boolean;
}

/**
 * Every notice about responsible gaming, above whatever page is open. Each decides by itself when it shows, and
 * several may be open at once: the later ones lie on top. One that logged-out players get too stands in the
 * root's own list.
 */
export function ResponsibleGamingModals({ isInCSAFlow = false }: ResponsibleGamingModalsProps) {
  const { user, isAuthenticated } = useUser();
  const isInFlow = FLOWS.test(usePathname());
  if (!isAuthenticated || !user) return null;
  return (
    // Keyed by player, so that nothing of one player's notices is left for the next.
    <Fragment key={user.id}>
      <RealityCheckNotification />
      <TRWLoginNotification />
      <CoolOffNotification />
      <GamingLimitsReaffirmationOverlay />
      <DepositThresholdNotificationModal />
      <RGMonthlyReminderOverlay
        isInCSAFlow={isInCSAFlow || isInFlow}
        onSetGamingLimits={openGamingLimits}
        onSelfExclusion={() => openAccountMenu(ACCOUNT_PATHS.responsibleGaming.selfExclusion)}
      />
      <RgVideoModal onSetGamingLimits={openGamingLimits} />
    </Fragment>
  );
}
