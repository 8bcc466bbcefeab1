/*
 * Picks one picture for a leg and draws it. The choice runs from the most specific to the least,
 * from a player's photo down to a plain silhouette, and the first one the leg has data for wins,
 * so the order of the checks is the rule itself. The fields of a choice carry the names of the
 * avatar's props and are spread straight into it.
 */
import { splitEventName, type BetHistoryLeg } from '@varantis/betslip-data/bets';
import { sportsIconMap } from '@varantis/sportsbook-shared/api';
import { AvatarSBK, type AvatarSBKProps } from '@varantis/ui/sbk/TeamAvatar';
import { getTeamInfo, useWithTeams } from '@varantis/ui/sbk/Teams';

/** Some bets name their sport in words of their own. */
const SPORT_IDS: Readonly<Record<string, string>> = {
  hockey: 'icehockey',
  soccer: 'football',
  mma: 'ufcmma',
  rugby_union: 'rugbyunion',
  rugby_league: 'rugbyleague',
  table_tennis: 'tabletennis',
  horse_racing: 'horseracing',
};

type League = Pick<AvatarSBKProps, 'sport' | 'competitionType'>;

type LegAvatarChoice =
  | { type: 'playerHeadshot'; athleteUrl: string }
  | ({ type: 'jerseyColorized'; jerseyNumber: string | number; team: string } & League)
  | ({ type: 'teamLogo'; team: string } & League)
  | { type: 'jerseyNeutral'; jerseyNumber: string | number }
  | ({ type: 'teamMatchup'; team: string; team2: string } & League)
  | { type: 'sportIcon'; icon: string }
  | { type: 'personSilhouette' };

/** Whom or what the leg is about, as exactly as it can be shown. */
export function resolveLegAvatar(leg: BetHistoryLeg): LegAvatarChoice {
  const { playerImageUrl, jerseyNumber, eventMetadata } = leg;
  const limit = eventMetadata?.competitionType ?? undefined;
  // A competition on the event narrows the search to that competition's teams.
  const lookUp = (name: string | null | undefined) =>
    name ? getTeamInfo(name, limit ? { limitTo: [limit] } : undefined) : undefined;
  const league = (found: ReturnType<typeof lookUp>): League => ({
    sport: eventMetadata?.sportId ?? undefined,
    competitionType: limit ?? found?.league ?? undefined,
  });
  // Zero is a real jersey number, so a plain truth test would lose it.
  const hasNumber = jerseyNumber !== undefined && jerseyNumber !== null && jerseyNumber !== '';
  const iconTeam = leg.titleIcon?.teamName;

  if (playerImageUrl) return { type: 'playerHeadshot', athleteUrl: playerImageUrl };
  const own = leg.teamName || iconTeam;
  // Looked up only for a jersey. Without team colours the leg falls through to a logo, and to a
  // neutral jersey if no team is known.
  const ownTeam = hasNumber ? lookUp(own) : undefined;
  if (hasNumber && own && ownTeam?.metadata?.colors) {
    return { type: 'jerseyColorized', jerseyNumber, team: own, ...league(ownTeam) };
  }
  // The icon's team goes first, but an unknown name does not end the search: "Nobody" there still
  // lets teamName supply the logo.
  for (const name of [iconTeam, leg.teamName]) {
    const team = lookUp(name);
    if (name && team) return { type: 'teamLogo', team: name, ...league(team) };
  }
  if (hasNumber) return { type: 'jerseyNeutral', jerseyNumber };
  const sides = splitEventName(eventMetadata?.eventName);
  const home = lookUp(sides?.home);
  // Both sides must be known, or the sport stands in for the match.
  if (sides && home && lookUp(sides.away)) {
    return { type: 'teamMatchup', team: sides.home, team2: sides.away, ...league(home) };
  }
  const sportId = eventMetadata?.sportId ?? '';
  // "soccer" is looked up as "football", while an id without an alias is looked up as it is.
  const icon = sportsIconMap[SPORT_IDS[sportId] ?? sportId];
  return icon ? { type: 'sportIcon', icon } : { type: 'personSilhouette' };
}

export function LegAvatar({ leg, size = 'xl' }: { leg: BetHistoryLeg; size?: AvatarSBKProps['size'] }) {
  const { type, ...choice } = useWithTeams(() => resolveLegAvatar(leg));
  if (type === 'teamMatchup') return <AvatarSBK size={size} teamMatchUp {...choice} />;
  // The silhouette carries no data of its own, so its icon is named here.
  const drawn = type === 'personSilhouette' ? { icon: 'ui_person' } : choice;
  return <AvatarSBK size={size} bgColor="bg-layer-one" {...drawn} />;
}
