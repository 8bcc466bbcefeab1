/*
 * Checks that the scoreboard's headers, its period values and its totals agree on how many columns
 * a sport has and what stands in them. The tables cover extra time, missing figures and
 * competition names that change the format of play.
 */
import type { LiveEventData, LiveScoreEntry } from './liveEventData';
import { extractPeriodScores, extractSummaryScores, getPeriodHeaders, isCollegeSport } from './periods';

// Most counts go past regulation to show the overtime names. The 4 passed to each row as
// regulation matters for handball alone, which has no naming of its own.
it.each([
  ['americanfootball', 'NFL', 6, 'Q1 Q2 Q3 Q4 OT OT2'],
  ['basketball', 'NCAA BASKETBALL', 4, 'H1 H2 OT OT2'],
  ['basketball', "NCAA Women's Basketball", 4, 'Q1 Q2 Q3 Q4'],
  ['icehockey', 'NHL', 5, '1 2 3 OT OT2'],
  ['football', '', 5, 'H1 H2 ET1 ET2 PK'],
  ['tennis', '', 5, '1 2 3 4 5'],
  ['handball', '', 6, '1 2 3 4 OT OT2'],
])('heads the periods of %s %s', (sport, competition, count, headers) => {
  expect(getPeriodHeaders(sport, competition, count, 4).join(' ')).toBe(headers);
});

/**
 * played(20, 0) makes period 1 with 20 and period 2 with 0.
 */
const played = (...scores: number[]) => ({ periods: scores.map((score, index) => ({ period: index + 1, score })) });
const none = (count: number) => Array<null>(count).fill(null);

it.each([
  ['NCAA Basketball', 2],
  ['NCAA Basketball - Conference Finals', 2],
  ['NCAAB', 2],
  ["NCAA Women's Basketball", 4],
])('has as many columns for %s as headers of its regulation', (competition, count) => {
  // One played period is fewer than any regulation, so the length comes from the competition's
  // format. One header more must then be the first overtime.
  expect(extractPeriodScores(played(40), 'basketball', competition, {})).toHaveLength(count);
  expect(getPeriodHeaders('basketball', competition, count + 1).at(-1)).toBe('OT');
});

// A played 0 stays 0, while a period without a score is null. In baseball, inning 11 widens the
// board to eleven columns: one score and ten nulls.
it.each<[string, LiveScoreEntry, LiveEventData, unknown, unknown]>([
  ['basketball', played(20, 0), {}, [20, 0, null, null], [20]],
  ['basketball', { points: 3 }, {}, undefined, undefined],
  ['icehockey', played(1, 0, 1, 1), {}, [1, 0, 1, 1], [3]],
  ['baseball', { ...played(2), runs: 2, hits: 5 }, { inning: { number: 11 } }, [2, ...none(10)], [2, 5, 0]],
  ['tennis', { setPoints: [{ set: 1, points: 6 }] }, { setsPerMatch: 5, currentSet: 2 }, [6, ...none(4)], ['0']],
  ['tennis', { gamePoints: 15 }, {}, undefined, ['15']],
])('fills the scoreboard of %s from %j', (sport, entry, record, periods, summary) => {
  expect(extractPeriodScores(entry, sport, '', record)).toEqual(periods);
  expect(extractSummaryScores(entry, sport)).toEqual(summary);
});

it('knows a college competition by its name', () => {
  const names = ["NCAA Women's Basketball", 'College Football', 'NBA', undefined];
  expect(names.map(isCollegeSport)).toEqual([true, true, false, false]);
});
