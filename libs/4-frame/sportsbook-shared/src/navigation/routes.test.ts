/*
 * Checks the exact strings that the path builders make: relative without a group, absolute with
 * one, and with a competition in the query only when one is given.
 */
import { ROUTES } from './routes';

// The 'A%20B' row shows that an encoded name isn't encoded twice.
it.each([
  [ROUTES.SPORT.path(12), 'sport/12'],
  [ROUTES.SPORT.path(12, '(home)'), '/(home)/sport/12'],
  [ROUTES.SPORT.path(12, '(home)', 34), '/(home)/sport/12?competitionId=34'],
  [ROUTES.SPORT.path(12, '', 34), 'sport/12?competitionId=34'],
  [ROUTES.SPORT.path(12, '(home)', ''), '/(home)/sport/12'],
  [ROUTES.EVENT.path(12, 99, ROUTES.BETS.name), '/(my-bets)/sport/12/event/99'],
  [ROUTES.EVENT.path(12, 99), 'sport/12/event/99'],
  [ROUTES.ALL_SPORTS_COMPETITIONS.path(7), '/all-sports/competitions?sportId=7'],
  [ROUTES.ALL_SPORTS_COLLECTION.path(7, 'A%20B'), '/all-sports/collection?sportId=7&collectionName=A%20B'],
])('%s', (path, expected) => expect(path).toBe(expected));
