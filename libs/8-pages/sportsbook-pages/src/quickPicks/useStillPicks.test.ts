/*
 * Runs the hook through tables of steps, each giving the incoming picks, the state of the page and
 * the picks expected on show. One hook instance lives through all the steps of a row, so a result
 * depends on the steps before it.
 */
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import { renderHook } from '@testing-library/react-native';
import { useIsFocused } from 'expo-router';
import { useStillPicks } from './useStillPicks';

jest.mock('expo-router', () => ({ useIsFocused: jest.fn(), useNavigation: jest.fn() }));

/**
 * One pick for each character: `ab` gives two open picks, the empty text none. Each call builds a
 * new array, so the hook sees changed picks on every rerender.
 */
const picksOf = (ids: string) => [...ids].map((id) => ({ id, disabled: false }) as QuickPickCard);

type Step = [picks: string, page: 'seen' | 'covered' | 'awaiting', shown: string];

// A closed pick is written in brackets.
test.each<[what: string, steps: Step[]]>([
  [
    'withdrawn and new ones',
    [
      ['ab', 'seen', 'ab'],
      ['cb', 'seen', '(a)bc'],
      ['', 'seen', '(a)(b)(c)'],
      ['b', 'covered', 'b'],
      ['b', 'seen', 'b'],
    ],
  ],
  [
    'late ones',
    [
      ['', 'awaiting', ''],
      ['', 'seen', ''],
      ['a', 'seen', ''],
      ['a', 'covered', 'a'],
    ],
  ],
  [
    'awaited ones',
    [
      ['', 'awaiting', ''],
      ['a', 'seen', 'a'],
    ],
  ],
])('quick picks move nothing in sight: %s', (_, steps) => {
  const isFocused = jest.mocked(useIsFocused).mockReturnValue(true);
  // The first step is rendered here and again in the loop, so its expectation is checked after an
  // update.
  const view = renderHook(
    ({ picks, isAwaited }: { picks: QuickPickCard[]; isAwaited: boolean }) => useStillPicks(picks, isAwaited),
    { initialProps: { picks: picksOf(steps[0]![0]), isAwaited: steps[0]![1] === 'awaiting' } },
  );
  for (const [ids, page, shown] of steps) {
    isFocused.mockReturnValue(page !== 'covered');
    view.rerender({ picks: picksOf(ids), isAwaited: page === 'awaiting' });
    expect(view.result.current.map(({ id, disabled }) => (disabled ? `(${id})` : id)).join('')).toBe(shown);
  }
});
