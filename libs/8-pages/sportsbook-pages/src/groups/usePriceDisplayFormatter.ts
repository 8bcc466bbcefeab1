import { userPreferences$ } from '@varantis/sportsbook-shared';
import { generateSimpleOddsFromPrice, toSportsbookOddsType, type ShortPrice } from '@varantis/sportsbook-shared/odds';
import { useValue } from '@varantis/state';
import { useMemo } from 'react';

/** Writes a price in the player's odds format. The result keeps its identity until that changes. */
export function usePriceDisplayFormatter() {
  const preference = useValue(userPreferences$.oddsFormat);
  return useMemo(() => {
    const oddsFormat = toSportsbookOddsType(preference);
    return { formatter: (price: ShortPrice) => generateSimpleOddsFromPrice(price, oddsFormat), oddsFormat };
  }, [preference]);
}
