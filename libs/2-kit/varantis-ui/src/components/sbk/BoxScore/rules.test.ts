/*
 * Pins the box score's rules: league lookup, colour variant, logo sizes, abbreviations, outs, live
 * details and the spoken label. Most tests are tables whose rows pair an input with the expected
 * result, and the row's values fill in the title. The logo hook is called outside a component,
 * which works only as long as it uses no React state or context.
 */
import { buildOutsText } from '../EventDetails';
import { buildLiveDetailsList } from './buildLiveDetailsList';
import { makeSoccerAbbreviation } from '../Teams';
import { useBoxScoreLogoConfig } from './competitorInfo';
import { makeAriaLabel } from './makeAriaLabel';
import { configureTeamColorVariant, resolveLeagueForTeamLookup } from './resolveLeague';

// The rows also fix the precedence: type before name, and name before sport. The last one has a
// sport without a rule, so nothing is resolved.
it.each([
  [{ competitionType: 'NFL' }, 'nfl'],
  [{ competitionType: 'nba', competition: 'nfl' }, 'nba'],
  [{ competitionType: 'baseball', competition: 'mlb' }, 'baseball'],
  [{ competitionType: 'collegeBasketball' }, 'college'],
  [{ competition: 'CFL' }, 'americanfootball'],
  [{ sport: 'football', competition: 'Copa America 2028' }, 'countries'],
  [{ sport: 'football', competition: 'First Division' }, 'soccer'],
  [{ sport: 'rugbyunion', competition: "Women's Six Nations" }, 'countries'],
  [{ sport: 'rugbyleague' }, 'rugby'],
  [{ sport: 'basketball' }, undefined],
])('files the teams of %j under %s', (keys, league) => {
  expect(resolveLeagueForTeamLookup(keys)).toBe(league);
});

it.each([
  [{ team1: 'Nobody', team2: 'Denver Altitude' }, 'secondary'],
  [{ team1: 'Denver Altitude', competitionType: 'nba' }, 'primary'],
  [{ sport: 'soccer' }, 'secondary'],
])('paints %j in the %s colours', (keys, variant) => {
  expect(configureTeamColorVariant(keys)).toBe(variant);
});

/**
 * Spells out the expected transforms in order, since arrays are compared element by element.
 */
const tilted = (rotate: string, translateX: number) => ({ transform: [{ scale: 1.2 }, { rotate }, { translateX }] });

// Only the listed fields are compared. The narrow row gives 52 * 0.8 = 41.6, rounded to 42, and
// the minimal football row takes 54 from the sport's own crest sizes.
it.each<[Parameters<typeof useBoxScoreLogoConfig>[0], object]>([
  [
    { size: 'lg', competitionType: 'nfl' },
    { logoSize: 72, rightLogoStyle: tilted('-16deg', 12) },
  ],
  [
    { size: 'md', competitionType: 'cfl' },
    { logoSize: 40, rightLogoStyle: tilted('16deg', -14) },
  ],
  [
    { size: 'md', competitionType: 'nfl', isNarrow: true },
    { logoSize: 42, applyHelmetTransforms: false },
  ],
  [
    { size: 'md', competitionType: 'collegeFootball', isPreGame: false },
    { logoSize: 48, flipRight: true },
  ],
  [
    { size: 'sm', competitionType: 'nfl' },
    { logoSize: 36, sidePadding: 4, leftLogoStyle: undefined },
  ],
  [{ size: 'lg', sport: 'football', isMinimal: true }, { logoSize: 54 }],
  [
    { size: 'sm', sport: 'baseball', competitionType: 'collegeBaseball' },
    { logoSize: 28, flipLeft: true },
  ],
])('sizes the logos of %j', (keys, config) => {
  expect(useBoxScoreLogoConfig(keys)).toMatchObject(config);
});

// `map` also passes the index, so a second parameter added to the function would receive it here.
it('shortens the name of an unknown club', () => {
  expect(['Alpha Beta Gamma', 'Alpha', undefined].map(makeSoccerAbbreviation)).toEqual(['A. BET', 'ALP', '']);
});

// Fractions are cut and the result is held between 0 and 2. Numeric strings count, while
// unreadable text and null give undefined, which drops the item from the live details.
it('marks at most two outs', () => {
  expect([1.9, 3, -1, '2', 'x', null].map(buildOutsText)).toEqual(['●○', '●●', '○○', '●●', undefined, undefined]);
});

const clock = { sport: 'basketball', gameStateTag: 'Q3', gameTimeTag: '5:32' };

it.each([
  [clock, ['live', 'Q3', '5:32']],
  [{ ...clock, hasLiveStream: true }, ['Q3', '5:32']],
  [{ sport: 'basketball', gameStateTag: 'Halftime' }, ['Halftime']],
  [{ sport: 'tennis', eventDetails: { tennisSet: 2, tennisGame: 5 } }, ['live', 'Set 2', 'Game 5']],
  [{ sport: 'baseball', eventDetails: { gameState: 'Middle 5th' } }, ['Middle 5th']],
  [
    { sport: 'baseball', eventDetails: { gameState: 'Bottom 7th', batterCount: '2-1', outs: 1 } },
    ['icon_ui_triangle_md_down 7th', '2-1', '●○'],
  ],
])('tells the state of play of %j', (input, expected) => {
  const list = buildLiveDetailsList({ ...input, whiteColor: 'white', accentColor: 'gold' });
  const iconOf = (icon: unknown) => (icon ? `${(icon as { name: string }).name} ` : '');
  // Flattens each item to one string: the badge by its type, the others by their tag with the
  // icon's name in front.
  expect(list.map(({ type, tag, leftIcon }) => type ?? `${iconOf(leftIcon)}${tag as string}`)).toEqual(expected);
});

/**
 * The first side has a list of names and a set score, the second only `name` and a plain number,
 * so one label runs both ways of reading them.
 */
const sides = {
  competitorOne: { displayName: ['Summit', 'SUM'], score: { set: 2, game: 0, points: '0' } },
  competitorTwo: { name: 'Harbor', score: 1, possession: true },
};

// The date is built from local parts, so the label reads 9:05 PM whatever time zone the tests run
// in.
it.each([
  [
    { ...sides, isPreGame: true, isLive: true, date: new Date(2026, 8, 7, 21, 5).toISOString(), hasLiveStream: true },
    'Summit at Harbor, Mon 9:05 PM, livestream available. Tap to view all bets.',
  ],
  [{ ...sides, isPreGame: true, isHomeFirst: true }, 'Summit versus Harbor, . Tap to view all bets.'],
  [{ ...sides, isLive: true }, 'Live: Summit 2, Harbor 1. Possession: Harbor. Tap to view event.'],
  [{}, 'Final: Team 1 0, Team 2 0. Tap to view event.'],
])('speaks %j', (input, label) => {
  // Time formatting may put a narrow no-break space before "PM", so white space is made uniform
  // before comparing.
  expect(makeAriaLabel(input).replace(/\s/g, ' ')).toBe(label);
});
