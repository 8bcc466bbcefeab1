import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import {
  clearConversions,
  getEventConversions,
  trackSportsbookSearchConversion,
} from '@varantis/sportsbook-shared/searchConversions';
import { observe } from '@varantis/state';
import { betslipStore$, placeWagerStore$ } from '../store';

/** Tells the search service which of its hits ended in a bet. Runs for the life of the app. */
export function initSearchConversionTracking(): void {
  // A placement may empty the betslip before it reports success, so its events are noted ahead.
  let eventIds: string[] = [];
  observe(() => {
    const straights = betslipStore$.straights.get();
    if (straights.length > 0) eventIds = straights.map(({ eventId }) => eventId);
  });

  placeWagerStore$.placementState.onChange(({ value }) => {
    if (value !== 'placedSuccess') return;
    const purchases = [...new Set(eventIds)]
      .flatMap((eventId) => getEventConversions(eventId))
      .map((conversion) => ({ ...conversion, type: 'purchase' as const }));
    eventIds = [];
    if (purchases.length === 0) return;
    void trackSportsbookSearchConversion(purchases, getCurrentJurisdiction()?.jurisdictionCode);
    clearConversions();
  });
}
