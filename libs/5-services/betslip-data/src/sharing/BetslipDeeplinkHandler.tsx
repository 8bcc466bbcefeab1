import { ROUTES } from '@varantis/sportsbook-shared';
import { showToast } from '@varantis/ui/Toast';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';

import { betslipStore$ } from '../store/betslipStore';
import { requestOpenFullBetslip } from '../store/uiRequests';
import { hydrateBetslipFromDeeplink } from './hydrateBetslip';
import type { HydrationParams } from './possibleBets';

async function openLink(params: HydrationParams): Promise<void> {
  const outcome = await hydrateBetslipFromDeeplink(params, { showToast });
  // A single selection shows by itself, as one that was pressed.
  if (outcome === 'filled' && betslipStore$.selectionCount.peek() > 1) requestOpenFullBetslip();
}

/** Where links into the betslip arrive. It shows nothing: the player is on the home tab while the slip fills. */
export function BetslipDeeplinkHandler(): null {
  const { shortCode, selectionIds, stake } = useLocalSearchParams<Record<string, string>>();
  const router = useRouter();
  const hasStarted = useRef(false);

  useEffect(() => {
    if (hasStarted.current) return;
    hasStarted.current = true;
    if (shortCode || selectionIds) {
      const amount = stake ? Number(stake) : Number.NaN;
      void openLink({
        shortCode,
        selectionIds: selectionIds?.split(',').filter(Boolean),
        stake: Number.isNaN(amount) ? undefined : amount,
      });
    }
    const home = ROUTES.HOME.path();
    if (router.canDismiss()) router.dismissTo(home);
    else router.replace(home);
  }, [shortCode, selectionIds, stake, router]);

  return null;
}
