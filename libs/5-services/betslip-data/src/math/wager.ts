import { dollarSign } from '@varantis/core-jurisdiction';
import { readTypedAmount } from '@varantis/platform';
import { getDecimalOdds, type Odds } from '@varantis/ui/sbk/Odds';

import type { WAGER_TYPE_VALUES } from '../api/values';
import { amountText, dollarsToPennies, parseAmount, penniesToDollars, roundToCents } from './money';

type WagerField = 'wager' | 'toWin';

/** One press on a keypad. */
export type NumpadInputEvent =
  | { type: 'digit'; value: number }
  | { type: 'period' }
  | { type: 'delete' }
  /** A quick amount in dollars. */
  | { type: 'dollar'; value: number };

/** In dollars, each optional. */
interface StakeLimits {
  minStake?: number | null;
  maxStake?: number | null;
}

/** Amounts of a bet while they are typed. Here `payout` is the whole return, stake included. */
interface WagerState {
  userEnteredWagerString: string;
  userEnteredWinString: string;
  activeField: WagerField | null;
  wager: number;
  payout: number;
  hasError: boolean;
  errorMessage: string | null;
  /** What the stake is paid with. */
  inputMode: (typeof WAGER_TYPE_VALUES)[number];
  rewardCreditsWager: number;
}

const MAX_INTEGER_DIGITS = 7;
const MAX_DECIMALS = 2;
const MAX_WAGER = 999999999;

export const createInitialWagerState = (): WagerState => ({
  userEnteredWagerString: '',
  userEnteredWinString: '',
  activeField: null,
  wager: 0,
  payout: 0,
  hasError: false,
  errorMessage: null,
  inputMode: 'cash',
  rewardCreditsWager: 0,
});

export const setActiveField = (state: WagerState, activeField: WagerField | null): WagerState => ({
  ...state,
  activeField,
});

export const setInputMode = (state: WagerState, inputMode: WagerState['inputMode']): WagerState => ({
  ...state,
  inputMode,
});

export function resetWagerFields(state: WagerState, persists = false, isForced = false): WagerState {
  if (persists && !isForced) return state;
  const { activeField, inputMode } = state;
  return { ...createInitialWagerState(), activeField, inputMode };
}

/** Whether a stake outlives a change of the selections. */
export function shouldPersistWager(
  switches: { isEnabled: (name: 'persistentWager' | 'bonusPersistence') => boolean },
  bet: {
    isTeaser: boolean;
    isRoundRobin: boolean;
    selectedFreebetToken?: unknown;
    rewardCreditsApplied: number;
    selectedBonus?: { shouldPersist?: boolean } | null;
  },
): boolean {
  if (switches.isEnabled('persistentWager')) {
    return !bet.isTeaser && !bet.isRoundRobin && !bet.selectedFreebetToken && bet.rewardCreditsApplied === 0;
  }
  return bet.selectedBonus?.shouldPersist === true && switches.isEnabled('bonusPersistence');
}

export const isBelowMaxWager = (dollars: number): boolean => dollars < MAX_WAGER;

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
  const digits = whole.slice(0, MAX_INTEGER_DIGITS);
  return mark ? `${digits || '0'}${mark}${cents}` : digits;
}

function checkStakeLimits(
  stake: number,
  limits: StakeLimits | null | undefined,
  symbol = dollarSign(),
): Pick<WagerState, 'hasError' | 'errorMessage'> {
  const { minStake, maxStake } = limits ?? {};
  if (minStake && stake > 0 && stake < minStake) {
    return { hasError: true, errorMessage: `Minimum wager is ${symbol}${minStake.toFixed(2)}` };
  }
  if (maxStake && maxStake > 0 && stake > maxStake) {
    return { hasError: true, errorMessage: `Maximum wager is ${symbol}${maxStake.toFixed(2)}` };
  }
  return { hasError: false, errorMessage: null };
}

interface BonusAdjustment {
  /** What a profit boost adds, in dollars. */
  payoutDelta: number;
}

/**
 * The amounts after a key on the field that is being edited. The other field follows. The betslip's own keys go another
 * way: see `typing` in `store/betslip-actions.ts`.
 */
export function applyWagerInput(
  state: WagerState,
  input: NumpadInputEvent,
  odds: Odds | null | undefined,
  lines = 1,
  limits?: StakeLimits | null,
  bonus?: BonusAdjustment,
  symbol?: string,
): WagerState {
  const decimal = getDecimalOdds(odds);
  const isWin = state.activeField === 'toWin';
  const text = applyAmountKey(isWin ? state.userEnteredWinString : state.userEnteredWagerString, input);
  const wager = isWin ? deriveWagerFromWin(parseAmount(text), decimal, lines) : parseAmount(text);
  const base = calculatePayout(wager, decimal, lines);
  const payout = base > 0 && bonus ? roundToCents(base + Math.max(0, bonus.payoutDelta)) : base;

  return {
    ...state,
    userEnteredWagerString: isWin ? amountText(wager) : text,
    userEnteredWinString: isWin ? text : amountText(roundToCents(payout - wager * lines)),
    wager,
    payout,
    ...checkStakeLimits(wager, limits, symbol),
  };
}

interface StakedModel {
  userEnteredWagerString: string;
  wager: number;
  payout: number;
  odds?: Odds | null;
  numOfLines?: number;
  rewardCreditsStakePerLine: number;
  hasError?: boolean;
  errorMessage?: string | null;
}

export function applyModelWagerInput(
  model: StakedModel,
  input: NumpadInputEvent,
  limits?: StakeLimits | null,
  symbol?: string,
): Pick<WagerState, 'wager' | 'payout' | 'userEnteredWagerString' | 'hasError' | 'errorMessage'> {
  const state: WagerState = {
    ...createInitialWagerState(),
    userEnteredWagerString: model.userEnteredWagerString,
    activeField: 'wager',
    rewardCreditsWager: model.rewardCreditsStakePerLine,
  };
  const { wager, payout, userEnteredWagerString, hasError, errorMessage } = applyWagerInput(
    state,
    input,
    model.odds,
    model.numOfLines,
    limits,
    undefined,
    symbol,
  );
  return { wager, payout, userEnteredWagerString, hasError, errorMessage };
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

/** The payout at another price. Texts and stake stay. */
export function recalculateWithNewOdds(
  state: WagerState,
  odds: Odds,
  lines = 1,
  limits?: StakeLimits | null,
  bonus?: BonusAdjustment,
): WagerState {
  const stake = parseAmount(state.userEnteredWagerString);
  const base = calculatePayout(stake, getDecimalOdds(odds), lines);
  const payout = base > 0 && bonus ? roundToCents(base + Math.max(0, bonus.payoutDelta)) : base;
  return { ...state, payout, ...checkStakeLimits(stake, limits) };
}

/** The whole return of a boosted bet. */
export function adjustedPayoutForSelectedBonus(
  stake: number,
  odds: Odds | null | undefined,
  bonus: { tokenType?: string | null; delta: number } | null | undefined,
  lines = 1,
): number {
  if (!bonus || bonus.tokenType === 'BetReset') return 0;
  const base = calculatePayout(stake, getDecimalOdds(odds), lines);
  return roundToCents(base + base * bonus.delta);
}
