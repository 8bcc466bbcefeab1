/*
 * Holds each run open until a test settles it through `answer` or `refuse`, so that presses,
 * waiting and departures can be placed in between. `press` starts a run and returns a mock that
 * receives its outcome. `pass` then moves the fake clock and lets the settled promises reach that
 * mock.
 */
import { act, renderHook } from '@testing-library/react-native';
import { playerScope } from './playerScope';
import { useOneRun } from './useOneRun';

/**
 * Both are replaced at each call of the action, so they settle the latest run only.
 */
let answer: (text: string) => void;
let refuse: (error: unknown) => void;
const action = jest.fn(
  (_what: string) =>
    new Promise<string>((resolve, reject) => {
      answer = resolve;
      refuse = reject;
    }),
);
const show = () => renderHook(() => useOneRun(action));
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => action.mockClear());

/** Presses the control, and hands over how the run ends. */
function press(view: ReturnType<typeof show>, what: string) {
  const end = jest.fn();
  act(() => void view.result.current.run(what).then(end));
  return end;
}

it('runs once for two presses, and again after a refusal', async () => {
  const view = show();
  const first = press(view, 'first');
  expect(press(view, 'second')).not.toHaveBeenCalled();
  expect(view.result.current).toMatchObject({ isRunning: true, isLate: false });
  // Exactly `LATE_MS`: the run turns late but still holds the control.
  await pass(10_000);
  expect(view.result.current).toMatchObject({ isRunning: true, isLate: true });
  refuse('no');
  await pass(0);
  expect(first).toHaveBeenCalledWith({ failed: 'no' });
  expect(view.result.current).toMatchObject({ isRunning: false, isLate: false, hasFailed: true });

  const again = press(view, 'again');
  answer('yes');
  await pass(0);
  expect(again).toHaveBeenCalledWith({ done: 'yes' });
  expect(view.result.current.hasFailed).toBe(false);
  // `second` is absent: `run` returned before it called the action.
  expect(action.mock.calls).toEqual([['first'], ['again']]);
});

it.each([
  ['the view is gone', ({ unmount }: ReturnType<typeof show>) => unmount()],
  ['another player came', () => act(() => playerScope.change())],
  ['nobody waits for it any more', ({ result }: ReturnType<typeof show>) => act(() => result.current.letGo())],
])('a run that ends when %s moves nobody', async (_when, leave) => {
  const view = show();
  const end = press(view, 'any');
  leave(view);
  answer('late');
  await pass(0);
  // The promise still settles, with undefined, so whoever awaits it doesn't hang.
  expect(end).toHaveBeenCalledWith(undefined);
});

it('the next player finds the control free', () => {
  const view = show();
  press(view, 'any');
  // The reset frees the control although the action hasn't answered.
  act(() => playerScope.change());
  expect(view.result.current.isRunning).toBe(false);
});
