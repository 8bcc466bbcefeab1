/*
 * Holds the card's decisions as plain functions outside React: its wording, the teams or league it
 * is about, and the header colours. Teams are resolved first, and that result is the input for the
 * colours. The look-ups read shared team data at the moment of the call, so a caller that needs
 * data loaded later has to call again.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import type { ParsedIcon } from '../../core/Image/iconStrings';
import { formatAmount, winningsOf } from '../Odds/parseOdds';
import { type CompetitionInfo, getCompetitionInfo, getTeamInfo, type TeamInfo } from '../Teams';

/**
 * There is no entry for flex, so an untitled flex card of four legs gets "4 Leg " here, and the
 * hook trims the trailing space.
 */
const KINDS: Record<string, string> = { qp: 'Parlay', sgp: 'SGP' };

export function computeTitle(title: string | null | undefined, suppressDefault: boolean, badge: string, legs: number) {
  // A title of blanks alone passes this test and ends up empty, without falling back to the
  // default.
  if (title) return title.replace(/\s+/g, ' ').trim();
  return suppressDefault ? '' : `${legs} Leg ${KINDS[badge] ?? ''}`;
}

/**
 * An empty title takes its commas with it: "Quick Pick with 3 legs".
 */
export const makeAriaLabel = (title: string, legs: number, sponsorName?: string) =>
  `Quick Pick${title ? `, ${title},` : ''} with ${legs} legs${sponsorName ? `, sponsored by ${sponsorName}` : ''}`;

/**
 * `bet` is in whole currency units, unlike the card's payout props, which are in cents.
 */
export function createPromoText(offer: { odds?: string | null; bet: number; currencySymbol?: string }): string {
  const { odds, bet, currencySymbol = dollarSign() } = offer;
  const winnings = odds ? winningsOf(bet, odds) : undefined;
  return winnings === undefined ? '' : `${currencySymbol}${bet} Bet Wins ${currencySymbol}${formatAmount(winnings)}`;
}

/**
 * Spaces turn into hyphens before other characters are stripped; in the reverse order the words
 * would run together. "Late Games!" gives "late-games".
 */
export const toKebabCase = (text?: string | null) =>
  (text ?? '')
    .toLowerCase()
    .replace(/\s+/g, '-')
    .replace(/[^a-z0-9-]/g, '');

interface ResolvedTeamInfo {
  foundTeam: TeamInfo | null;
  foundTeams: TeamInfo[];
  foundLeague: CompetitionInfo | null;
  hasFoundTeam: boolean;
  hasFoundTeams: boolean;
  hasFoundLeague: boolean;
}

interface TeamHints {
  parsedIconString?: ParsedIcon | (ParsedIcon | undefined)[];
  team?: string;
  teams?: readonly string[];
  competitionType?: string;
}

export function resolveTeamInfo({ parsedIconString, team, teams = [], competitionType }: TeamHints): ResolvedTeamInfo {
  const lookUp = (name?: string) => getTeamInfo(name, competitionType ? { limitTo: [competitionType] } : undefined);
  const isList = Array.isArray(parsedIconString);
  const part = isList ? undefined : parsedIconString;
  // A team found in the icon string goes before the `team` prop.
  const foundTeam = (part?.isTeam && part.foundTeam) || lookUp(team);
  // A pair in the icon string replaces `teams` altogether. Names that aren't found drop out, so
  // the list can be shorter than its source.
  const foundTeams = (isList ? parsedIconString.map((one) => one?.foundTeam) : teams.map(lookUp)).flatMap(
    (found): TeamInfo[] => (found ? [found] : []),
  );
  // A light or dark suffix isn't part of the league's name, so it is cut before the look-up.
  const foundLeague = part?.isIcon
    ? getCompetitionInfo(part.league || part.name.replace(/_on(Light|Dark)$/, ''))
    : null;
  return {
    foundTeam,
    foundTeams,
    foundLeague,
    hasFoundTeam: foundTeam !== null,
    hasFoundTeams: foundTeams.length > 0,
    hasFoundLeague: foundLeague !== null,
  };
}

export function resolveBackgroundColors({ teamInfo, isLive }: { teamInfo: ResolvedTeamInfo; isLive?: boolean }) {
  if (isLive) {
    return { primaryColor: 'var(--color-highlight-accent)', secondaryColor: 'var(--color-highlight-accent-subtle)' };
  }
  const [first, second] = teamInfo.foundTeams.map((team) => team.metadata?.colors?.primary?.value);
  if (teamInfo.foundTeams.length > 1) return { primaryColor: first, secondaryColor: second };
  // A single entry in `foundTeams` isn't used here, so a half-found pair gets no colours unless
  // `team` supplies them.
  const colors = (teamInfo.foundTeam ?? teamInfo.foundLeague)?.metadata?.colors;
  return { primaryColor: colors?.primary?.value, secondaryColor: colors?.secondary?.value };
}
