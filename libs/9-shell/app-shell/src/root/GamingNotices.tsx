/*
 * Draws the responsible-gaming modals beside the changes under way, and tells the modals when the
 * CSA flow is on.
 */
import { ResponsibleGamingModals } from '@varantis/my-account/notices';
import { useIsCsaActive } from '@varantis/post-login/activation';
import { useIsSheetDue } from '@varantis/post-login/afterLogin';
import { ChangesUnderWay } from '@varantis/responsible-gaming/changes';

export function GamingNotices() {
  const isCsaActive = useIsCsaActive();
  // A sheet that is merely due already counts as that flow.
  const isSheetDue = useIsSheetDue();
  return (
    <>
      <ResponsibleGamingModals isInCSAFlow={isCsaActive || isSheetDue} />
      <ChangesUnderWay />
    </>
  );
}
