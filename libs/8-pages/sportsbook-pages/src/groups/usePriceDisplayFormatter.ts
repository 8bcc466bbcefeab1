import { userPreferences$ } from '@varantis/sportsbook-shared';
import { toSportsbookOddsType } from '@varantis/sportsbook-shared/odds';
import { useValue } from '@varantis/state';
import { useMemo } from 'react';
import { generateSimpleOddsFromPrice, type PriceRecord } from '@varantis/ui/sbk/Odds';

/** Writes a price in the player's odds format. The result keeps its identity until that changes. */
export function usePriceDisplayFormatter() {
  const preference = useValue(userPreferences$.oddsFormat);
  return useMemo(() => {
    const oddsFormat = toSportsbookOddsType(preference);
    return { formatter: (price: PriceRecord) => generateSimpleOddsFromPrice(price, oddsFormat), oddsFormat };
  }, [preference]);
}
