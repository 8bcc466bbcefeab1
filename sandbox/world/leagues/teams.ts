/**
 * Holds the teams of every league as compact tables and turns them into Team objects when the
 * module loads. Rows go through franchises, for teams with a city, a nickname and an emblem, or
 * through clubs, for those with a name and a jersey pattern of their own; both use idOf for the id
 * and paint for the colors. National sides pass through clubs too and get a flag afterwards. TEAMS
 * gathers the same objects in one list, so a team found there is identical to the one in its
 * league.
 */
type JerseyType =
  | 'collar'
  | 'collarShoulders'
  | 'collarSleeves'
  | 'half'
  | 'plain'
  | 'squares'
  | 'stripeDiagonal'
  | 'stripeHorizontal'
  | 'stripeVertical'
  | 'stripesHorizontal'
  | 'stripesVertical';

/** The headings of the teams file. */
type TeamType = 'nfl' | 'nba' | 'wnba' | 'mlb' | 'nhl' | 'college' | 'soccer' | 'rugby' | 'cricket' | 'countries';

export interface Team {
  /** "nfl-por" */
  id: string;
  /**
   * Groups teams and starts their ids. It is coarser than a league: English and Spanish clubs are
   * both "soccer", and a college has one type although it plays in two leagues.
   */
  type: TeamType;
  /** As events and markets spell it. No two teams share one. */
  name: string;
  /**
   * "POR Axemen" for a professional franchise, the school for a college, and a column of its own
   * for a club. A national side repeats its name.
   */
  shortName: string;
  /**
   * Clubs and national sides have no separate nickname, so theirs is the short name again.
   */
  nickName: string;
  /**
   * Not always a place. Clubs repeat the short name here, so Deccan Monsoon has "Monsoon" as its
   * city.
   */
  city: string;
  /**
   * In capitals, and unique within a type, because the id is made from it. Across types it may
   * recur.
   */
  abbreviation: string;
  /**
   * Hex values, not the color names of the tables.
   */
  colors: [primary: string, secondary: string, tertiary: string];
  /**
   * Varies only among the clubs: franchises are all "plain", and national sides all "collar".
   */
  jerseyType: JerseyType;
  /** The name of its emblem or flag in the app's image set. */
  image?: string;
}

/**
 * The keys are what the tables write, so renaming one breaks each row that uses it, at compile
 * time. A key can't contain a space, because paint splits on spaces.
 */
const COLORS = {
  navy: '#14284B',
  royal: '#1D4FB8',
  sky: '#62B0E8',
  teal: '#0B7A83',
  mint: '#6FDDB8',
  forest: '#14503A',
  green: '#178A4A',
  lime: '#A6D83C',
  gold: '#F4B728',
  sand: '#D9C08C',
  orange: '#EE6A1F',
  copper: '#B4602F',
  red: '#CE2333',
  maroon: '#741B34',
  pink: '#F07CAE',
  purple: '#51308F',
  brown: '#4A2E1E',
  black: '#17191D',
  slate: '#46535F',
  silver: '#C3CAD2',
  white: '#FFFFFF',
};

type Color = keyof typeof COLORS;
/**
 * Lets the compiler check each row: a misspelled color, a missing one or a double space is a type
 * error. The type is a union of all combinations, 21 × 21 × 21 = 9261 for 21 colors, and grows
 * with the cube of the palette.
 */
type Colors = `${Color} ${Color} ${Color}`;

/**
 * "forest gold white" becomes #14503A, #F4B728, #FFFFFF, in that order. The casts are needed
 * because split returns plain strings and map an array of no fixed length; they hold as long as
 * the argument is a checked Colors value.
 */
const paint = (colors: Colors) => colors.split(' ').map((name) => COLORS[name as Color]) as Team['colors'];
/**
 * "nfl" and "POR" give "nfl-por". The type keeps equal abbreviations apart: Portland's baseball
 * team is "mlb-por". Changing an abbreviation therefore changes the id as well.
 */
const idOf = (type: TeamType, abbreviation: string) => `${type}-${abbreviation.toLowerCase()}`;

/**
 * The full name is city and nickname joined, as in "Portland Axemen". Only colleges are cut down
 * to the city column, which holds the school: "Blue Ridge" rather than "BLR Highlanders".
 */
const franchises = (
  type: TeamType,
  rows: [city: string, nickName: string, abbreviation: string, colors: Colors, emblem: string][],
): Team[] =>
  rows.map(([city, nickName, abbreviation, colors, emblem]) => ({
    id: idOf(type, abbreviation),
    type,
    name: `${city} ${nickName}`,
    shortName: type === 'college' ? city : `${abbreviation} ${nickName}`,
    nickName,
    city,
    abbreviation,
    colors: paint(colors),
    jerseyType: 'plain',
    image: `emblem_${emblem}`,
  }));

/**
 * Takes the full name as written, since it can't be put together from parts: "Port Ellery" and "CD
 * Torrelago" follow no common pattern. No image is set, so whoever shows a club has to do without
 * one or, as for the national sides, add it later.
 */
const clubs = (
  type: TeamType,
  rows: [name: string, shortName: string, abbreviation: string, colors: Colors, jerseyType: JerseyType][],
): Team[] =>
  rows.map(([name, shortName, abbreviation, colors, jerseyType]) => ({
    id: idOf(type, abbreviation),
    type,
    name,
    shortName,
    nickName: shortName,
    city: shortName,
    abbreviation,
    colors: paint(colors),
    jerseyType,
  }));

/**
 * An abbreviation has to be unique in this list, but not beyond it: HAR is also Harrowfield, as
 * "soccer-har".
 */
export const PRO_FOOTBALL = franchises('nfl', [
  ['Portland', 'Axemen', 'POR', 'forest gold white', 'axe'],
  ['Austin', 'Outriders', 'AUS', 'copper white black', 'horseshoe'],
  ['Omaha', 'Ironclads', 'OMA', 'slate orange white', 'anvil'],
  ['San Diego', 'Makos', 'SD', 'teal white navy', 'shark'],
  ['Memphis', 'Monarchs', 'MEM', 'purple gold white', 'crown'],
  ['Salt Lake', 'Summit', 'SL', 'navy sky white', 'peaks'],
  ['Louisville', 'Stallions', 'LOU', 'red white black', 'horse'],
  ['Tulsa', 'Twisters', 'TUL', 'royal silver white', 'tornado'],
  ['Norfolk', 'Commodores', 'NOR', 'navy gold white', 'anchor'],
  ['Albuquerque', 'Sidewinders', 'ABQ', 'maroon sand white', 'snake'],
  ['Orlando', 'Voyagers', 'ORL', 'black sky white', 'rocket'],
  ['Birmingham', 'Furnace', 'BIR', 'black orange gold', 'flame'],
  ['Hartford', 'Sentinels', 'HAR', 'green white navy', 'tower'],
  ['Sacramento', 'Prospectors', 'SAC', 'gold brown white', 'pickaxe'],
  ['Columbus', 'Aviators', 'COL', 'sky navy white', 'plane'],
  ['San Antonio', 'Voltage', 'SA', 'royal gold white', 'bolt'],
]);

/**
 * The emblem is a column of its own and doesn't follow from the nickname: the Cincinnati Flyers
 * have "emblem_feather". Teams of different leagues may share one, as "crown" shows.
 */
export const PRO_BASKETBALL = franchises('nba', [
  ['Seattle', 'Evergreens', 'SEA', 'forest lime white', 'pine'],
  ['Las Vegas', 'Royals', 'LV', 'black gold red', 'crown'],
  ['Baltimore', 'Nightowls', 'BAL', 'purple silver black', 'owl'],
  ['Kansas City', 'Brass', 'KC', 'navy gold white', 'trumpet'],
  ['Pittsburgh', 'Rivets', 'PIT', 'gold black white', 'cog'],
  ['St. Louis', 'Pathfinders', 'STL', 'red white navy', 'compass'],
  ['Tampa', 'Tritons', 'TAM', 'teal sand white', 'waves'],
  ['Nashville', 'Rhythm', 'NSH', 'maroon gold white', 'guitar'],
  ['Cincinnati', 'Flyers', 'CIN', 'orange white black', 'feather'],
  ['San Jose', 'Atoms', 'SJ', 'royal mint white', 'atom'],
  ['Buffalo', 'Blizzard', 'BUF', 'sky navy white', 'snowflake'],
  ['Tucson', 'Scorch', 'TUC', 'copper gold black', 'sun'],
  ['Raleigh', 'Redwings', 'RAL', 'red black white', 'bird'],
  ['Richmond', 'Duelists', 'RIC', 'slate silver red', 'swords'],
  ['Honolulu', 'Eruption', 'HON', 'black orange white', 'volcano'],
  ['Providence', 'Beacons', 'PRO', 'navy white gold', 'lighthouse'],
]);

/**
 * There are 15 teams, an odd number, so pairing them all off leaves one over.
 */
export const WOMENS_BASKETBALL = franchises('wnba', [
  ['Denver', 'Altitude', 'DEN', 'navy gold white', 'peaks'],
  ['Miami', 'Riptide', 'MIA', 'teal pink white', 'waves'],
  ['Boston', 'Torches', 'BOS', 'forest gold white', 'torch'],
  ['Houston', 'Orbit', 'HOU', 'red white navy', 'rocket'],
  ['Detroit', 'Drive', 'DET', 'royal silver white', 'cog'],
  ['Charlotte', 'Crowns', 'CHA', 'purple mint white', 'crown'],
  ['Cleveland', 'Current', 'CLE', 'black sky white', 'bolt'],
  ['Oakland', 'Redwoods', 'OAK', 'maroon sand white', 'pine'],
  ['New Orleans', 'Crescents', 'NO', 'purple gold white', 'moon'],
  ['Milwaukee', 'Frost', 'MIL', 'sky navy white', 'snowflake'],
  ['Philadelphia', 'Belles', 'PHI', 'navy white red', 'bell'],
  ['Santa Fe', 'Solstice', 'SF', 'orange white teal', 'sun'],
  ['Savannah', 'Swifts', 'SAV', 'green white gold', 'bird'],
  ['Boise', 'Gems', 'BOI', 'pink black white', 'gem'],
  ['Madison', 'Swarm', 'MAD', 'gold black white', 'bee'],
]);

/**
 * Several cities have a team in another league too, such as New Orleans and Charlotte, even with
 * the same abbreviation. Only the nickname keeps their full names apart.
 */
export const PRO_BASEBALL = franchises('mlb', [
  ['Charleston', 'Clippers', 'CHS', 'navy sand white', 'sail'],
  ['Brooklyn', 'Bridgemen', 'BKN', 'royal white red', 'bridge'],
  ['Indianapolis', 'Engineers', 'IND', 'red white navy', 'train'],
  ['New Orleans', 'Regents', 'NO', 'purple gold green', 'lily'],
  ['Portland', 'Steelheads', 'POR', 'teal silver white', 'fish'],
  ['Charlotte', 'Stingers', 'CHA', 'gold black white', 'bee'],
  ['El Paso', 'Saguaros', 'ELP', 'forest sand orange', 'cactus'],
  ['Des Moines', 'Harvesters', 'DSM', 'green gold white', 'wheat'],
  ['Jacksonville', 'Loggerheads', 'JAX', 'navy mint white', 'turtle'],
  ['Austin', 'Nightwings', 'AUS', 'black orange white', 'bat'],
  ['Spokane', 'Mallards', 'SPO', 'forest white gold', 'duck'],
  ['Wichita', 'Jackrabbits', 'WIC', 'maroon white sand', 'rabbit'],
  ['Long Beach', 'Palms', 'LB', 'sky navy gold', 'palm'],
  ['Newark', 'Hammers', 'NWK', 'slate gold white', 'hammer'],
  ['Reno', 'Silverstars', 'RNO', 'navy silver red', 'star'],
  ['Mobile', 'Corsairs', 'MOB', 'black red white', 'skull'],
]);

/**
 * Nicknames can have two words, like cities: "Saskatoon Snow Owls". A full name can't be split
 * back at a space, so read the city and nickName fields instead.
 */
export const PRO_HOCKEY = franchises('nhl', [
  ['Anchorage', 'Kodiaks', 'ANC', 'brown gold white', 'paw'],
  ['Quebec', 'Citadels', 'QUE', 'royal white red', 'tower'],
  ['Milwaukee', 'Forge', 'MIL', 'black orange silver', 'anvil'],
  ['Halifax', 'Schooners', 'HFX', 'navy sky white', 'sail'],
  ['Duluth', 'Freighters', 'DUL', 'maroon gold white', 'helm'],
  ['Hamilton', 'Chargers', 'HAM', 'gold black white', 'knight'],
  ['Saskatoon', 'Snow Owls', 'SAS', 'green white silver', 'owl'],
  ['Houston', 'Meteors', 'HOU', 'orange navy white', 'meteor'],
  ['Burlington', 'Maples', 'BUR', 'red white black', 'maple'],
  ['Fargo', 'Whiteout', 'FAR', 'slate white sky', 'snowflake'],
  ['Cleveland', 'Archers', 'CLE', 'forest sand white', 'bow'],
  ['Tacoma', 'Cascades', 'TAC', 'teal white navy', 'peaks'],
  ['Rochester', 'Polaris', 'ROC', 'purple silver white', 'star'],
  ['Atlanta', 'Embers', 'ATL', 'red gold black', 'flame'],
  ['Boise', 'Vipers', 'BOI', 'black lime white', 'snake'],
  ['Portsmouth', 'Gales', 'PTS', 'sky navy white', 'hurricane'],
]);

/**
 * One list for both college leagues, so a change to a row shows in football and basketball alike.
 * Nicknames recur from the professional tables, such as Stallions and Makos, which is fine while
 * the school differs.
 */
export const COLLEGES = franchises('college', [
  ['Magnolia State', 'Stallions', 'MAG', 'maroon white silver', 'horse'],
  ['Gulf Coast Tech', 'Makos', 'GCT', 'teal white orange', 'shark'],
  ['Blue Ridge', 'Highlanders', 'BLR', 'royal gold white', 'peaks'],
  ['Red River', 'Wranglers', 'RRV', 'red sand white', 'horseshoe'],
  ['Lakeshore', 'Mariners', 'LKS', 'navy sky white', 'anchor'],
  ['Ozark State', 'Copperheads', 'OZK', 'copper black white', 'snake'],
  ['Piedmont A&M', 'Aggies', 'PAM', 'forest gold white', 'wheat'],
  ['St. Aldric', 'Crusaders', 'STA', 'purple white gold', 'knight'],
  ['Great Plains', 'Cyclones', 'GPL', 'gold navy white', 'tornado'],
  ['Sierra Pacific', 'Bruins', 'SPU', 'sky brown white', 'paw'],
  ['Allegheny Tech', 'Miners', 'ALT', 'black gold white', 'pickaxe'],
  ['Tidewater', 'Terrapins', 'TDW', 'green white navy', 'turtle'],
  ['Cumberland State', 'Owls', 'CMB', 'orange white navy', 'owl'],
  ['Mesa Verde', 'Suns', 'MSV', 'maroon gold white', 'sun'],
  ['North Cascades', 'Loggers', 'NCS', 'forest white silver', 'axe'],
  ['Delta Southern', 'Firebirds', 'DSO', 'red gold black', 'flame'],
]);

/**
 * Shares the type "soccer" with the Spanish clubs, so an abbreviation must be new to both lists,
 * or two clubs get the same id.
 */
export const ENGLISH_CLUBS = clubs('soccer', [
  ['Ashworth United', 'Ashworth', 'ASH', 'red white black', 'collar'],
  ['Kingsmere City', 'Kingsmere', 'KIN', 'sky white navy', 'plain'],
  ['Northgate Rovers', 'Northgate', 'NOR', 'royal white red', 'half'],
  ['Harrowfield Town', 'Harrowfield', 'HAR', 'gold black white', 'stripesVertical'],
  ['Westmoor Albion', 'Westmoor', 'WES', 'navy white gold', 'stripesVertical'],
  ['Eastwick Athletic', 'Eastwick', 'EAS', 'maroon sky white', 'collarSleeves'],
  ['Redcliffe Wanderers', 'Redcliffe', 'RED', 'white red black', 'stripeDiagonal'],
  ['Thornbury Forest', 'Thornbury', 'THO', 'green white gold', 'stripesHorizontal'],
  ['Port Ellery', 'Port Ellery', 'PEL', 'orange black white', 'collarShoulders'],
  ['Blackmere County', 'Blackmere', 'BLA', 'black white red', 'squares'],
  ['Stanmouth Villa', 'Stanmouth', 'STA', 'purple gold white', 'stripeHorizontal'],
  ['Caldwick Borough', 'Caldwick', 'CAL', 'white navy red', 'stripeVertical'],
]);

/**
 * Names keep their accents, so a comparison with "Atletico Solera" fails. The abbreviations have
 * none, which keeps the ids plain.
 */
export const SPANISH_CLUBS = clubs('soccer', [
  ['Real Montaña', 'Montaña', 'RMO', 'white purple gold', 'collarShoulders'],
  ['Atlético Solera', 'Solera', 'SOL', 'red white royal', 'stripesVertical'],
  ['Deportivo Almara', 'Almara', 'ALM', 'royal gold white', 'stripeHorizontal'],
  ['Costa Dorada CF', 'Costa Dorada', 'CDO', 'gold royal white', 'collar'],
  ['Unión Valdoro', 'Valdoro', 'VAL', 'green white black', 'half'],
  ['Racing Puerto Sur', 'Puerto Sur', 'PSU', 'sky white navy', 'stripeDiagonal'],
  ['Sporting Navarel', 'Navarel', 'NAV', 'maroon navy gold', 'squares'],
  ['CD Torrelago', 'Torrelago', 'TOR', 'orange white black', 'collarSleeves'],
  ['Real Miravalle', 'Miravalle', 'MIR', 'pink black white', 'plain'],
  ['Estrella Marina', 'Estrella', 'EST', 'teal white navy', 'stripeVertical'],
]);

/**
 * Where a club goes by a single name, as Glenmorrow does, both name columns hold it. VAL also
 * belongs to Valdoro, but "rugby-val" and "soccer-val" differ.
 */
export const RUGBY_CLUBS = clubs('rugby', [
  ['Avonlea Saxons', 'Avonlea', 'AVO', 'navy white red', 'stripesHorizontal'],
  ['Glenmorrow', 'Glenmorrow', 'GLE', 'forest gold white', 'stripeHorizontal'],
  ['Castlebrook', 'Castlebrook', 'CAS', 'maroon sky white', 'squares'],
  ['Penrhos Dragons', 'Penrhos', 'PEN', 'red white green', 'collar'],
  ['Kilbrannan', 'Kilbrannan', 'KIL', 'royal white gold', 'collarShoulders'],
  ['Stade Valmont', 'Valmont', 'VAL', 'black red white', 'half'],
  ['Wexcombe Wyverns', 'Wexcombe', 'WEX', 'gold black white', 'stripesHorizontal'],
  ['Marlow Bay', 'Marlow Bay', 'MAR', 'teal white navy', 'collarSleeves'],
]);

/**
 * The short name here is the last word of the full one, not the place: "Harbour Kings" become
 * "Kings".
 */
export const CRICKET_CLUBS = clubs('cricket', [
  ['Coral Coast Breakers', 'Breakers', 'CCB', 'teal gold white', 'collarSleeves'],
  ['Highveld Chargers', 'Chargers', 'HIC', 'orange black white', 'collarShoulders'],
  ['Deccan Monsoon', 'Monsoon', 'DEM', 'royal gold white', 'stripeDiagonal'],
  ['Harbour Kings', 'Kings', 'HAK', 'purple gold white', 'collar'],
  ['Outback Blaze', 'Blaze', 'OUB', 'red gold black', 'stripeHorizontal'],
  ['Windward Stars', 'Stars', 'WIS', 'green lime white', 'half'],
]);

/**
 * The name also yields the flag's file name, so a country of two or more words would need a case
 * of its own in NATIONAL_SIDES, as the USA has.
 */
const COUNTRIES: [name: string, abbreviation: string, colors: Colors][] = [
  ['Argentina', 'ARG', 'sky white gold'],
  ['Australia', 'AUS', 'gold forest white'],
  ['Belgium', 'BEL', 'red black gold'],
  ['Brazil', 'BRA', 'gold green royal'],
  ['Canada', 'CAN', 'red white black'],
  ['Colombia', 'COL', 'gold navy red'],
  ['Croatia', 'CRO', 'red white royal'],
  ['Denmark', 'DEN', 'red white black'],
  ['England', 'ENG', 'white navy red'],
  ['France', 'FRA', 'navy white red'],
  ['Germany', 'GER', 'white black gold'],
  ['Ireland', 'IRL', 'green white orange'],
  ['Italy', 'ITA', 'royal white green'],
  ['Japan', 'JPN', 'royal white red'],
  ['Mexico', 'MEX', 'green white red'],
  ['Monaco', 'MON', 'red white gold'],
  ['Netherlands', 'NED', 'orange white navy'],
  ['Nigeria', 'NGA', 'green white lime'],
  ['Norway', 'NOR', 'red navy white'],
  ['Poland', 'POL', 'white red black'],
  ['Portugal', 'POR', 'maroon green gold'],
  ['Serbia', 'SRB', 'red royal white'],
  ['Spain', 'ESP', 'red gold navy'],
  ['Sweden', 'SWE', 'gold royal white'],
  ['USA', 'USA', 'navy red white'],
];

/**
 * Each country serves as its own short name. The flag comes from the name in lower case: Brazil
 * gets "icon_flag_brazil", while the USA, which would give "icon_flag_usa", is spelled out.
 */
export const NATIONAL_SIDES: Team[] = clubs(
  'countries',
  COUNTRIES.map(([name, abbreviation, colors]) => [name, name, abbreviation, colors, 'collar']),
).map((team) => ({
  ...team,
  image: `icon_flag_${team.name === 'USA' ? 'united_states_of_america' : team.name.toLowerCase()}`,
}));

/**
 * A new table has to be added here by hand, or its teams are missing from this list and from the
 * test for unique names and ids. Colleges are listed once, despite their two leagues, because a
 * second time would repeat their ids.
 */
export const TEAMS: Team[] = [
  ...PRO_FOOTBALL,
  ...PRO_BASKETBALL,
  ...WOMENS_BASKETBALL,
  ...PRO_BASEBALL,
  ...PRO_HOCKEY,
  ...COLLEGES,
  ...ENGLISH_CLUBS,
  ...SPANISH_CLUBS,
  ...RUGBY_CLUBS,
  ...CRICKET_CLUBS,
  ...NATIONAL_SIDES,
];
