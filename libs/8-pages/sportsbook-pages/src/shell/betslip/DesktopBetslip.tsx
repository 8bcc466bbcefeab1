import {
  clearCloseFullBetslipRequest,
  clearOpenFullBetslipRequest,
  closeFullBetslipRequest$,
  openFullBetslipRequest$,
} from '@varantis/betslip-data/store';
import { BetslipWebPanel, PlacementErrorModal, runBetslipAction } from '@varantis/betslip-ui/hosts';
import { useObserveEffect } from '@varantis/state';
import { MaxSelectionsAlert } from './BetslipSurface';
import { useBetslipPlayer } from './useBetslipPlayer';

/** What the desktop's betslip card holds once there is something to bet on. */
export function DesktopBetslip() {
  const player = useBetslipPlayer();
  // It is always open. A request that waited would be carried out in a narrower window.
  useObserveEffect(() => {
    if (openFullBetslipRequest$.get()) clearOpenFullBetslipRequest();
    if (closeFullBetslipRequest$.get()) clearCloseFullBetslipRequest();
  });
  return (
    <>
      <BetslipWebPanel
        {...player}
        onAction={(action) =>
          runBetslipAction(action, { onLogIn: player.onLoginPress, onConfirmIdentity: player.onConfirmIdentityPress })
        }
      />
      <PlacementErrorModal onViewOpenBets={player.onViewOpenBets} />
      <MaxSelectionsAlert />
    </>
  );
}
