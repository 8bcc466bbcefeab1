/*
 * Checks how a sport of the menu becomes a navigation entry, and which competition a route stands
 * for. Raw sports run through the real `transformSportsMenu` and then `toNavigationItem`, so the
 * expected order and paths cover both steps together.
 */
import { transformSportsMenu } from '@varantis/sportsbook-shared/sportsMenu';
import { competitionIdFromRoute } from '../useTabsRoute';
import { toNavigationItem } from './navigationItems';

/**
 * "Friendlies" has no collection and stands between two competitions that share one, so any
 * regrouping shows in the order. The `&` in an id and in the collection name shows whether paths
 * are encoded.
 */
const entriesOf = (groupedCompetitionsView: boolean) =>
  transformSportsMenu([
    {
      sportId: 'football',
      name: 'Soccer',
      groupedCompetitionsView,
      competitions: [
        { id: '1', name: 'Crown League', collectionName: 'England & Wales' },
        { id: '2', name: 'Friendlies' },
        { id: '3&4', name: 'Crown Cup', collectionName: 'England & Wales' },
      ],
    },
  ]).map(toNavigationItem)[0]!.competitions;

it('lists the competitions by collection, then the whole sport, with paths that work from any page', () => {
  expect(entriesOf(false).map(({ displayName, path }) => [displayName, path])).toEqual([
    ['Crown League', '/(sports)/sport/football?competitionId=1'],
    ['Crown Cup', '/(sports)/sport/football?competitionId=3%264'],
    ['Friendlies', '/(sports)/sport/football?competitionId=2'],
    ['All Soccer', '/(sports)/sport/football'],
  ]);
});

it('nests the competitions of a grouped sport, and loses none that has no collection', () => {
  const entries = entriesOf(true);
  expect(entries.map(({ id, children }) => [id, children?.map((child) => child.id)])).toEqual([
    ['England & Wales', ['1', '3&4']],
    ['2', undefined],
    ['all-football', undefined],
  ]);
  // A bare `&` would end the parameter after "England ", and the rest of the name would be lost.
  expect(entries[0]?.path).toBe('/all-sports/collection?sportId=football&collectionName=England%20%26%20Wales');
});

// Of a repeated parameter the first value counts. An empty or absent one gives null, and so does a
// path that isn't a sport's.
it.each([
  ['/sport/football', '7', '7'],
  ['/sport/football', ['7', '8'], '7'],
  ['/sport/football', '', null],
  ['/sport/football', undefined, null],
  ['/search', '7', null],
])('the competition of %s with %j is %s', (path, competitionId, expected) =>
  expect(competitionIdFromRoute(path, { competitionId })).toBe(expected),
);
