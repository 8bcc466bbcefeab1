import type { SportsbookMaps } from '@varantis/sportsbook-shared/markets';
import type { PageTrackingDetails } from '@varantis/sportsbook-shared/tracking';

/** What every click on a template, header or expander reports of its event. A group's maps hold one event. */
export function getEventTrackingProps(maps: SportsbookMaps | undefined, details: PageTrackingDetails | undefined) {
  const [id, event] = Object.entries(maps?.eventMap ?? {})[0] ?? [];
  return {
    section: details?.section ?? '',
    event_name: event?.name ?? '',
    event_id: id ?? '',
    competition_name: event?.competitionName ?? '',
    sport_name: event?.sportId ?? '',
    is_live: event?.started ?? false,
    primary_tab: details?.primaryTab ?? '',
    secondary_tab: details?.secondaryTab ?? '',
  };
}
