/*
 * Works out what a competitor in a box score is called, and how its logo is sized, tilted and
 * flipped. One hook looks the team up in the league that `resolveLeagueForTeamLookup` picks and
 * falls back to the given name. The other derives the logo's settings from its arguments and the
 * sport's looks, and whether the sport wears helmets decides much of the outcome.
 */
import type { ViewStyle } from 'react-native';
import { findTeamInfo, looksOf, makeSoccerAbbreviation, useWithTeams } from '../Teams';
import { type CompetitionKeys, resolveLeagueForTeamLookup } from './resolveLeague';
import type { BoxScoreCompetitorData, BoxScoreSize } from './types';

export const displayNameOf = (competitor?: BoxScoreCompetitorData): string | undefined =>
  typeof competitor?.displayName === 'string' ? competitor.displayName : competitor?.displayName?.[0];

export function useBoxScoreCompetitorInfo({
  competitor,
  ...keys
}: CompetitionKeys & { competitor?: BoxScoreCompetitorData }) {
  const teamSearch = competitor?.team ?? '';
  const resolvedLeague = resolveLeagueForTeamLookup(keys);
  const teamInfo = useWithTeams(() => findTeamInfo(teamSearch, resolvedLeague));
  const given = displayNameOf(competitor) ?? teamSearch;
  // Used only when no team is found. Where the sport shortens names, "Alpha Beta Gamma" becomes
  // "A. BET".
  const unknownName = looksOf(keys.sport).shortensNames ? makeSoccerAbbreviation(given) : given;
  return {
    teamInfo,
    teamSearch,
    name: teamInfo ? (teamInfo.abbreviation ?? teamInfo.shortName ?? teamSearch) : unknownName,
    isCountry: teamInfo?.league === 'countries',
    metaImage: teamInfo?.metadata?.images?.primary?.name,
    resolvedLeague,
    resolvedCompetitionType: keys.competitionType ?? teamInfo?.league,
    hasAbbreviation: !!teamInfo?.abbreviation,
  };
}

export type CompetitorInfo = ReturnType<typeof useBoxScoreCompetitorInfo>;

const HELMET_TYPES = new Set(['nfl', 'americanFootball', 'collegeFootball', 'collegeHockey', 'cfl']);

const TILTED_SCALE = 1.2;
/** How far a tilted helmet stands out of its place, away from the name. */
const TILTED_OVERHANG = 10;
/**
 * The order of the transforms matters: the shift comes last, so it runs along the tilted axis and
 * is scaled too, and 12 moves the helmet by 14.4.
 */
const tilt = (rotate: string, translateX: number): ViewStyle => ({
  transform: [{ scale: TILTED_SCALE }, { rotate }, { translateX }],
  overflow: 'visible',
});

export function useBoxScoreLogoConfig({
  size,
  sport,
  competitionType = '',
  competition,
  isPreGame = true,
  isMinimal = false,
  isNarrow = false,
  room = Infinity,
}: CompetitionKeys & {
  size: BoxScoreSize;
  isPreGame?: boolean;
  isMinimal?: boolean;
  isNarrow?: boolean;
  /** The width that each side has left for its logo. */
  room?: number;
}) {
  const isNfl = competitionType === 'nfl';
  const { hasHelmets, crestSizes } = looksOf(sport);
  const useHelmet = hasHelmets || HELMET_TYPES.has(competitionType);
  // Once the game has started, the default type goes back to the crest sizes, yet `useHelmet`
  // still flips the right logo: college football at "md" gets 48.
  const showsHelmet = useHelmet && (isPreGame || isMinimal);
  const applyHelmetTransforms = showsHelmet && !isNarrow && size !== 'sm';
  const isSmallBaseballLeague =
    competitionType.startsWith('college') || competition === 'college' || competitionType === 'baseball';

  // A narrow box takes a fifth off before rounding: 52 * 0.8 = 41.6 gives 42.
  const bySize = (large: number, other: number) => Math.round((size === 'lg' ? large : other) * (isNarrow ? 0.8 : 1));
  const logoSize = () => {
    if (size === 'sm') return useHelmet ? 36 : 28;
    if (showsHelmet) return isNfl ? bySize(72, 52) : bySize(64, 40);
    return isMinimal ? bySize(...crestSizes) : bySize(62, 48);
  };

  // A tilted helmet is drawn at 1.2 times its size and stands out by 10, so both are taken off the
  // room first: 70 leaves floor(60 / 1.2) = 50. Other logos are capped by the room itself, and the
  // default of Infinity caps nothing.
  return {
    logoSize: Math.min(logoSize(), applyHelmetTransforms ? Math.floor((room - TILTED_OVERHANG) / TILTED_SCALE) : room),
    isOverflowSport: useHelmet,
    isNarrow,
    useHelmet,
    applyHelmetTransforms,
    leftLogoStyle: applyHelmetTransforms ? tilt('16deg', -12) : undefined,
    rightLogoStyle: !applyHelmetTransforms ? undefined : isNfl ? tilt('-16deg', 12) : tilt('16deg', -14),
    flipLeft: sport === 'baseball' && competitionType !== 'mlb' && isSmallBaseballLeague,
    flipRight: useHelmet,
    nameMarginLeft: applyHelmetTransforms ? '-ml-xs' : 'ml-2xs',
    nameMarginRight: applyHelmetTransforms ? '-mr-xs' : 'mr-2xs',
    sidePadding: size === 'sm' ? 4 : 12,
  };
}

export type LogoConfig = ReturnType<typeof useBoxScoreLogoConfig>;
