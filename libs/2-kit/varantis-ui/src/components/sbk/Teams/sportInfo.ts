/*
 * Looks up sports, competitions and competition types, in the loaded map if there is one and in
 * the built-in table otherwise. The two sources are not merged: a key that the loaded map lacks
 * gives null. useCompetitionType builds on this to settle the sport and competition for display.
 */
import { useMemo } from 'react';
import { getCompetitionsMap, getCompetitionTypeMap, getSportsMap } from '../../../setup/dataMaps';
import { useWithTeams } from '../../../setup/teamData';
import {
  builtInCompetitions,
  builtInCompetitionTypes,
  builtInSports,
  type CompetitionInfo,
  type CompetitionTypeInfo,
  type SportInfo,
} from './builtInTables';
import { ownValue } from './teamRecords';

/**
 * Keeps the look-ups from failing on a key that is no string.
 */
const asText = (key: unknown) => (typeof key === 'string' ? key : '');

/** In the sportsbook's ids "football" is soccer. */
const sportMap: Record<string, string> = { football: 'football', soccer: 'football' };

/**
 * Matches exact lower case only; other values, null included, come back unchanged.
 */
export const normalizeSport = <T extends string | null | undefined>(sport: T): T | string =>
  ownValue(sportMap, asText(sport)) ?? sport;

export const getSportInfo = (sport: unknown): SportInfo | null =>
  ownValue(getSportsMap<typeof builtInSports>() ?? builtInSports, asText(sport).toLowerCase()) ?? null;

export const getCompetitionInfo = (key: unknown): CompetitionInfo | null =>
  ownValue(getCompetitionsMap<typeof builtInCompetitions>() ?? builtInCompetitions, asText(key).toLowerCase()) ?? null;

export const getLeagueInfo = getCompetitionInfo;

export const competitionTypeKeys = Object.keys(builtInCompetitionTypes);

/**
 * Unlike the look-ups above, the case of the key counts: "collegeFootball" is found,
 * "collegefootball" is not.
 */
export const getCompetitionTypeInfo = (competitionType: unknown): CompetitionTypeInfo | null =>
  ownValue(
    getCompetitionTypeMap<typeof builtInCompetitionTypes>() ?? builtInCompetitionTypes,
    asText(competitionType),
  ) ?? null;

interface CompetitionTypeInput {
  sport?: string;
  league?: string;
  competition?: string;
  competitionType?: string;
}

const NO_COMPETITION = '__noop__';

/** The sport and competition that display rules go by. An empty type says that no competition applies. */
export function useCompetitionType(input: CompetitionTypeInput) {
  const { competitionType } = input;
  const record = useWithTeams(() => getCompetitionTypeInfo(competitionType));
  const sport = record?.sport || input.sport || '';
  // An undefined type falls through to the other inputs; an empty one stops here.
  const name = competitionType === '' ? NO_COMPETITION : record?.competition || input.competition || input.league || '';
  // The same object is returned until one of the two texts changes, so it can serve as a hook
  // dependency.
  return useMemo(() => ({ sport, league: name, competition: name }), [sport, name]);
}
