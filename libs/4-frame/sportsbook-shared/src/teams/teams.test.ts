import { getCompetitorsFromEvent, getSportIconName, getTeamsFromEvent } from '.';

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
  expect(getCompetitorsFromEvent('A at B', 'basketball', ['|Owls| '], 'collegeBasketball')).toMatchObject([
    { team: 'Owls', force: 'city' },
  ]);
});

test.each([
  ['americanfootball', 'NFL Playoffs', 'brand_nfl'],
  ['americanfootball', 'nflx', 'icon_sports_football'],
  ['football', undefined, 'icon_sports_soccer'],
  ['constructor', undefined, undefined],
])('the icon of %s and %s', (sportId, competition, icon) => {
  expect(getSportIconName(sportId, competition)).toBe(icon);
});
