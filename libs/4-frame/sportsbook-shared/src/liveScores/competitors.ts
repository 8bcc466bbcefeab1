import { removePipes } from '../api/records';
import type { LiveEventData, LiveScoreEntry, Maybe } from './liveEventData';
import { extractPeriodScores, extractSummaryScores, getPeriodValue } from './periods';
import { rulesOf } from './sportRules';
import type { LiveScore } from './sportRules/types';

export interface LiveCompetitor {
  team?: string;
  score?: LiveScore;
  possession?: boolean;
}

/** "A vs B" names the home team first, "A at B" the visitors. */
export function isEventHomeFirst(eventName: Maybe<string>): boolean {
  const name = removePipes(eventName ?? '');
  return name.includes(' vs ') && !name.includes(' at ');
}

export const getTeamName = (competitor: Maybe<string | { team?: string; name?: string }>): string =>
  typeof competitor === 'string' ? competitor : (competitor?.team ?? competitor?.name ?? '');

const plainName = (name: string) => removePipes(name).trim().toLowerCase();

/** The feed spells a team in its own way, or gives only its short code. */
const isNamed = ({ team, teamShortCode }: LiveScoreEntry, teamName: Maybe<string>) =>
  !!teamName && [team, teamShortCode].some((name) => !!name && plainName(name) === plainName(teamName));

/** The entry of the first- or second-named competitor: by its name, else by its role, else by its place. */
function resolveScoreEntry(
  scores: Maybe<readonly LiveScoreEntry[]>,
  teamName: Maybe<string>,
  index: number,
  eventName?: Maybe<string>,
): LiveScoreEntry | undefined {
  const wantedRole = isEventHomeFirst(eventName) === (index === 0) ? 'ROLE_HOME' : 'ROLE_AWAY';
  return (
    scores?.find((entry) => isNamed(entry, teamName)) ??
    (eventName ? scores?.find(({ role }) => role === wantedRole) : undefined) ??
    scores?.[index]
  );
}

/** The record with its two entries in the order in which the event names its teams. */
export function inListedOrder(
  record: LiveEventData,
  teams: readonly string[],
  eventName: Maybe<string>,
): LiveEventData {
  const { scores } = record;
  if (scores?.length !== 2) return record;
  // One match settles both sides. Looked up one by one, both could end at the same entry.
  const known = scores.some((entry) => isNamed(entry, teams[1])) ? 1 : 0;
  const isInOrder = resolveScoreEntry(scores, teams[known], known, eventName) === scores[known];
  return isInOrder ? record : { ...record, scores: [...scores].reverse() };
}

const configureLiveScore = (entry: Maybe<LiveScoreEntry>, sportId: Maybe<string>): LiveScore =>
  entry ? rulesOf(sportId).score(entry) : null;

const isServing = (entry: LiveScoreEntry, record: Maybe<LiveEventData>) => isNamed(entry, record?.server);

const toCompetitor = (entry: LiveScoreEntry, record: LiveEventData, sportId: Maybe<string>): LiveCompetitor => ({
  team: entry.team,
  score: configureLiveScore(entry, sportId),
  possession: entry.possession ?? isServing(entry, record),
});

/** `away` is the first-named competitor and `home` the second, whoever plays at home. */
export function configureCompetitors(
  record: Maybe<LiveEventData>,
  teams: readonly string[] = [],
  sportId?: Maybe<string>,
  eventName?: Maybe<string>,
): { away: LiveCompetitor; home: LiveCompetitor } {
  if (record?.scores?.length !== 2) return { away: {}, home: {} };
  const [first, second] = inListedOrder(record, teams, eventName).scores as [LiveScoreEntry, LiveScoreEntry];
  return { away: toCompetitor(first, record, sportId), home: toCompetitor(second, record, sportId) };
}

const getScore = (team: Maybe<string>, record: Maybe<LiveEventData>, sportId: Maybe<string>): LiveScore =>
  configureLiveScore(
    record?.scores?.find((entry) => isNamed(entry, team)),
    sportId,
  );

/** The competitor with its side's score and possession; as it is until play has begun. */
export function enrichCompetitorWithLiveData<C extends { team?: string; name?: string }>(
  competitor: C | string,
  record: Maybe<LiveEventData>,
  index: number,
  sportId: Maybe<string>,
  eventName?: Maybe<string>,
): C & LiveCompetitor {
  const base = (typeof competitor === 'string' ? { team: competitor, displayName: competitor } : competitor) as C;
  const entry = resolveScoreEntry(record?.scores, getTeamName(competitor), index, eventName);
  const hasBegun = record && (getPeriodValue(record, sportId) > 0 || record.postMatch || record.suspended);
  if (!hasBegun || !entry) return base;
  const { score, possession } = toCompetitor(entry, record, sportId);
  return { ...base, score, possession: possession && !record.postMatch };
}

interface LiveTeamScore {
  displayName: string;
  team: string;
  score: LiveScore;
  possession: boolean;
  sport: string;
  periodScores?: (number | null)[];
  summaryScores?: (number | string)[];
}

/** One side of a match for a table of scores. */
export function transformLiveEventScores({
  data,
  liveEventData,
  teamMetadata,
  sportId,
  competitionName,
}: {
  data: LiveScoreEntry;
  liveEventData?: Maybe<LiveEventData>;
  teamMetadata?: Record<string, { teamName?: string } | undefined>;
  sportId: string;
  competitionName?: Maybe<string>;
}): LiveTeamScore {
  const { team = '' } = data;
  return {
    displayName: teamMetadata?.[team]?.teamName ?? team,
    team,
    score: getScore(team, liveEventData, sportId),
    possession: data.possession ?? data.powerplay ?? isServing(data, liveEventData),
    sport: sportId,
    periodScores: liveEventData ? extractPeriodScores(data, sportId, competitionName, liveEventData) : undefined,
    summaryScores: liveEventData ? extractSummaryScores(data, sportId) : undefined,
  };
}
