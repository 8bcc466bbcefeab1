/*
 * Makes one target for each id in SPORT_IDS, all with the same parameters and resolver.
 */
import type { DeeplinkTarget } from '../types';
import { promoCode, slot } from './aliases';
import { SPORT_IDS } from './sportIds';

function resolveSport(target: string, params: URLSearchParams): string {
  const eventId = params.get('eventId');
  // The event goes into the path, so it must leave the query before that is written: eventId "5"
  // and bc "X" give "/event/5?bc=X" after the target.
  params.delete('eventId');
  const query = params.toString();
  return `/${target}${eventId ? `/event/${eventId}` : ''}${query ? `?${query}` : ''}`;
}

export const sportTargets = SPORT_IDS.map((id): DeeplinkTarget => ({
  target: `sport/${id}`,
  params: [
    { canonical: 'eventId', aliases: [slot(1), 'eventID', 'event_id', 'event-id', 'eventid'] },
    promoCode(slot(2)),
    { canonical: 'tabId', aliases: [slot(3), 'tabID', 'tab_id', 'tab-id'] },
    {
      canonical: 'competitionId',
      aliases: [slot(4), 'competitionID', 'competition-Id', 'competition-ID', 'id'],
    },
  ],
  resolve: resolveSport,
}));
