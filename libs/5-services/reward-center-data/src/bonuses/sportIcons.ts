/** In the order in which a competition's name is compared. */
const COMPETITION_ICONS = [
  ['mlb', 'brand_mlb'],
  ['nhl', 'brand_nhl'],
  ['nba', 'brand_nba'],
  ['nfl', 'brand_nfl'],
  ['super bowl', 'brand_nfl'],
  ['wnba', 'icon_sports_basketball_wnba'],
] as const;

const GROUPED = 'icon_sports_sports_grouped';

/** Where the icon is not named like the sport. */
const SPORT_ICONS: Readonly<Record<string, string | undefined>> = {
  allsports: GROUPED,
  ufcmma: 'icon_sports_mma',
  motorsport: 'icon_sports_racing',
  tabletennis: 'icon_sports_table_tennis',
  americanfootball: 'icon_sports_football',
  football: 'icon_sports_soccer',
  australianrules: 'icon_sports_aussie_rules',
  esports: 'icon_sports_egaming',
  icehockey: 'icon_sports_hockey',
  rugbyleague: 'icon_sports_rugby_league',
  rugbyunion: 'icon_sports_rugby_union',
};

/** Of a league where it has one ("NFL Preseason" too), else of the sport, whose id is in lower case. */
export function resolveSportIcon(sportId?: string, competitionName?: string): string {
  const name = competitionName?.toLowerCase() ?? '';
  const league = COMPETITION_ICONS.find(([key]) => name === key || name.startsWith(`${key} `));
  if (league) return league[1];
  if (!sportId) return GROUPED;
  return SPORT_ICONS[sportId] ?? `icon_sports_${sportId}`;
}
