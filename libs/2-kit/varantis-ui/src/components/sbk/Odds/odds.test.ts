import { act, renderHook } from '@testing-library/react-native';
import { formatOdds } from './formatOdds';
import { parseOdds } from './parseOdds';
import { useOddsState } from './useOddsState';

it.each<[string | number | null, string, number | null]>([
  ['+150', 'american', 2.5],
  ['-110', 'american', 1.91],
  ['-155', 'american', 1.64],
  ['-160', 'american', 1.62],
  ['+1.5', 'american', 1.01],
  ['+0', 'american', Infinity],
  ['-1/2', 'american', NaN],
  ['Evs', 'fractional', 2],
  ['sp', 'SP', 2],
  ['11/8', 'fractional', 2.37],
  ['0.626/1', 'fractional', 1.63],
  ['1.5/2', 'fractional', 1.75],
  ['2.375', 'decimal', 2.375],
  [1.91, 'decimal', 1.91],
  [-110, 'number', 1.9090909090909092],
  [2, 'number', 1.02],
  ['SUSP', 'number', NaN],
  [null, 'number', null],
])('reads %p as %s odds of %p', (text, type, exactOdds) => {
  expect(parseOdds(text)).toMatchObject({ type, exactOdds });
});

const price = { a: -110, d: 1.91, f: '10/11' };

it.each<[Parameters<typeof formatOdds>[0], string | undefined, string | null | undefined]>([
  [price, undefined, '-110'],
  [price, 'decimal', '1.91'],
  [price, 'fraction', '10/11'],
  [price, 'fractional', '-110'],
  [{ a: 100, d: 2 }, 'american', '+100'],
  [{ a: 100, d: 2 }, 'decimal', '2.00'],
  [{ a: 100 }, 'decimal', ''],
  ['150', undefined, '+150'],
  ['SUSP', undefined, 'SUSP'],
  ['', undefined, ''],
  [0, undefined, '0'],
  [null, undefined, null],
  [undefined, undefined, undefined],
])('writes %j in the format %s as %p', (value, format, text) => {
  expect(formatOdds(value, format)).toBe(text);
});

describe('movement', () => {
  const follow = (first: string) =>
    renderHook(
      ({ text, id }: { text: string; id?: string }) => {
        const { exactOdds, type } = parseOdds(text);
        return useOddsState({ odds: exactOdds, oddsType: type, id })[0];
      },
      { initialProps: { text: first } },
    );

  it.each([
    ['-110', '+100', undefined, 'UP'],
    ['5/2', '2/1', undefined, 'DOWN'],
    ['-155', '1.65', undefined, 'EVEN'],
    ['SP', '5/2', undefined, 'EVEN'],
    ['-110', '+100', 'another selection', 'EVEN'],
  ])('from %s to %s (%s) is %s', (from, text, id, direction) => {
    const { result, rerender } = follow(from);
    rerender({ text, id });
    expect(result.current).toBe(direction);
  });

  it('is held anew by each move', () => {
    const { result, rerender } = follow('+100');
    rerender({ text: '+110' });
    act(() => jest.advanceTimersByTime(2000));
    rerender({ text: '+120' });
    act(() => jest.advanceTimersByTime(2199));
    expect(result.current).toBe('UP');
    act(() => jest.advanceTimersByTime(1));
    expect(result.current).toBe('EVEN');
  });
});
