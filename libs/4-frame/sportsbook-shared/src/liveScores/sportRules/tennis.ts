/*
 * Tells a match by its sets, which stand where other sports have periods. The columns come from a
 * side's `setPoints` and the summary from its points in the game.
 */
import type { SportRules } from './types';

export const tennis: SportRules = {
  period: ({ currentSet }) => currentSet,
  regulation: (_competitionName, record) => record?.setsPerMatch ?? 3,
  header: String,
  label: null,
  clock({ currentSet, currentGame }) {
    const parts = [currentSet && `Set ${currentSet}`, currentGame && `Game ${currentGame}`];
    // Set 2 without a game gives "Set 2"; with neither, the empty text becomes undefined.
    return parts.filter(Boolean).join(' | ') || undefined;
  },
  hasGameTime: false,
  score: ({ matchPoints = 0, setPoints, gamePoints = '0' }) => ({
    set: matchPoints,
    game: setPoints?.at(-1)?.points ?? 0,
    points: gamePoints,
  }),
  periodScores(entry, record) {
    const sets = entry?.setPoints ?? [];
    // A set has its column before its first score: current set 3 with two entries gives 3, and
    // `scoreIn(3)` is undefined.
    const reached = Math.max(record?.currentSet ?? 0, sets.length);
    return reached === 0 ? undefined : { reached, scoreIn: (wanted) => sets.find(({ set }) => set === wanted)?.points };
  },
  summary: ({ gamePoints = 0 }) => [String(gamePoints)],
  play: ({ currentGame, currentSet, suspended }) => ({
    tennisGame: currentGame,
    tennisSet: currentSet,
    ...(suspended && { isSuspended: true }),
  }),
  pagedHeight: null,
  // No line, but a second page with its dots.
  cardHeight: 126,
};
