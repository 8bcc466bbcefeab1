import { readTypedAmount } from '@varantis/platform';

import { amountText, dollarsToPennies, parseAmount, penniesToDollars, roundToCents } from './money';

/** One press on a keypad. */
export type NumpadInputEvent =
  | { type: 'digit'; value: number }
  | { type: 'period' }
  | { type: 'delete' }
  /** A quick amount in dollars. */
  | { type: 'dollar'; value: number };

const MAX_INTEGER_DIGITS = 7;
const MAX_DECIMALS = 2;

/** The whole return in dollars, stake included. */
export function calculatePayout(stake: number, decimal: number, lines: number): number {
  const payout = stake * decimal * lines;
  return stake > 0 && decimal > 0 && lines > 0 && Number.isFinite(payout) ? roundToCents(payout) : 0;
}

/** What is won: the return without the stakes of all lines. */
export function calculateWin(stake: number, decimal: number, lines: number): number {
  const payout = calculatePayout(stake, decimal, lines);
  return Math.max(0, roundToCents(payout - stake * lines));
}

export function deriveWagerFromWin(win: number, decimal: number, lines: number): number {
  const wager = win / ((decimal - 1) * lines);
  return win > 0 && decimal > 1 && lines > 0 && Number.isFinite(wager) ? roundToCents(wager) : 0;
}

/**
 * An amount's text after a key: the one rule of all keypads. At most seven digits before the point and
 * two after it; a key that would break this does nothing.
 */
export function applyAmountKey(entered: string, input: NumpadInputEvent): string {
  const text = entered.includes(',') ? readTypedAmount(entered).amount : entered;
  switch (input.type) {
    case 'period':
      if (text.includes('.')) return text;
      return `${text || '0'}.`;
    case 'delete': {
      const shorter = text.slice(0, -1);
      return shorter === '0' ? '' : shorter;
    }
    case 'dollar': {
      // In cents: 0.56 + 5 is 5.5600000000000005 in dollars.
      const cents = dollarsToPennies(parseAmount(text)) + dollarsToPennies(input.value);
      return cents > 0 ? String(penniesToDollars(cents)) : '';
    }
    case 'digit': {
      const [integer = '', decimals] = text.split('.');
      if (decimals !== undefined) return decimals.length < MAX_DECIMALS ? `${text}${input.value}` : text;
      if (integer === '0') return String(input.value);
      return integer.length < MAX_INTEGER_DIGITS ? `${text}${input.value}` : text;
    }
  }
}

/**
 * What a field keeps of a text that was typed or pasted, by the same rule as the keypads. The player's comma stays
 * until the next digits decide whether it is the decimal point.
 */
export function cleanAmountText(typed: string): string {
  const [, whole = '', mark = '', cents = ''] = /^(\d*)([.,]?)(\d*)$/.exec(readTypedAmount(typed).text) ?? [];
  const digits = whole.replace(/^0+(?=\d)/, '').slice(0, MAX_INTEGER_DIGITS);
  return mark ? `${digits || '0'}${mark}${cents}` : digits;
}

/** A free bet's returns come without its stake, those of a cash bet with it. */
export function computeWinFromPotentialReturns(
  returnsCents: number,
  stake: number,
  lines: number,
  isFreebet: boolean,
): number {
  const returns = penniesToDollars(returnsCents);
  return isFreebet ? returns : Math.max(0, roundToCents(returns - stake * lines));
}
