/*
 * Builds the list of detail items for an event and looks up its two teams on the way. The teams'
 * names become patterns for the row builders, which use them to shorten free text. The result
 * keeps its shape without an event: an empty list and two null teams.
 */
import type { DetailItem } from '../../core/Details';
import { findTeamInfo, type TeamInfo } from '../Teams';
import { rowBuilders } from './detailRows';
import type { EventDetailsData } from './types';

/**
 * Has no `g` flag, so `test` keeps no position from one name to the next.
 */
const WOMEN = /\(W\)/i;

function matcherOf(team: TeamInfo | null, marker: string) {
  const names = [team?.name, team?.shortName, team?.nickName, team?.city]
    .filter((name): name is string => !!name)
    // The longest first, or "Tulsa Twisters" would be found as "Tulsa".
    .sort((a, b) => b.length - a.length)
    .map((name) => name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return {
    names: names.join('|'),
    abbr: `${team?.abbreviation ?? ''} ${marker}`.trim(),
  };
}

export function prepareEventDetails(event: EventDetailsData | null | undefined) {
  if (typeof event !== 'object' || !event) {
    return { detailsList: [], teamInfo: { homeTeamInfo: null, awayTeamInfo: null } };
  }
  const names = [event.home?.team ?? '', event.away?.team ?? ''];
  // The marker is cut from the names for the lookup, and added to the abbreviations, only when
  // both teams carry it.
  const marker = names.every((name) => WOMEN.test(name)) ? '(W)' : '';
  const [homeTeamInfo = null, awayTeamInfo = null] = names.map((name) =>
    findTeamInfo((marker ? name.replace(WOMEN, '') : name).trim(), event.competitionType || event.league),
  );
  const teams = { home: matcherOf(homeTeamInfo, marker), away: matcherOf(awayTeamInfo, marker) };

  const detailsList = Object.entries(rowBuilders).flatMap(([field, build]): DetailItem[] => {
    // Only a field present on the event calls its builder, so the key order of `rowBuilders` is
    // the order of the line.
    const rows = field in event && (build(event, teams) as DetailItem | DetailItem[] | undefined);
    return rows ? [rows].flat() : [];
  });
  return { detailsList, teamInfo: { homeTeamInfo, awayTeamInfo } };
}
