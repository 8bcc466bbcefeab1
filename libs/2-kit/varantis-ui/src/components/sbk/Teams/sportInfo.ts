import { useMemo } from 'react';
import {
  builtInCompetitions,
  builtInCompetitionTypes,
  type CompetitionInfo,
  type CompetitionTypeInfo,
} from './builtInTables';
import { ownValue } from './teamRecords';

const asText = (key: unknown) => (typeof key === 'string' ? key : '');

/** In the sportsbook's ids "football" is soccer. */
const sportMap: Record<string, string> = { football: 'football', soccer: 'football' };

export const normalizeSport = <T extends string | null | undefined>(sport: T): T | string =>
  ownValue(sportMap, asText(sport)) ?? sport;

export const getCompetitionInfo = (key: unknown): CompetitionInfo | null =>
  ownValue(builtInCompetitions, asText(key).toLowerCase()) ?? null;

export const getCompetitionTypeInfo = (competitionType: unknown): CompetitionTypeInfo | null =>
  ownValue(builtInCompetitionTypes, asText(competitionType)) ?? null;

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
  const record = getCompetitionTypeInfo(competitionType);
  const sport = record?.sport || input.sport || '';
  const name = competitionType === '' ? NO_COMPETITION : record?.competition || input.competition || input.league || '';
  return useMemo(() => ({ sport, league: name, competition: name }), [sport, name]);
}
