/*
 * Checks how pages that were fetched at different times are merged into one ranking.
 */
import type { BoardEntry } from '../api/records';
import { rankingOf } from './useStandings';

const entry = (rank: number, userName: string, score: number): BoardEntry => ({ rank, userName, score });

const page = (dataUpdatedAt: number, rangeScores: BoardEntry[], currentScore?: BoardEntry) => ({
  data: { topScores: [], rangeScores, totalCount: 60, currentScore },
  dataUpdatedAt,
  isPending: false,
  isError: false,
});

it('gives the player their own points where an older page has somebody else at their rank', () => {
  const mine = entry(51, 'Me', 90);
  // The page stamped 3 is the newest but names no own entry, so the one stamped 2 decides: 90
  // points at rank 51.
  const { own, entries } = rankingOf([
    page(2, [entry(1, 'Ace', 900)], mine),
    page(1, [entry(51, 'Bella', 80)], entry(55, 'Me', 10)),
    page(3, []),
  ]);
  expect([own, entries[51], entries[1]?.userName]).toEqual([mine, mine, 'Ace']);
});
