/*
 * Checks the rules for badges, locks and remaining time in tables, then one running countdown and
 * one card with its buttons. The tables hand plain values to the functions; the last two tests
 * render, and watch what time or a press brings about.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { getLeaderboardBadgeProps, getLockedMessage, getTierProgressPercent, isTierLocked } from './boards';
import { LeaderboardCardUnifiedView } from './LeaderboardCardUnifiedView';
import { formatCountdown, getTimeRemaining, useCountdown } from './time';

/**
 * Only the fields that each board here needs. Tests spread it and add what they are about.
 */
const board = { id: 12, name: 'Reef Royale', status: 'OPEN' };

// The rows fix an order of precedence: having joined beats the tier, and a known tier beats the
// event type. An unknown tier is passed over, and the event type counts only with a picture, in
// either case of letters.
it.each([
  [{ status: 'ACTIVATED', targetTier: 'ZNT' }, { text: 'OPTED IN' }],
  [
    { status: 'OPEN', targetTier: 'VRL' },
    { type: 'rewards', tier: 'virelle' },
  ],
  [{ status: 'OPEN', targetTier: 'XYZ', tileImageUrl: 'a.png', eventType: 'STAKE' }, { text: 'CLASSIC' }],
  [{ status: 'OPEN', tileImageUrl: 'a.png', eventType: 'win' }, { text: 'WIN' }],
  [{ status: 'OPEN', eventType: 'STAKE' }, undefined],
])('a board with %j has the badge %j', (fields, badge) => {
  // `toMatchObject` compares just the fields named in the row, so a badge may carry more. No badge
  // at all needs a check of its own.
  if (badge) expect(getLeaderboardBadgeProps(fields)).toMatchObject(badge);
  else expect(getLeaderboardBadgeProps(fields)).toBeUndefined();
});

// 1200 of 5000 is 24 percent, and 6000 of 5000 stops at 100. A tier without figures stays locked
// at 0; with 0 needed it is open, and the percent is 0 rather than the result of a division by
// zero.
it.each([
  [{ targetTier: 'PLT', currentCredits: 1200, creditsNeeded: 5000 }, true, 24],
  [{ targetTier: 'PLT', currentCredits: 6000, creditsNeeded: 5000 }, false, 100],
  [{ targetTier: 'PLT' }, true, 0],
  [{ targetTier: 'ZNT' }, true, 0],
  [{ targetTier: 'ZNT', currentCredits: 150_000, creditsNeeded: 150_000 }, false, 100],
  [{ targetTier: 'GLD', currentCredits: 0, creditsNeeded: 0 }, false, 0],
  [{}, false, 0],
])('%j keeps the player out: %p', (fields: Partial<Parameters<typeof isTierLocked>[0]>, isLocked, percent) => {
  expect(isTierLocked({ ...board, ...fields })).toBe(isLocked);
  expect(getTierProgressPercent(fields.currentCredits, fields.creditsNeeded)).toBe(percent);
});

// The credits appear only where earning them is the way in. An unknown code is shown as it is, in
// capitals.
it('tells what a tier takes', () => {
  expect(['VRL', 'GLD', 'ZNT', 'xyz'].map((code) => getLockedMessage(code, 1500))).toEqual([
    'EARN 1500 TIER CREDITS TO REACH VIRELLE',
    'LOCKED TO GOLD TIER',
    'LOCKED TO ZENITH CREST TIER — INVITE ONLY',
    'EARN 1500 TIER CREDITS TO REACH XYZ',
  ]);
});

const NOW = Date.parse('2026-05-04T12:00:00Z');
const SECOND = 1000;
const DAY = 86_400 * SECOND;
/**
 * Compares with `undefined` instead of testing for truth, because 0 is a real case: a board that
 * ends this very moment.
 */
const at = (ms?: number) => (ms === undefined ? undefined : new Date(NOW + ms).toISOString());

// From one day up, the smaller units are dropped; below that the clock shows. A start in the past
// changes nothing, while one 2 days ahead of an end in 5 leaves 3.
it.each([
  [DAY + 3 * 3600 * SECOND, undefined, '1 day'],
  [2 * DAY + SECOND, undefined, '2 days'],
  [DAY - SECOND, undefined, '23:59:59'],
  [SECOND, undefined, '00:00:01'],
  [0, undefined, 'Ended'],
  [undefined, undefined, 'Ended'],
  // It has yet to begin, and shows its whole length.
  [5 * DAY, 2 * DAY, '3 days'],
  [5 * DAY, -2 * DAY, '5 days'],
])('a board that ends in %p ms and starts in %p has this left: %s', (end, start, text) => {
  expect(formatCountdown(getTimeRemaining(at(end), { now: NOW, startAt: at(start) }))).toBe(text);
});

it('counts down to the end, and then rests', () => {
  // Needs Jest's fake timers to be on, as does the advancing below.
  jest.setSystemTime(NOW);
  const { result } = renderHook(() => useCountdown(at(2 * SECOND)));
  const texts = [0, 1, 2].map((seconds) => {
    // The first pass advances by 0 and reads the untouched clock; the two after it move on one
    // second each.
    act(() => jest.advanceTimersByTime(seconds && SECOND));
    return result.current.display;
  });
  expect(texts).toEqual(['00:00:02', '00:00:01', 'Ended']);
  // No timer may be left once the end is reached.
  expect(jest.getTimerCount()).toBe(0);
});

it('a card opens its board, and its buttons do what they say', () => {
  const calls: string[] = [];
  // Records the text a handler is given, or else the handler's own name. That is why 'select'
  // isn't among the expected calls: the card passes the destination, such as 'details'.
  const call = (name: string) => (detail?: string) => void calls.push(typeof detail === 'string' ? detail : name);
  const draw = (fields: object) => (
    <LeaderboardCardUnifiedView
      board={{ ...board, ...fields }}
      isOptInPending={false}
      onSelectBoard={call('select')}
      onOpenTier={call('tier')}
      onOptIn={call('join')}
      onCtaPress={call('play')}
    />
  );
  // A plain string has to match the whole name, so 'Reef Royale' finds the card and not 'Opt In -
  // Reef Royale'.
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  // One mounted card is given new boards, so the presses also show that its handlers follow the
  // board's status.
  const { rerender } = render(draw({}));
  press('Reef Royale');
  press('Opt In - Reef Royale');
  rerender(draw({ status: 'ACTIVATED' }));
  press('Reef Royale');
  press('Play - Reef Royale');
  rerender(draw({ status: 'COMPLETED' }));
  press('Reef Royale');
  rerender(draw({ targetTier: 'DIA' }));
  press('Diamond Tier Required - Reef Royale');
  expect(calls).toEqual(['details', 'join', 'competition', 'play', 'completed', 'tier']);
});
