/*
 * Pins down how team names are split, how competitors and icons are chosen, and which colours and
 * fades stand behind a team.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCompetitorsFromEvent, getSportIconName, getTeamsFromEvent } from '.';
import { getFallbackColor, TEAM_COLOR_CENTER_BOTTOM_FADE, TEAM_COLOR_CENTER_FADE } from './appearance';

test.each([
  ['|Owls| at |Foxes|', ['Owls', 'Foxes']],
  ['Owls vs Foxes', ['Owls', 'Foxes']],
  ['Lind vs Reyes at Foxes', ['Lind vs Reyes', 'Foxes']],
  ['|Dunes Open|', ['Dunes Open']],
])('the teams of "%s"', (name, teams) => {
  expect(getTeamsFromEvent({ name, eventDisplay: { teams: [] } })).toEqual(teams);
});

test('listed teams count before the name, and college teams go by their place', () => {
  expect(getCompetitorsFromEvent('')).toEqual([]);
  // The listed team wins, so "A at B" is not read, and both the pipes and the trailing blank go.
  expect(getCompetitorsFromEvent('A at B', 'basketball', ['|Owls| '], 'collegeBasketball')).toMatchObject([
    { team: 'Owls', force: 'city' },
  ]);
});

// A competition matches on its whole name or on a first part followed by a space, so "nflx" falls
// back to its sport. "constructor" guards against finding a property that plain objects inherit.
test.each([
  ['americanfootball', 'NFL Playoffs', 'brand_nfl'],
  ['americanfootball', 'nflx', 'icon_sports_football'],
  ['football', undefined, 'icon_sports_soccer'],
  ['constructor', undefined, undefined],
])('the icon of %s and %s', (sportId, competition, icon) => {
  expect(getSportIconName(sportId, competition)).toBe(icon);
});

test("a team without colours stands on its edition's", () => {
  const editions = ['brockfield-nevada', 'varantis-mississippi'] as const;
  const colors = editions.map((edition) => {
    setSettingsForTests({ edition });
    return getFallbackColor();
  });
  // Called ahead of the expectation, so that it runs even if the colours are wrong.
  setSettingsForTests();
  expect(colors).toEqual(['#1a2a4a', '#173432']);
});

test('the second look of a team-coloured header is the first with a darker lower edge', () =>
  expect(TEAM_COLOR_CENTER_BOTTOM_FADE).toEqual([
    ...TEAM_COLOR_CENTER_FADE,
    expect.objectContaining({ alignment: 'bottom' }),
  ]));
