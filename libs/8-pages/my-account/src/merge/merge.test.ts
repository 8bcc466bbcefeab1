/*
 * Checks which confirmations the derived flow asks for, and how lists of universes are written
 * out.
 */
import { deriveMergeFlow } from './deriveMergeFlow';
import { formatMultiverseBadge, formatMultiverseDisplayNames } from './universes';

/**
 * The player's own account in each case below. The matches sit in "bq-pa" by default, so the
 * expected universes are the same for all rows.
 */
const target = { globalId: 'g1', universes: ['bq-nj'], email: 'Ann@b.test', phone: '6015550101' };
const match = (globalId: string, email: string | null, phone: string | null, universes = ['bq-pa']) => ({
  globalId,
  universes,
  mismatchingFields: { email, phone },
});

// Each row holds a name, the matches, the expected email and phone flags, and the button title. In
// the second row two matches share the number "7": with the player's own that makes two options,
// so the phone is asked once.
it.each([
  ['letter case alone', [match('g2', 'ann@B.test', null)], false, false, 'Merge Accounts'],
  ['one other number, twice', [match('g2', null, '7'), match('g3', null, '7')], false, true, 'Confirm Phone'],
  ['both', [match('g2', 'x@b.test', '7')], true, true, 'Confirm Email & Phone'],
])('asks for what differs: %s', (_name, targetMatches, email, phone, ctaTitle) => {
  expect(deriveMergeFlow({ matchTarget: target, targetMatches })).toMatchObject({
    requiresEmailConfirm: email,
    requiresPhoneConfirm: phone,
    ctaTitle,
    globalIds: ['g1', ...targetMatches.map(({ globalId }) => globalId)],
    allUniverses: ['bq-nj', 'bq-pa'],
  });
});

// Takes the first 0, 1, 2 and 3 names, to cover the empty list, a single name, the plain "and",
// and the comma before "and".
it('names states in running text', () => {
  const names = ['bq-nj', 'bq-pa', 'bq-ca-on'];
  expect([0, 1, 2, 3].map((count) => formatMultiverseDisplayNames(names.slice(0, count)))).toEqual([
    '',
    'New Jersey',
    'New Jersey and Pennsylvania',
    'New Jersey, Pennsylvania, and CA-ON',
  ]);
  expect(formatMultiverseBadge(names)).toBe('NJ · PA · CA-ON');
});
