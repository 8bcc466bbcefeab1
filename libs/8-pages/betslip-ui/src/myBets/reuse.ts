import { setSegment } from '@varantis/betslip-data';
import type { BetHistoryCard as Bet } from '@varantis/betslip-data/bets';
import { deeplinkHydrationLoading$, hydrateBetslipFromDeeplink } from '@varantis/betslip-data/sharing';
import {
  betslipStore$,
  requestCloseFullBetslip,
  requestOpenFullBetslip,
  requestSwitchToBetslipTab,
} from '@varantis/betslip-data/store';
import { ROUTES, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { showToast } from '@varantis/ui/Toast';
import { router } from 'expo-router';

/** "Bet Again": the bet's selections take the place of the slip's, at today's prices. */
const reuseInto =
  (show: () => void, onError?: () => void) =>
  async ({ selectionIds }: Pick<Bet, 'selectionIds'>): Promise<void> => {
    if (!selectionIds?.length) return showToast('No selections available to reuse');
    // A second press while the first one's selections are on their way.
    if (deeplinkHydrationLoading$.peek()) return show();
    const segment = betslipStore$.fullBetslipSegment.peek();
    setSegment('parlay');
    betslipStore$.isBetBuildingLoading.set(true);
    show();
    const outcome = await hydrateBetslipFromDeeplink({ selectionIds }, { showToast, onError });
    if (outcome !== 'filled') {
      // The slip is as it was before, and nothing else would end its wait.
      betslipStore$.isBetBuildingLoading.set(false);
      setSegment(segment);
    } else if (selectionIds.length > 1) {
      // Emptying the slip for them put it back to straights.
      setSegment('parlay');
    }
  };

const reuseOnPhone = reuseInto(requestOpenFullBetslip, requestCloseFullBetslip);
const reuseOnDesktop = reuseInto(requestSwitchToBetslipTab);

export const useHandleReuse = () => (useIsDesktopWeb() ? reuseOnDesktop : reuseOnPhone);

const openEvent = (sportId: string, eventId: string): void =>
  router.push(ROUTES.EVENT.path(sportId, eventId, ROUTES.BETS.name));

/** Opens a leg's event on top of the list, so that the way back leads to the bet. */
export const useHandleLegPress = () => openEvent;
