import { isInPriceWindow, isSportEligibleForLiveScores } from '@varantis/core-data-stream/sportsbook';
import { getFlag } from '@varantis/feature-flags';
import type { Observable } from '@varantis/state';
import type { EventDetailsData } from '@varantis/ui/sbk/EventDetails';

import { removePipes, type EventSummary, type SportEvent } from '../api/records';
import type { LiveScoreSnapshot } from '../liveScores/eventDetails';
import { livescoresSyncGenerator } from '../liveScores/syncGenerators';
import { getTeamsFromEvent } from '../teams/eventTeams';

export interface ViewEventDetails extends EventDetailsData {
  sync?: Observable<LiveScoreSnapshot>;
}

interface EventDetailsOptions {
  event: EventSummary;
  teams?: readonly string[];
  useLivescores?: boolean;
  isLive?: boolean;
  /** The live score comes as `sync`, which the kit follows by itself. */
  useVuiSync?: boolean;
  /** Follows the score in any case: pages show it live only for some sports, and while their flag is on. */
  isAlwaysFollowed?: boolean;
  hideEventName?: boolean;
}

/**
 * What the header and a six-pack's footer show of an event. `away` is the first-named team and `home` the
 * second, as in the live score that is laid over them: otherwise the names would swap at the start.
 */
export function configureEventDetails({
  event,
  teams = getTeamsFromEvent(event),
  useLivescores,
  isLive,
  useVuiSync,
  isAlwaysFollowed,
  hideEventName,
}: EventDetailsOptions): ViewEventDetails {
  const names = teams.map(removePipes);
  const [first, second] = names.length === 2 ? names.map((team) => ({ team })) : [];
  const isFollowed =
    useLivescores &&
    useVuiSync &&
    isInPriceWindow(event) &&
    (isAlwaysFollowed || (isSportEligibleForLiveScores(event.sportId) && getFlag('ff_livescores')));
  return {
    eventName: hideEventName ? undefined : removePipes(event.name),
    sport: event.sportId,
    league: event.competitionName,
    competitionType: event.competitionType,
    away: first,
    home: second,
    competitor1: first,
    competitor2: second,
    isLive: isLive ?? false,
    startTime: event.startTime,
    sync: isFollowed ? livescoresSyncGenerator(event, names) : undefined,
  };
}

/** The details of an event in a list, with its live score. */
export const liveEventDetails = (event: EventSummary, hideEventName = true): ViewEventDetails =>
  configureEventDetails({ event, useLivescores: true, isLive: event.started, useVuiSync: true, hideEventName });

/** What a box score needs of its event. */
export interface EventHeaderEvent {
  id: string;
  name: string;
  sportId: string;
  competitionName: string;
  competitionType: string;
  startTime: string;
  started: boolean;
  teams: string[];
  metadata: SportEvent['metadata'];
}

export interface EventHeaderProps {
  eventDetails: ViewEventDetails;
  showTeamsInEventHeader: boolean;
  isOddsBoost: boolean;
  eventHeaderEvent?: EventHeaderEvent;
}

const toHeaderEvent = (event: SportEvent, teams: string[]): EventHeaderEvent => ({
  id: event.id,
  name: event.name ?? '',
  sportId: event.sportId ?? '',
  competitionName: event.competitionName ?? '',
  competitionType: event.competitionType ?? '',
  startTime: event.startTime ?? '',
  started: event.started ?? false,
  teams,
  metadata: event.metadata,
});

/** Takes the event as received. Nothing for an event that has no header above its groups. */
export function transformEventHeaderProps(event: SportEvent): EventHeaderProps | undefined {
  if (event.eventDisplay?.showEventHeader !== true) return undefined;
  const teams = getTeamsFromEvent(event);
  const showTeams = !!event.eventDisplay.teams?.length;
  const isOddsBoost = !!event.keyMarketGroups?.[0]?.isOddsBoost;
  return {
    // The boost's badge stands beside the event's name, so a boost keeps its name above the teams.
    eventDetails: liveEventDetails(event, showTeams && !isOddsBoost),
    showTeamsInEventHeader: showTeams,
    isOddsBoost,
    eventHeaderEvent: showTeams && teams.length >= 2 ? toHeaderEvent(event, teams) : undefined,
  };
}
