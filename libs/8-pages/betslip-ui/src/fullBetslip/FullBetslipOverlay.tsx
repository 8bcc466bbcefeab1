/*
 * Lays the whole betslip over the page in a drawer that `visible` opens and closes. The time of
 * opening is kept here, and closing turns it into a duration for analytics before the owner hears
 * of it through onDismiss. The player's other props pass straight through to the container, and
 * one numpad provider serves everything inside.
 */
import { trackBetslipDismiss } from '@varantis/betslip-data/analytics';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { authState, parseSessionToken } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { Drawer } from '@varantis/ui/Drawer';
import { useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { BetslipAction } from '@varantis/betslip-data/actionState';
import { millisecondsSince } from '@varantis/platform';
import type { BetslipPlayerProps } from '../actionArea/types';
import { NumpadProvider } from '../numpad/NumpadProvider';
import { BetslipContainer } from './BetslipContainer';

/** A slow drag closes the slip from this share of the screen's height; a fling always does. */
const DISMISS_RATIO_THRESHOLD = 0.3;
const GAP_ABOVE = 12;

interface FullBetslipOverlayProps extends BetslipPlayerProps {
  visible: boolean;
  onDismiss: () => void;
  onAction: (action: BetslipAction) => void;
}

export function FullBetslipOverlay({ visible, onDismiss, ...container }: FullBetslipOverlayProps) {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const count = useValue(betslipStore$.selectionCount);
  // A ref, as the time is read on closing alone and must not cause a redraw. Each opening
  // overwrites it, so a second visit isn't counted from the first.
  const openedAt = useRef(0);
  useEffect(() => {
    if (visible) openedAt.current = performance.now();
  }, [visible]);
  return (
    <Drawer
      open={visible}
      disableSheet
      disableTap
      openValue={top + GAP_ABOVE}
      leastDrag={{ down: height * DISMISS_RATIO_THRESHOLD }}
      scrollable={false}
      title={count > 0 ? `Betslip (${count})` : 'Betslip'}
      showClose
      onClose={() => {
        // A session without an external id is reported with an empty one, so the event is still
        // sent.
        trackBetslipDismiss({
          type: 'drag_full',
          duration: millisecondsSince(openedAt.current),
          playerId: parseSessionToken(authState.sessionToken.peek()).externalId ?? '',
        });
        onDismiss();
      }}
      testID="full-betslip"
    >
      <NumpadProvider>
        <BetslipContainer {...container} isShown={visible} />
      </NumpadProvider>
    </Drawer>
  );
}
