/*
 * Tests the box score container with a fake live-score stream and a controlled clock. Rendering
 * subscribes to the event's topic, the replaced `subscribe` stores the handler in `followed`, and
 * `push` feeds messages to it as the stream would. The tests then compare the accessible label and
 * the calls of `onLoad`. A test has to let time pass after rendering and before its first push,
 * because the handler isn't registered until then.
 */
import { act, render, screen } from '@testing-library/react-native';
import { getStreamManager, type StreamHandler, SyncPauseContext } from '@varantis/core-data-stream';
import { LIVESCORES_DIFFUSION_MANAGER, livescoresDiffusionState$ } from '@varantis/core-data-stream/sportsbook';
import { monitoring } from '@varantis/core-monitoring';
import { observable } from '@varantis/state';
import { BoxScoreContainer, type BoxScoreContainerProps } from './BoxScoreContainer';

// Each flag answers with the default that its caller passes in, so the tests run with the defaults
// in the code.
jest.mock('@varantis/feature-flags', () => ({ useFlag: (_key: string, value: boolean) => ({ value }) }));

/**
 * Holds the current subscriptions by topic; an entry goes when its unsubscribe function is called,
 * so the size shows whether anything is still followed.
 */
const followed = new Map<string, StreamHandler>();
/**
 * Needs Jest's fake timers. The async variant also lets pending promises settle between timers,
 * which the async `subscribe` relies on.
 */
const pass = (ms = 10) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * The subscription's key starts with "?", while the topic handed to the handler doesn't. The `!`
 * makes a push without a subscription throw.
 */
const push = (message: unknown) => act(() => followed.get('?livescores/e1')!('livescores/e1', message));
const isPaused$ = observable(false);
const onLoad = jest.fn();

const event = { id: 'e1', name: '|Summit| at |Harbor|', sportId: 'basketball', started: true };
const scores = [
  { team: 'Harbor', points: 58 },
  { team: 'Summit', points: 61, possession: true },
];
/**
 * Summit comes first, as in the event's name, although `scores` lists Harbor first: this shows
 * that scores are matched by team and not by position.
 */
const LABEL = 'Live: Summit 61, Harbor 58. Possession: Summit. Q3. Tap to view event.';

const page = (props: Partial<BoxScoreContainerProps> = {}) => (
  <SyncPauseContext value={isPaused$}>
    <BoxScoreContainer event={event} onLoad={onLoad} disablePagination {...props} />
  </SyncPauseContext>
);

// The map, the mock and the observables are shared by all tests, so each test starts from reset
// ones.
beforeEach(() => {
  followed.clear();
  onLoad.mockClear();
  isPaused$.set(false);
  livescoresDiffusionState$.isConnected.set(true);
  jest.spyOn(getStreamManager(LIVESCORES_DIFFUSION_MANAGER), 'subscribe').mockImplementation(async (topic, handler) => {
    followed.set(String(topic), handler);
    return () => void followed.delete(String(topic));
  });
});

it('shows each score beside its team, and keeps it unsubscribed while the page is covered', async () => {
  render(page());
  await pass();
  push({ period: 3, scores });
  // A period that isn't a number must not disturb the score on show: the label below still says
  // Q3.
  push({ period: 'soon' });
  expect(screen.getByLabelText(LABEL)).toBeTruthy();

  act(() => isPaused$.set(true));
  await pass(5000);
  expect(followed.size).toBe(0);
  expect(screen.getByLabelText(LABEL)).toBeTruthy();
  expect(onLoad.mock.calls).toEqual([[true]]);

  // The container uses the event's id as its `key`, so a new id remounts it and the old event's 61
  // can't linger.
  screen.rerender(page({ event: { ...event, id: 'e2' } }));
  expect(screen.queryByText('61')).toBeNull();
});

it('gives up waiting for a score without claiming nil-nil, and still takes a late one', async () => {
  render(page());
  // Matches `FIRST_SCORE_WAIT_MS` in the container; a longer wait there needs a longer one here.
  await pass(10_000);
  expect(onLoad.mock.calls).toEqual([[false]]);
  expect(screen.getByLabelText('Live: Summit, Harbor. Tap to view event.')).toBeTruthy();
  push({ period: 3, scores });
  expect(onLoad).toHaveBeenLastCalledWith(true);
});

it('turns to the periods once there are some', async () => {
  render(page({ disablePagination: false }));
  await pass();
  const turn = () => screen.queryByRole('button', { name: 'Page 2 of 2' });
  expect(turn()).toBeNull();
  // Gives each side one period, which supplies the period headers that the container requires
  // before it allows a second page.
  push({ period: 1, scores: scores.map((entry) => ({ ...entry, periods: [{ period: 1, score: entry.points }] })) });
  expect(turn()).toBeTruthy();
});

it('reports the scoreboard as rendered once, when its first score is there', async () => {
  const capture = jest.spyOn(monitoring, 'captureUserEvent');
  // The container also sends 'scoreboard.load' through the same function, so the calls are
  // filtered by metric before they are counted.
  const renders = () => capture.mock.calls.filter(([{ metric }]) => metric === 'scoreboard_render');
  render(page({ trackScoreboardTiming: true }));
  await pass();
  expect(renders()).toHaveLength(0);
  push({ period: 3, scores });
  push({ period: 4, scores });
  expect(renders()).toHaveLength(1);
});

// None of these events has started, so there is no score to wait for and `onLoad` is called on
// mount, without any time passing.
it.each<[string, Partial<BoxScoreContainerProps>, boolean]>([
  ['a match to come', { event: { ...event, started: false } }, true],
  [
    'a match to come where only live ones show',
    { event: { ...event, started: false }, displayOnlyWhenLive: true },
    false,
  ],
  ['an event without two sides', { event: { ...event, name: 'Season winner', started: false } }, false],
])('tells at once whether %s has a box score', (_what, props, isShown) => {
  render(page(props));
  expect(onLoad.mock.calls).toEqual([[isShown]]);
  expect(screen.toJSON() !== null).toBe(isShown);
});
