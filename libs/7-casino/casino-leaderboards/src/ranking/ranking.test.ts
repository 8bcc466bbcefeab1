/*
 * Checks the rules behind the ranking without drawing a list: names, divider lines, the place of
 * the player's row, ordinals, the jump button and the remembered rank. Most cases are tables of
 * input and expected result. The last test works on real storage calls, where each visit depends
 * on what the one before it wrote.
 */
import { renderHook } from '@testing-library/react-native';
import { playerScope } from '@varantis/platform';

import type { BoardEntry } from '../api/records';
import { createDisplayName, formatMaskedName } from '../shared/names';
import { useJumpButton } from './jump';
import { createRankStorage, rememberRank } from './lastRanks';
import { ordinalSuffix, resolveMyRankPlacement, resolveUnifiedRowLayout, toMyRank } from './rules';

const entry = (rank: number): BoardEntry => ({ rank, userName: 'Mary S', score: 9 });

// Columns are the full name, what its owner sees and what others see. A name that is masked
// already has to come through both functions unchanged.
it.each([
  ['Mary Ann Smith', 'Mary S.', '***** S.'],
  ['Cher', 'Cher', '***** .'],
  ['***** S.', '***** S.', '***** S.'],
  ['  ', '', '***** .'],
])('shows %p to themselves as %p and to others as %p', (name, own, masked) => {
  expect([createDisplayName(name), formatMaskedName(name)]).toEqual([own, masked]);
});

/**
 * Writes a table of ten rows as text, one field per rank: "-" for a line above, "me" for the
 * player's row, "_" for the closing line.
 */
const lines = (ownRank: number | null, isInline: boolean) =>
  Array.from({ length: 10 }, (_, index) => {
    const myRank = ownRank && toMyRank(entry(ownRank));
    const row = resolveUnifiedRowLayout(index + 1, 10, myRank || null, isInline);
    return `${row.showDividerAbove ? '-' : ' '}${row.isMine ? 'me' : ''}${row.showClosingDivider ? '_' : ''}`;
  }).join('|');

// At rank 25 the player isn't in the table, so inline it has no closing line. When not inline,
// rank 4 counts for nothing and rank 5 keeps its divider.
it.each([
  [4, true, ' | | | me| |-|-|-|-|-_'],
  [10, true, ' | | | |-|-|-|-|-| me'],
  [25, true, ' | | | |-|-|-|-|-|-'],
  [4, false, ' | | | |-|-|-|-|-|-_'],
])('draws the lines of a table with the player at rank %p, inline %p', (ownRank, isInline, expected) => {
  expect(lines(ownRank, isInline)).toBe(expected);
});

it('keeps the player in the table up to rank 10', () => {
  expect([10, 11].map((rank) => resolveMyRankPlacement(toMyRank(entry(rank))))).toEqual(['inTable', 'pinned']);
  // 113 is a teen by its last two digits and takes "th", while 102 goes by its 2.
  expect([1, 2, 3, 4, 11, 12, 13, 21, 102, 113].map((rank) => `${rank}${ordinalSuffix(rank)}`).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 12th 13th 21st 102nd 113th',
  );
});

// `start` and `end` are list indexes, to which `offset` is added: 40 to 55 with offset 1 shows
// ranks 41 to 56, so rank 50 is in view. Rank 0 stands for no player.
it.each<[{ rank: number; start: number; end: number; offset: number; isScrolling?: boolean }, string]>([
  [{ rank: 50, start: 0, end: 9, offset: 1 }, 'player'],
  [{ rank: 50, start: 40, end: 55, offset: 1 }, 'top'],
  [{ rank: 4, start: 0, end: 9, offset: 11 }, 'none'],
  [{ rank: 4, start: 3, end: 12, offset: 11 }, 'top'],
  [{ rank: 0, start: 0, end: 9, offset: 1 }, 'top'],
  [{ rank: 50, start: 0, end: 0, offset: 1 }, 'none'],
  [{ rank: 50, start: 0, end: 9, offset: 1, isScrolling: true }, 'none'],
])('with %j the list offers to jump to: %s', ({ rank, start, end, offset, isScrolling = false }, state) => {
  const situation = { visibleRange: { start, end }, isScrolling, rankOffset: offset, hasEntries: true };
  const { result } = renderHook(() => useJumpButton({ ...situation, myRank: rank ? toMyRank(entry(rank)) : null }));
  expect(result.current).toBe(state);
});

it('remembers where a player stood, for them alone', async () => {
  const storage = createRankStorage();
  const visit = (rank: number, playerId = '1') => rememberRank(storage, { playerId, boardId: '14', rank });
  // Each visit returns the rank stored before it, so the 25 is first seen on the third.
  expect([await visit(40), await visit(25), await visit(25)]).toEqual([null, 40, 25]);
  expect(await visit(3, '2')).toBeNull();
  playerScope.change();
  // The visit before stored rank 3 for this same player, so null here means that the change of
  // player has cleared it.
  expect(await visit(3, '2')).toBeNull();
});
