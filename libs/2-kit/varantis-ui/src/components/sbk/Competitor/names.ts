import type { ScoreValue } from '../Score';
import {
  determineWomensTag,
  type DisplayName,
  forceByLeagueMap,
  forceCasesFromTeam,
  nbsp,
  type TeamInfo,
  topFourLeagues,
} from '../Teams';
import { ownValue } from '../Teams/teamRecords';
import type { CompetitorNameProps } from './types';

export const nameForm = (team: TeamInfo, form?: string | null): string | undefined =>
  ownValue(forceCasesFromTeam(team), form ?? '');

/** Two names are a doubles pair. */
const joinNames = (name: DisplayName = '') => (Array.isArray(name) ? name.join(' / ') : name);

function spellOut({ league = '', name, city, nickName }: TeamInfo) {
  if (topFourLeagues.includes(league)) return name;
  if (league === 'countries') return city;
  // A club that goes by one word has it in both fields.
  return city && nickName && city !== nickName ? `${city} ${nickName}` : name;
}

function computeFullName(team: TeamInfo, full?: string | null, suffix?: string): string {
  const name = (full === 'fullname' ? spellOut(team) : nameForm(team, full)) || team.name;
  return suffix ? `${name} ${suffix}` : name;
}

/** The name to show, a shorter one for a row that has no room for it, and a team's letters where no word fits. */
export function chooseNames({ displayName, teamInfo, force, isWomens }: CompetitorNameProps) {
  const given = joinNames(displayName);
  // A country's display name is its own name, which a forced form may shorten.
  if (given && !(force && given === teamInfo.name)) return { name: given, short: given, letters: undefined };
  const tag = (name: string) => (isWomens && determineWomensTag(name, true, `${nbsp}(W)`)) || '';
  const name = computeFullName(teamInfo, force || ownValue(forceByLeagueMap, teamInfo.league ?? '') || 'fullname');
  const short = (!force && teamInfo.shortName) || name;
  return { name: name + tag(name), short: short + tag(short), letters: (!force && teamInfo.abbreviation) || undefined };
}

function spokenScore(score: ScoreValue, unit: string) {
  if (score === null || score === undefined || score === 'empty') return 'no score yet';
  if (typeof score !== 'object') return `score of ${score} ${unit}`;
  if ('primary' in score) return `score of ${score.primary} and ${score.superscript} ${unit}`;
  return 'set' in score ? `set ${score.set}, game ${score.game}, points ${score.points}` : '';
}

interface SpokenCompetitor {
  teamInfo?: TeamInfo;
  _displayName?: DisplayName;
  description?: string;
  hasScore?: boolean;
  score?: ScoreValue;
  possession?: boolean;
  rank?: string | number;
}

export function resolveAriaLabel(side: SpokenCompetitor): string {
  const { teamInfo, _displayName, description, hasScore, score, possession, rank } = side;
  const name = teamInfo?.name || joinNames(_displayName);
  return [
    rank ? `#${rank} Ranked ${name}` : name,
    description,
    possession && 'has possession',
    hasScore && spokenScore(score, teamInfo?.league === 'mlb' ? 'runs' : 'points'),
  ]
    .filter(Boolean)
    .join(', ');
}
