/*
 * Holds the form's values as text and everything derived from them. Active limits become the
 * initial values, a comparison with those gives the changes, and the payload builders turn the
 * changes into what each kind of request carries. Other helpers tell whether a limit gets looser
 * or stricter and how high it may go.
 */
import { dollarsToCents } from '@varantis/platform';

import type { LimitStates, PlayerLimits } from './limitState';

/** Chosen to have no limit. An empty text says the same where none was chosen. */
export const NO_LIMIT = 'No Limit';

const PERIODS = { daily: '', weekly: '', monthly: '' };

/**
 * The groups and periods of the form come from these keys, and so do its types. A period that
 * isn't listed here gets no form value, even if the player has a limit for it.
 */
const EMPTY = {
  depositLimits: PERIODS,
  wagerLimits: { ...PERIODS, perwager: '' },
  lossLimits: PERIODS,
  loginLimits: { daily: '' },
};

/** Amounts as text, in the units of `LimitState`. */
export type LimitFormValues = typeof EMPTY;
export type LimitGroup = keyof LimitFormValues;
export type LimitChanges<Group extends LimitGroup = LimitGroup> = Partial<LimitFormValues[Group]>;
export type AllLimitChanges = { [Group in LimitGroup]: LimitChanges<Group> };

const GROUPS = Object.keys(EMPTY) as LimitGroup[];

/**
 * Both ways of having no limit count, as does a missing value. "0" does not: it is an amount.
 */
const isRemoval = (value: string | undefined): boolean => !value || value === NO_LIMIT;

export function getFormValuesFromLimits(limits: PlayerLimits | null | undefined): LimitFormValues {
  // Only the active value fills a field; a pending one doesn't show here. Without limits every
  // field is "".
  const groupOf = (periods: object, states: LimitStates = {}) =>
    Object.fromEntries(Object.keys(periods).map((period) => [period, String(states[period]?.active.value ?? '')]));
  return Object.fromEntries(
    GROUPS.map((group) => [group, groupOf(EMPTY[group], limits?.[group])]),
  ) as unknown as LimitFormValues;
}

/**
 * Compares text, not numbers, so "50" and "50.0" differ. Each group keeps its entry even when
 * nothing in it changed, which is why hasAnyChanges counts the keys inside the groups.
 */
export function getAllChangedLimits(values: LimitFormValues, initialValues: LimitFormValues): AllLimitChanges {
  const changesOf = (group: LimitGroup) => {
    const before: Record<string, string> = initialValues[group];
    return Object.fromEntries(Object.entries(values[group]).filter(([period, value]) => value !== before[period]));
  };
  return Object.fromEntries(GROUPS.map((group) => [group, changesOf(group)])) as AllLimitChanges;
}

/** By "group.period". */
export const editsOfChanges = (all: Record<string, Record<string, string>>): Partial<Record<string, string>> =>
  Object.fromEntries(
    Object.entries(all).flatMap(([group, changes]) =>
      Object.entries(changes).map(([period, value]) => [`${group}.${period}`, value]),
    ),
  );

export const hasAnyChanges = (values: LimitFormValues, initialValues: LimitFormValues): boolean =>
  Object.values(getAllChangedLimits(values, initialValues)).some((changes) => Object.keys(changes).length > 0);

/**
 * A removed deposit limit is sent with null as its value.
 */
export const buildDepositLimitsPayload = (changes: LimitChanges<'depositLimits'>) =>
  Object.entries(changes).map(([name, value]) => ({ name, value: isRemoval(value) ? null : value, type: 'player' }));

export const buildWagerLimitsPayload = (changes: LimitChanges<'wagerLimits'>) =>
  Object.entries(changes).map(([name, value]) => {
    // Here a removal is an entry with a name and no value at all, unlike in the other payloads.
    if (isRemoval(value)) return { name };
    return { name, value: name === 'perwager' ? String(dollarsToCents(Number(value))) : value };
  });

/**
 * Keyed by period instead of listed. A single wager of "25" becomes the number 2500, while the
 * other amounts stay text in cents.
 */
export const buildWagerOrLossLimitsV2Payload = (changes: LimitChanges<'wagerLimits'> | LimitChanges<'lossLimits'>) =>
  Object.fromEntries(
    Object.entries(changes).map(([period, value]) => {
      if (isRemoval(value)) return [period, { value: null }];
      return [period, { value: period === 'perwager' ? dollarsToCents(Number(value)) : value }];
    }),
  );

export const buildLoginLimitsPayload = (changes: LimitChanges<'loginLimits'>) => ({
  allLimits: Object.entries(changes).map(([period, value]) => ({ period, value: isRemoval(value) ? null : value })),
});

/**
 * Without an active limit nothing can get looser, so the answer is false even for a removal. With
 * 5000 active, "6000" and "" are both increases.
 */
export function isLimitIncreased(value: string, activeValue: number | undefined): boolean {
  if (activeValue === undefined) return false;
  return isRemoval(value) || Number(value) > activeValue;
}

/**
 * The first limit ever set counts as a decrease, since any amount is stricter than none. An equal
 * amount is neither a decrease nor an increase.
 */
export const isLimitDecreased = (value: string, activeValue: number | undefined): boolean =>
  !isRemoval(value) && (activeValue === undefined || Number(value) < activeValue);

/** The highest amount on offer. */
export function getMaxFromOptions(options: readonly (string | number)[] | null | undefined): number {
  // No options means no known maximum, so a default stands in for it.
  if (!options?.length) return 1_000_000;
  const amounts = options.map((option) => Number.parseInt(String(option), 10));
  // Unreadable options are skipped. The 0 keeps the result finite when none can be read, as
  // Math.max of nothing is -Infinity.
  return Math.max(0, ...amounts.filter((amount) => !Number.isNaN(amount)));
}
