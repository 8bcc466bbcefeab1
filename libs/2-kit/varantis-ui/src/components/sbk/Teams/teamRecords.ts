interface ColorEntry {
  type?: string;
  value?: string;
}

export interface TeamMetadata {
  colors?: { primary?: ColorEntry; secondary?: ColorEntry; tertiary?: ColorEntry };
  attributes?: { jerseyType?: string };
  images?: { primary?: { name?: string }; secondary?: { name?: string } };
}

/** Shared by everyone who asked for the team: read-only. */
export interface TeamInfo {
  name: string;
  shortName?: string;
  nickName?: string;
  abbreviation?: string;
  city?: string;
  /** The competition type under which it is filed: "nfl", "college", "countries", … */
  league?: string;
  cid?: unknown;
  metadata?: TeamMetadata;
}

type Fields = Record<string, unknown>;

export interface TeamsMap {
  version: number;
  /** Competition type → lower-case look-up key → record with the short keys of `keyMap`. */
  data: Record<string, Record<string, Fields>>;
}

export const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** Keys are names from a feed: "constructor" must find nothing. */
export const ownValue = <T>(table: Record<string, T> | undefined, key: string): T | undefined =>
  isRecord(table) && Object.hasOwn(table, key) ? table[key] : undefined;

const teamInfoKeys = ['name', 'shortName', 'nickName', 'abbreviation', 'city', 'metadata'] as const;

export const isValidTeamInfoObject = (value: unknown): value is TeamInfo =>
  isRecord(value) && teamInfoKeys.every((key) => key in value);

const keyMap: Record<string, string> = {
  name: 'n',
  shortName: 'sn',
  nickName: 'nn',
  abbreviation: 'a',
  league: 'l',
  city: 'c',
  metadata: 'm',
  type: 't',
  value: 'v',
  attributes: 'at',
  colors: 'cl',
  primary: 'p',
  secondary: 's',
  images: 'i',
  jerseyType: 'j',
  cid: 'cid',
};

export const reverseKeyMap = Object.fromEntries(Object.entries(keyMap).map(([full, short]) => [short, full]));

/** Renames the keys at every level. One that the map lacks ("tertiary") keeps its name. */
export const replaceKeys = (record: object, map: Record<string, string>): Fields =>
  Object.fromEntries(
    Object.entries(record)
      .filter(([key]) => key !== 'alternateNames')
      .map(([key, value]) => [ownValue(map, key) ?? key, isRecord(value) ? replaceKeys(value, map) : value]),
  );

const isText = (value: unknown): value is string => typeof value === 'string';

function getTeamLookupKeys(team: Fields, type: string): string[] {
  const { name, shortName, abbreviation, city, alternateNames } = team;
  const prefixed = (value: unknown) => isText(value) && `${type}-${value}`;
  const keys = [
    name,
    shortName,
    prefixed(abbreviation),
    type === 'college' && prefixed(city),
    type === 'rugby' && prefixed(name),
    ...(Array.isArray(alternateNames) ? alternateNames : []),
  ];
  return [...new Set(keys.filter(isText).map((key) => key.toLowerCase()))].filter(Boolean);
}

/** The table of one competition type. Of two teams with the same key the later one has it. */
export function indexTeams(type: string, teams: object): Record<string, Fields> {
  const table: Record<string, Fields> = Object.create(null);
  for (const team of Object.values(teams)) {
    if (!isRecord(team) || !team.name) continue;
    // Views print these fields as they are: one that is no text would take its row down.
    if (teamInfoKeys.some((key) => key !== 'metadata' && !isText(team[key] ?? ''))) continue;
    const compact = replaceKeys({ ...team, league: type }, keyMap);
    for (const key of getTeamLookupKeys(team, type)) table[key] = compact;
  }
  return table;
}
