import { authState, AuthStatus } from '@varantis/core-auth';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { observe } from '@varantis/state';

import { clearAllBonusesAndRewards } from '../bonuses/operations';
import { betBuildingService } from '../quotes';
import { betslipStore$, movingLineEligibleIdKey$, selectionIdKey$, setOddsPreference } from '../store';
import { countOffers, refreshBetBuilding } from '../store/betslip-actions';
import { keepFor, peekOwned, takeOffLeft } from './leftSelections';
import { syncMovingLines, unsubscribeAll } from './movingLines';
import { clearAllPriceChangeTimers, clearPriceMarksInTime } from './priceChangeTimers';
import { retryAfterOutage } from './retryAfterOutage';
import { syncSubscriptions, unsubscribeAllDiffusion } from './selectionPrices';

/** Bonuses, and a quote that is on its way with more of them, are the player's. The selections stay until the next one comes. */
function forgetPlayer(): void {
  keepFor(peekOwned());
  betBuildingService.cancelBetBuilding();
  // A cash stake waits for the same player, and wins less without its boost.
  if (countOffers() > 0) betslipStore$.lostOffer.set('logout');
  clearAllBonusesAndRewards({ forceClear: true, clearAvailability: true });
  // In place of the cancelled one, for which the betslip may be waiting.
  refreshBetBuilding();
}

/** What is on offer depends on who asks, so each login has the betslip priced anew. */
function followPlayer(): () => void {
  // A betslip from a link may have been priced for a guest before this code was loaded.
  let before = betBuildingService.askedFor;
  return observe(() => {
    const player = authState.status.get() === AuthStatus.AUTHENTICATED ? authState.playerId.get() : null;
    if (player) takeOffLeft();
    if (player && before !== undefined && player !== before) refreshBetBuilding();
    before = player;
  });
}

/** Each state has topics of its own. */
function followFeed(): () => void {
  let region: string | null | undefined;
  return observe(() => {
    const code = jurisdiction$.jurisdictionCode.get();
    selectionIdKey$.get();
    movingLineEligibleIdKey$.get();
    if (code !== region) {
      unsubscribeAll();
      unsubscribeAllDiffusion();
      // Prices are a state's own too, those of a quote on its way included.
      if (region) refreshBetBuilding();
    }
    region = code;
    const straights = betslipStore$.straights.peek();
    syncSubscriptions(straights);
    syncMovingLines(straights);
  });
}

/** Keeps the betslip in step with the feed, the player and the connection. Returns the way to stop. */
export function initBetslipSubscriptions(): () => void {
  const stops = [
    observe(() => setOddsPreference(userPreferences$.oddsChangeBehavior.get())),
    playerScope.register({ name: 'betslip bonuses', reset: forgetPlayer }),
    followPlayer(),
    followFeed(),
    clearPriceMarksInTime(),
    retryAfterOutage(),
  ];
  return () => {
    for (const stop of stops) stop();
    unsubscribeAll();
    unsubscribeAllDiffusion();
    clearAllPriceChangeTimers();
  };
}
