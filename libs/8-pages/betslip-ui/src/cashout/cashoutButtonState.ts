/*
 * Turns a bet's live value, location and cash-out progress into what its button shows, with pure
 * functions that read no store. The hook calls them in a fixed order, since each needs the result
 * before it: resolveCashoutValue chooses the amount, resolveCashoutButtonState the state, and
 * buildCashoutDisplayProps the texts. Amounts are in cents; null means that there is no value,
 * while 0 counts as one.
 */
import { getCashoutMessage, type BetConfigResponse } from '@varantis/betslip-data/bets';
import type { CashOutProgress } from '@varantis/betslip-data/cashout';
import { centsToCurrencyString, currencyOfUniverse } from '@varantis/betslip-data/math';

/**
 * The type of the same name takes its members from these keys. A state added here won't compile
 * until buildCashoutDisplayProps has a text for it.
 */
export const CashOutButtonState = {
  hidden: 'hidden',
  loading: 'loading',
  ready: 'ready',
  updating: 'updating',
  suspended: 'suspended',
  confirmation: 'confirmation',
  cashingOut: 'cashingOut',
  cashedOut: 'cashedOut',
  error: 'error',
} as const;
export type CashOutButtonState = keyof typeof CashOutButtonState;

type GeoStatus = 'idle' | 'checking' | 'in-bounds' | 'out-of-bounds' | 'error';
type Cents = number | null;
type Direction = 'up' | 'down' | null;

export interface ButtonFacts {
  /** What would be paid now. */
  cashoutValue: Cents;
  /** The back-end reports a problem, and there may be a text for it. */
  hasError: boolean;
  /**
   * False for an error whose class has no text of its own; without a value, such an error doesn't
   * lock the button.
   */
  errorIsMapped: boolean;
  geoStatus: GeoStatus;
  /**
   * The hook passes 'idle' in place of 'suspended' once a newer value has been pushed.
   */
  internalState: CashOutProgress['state'];
  isUpdating: boolean;
  isCashoutEligible: boolean;
  /**
   * Decides what a missing value means: 'loading' if the bet was offered before, 'hidden' if not.
   */
  hasBeenDisplayed: boolean;
}

/** The order matters: a cash-out that is under way or over shows whatever has happened since. */
export function resolveCashoutButtonState(facts: ButtonFacts): CashOutButtonState {
  const { internalState, hasBeenDisplayed } = facts;
  const hasValue = facts.cashoutValue !== null;
  const hasMappedError = facts.hasError && facts.errorIsMapped;
  if (!facts.isCashoutEligible) return 'hidden';
  if (internalState === 'success') return 'cashedOut';
  if (internalState === 'executing') return 'cashingOut';
  // Stands before the check for 'error', so even a refusal stays hidden for a bet that has no
  // value, was never offered and has no mapped error.
  if (!hasValue && !hasBeenDisplayed && !hasMappedError) return 'hidden';
  if (internalState === 'error') return 'error';
  // Only reached when nothing is under way, paid or just refused, so a lost location can't cover
  // those. A location still being checked locks the button too.
  if (facts.geoStatus !== 'in-bounds' || internalState === 'suspended') return 'suspended';
  if (facts.isUpdating && hasValue && internalState === 'idle') return 'updating';
  if (internalState === 'confirmation' && hasValue) return 'confirmation';
  // A value that comes with an error isn't offered, whether or not there is a text for the error.
  if (hasValue) return facts.hasError ? 'suspended' : 'ready';
  if (hasMappedError) return 'suspended';
  return 'loading';
}

type CashoutMappings = NonNullable<BetConfigResponse['cashoutMappings']>;

/**
 * 'in-bounds' is left out, so its lookup gives undefined and the other reasons get their turn.
 */
const LOCATION_TEXTS: Partial<Record<GeoStatus, string>> = {
  idle: 'Verifying Location',
  checking: 'Verifying Location',
  'out-of-bounds': 'Verify Location to Cash Out',
  error: 'Verify Location to Cash Out',
};

/** Why a bet can't be cashed out now. */
export const resolveSuspendedText = (
  geoStatus: GeoStatus,
  errorClass?: string | null,
  mappings?: CashoutMappings | null,
): string =>
  LOCATION_TEXTS[geoStatus] ||
  (errorClass && getCashoutMessage(errorClass, { cashoutMappings: mappings })) ||
  mappings?.defaultMessage ||
  'Cash Out Suspended';

/** A refusal's own offer stands until a newer value is pushed. */
export function resolveCashoutValue(
  live: { cashoutValue?: Cents; stamp: number } | undefined,
  override: CashOutProgress['override'],
): { cashoutValue: Cents; isOverridden: boolean } {
  // An offer made under stamp 7 holds while the live stamp is 7; the push that brings 8 ends it.
  const isOverridden = override !== undefined && override.since === live?.stamp;
  return { cashoutValue: isOverridden ? override.value : (live?.cashoutValue ?? null), isOverridden };
}

export interface CashoutDisplayProps {
  text: string;
  /** In cents: what a confirmation sends. */
  cashoutValue: Cents;
  /**
   * In the error state this runs from the refused amount to the offered one; otherwise it is the
   * live value's.
   */
  priceDirection: Direction;
  errorMessage: string | null;
  /** The back-end offered another value in place of the refused one. */
  hasNewOffer: boolean;
  /** Of the button that tries again; none when there is nothing to try. */
  retryText: string | null;
}

export interface DisplayInput {
  state: CashOutButtonState;
  cashoutValue: Cents;
  priceDirection: Direction;
  geoStatus: GeoStatus;
  /** Where the bet was placed. */
  universe?: string | null;
  errorClass?: string | null;
  mappings?: CashoutMappings | null;
  progress: Pick<CashOutProgress, 'attemptedValue' | 'cashedOutAmount' | 'errorMessage' | 'errorNewValue'>;
}

/**
 * A refusal of 1400 with 1500 offered gives 'up'. Without both amounts, or when they are equal,
 * there is no direction.
 */
function directionOfRefusal({ attemptedValue, errorNewValue }: DisplayInput['progress']): Direction {
  if (attemptedValue === undefined || errorNewValue === undefined || attemptedValue === errorNewValue) return null;
  return errorNewValue > attemptedValue ? 'up' : 'down';
}

export function buildCashoutDisplayProps(input: DisplayInput): CashoutDisplayProps {
  const { state, cashoutValue, progress, geoStatus, universe } = input;
  // Tests for a number and not for truth, so 0 is still written as an amount.
  const money = (cents: Cents | undefined) =>
    typeof cents === 'number' ? centsToCurrencyString(cents, currencyOfUniverse(universe)) : '';
  const amount = money(cashoutValue);
  // Functions, so that only the text of the current state is worked out.
  const texts: Record<CashOutButtonState, () => string> = {
    hidden: () => '',
    loading: () => '',
    ready: () => `Cash Out ${amount}`,
    updating: () => `Price Change ${amount}`,
    confirmation: () => `Confirm ${amount}`,
    cashingOut: () => 'Cashing Out',
    // Without a known payout the amount is empty, and trimEnd takes off the space left behind it.
    cashedOut: () => `Cashed Out ${money(progress.cashedOutAmount)}`.trimEnd(),
    suspended: () => resolveSuspendedText(geoStatus, input.errorClass, input.mappings),
    // Leaves out the error class and the mappings, so apart from a location problem the text is
    // 'Cash Out Suspended'.
    error: () => resolveSuspendedText(geoStatus),
  };
  const isError = state === 'error';
  // Also words the retry: 1500 after a refused 1400 gives "Price Change $15.00", while a value
  // without a direction gives "Cash Out".
  const moved = directionOfRefusal(progress);
  return {
    text: texts[state](),
    cashoutValue,
    priceDirection: isError ? moved : input.priceDirection,
    errorMessage: isError ? (progress.errorMessage ?? null) : null,
    hasNewOffer: isError && progress.errorNewValue !== undefined,
    retryText: isError && cashoutValue !== null ? `${moved ? 'Price Change' : 'Cash Out'} ${amount}` : null,
  };
}
