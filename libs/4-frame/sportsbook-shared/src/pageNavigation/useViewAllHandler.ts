import { useRouter } from 'expo-router';
import { SportsbookPerformanceMonitoring } from '../findability';
import { ROUTES } from '../navigation/routes';
import { trackViewAllClick } from '../tracking';

export interface ViewAllTarget {
  competitionId?: string;
  competitionName?: string;
  sport?: string;
  event?: { id: string; name?: string };
  /** The event stands for its competition, as a golf tournament does. */
  routeEventToCompetition?: boolean;
}

export interface ViewAllTracking {
  clickEvent: string;
  eventDisplayGroupType?: string;
  isLive?: boolean;
  isTournament?: boolean;
  competitionName?: string;
  sportName?: string;
  pagePosition?: number;
  isPersonalizationEligible?: boolean;
}

interface PendingEventMeta {
  competitionName?: string;
}

let pendingEventMeta: PendingEventMeta | null = null;

/** What the event page can show before its event has loaded. Reading clears it: read once, not on each render. */
export function getPendingEventMeta(): PendingEventMeta | null {
  const meta = pendingEventMeta;
  pendingEventMeta = null;
  return meta;
}

function track({ event, sport = '' }: ViewAllTarget, tracking: ViewAllTracking): void {
  const { isTournament, isPersonalizationEligible } = tracking;
  trackViewAllClick(tracking.clickEvent, {
    event_display_group_type: tracking.eventDisplayGroupType ?? '',
    ...(event ? { event_name: event.name, event_id: event.id, is_live: tracking.isLive ?? false } : {}),
    ...(isTournament === undefined ? {} : { is_tournament: isTournament }),
    competition_name: tracking.competitionName ?? '',
    sport_name: tracking.sportName ?? sport,
    page_position: tracking.pagePosition ?? 0,
    ...(isPersonalizationEligible === undefined ? {} : { is_personalization_eligible: isPersonalizationEligible }),
  });
}

/** The press handler of a "View All" link, an event row or a market header. */
export function useViewAllHandler(target: ViewAllTarget, tracking?: ViewAllTracking): () => void {
  const router = useRouter();
  return () => {
    if (tracking) track(target, tracking);
    const { sport, event, competitionId, competitionName, routeEventToCompetition } = target;
    if (!sport) return;
    if (event && !routeEventToCompetition) {
      pendingEventMeta = { competitionName };
      router.navigate(ROUTES.EVENT.path(sport, event.id));
      return;
    }
    SportsbookPerformanceMonitoring.marqueeFixtureTapped({ sport, competitionName });
    router.navigate(ROUTES.SPORT.path(sport, undefined, competitionId));
  };
}
