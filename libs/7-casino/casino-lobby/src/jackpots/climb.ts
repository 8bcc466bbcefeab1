import { formatCurrency } from '@varantis/core-jurisdiction';

/** How an amount climbs between two answers of the service. All amounts are in dollars. */

export const DEFAULT_TICKER_INTERVAL_MS = 1000;
export const MIN_INCREMENT_AMOUNT = 0.01;

const EARLIEST_STEP_MS = 2000;
const LATEST_STEP_MS = 7000;
/** In this time an amount would cover most of its way. */
const CLIMB_SECONDS = 600;
/** An amount that has waited at its target for a quarter of an hour must not leap to the next one. */
const LONGEST_STEP_SECONDS = 10;

/** A little below the amount, so that there is something left to climb until the next answer. */
export const calculateInitialDisplayValue = (targetValue: number, random: () => number): number =>
  targetValue * (1 - 0.0004 * (1 + random()));

export const generateNextTickAt = (now: number, random: () => number): number =>
  now + EARLIEST_STEP_MS + random() * (LATEST_STEP_MS - EARLIEST_STEP_MS);

export function calculateIncrementAmount(
  displayValue: number,
  targetValue: number,
  elapsedSeconds: number,
  minIncrementAmount: number,
): number {
  const share = Math.min(elapsedSeconds, LONGEST_STEP_SECONDS) / CLIMB_SECONDS;
  return Math.max((targetValue - displayValue) * share, minIncrementAmount);
}

/** The amount as it is read, or nothing when there is none to show. */
export const formatJackpotValue = (value?: number | null): string =>
  value && Number.isFinite(value) && value > 0 ? formatCurrency(value) : '';
