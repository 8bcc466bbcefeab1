/*
 * Checks how teams, their colours and the sport tables are looked up once a small set of made-up
 * teams sits in the shared data maps. The same teams are indexed and stored again before each
 * case, so a case may clear or replace them without spoiling the next. Only the teams are restored
 * this way: the case that stores sports, competitions and types clears those itself. The tables
 * name just the part of an answer that matters, because the answers are matched partially.
 */
import {
  hasCompetitionsMap,
  hasCompetitionTypeMap,
  hasSportsMap,
  setCompetitionsMap,
  setCompetitionTypeMap,
  setSportsMap,
  setTeamsMap,
} from '../../../setup/dataMaps';
import { getTeamInfo, processColor, resolveTeam, type ResolveTeamInput } from '.';
import { forceByLeagueTypes } from './nameRules';
import { competitionTypeKeys, getCompetitionTypeInfo, getLeagueInfo, getSportInfo } from './sportInfo';
import { getTeamColors } from './teamColors';
import { indexTeams } from './teamRecords';

const color = (value: string) => ({ type: 'color', value });
const colors = { primary: color('#111111'), secondary: color('#222222'), tertiary: color('#333333') };

/**
 * The keys are the competition types that come back as `league`. The soccer teams differ in how
 * they mark a women's side: Ashworth has no mark at all, Kingsmere carries "(w)" and the last two
 * "Women" in the stored name itself.
 */
const TEAMS = {
  nba: [{ name: 'Tampa Tritons', shortName: 'TAM Tritons', abbreviation: 'TAM', metadata: { colors } }],
  college: [{ name: 'Lakeshore Mariners', city: 'Lakeshore' }],
  soccer: [
    {
      name: 'Ashworth',
      shortName: 'Ash',
      abbreviation: 'ASH',
      metadata: { colors, attributes: { jerseyType: 'half' } },
    },
    { name: 'Kingsmere (w)', abbreviation: 'KIN' },
    { name: 'Eastwick Women', alternateNames: ['Eastwick'] },
    { name: 'Westmoor Women', abbreviation: 'WES' },
  ],
  rugby: [{ name: 'Avonlea' }],
  countries: [
    { name: 'France', abbreviation: 'FRA', alternateNames: ['rugby-France'] },
    { name: 'Principality of Monaco', abbreviation: 'MON' },
  ],
};

const storeTeams = () =>
  setTeamsMap({
    version: 1,
    data: Object.fromEntries(Object.entries(TEAMS).map(([type, teams]) => [type, indexTeams(type, teams)])),
  });

beforeEach(storeTeams);

// "Ashworth (W)" falls back to the record of Ashworth and adds the mark to its short forms, so
// "ASH" becomes "ASH (W)". "Kingsmere (w)" is stored under that very name and keeps "KIN". An
// abbreviation such as "TAM" is found only within named types, and those are case-sensitive: "NBA"
// finds nothing. "constructor" makes sure that properties inherited from Object are not taken for
// teams or types.
test.each<[name: unknown, limitTo: string[] | undefined, found: object | null]>([
  ['TAMPA TRITONS', undefined, { name: 'Tampa Tritons', league: 'nba' }],
  ['Ashworth (W)', undefined, { name: 'Ashworth', abbreviation: 'ASH (W)', shortName: 'Ash (W)' }],
  ['Ashworth women', undefined, { abbreviation: 'ASH (W)' }],
  ['Ashworth Womens', undefined, { abbreviation: 'ASH' }],
  ['Kingsmere (w)', undefined, { abbreviation: 'KIN' }],
  ['Westmoor Women', undefined, { abbreviation: 'WES' }],
  ['TAM', ['soccer', 'nba'], { name: 'Tampa Tritons' }],
  ['TAM', undefined, null],
  ['Tampa Tritons', ['NBA'], null],
  ['Lakeshore', ['collegeFootball'], { name: 'Lakeshore Mariners' }],
  ['constructor', undefined, null],
  ['name', ['constructor'], null],
  [7, undefined, null],
])('getTeamInfo(%j) among %j', (name, limitTo, found) => {
  // A null passes through `&&` unchanged, so a miss has to be exactly null, while a hit is
  // compared only in the listed fields.
  expect(getTeamInfo(name, { limitTo })).toEqual(found && expect.objectContaining(found));
});

test('a stored file replaces the built-in teams and what was remembered as missing', () => {
  setTeamsMap(undefined);
  // Asking for Ashworth here is what could leave a remembered miss behind; the same question after
  // storing must find the team.
  expect([getTeamInfo('Denver Altitude')?.league, getTeamInfo('Ashworth')]).toEqual(['wnba', null]);
  storeTeams();
  expect([getTeamInfo('Denver Altitude'), getTeamInfo('Ashworth')?.league]).toEqual([null, 'soccer']);
});

test('a miss within an empty competition type is not remembered for the search among all', () => {
  // The limited search has to run first, or there would be no earlier miss that could leak into
  // the second one.
  expect(getTeamInfo('Ashworth', { limitTo: [''] })).toBeNull();
  expect(getTeamInfo('Ashworth')).not.toBeNull();
});

// The abbreviation is prefixed with the league in lower case: "TAM" of nba gives "nba-tam". For
// Ashworth the jersey type "half" takes the third place instead of the tertiary colour.
test.each([
  ['Tampa Tritons', 'nba-tam', ['#111111', '#222222', '#333333']],
  ['Ashworth', 'soccer-ash', ['#111111', '#222222', 'half']],
  ['Avonlea', undefined, [undefined, undefined, undefined]],
])('the colours of %s', (name, abbreviation, expected) => {
  expect(getTeamColors(name)).toMatchObject({ abbreviation, colors: expected });
});

// Only the pair of "#fff" and dark mode is swapped here; a colour given by name, such as
// "fg-default", passes through even in dark mode.
test.each([
  ['#fff', 'dark', '#818181'],
  ['#fff', 'normal', '#fff'],
  ['fg-default', 'dark', 'fg-default'],
] as const)('processColor(%s, %s)', (given, mode, expected) => {
  expect(processColor(given, mode)).toBe(expected);
});

// A display name is dropped once the team is found, and an unknown team shows its own name,
// trimmed. `isWomens` is set only where the mark is not part of the stored name, hence false for
// "Eastwick Women". An empty competition type still limits the search and finds nothing. A country
// wins over a team: Ashworth with Monaco gives "MON".
test.each<[ResolveTeamInput, object]>([
  [
    { team: 'Ashworth (W)', displayName: 'Ashworth Ladies' },
    { hasFoundTeam: true, isWomens: true, _displayName: undefined },
  ],
  [{ team: ' Riverside (W) ' }, { hasFoundTeam: false, isWomens: true, _displayName: 'Riverside (W)' }],
  [{ team: 'Eastwick Women' }, { hasFoundTeam: true, isWomens: false }],
  [{ team: 'Westmoor Women' }, { hasFoundTeam: true, isWomens: false }],
  [{ team: 'Tie' }, { isDrawTeam: true }],
  [
    { country: 'FRA', league: 'nba' },
    { hasFoundTeam: true, isTeamCountry: false },
  ],
  [
    { country: 'FRA', league: 'NBA' },
    { isTeamCountry: true, _displayName: 'France' },
  ],
  [{ team: 'Ashworth', competitionType: '' }, { hasFoundTeam: false }],
  [{ team: 'Ashworth', country: 'Monaco' }, { teamInfo: { abbreviation: 'MON' } }],
  [{ team: 'Lakeshore', competitionType: 'collegeFootball' }, { teamInfo: { league: 'college' } }],
  [{ team: 'France', sport: 'rugbyunion' }, { isTeamCountry: true }],
  [{ displayName: 'Any other' }, { hasTeam: false, hasFoundTeam: false, _displayName: 'Any other' }],
])('resolveTeam(%j)', (input, expected) => {
  expect(resolveTeam(input)).toMatchObject(expected);
});

test('a stored table of sports, competitions or types replaces the built-in one', () => {
  // Both helpers are functions so that each call reads the tables as they are at that moment,
  // before and after the maps are set.
  const looks = () => [
    getSportInfo('Tennis')?.name,
    getLeagueInfo('NFL')?.abbreviation,
    getCompetitionTypeInfo('nfl')?.sport,
  ];
  const areStored = () => [hasSportsMap(), hasCompetitionsMap(), hasCompetitionTypeMap()];
  expect([looks(), areStored()]).toEqual([
    ['tennis', 'nfl', 'americanfootball'],
    [false, false, false],
  ]);
  setSportsMap({ tennis: { name: 'Tennis' } });
  setCompetitionsMap({ nfl: { name: 'National League', abbreviation: 'NL' } });
  // An empty table still counts as stored: the lookup of "nfl" then gives undefined instead of
  // falling back to the built-in entry.
  setCompetitionTypeMap({});
  expect([looks(), areStored()]).toEqual([
    ['Tennis', 'NL', undefined],
    [true, true, true],
  ]);
  // Setting undefined brings the built-in tables back. The `beforeEach` does not touch these three
  // maps, so later cases depend on this loop.
  for (const set of [setSportsMap, setCompetitionsMap, setCompetitionTypeMap]) set(undefined);
  expect(competitionTypeKeys).toContain('nfl');
});

// Arrays are compared by content and order, so adding or moving a type has to be repeated here.
test('leagues whose teams go by a part of their name', () =>
  expect(forceByLeagueTypes).toEqual(['college', 'football', 'soccer', 'rugby', 'rugbyunion', 'rugbyleague']));
