/*
 * Turns a table's raw schedule and bet limits into the short texts that the views show. Clock
 * times go from UTC to the device's own time, and amounts get a currency symbol and, where needed,
 * cents.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';

import type { LiveDealerGame } from './liveGames';

type Schedule = LiveDealerGame['operationSchedules'];

/** "14:30" in UTC is "9:30am" on a device five hours behind, by the offset of today. */
export function convertUTCTimeToLocal12h(time: string): string {
  // The defaults cover a missing part: "14" is read as 14:00.
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const local = new Date(platformNow());
  local.setUTCHours(hour, minute, 0, 0);
  const hours = local.getHours();
  const minutes = local.getMinutes();
  const tail = minutes === 0 ? '' : `:${String(minutes).padStart(2, '0')}`;
  // Hours 0 and 12 both leave 0 after the division, which is written as 12: 00:05 is "12:05am" and
  // 12:00 is "12pm".
  return `${hours % 12 || 12}${tail}${hours < 12 ? 'am' : 'pm'}`;
}

/**
 * Gives null for a round-the-clock table and wherever the window or its edge is absent. The views
 * then leave the time out. For 'Schedule' only the current window is read.
 */
function scheduledTime({ type, value }: Schedule, edge: 'startTime' | 'endTime'): string | null {
  const time = type === 'Bounded' ? value?.[edge] : type === 'Schedule' ? value?.current?.[edge] : undefined;
  return time ? convertUTCTimeToLocal12h(time) : null;
}

export const getLiveDealerStartTime = (schedule: Schedule): string | null => scheduledTime(schedule, 'startTime');
export const getLiveDealerEndTime = (schedule: Schedule): string | null => scheduledTime(schedule, 'endTime');

/** "$5" and "$5000", "$0.50" and "$2500.75". */
export function constructLiveDealerMinMaxValues({ betLimits }: Pick<LiveDealerGame, 'betLimits'>) {
  // The studio means the player's own dollars.
  const symbol = betLimits.symbol === '$' ? dollarSign() : betLimits.symbol;
  // NaN is caught first, because toFixed would write it out as "NaN".
  const write = (amount: number) => {
    if (Number.isNaN(amount)) return `${symbol}0`;
    return `${symbol}${Number.isInteger(amount) ? amount : amount.toFixed(2)}`;
  };
  return { min: write(betLimits.min), max: write(betLimits.max) };
}

/** "$10.00" from the casino's content reads like a table's own "$10". */
export const normalizeCCSCurrencyString = (text: string): string => text.replace(/\.00$/, '');
