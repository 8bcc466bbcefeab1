/*
 * Pins down how provider tags are matched, whatever their case and surrounding text, and which
 * bodies count as a provider's refusal.
 */
import { hasNonGeniusStreamProvider } from './providers';
import { StreamingErrorResponseSchema } from './schemas';

it.each([
  ['X_Bet_Radar', true],
  ['IMG', true],
  ['GENIUS', false],
  [undefined, false],
])('a stream of %s comes from another provider than Genius: %s', (tag, expected) =>
  expect(hasNonGeniusStreamProvider(tag)).toBe(expected),
);

it('reads a refusal with or without its code, and nothing else as one', () => {
  // The third body fails because its message is a number, the fourth because it is no object.
  const refusals = [{ ErrorMessage: 'No' }, { ErrorMessage: 'No', ErrorCode: '7' }, { ErrorMessage: 7 }, 'No'];
  expect(refusals.map((body) => StreamingErrorResponseSchema.safeParse(body).success)).toEqual([
    true,
    true,
    false,
    false,
  ]);
});
