import { clearOpenFullBetslipRequest, openFullBetslipRequest$ } from '@varantis/betslip-data/store';
import { BetslipWebPanel, PlacementErrorModal, runBetslipAction } from '@varantis/betslip-ui/hosts';
import { useObserveEffect } from '@varantis/state';
import { MaxSelectionsAlert } from './BetslipSurface';
import { useBetslipPlayer } from './useBetslipPlayer';

/** What the desktop's betslip card holds once there is something to bet on. */
export function DesktopBetslip() {
  const player = useBetslipPlayer();
  // It is open as it is.
  useObserveEffect(() => {
    if (openFullBetslipRequest$.get()) clearOpenFullBetslipRequest();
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
