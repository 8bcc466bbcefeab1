/*
 * Finds the teams of an event, from its listed teams or else from its name, and shapes them as
 * competitors for display.
 */
import { removePipes, type EventSummary } from '../api/records';

function splitEventName(eventName: string | undefined): string[] {
  const name = removePipes(eventName);
  // " at " goes first, so "Lind vs Reyes at Foxes" gives "Lind vs Reyes" and "Foxes". A name with
  // neither separator comes back whole.
  return name.split(name.includes(' at ') ? ' at ' : ' vs ').map((team) => team.trim());
}

/** In the order shown. An event that isn't a match gives its one name. */
export function getTeamsFromEvent({ name, eventDisplay }: Pick<EventSummary, 'name' | 'eventDisplay'>): string[] {
  return eventDisplay?.teams?.length ? eventDisplay.teams : splitEventName(name);
}

interface EventCompetitor {
  team: string;
  displayName: string;
  icon: string;
  sport: string;
  competitionType?: string;
  /** College teams go by their place. */
  force?: 'city';
}

export function getCompetitorsFromEvent(
  eventName = '',
  sportId = '',
  teams: readonly string[] = [],
  competitionType?: string,
): EventCompetitor[] {
  // Splitting an empty name gives one empty string; the filter removes it, so that no nameless
  // competitor appears.
  const names = teams.length > 0 ? teams : splitEventName(eventName).filter(Boolean);
  return names.map((name) => {
    const team = removePipes(name).trim();
    return {
      team,
      displayName: team,
      icon: team,
      sport: sportId,
      ...(competitionType && { competitionType }),
      ...(competitionType?.includes('college') && { force: 'city' }),
    };
  });
}
