/*
 * Tells the responsible gaming modals that the player is in the CSA flow, also while a sheet is
 * merely due.
 */
import { ResponsibleGamingModals } from '@varantis/my-account/notices';
import { useIsCsaActive } from '@varantis/registration/activation';
import { useIsSheetDue } from '@varantis/registration/afterLogin';

export function GamingNotices() {
  const isCsaActive = useIsCsaActive();
  const isSheetDue = useIsSheetDue();
  return <ResponsibleGamingModals isInCSAFlow={isCsaActive || isSheetDue} />;
}
