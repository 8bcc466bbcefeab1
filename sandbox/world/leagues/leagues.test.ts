/*
 * Checks that names, ids and jersey numbers don't repeat, since lookups and rosters count on it.
 */
import { LEAGUES, TEAMS } from '.';

/**
 * Keeps each occurrence after the first: a, b, a, a gives a, a, so a failure shows the culprits.
 */
const repeated = (values: string[]) => values.filter((value, index) => values.indexOf(value) !== index);

test.each([
  ['team names', TEAMS.map(({ name }) => name)],
  ['team ids', TEAMS.map(({ id }) => id)],
  ['athlete ids', LEAGUES.flatMap(({ athletes }) => athletes.map(({ id }) => id))],
  [
    'numbers within a roster',
    LEAGUES.flatMap(({ id, athletes }) =>
      athletes.flatMap(({ team, jerseyNumber }) => (team ? [`${id} ${team.id} ${jerseyNumber}`] : [])),
    ),
  ],
])('%s are unique', (_, values) => {
  expect(repeated(values)).toEqual([]);
});
