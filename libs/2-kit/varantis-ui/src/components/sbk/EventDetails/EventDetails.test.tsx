/*
 * Checks the event details line by the text it draws, and not by its markup. A table covers live,
 * suspended and final events; separate tests cover the empty case, a live update through `sync`,
 * and the passing of midnight.
 */
import { act, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { EventDetails } from './EventDetails';
import type { EventDetailsData } from './types';

/**
 * Joins the children of all texts that aren't empty, in drawing order, so one string checks both
 * wording and order.
 */
const line = () =>
  screen
    .queryAllByText(/./)
    .map((text) => text.props.children)
    .join(' | ');

const live = { isLive: true, away: { team: 'Denver Altitude' }, home: { team: 'Miami Riptide' } };
/**
 * The women's mark is written in both cases here, and the lines are expected to show "(W)" for
 * either.
 */
const women = { isLive: true, away: { team: 'Denver Altitude (W)' }, home: { team: 'Miami Riptide (w)' } };

// Each row pairs an event with its line. `Unknown (` would be an invalid pattern if it went into a
// regular expression unescaped, so that row checks that such a name comes through unchanged.
it.each<[EventDetailsData, string]>([
  [{ ...live, gameState: 'Top 7th', batterCount: { balls: 2, strikes: 1 }, outs: 0 }, 'Live | Top 7th | 2-1 | 0 Outs'],
  [{ ...live, batterCount: '3-2', outs: 1 }, 'Live | 3-2 | 1 Out'],
  [{ ...live, redZone: 'Miami Riptide 12', yardLine: 'Miami Riptide 12' }, 'Live | MIA 12'],
  [{ ...live, league: 'nfl', redZone: true, yardLine: 'denver 4' }, 'Live | DEN 4'],
  [{ ...women, lastScore: 'Miami Riptide lead Denver Altitude' }, 'Live | MIA (W) lead DEN (W)'],
  [{ ...live, home: { team: 'Unknown (' }, yardLine: 'Unknown ( 30' }, 'Live | Unknown ( 30'],
  [{ ...live, gameState: 'HALFTIME', downAndDistance: '1st & 10' }, 'Live | HALFTIME'],
  [{ ...live, tennisSet: 2, tennisGame: 5, isSuspended: true }, 'Suspended | Set 2 | Game 5'],
  [{ startTime: '2026-01-01T10:00:00Z', gameState: 'Final', outs: 2 }, 'Final'],
])('reads %j as "%s"', (event, text) => {
  render(<EventDetails {...event} />);
  expect(line()).toBe(text);
});

// An empty start time has to count as none, leaving no empty box behind.
it('draws nothing when there is nothing to tell', () => {
  render(<EventDetails startTime="" isLive={false} hasSGP={false} />);
  expect(screen.toJSON()).toBeNull();
});

it('turns from the start time to the clock when play begins', () => {
  const sync = observable<EventDetailsData>({});
  // `setHours` works in local time, so the expected 9:05 PM holds in any time zone.
  render(<EventDetails startTime={new Date(new Date().setHours(21, 5)).toISOString()} sync={sync} />);
  expect(line()).toMatch(/^Today \| 9:05\sPM$/);
  act(() => sync.set({ isLive: true, gameState: 'Q1', gameTime: '12:00' }));
  expect(line()).toBe('Live | Q1 | 12:00');
});

it('calls tomorrow today once it has come, also on a page that stays open', () => {
  jest.setSystemTime(new Date(2026, 4, 8, 22));
  render(<EventDetails startTime={new Date(2026, 4, 9, 19, 5).toISOString()} />);
  expect(line()).toBe('Tomorrow | 7:05 PM');
  // Two hours and one minute after 22:00 it is 00:01 of the next day. No props change, so the new
  // word has to come from the component's own timer.
  act(() => jest.advanceTimersByTime(2 * 3_600_000 + 60_000));
  expect(line()).toBe('Today | 7:05 PM');
});
