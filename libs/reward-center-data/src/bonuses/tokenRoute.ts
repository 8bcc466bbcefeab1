import { ROUTES } from '@varantis/sportsbook-shared';

import type { BonusToken } from './records';

const onlyOne = <T>(list: readonly T[] | undefined): T | undefined => (list?.length === 1 ? list[0] : undefined);

/** The page on which a bonus can be used, as exact as its conditions name one. */
export function resolveTokenRoute(token: BonusToken | undefined): string {
  try {
    const promoTrading = token?.qualifier?.promoTrading;
    const sport = promoTrading?.type === 'selections' ? onlyOne(promoTrading.sports) : undefined;
    const sportId = sport?.sport?.id?.toLowerCase();
    if (!sportId) return ROUTES.HOME.path();
    const chosen = sport?.type === 'selections' ? onlyOne(sport.competitions) : undefined;
    const eventId = onlyOne(chosen?.events)?.event?.id;
    return eventId
      ? ROUTES.EVENT.path(sportId, eventId)
      : ROUTES.SPORT.path(sportId, undefined, chosen?.competition?.id);
  } catch {
    // Conditions that failed their check may hold anything.
    return ROUTES.HOME.path();
  }
}
