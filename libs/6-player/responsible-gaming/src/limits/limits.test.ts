/*
 * Checks the limits code from the wire to the screen: parsing and standardizing, payloads, the
 * direction of a change, help and confirmation texts, saved state and analytics events. The cases
 * share one reset time and small builders for limit states, so each table row spells out just what
 * differs. Many expectations turn on units: amounts per period are in cents, a single wager is in
 * dollars and login limits are in hours.
 */
import { buildChangedLimitSetEvents } from './limitEvents';
import {
  buildWagerLimitsPayload,
  buildWagerOrLossLimitsV2Payload,
  getAllChangedLimits,
  getFormValuesFromLimits,
  getMaxFromOptions,
  isLimitDecreased,
  isLimitIncreased,
  NO_LIMIT,
} from './limitForm';
import { describeChange } from './LimitBullet';
import { DepositLimitsSchema, WagerLimitsSchema } from './limitSchemas';
import { standardizeDepositLimits, standardizeWagerLimits, type LimitState, type PlayerLimits } from './limitState';
import { getLimitHelpText, type HelpTextOptions } from './limitTexts';
import { isRecorded } from './useSaveLimits';

/**
 * In New York this is 23:59:59 on 31 May, but the texts below expect 6/1/2024, because the
 * effective day is taken in UTC.
 */
const RESETS_AT = '2024-06-01T03:59:59Z';
const none: PlayerLimits = { depositLimits: {}, wagerLimits: {}, lossLimits: {}, loginLimits: {} };
/**
 * The active part carries the reset time even when it has no value, so a missing amount alone has
 * to be enough to mean that there is no limit.
 */
const limit = (value?: number, pending: LimitState['pending'] = {}): LimitState => ({
  active: { value, resetsAt: RESETS_AT },
  pending,
});

it('reads a limit whose end names its zone, and a single wager in dollars', () => {
  const wire = { name: 'daily', type: 'player', activeLimit: { value: 1999 }, pendingLimit: null };
  // The zone in brackets is not part of what Date is sure to parse, so the expected resetsAt is
  // the plain timestamp without it.
  const currentInterval = { end: `${RESETS_AT}[America/New_York]` };
  const deposits = DepositLimitsSchema.parse([{ limit: { ...wire, currentInterval } }]);
  expect(standardizeDepositLimits(deposits).daily?.active).toMatchObject({ value: 1999, resetsAt: RESETS_AT });
  const wagersOf = (wire: object) => standardizeWagerLimits(WagerLimitsSchema.parse(wire));
  // 1999 cents on the wire become 19.99 in the form for a single wager. A null limit and one that
  // is left out both end as an empty input.
  const wagers = wagersOf({ perwager: { value: 1999 }, weekly: null });
  expect(getFormValuesFromLimits({ ...none, wagerLimits: wagers }).wagerLimits).toEqual({
    daily: '',
    weekly: '',
    monthly: '',
    perwager: '19.99',
  });
  // Zero stands for none.
  expect(wagersOf({ perwager: { value: 0 } }).perwager?.active.value).toBeUndefined();
});

it('writes whole cents, whatever the fraction', () => {
  // In floating point 19.99 * 100 is 1998.9999999999998, so the payload has to be rounded to give
  // 1999. The weekly amount is in cents already and passes unchanged.
  const changes = { perwager: '19.99', daily: NO_LIMIT, weekly: '10000', monthly: '' };
  expect(buildWagerLimitsPayload(changes)).toEqual([
    { name: 'perwager', value: '1999' },
    { name: 'daily' },
    { name: 'weekly', value: '10000' },
    { name: 'monthly' },
  ]);
  // Version 2 is keyed by period and marks a removal with an explicit null, where the list above
  // leaves the value out.
  expect(buildWagerOrLossLimitsV2Payload(changes)).toEqual({
    perwager: { value: 1999 },
    daily: { value: null },
    weekly: { value: '10000' },
    monthly: { value: null },
  });
});

// Taking a limit away counts as raising it, and setting a first one counts as lowering it, since
// no limit is the highest of all. An equal amount is neither.
it.each<[string, number | undefined, boolean, boolean]>([
  ['', 500, true, false],
  [NO_LIMIT, undefined, false, false],
  ['700', undefined, false, true],
  ['700', 500, true, false],
  ['500', 500, false, false],
  ['400', 500, false, true],
])('"%s" beside an active %p raises: %p, lowers: %p', (value, active, isRaised, isLowered) => {
  expect([isLimitIncreased(value, active), isLimitDecreased(value, active)]).toEqual([isRaised, isLowered]);
});

// Rows cover a raise, an edited removal, a pending removal seen before and after an edit, a
// pending raise, and the cases without a notice. In the fifth row, 400 is below 500 while a
// removal waits; because the input is edited, the old notice goes away.
it.each<[string, LimitState | undefined, HelpTextOptions, string | undefined]>([
  ['700', limit(500), { isCents: true, period: 'weekly' }, 'Your weekly limit will increase to $7 on 6/1/2024'],
  ['25.5', limit(25), { isPerWager: true, isDirty: true }, 'Your daily limit will increase to $25.5 on 6/1/2024'],
  ['', limit(500), { isDirty: true, hideEffectiveAt: true }, 'Current limit will be removed'],
  ['500', limit(500, { effectiveAt: RESETS_AT }), {}, 'Current limit will be removed on 6/1/2024'],
  ['400', limit(500, { effectiveAt: RESETS_AT }), { isDirty: true }, undefined],
  [
    '500',
    limit(500, { value: 900, effectiveAt: RESETS_AT }),
    { isCents: true },
    'Your daily limit will increase to $9 on 6/1/2024',
  ],
  ['500', limit(500, { value: 900 }), { isCents: true, isDirty: true }, undefined],
  ['4', limit(5, { value: 9 }), { isLogin: true }, undefined],
  ['700', limit(), {}, undefined],
  ['700', undefined, {}, undefined],
])('under "%s" of %j with %j stands %p', (value, state, options, text) => {
  expect(getLimitHelpText(value, state, options)).toBe(text);
});

// A raise or a removal names the day on which it starts. A first limit is worded as reduced and
// has no date, and an unchanged value just states the limit.
it.each<[string, string, number | undefined, string]>([
  ['900', '500', 500, 'Your daily limit will increase to 900c on 6/1/2024'],
  ['', '500', 500, 'Daily limit will be removed on 6/1/2024'],
  ['900', '', undefined, 'Daily limit reduced to 900c'],
  ['500', '500', 500, 'Daily limit: 500c'],
])('confirms "%s" in place of "%s" as %4$p', (value, before, active, text) => {
  // Just the daily loss limit varies; the other groups come from a player without limits.
  const formOf = (daily: string) => ({
    ...getFormValuesFromLimits(none),
    lossLimits: { daily, weekly: '', monthly: '' },
  });
  const playerLimits = { ...none, lossLimits: { daily: limit(active) } };
  const props = { label: 'Daily limit', name: 'lossLimits.daily', suffix: 'c', playerLimits };
  expect(describeChange({ ...props, formValues: formOf(value), initialValues: formOf(before) }, false)).toBe(text);
});

// A wish counts as saved when its amount is active or pending. A removal counts when nothing is
// active, or when the pending part has a date but no amount.
it.each<[string, LimitState | undefined, boolean]>([
  ['500', limit(500), true],
  ['900', limit(500, { value: 900, effectiveAt: RESETS_AT }), true],
  ['900', limit(500), false],
  ['', limit(500, { effectiveAt: RESETS_AT }), true],
  ['', limit(500), false],
  [NO_LIMIT, undefined, true],
])('"%s" counts as saved beside %j: %p', (value, state, isSaved) => {
  expect(isRecorded(value, state)).toBe(isSaved);
});

it('reports each change in dollars or hours, with 0 for none', () => {
  // The events need the initial values as well as the changes, because each one reports the
  // previous amount. 900 and 450 cents become 9 and 4.5 dollars, while the single wager of 25 is
  // not divided and has an event name of its own, without a period.
  const before = getFormValuesFromLimits(none);
  const initial = {
    ...before,
    depositLimits: { ...before.depositLimits, daily: '900' },
    loginLimits: { daily: NO_LIMIT },
  };
  const values = {
    ...initial,
    depositLimits: { ...initial.depositLimits, daily: '450' },
    wagerLimits: { ...initial.wagerLimits, weekly: '10000', perwager: '25' },
    loginLimits: { daily: '5' },
  };
  expect(buildChangedLimitSetEvents(getAllChangedLimits(values, initial), initial)).toEqual([
    { name: 'deposit_limit_set', parameters: { previous_value: 9, new_value: 4.5, period: 'daily' } },
    { name: 'wager_limit_set', parameters: { previous_value: 0, new_value: 100, period: 'weekly' } },
    { name: 'single_wager_limit_set', parameters: { previous_value: 0, new_value: 25 } },
    { name: 'session_limit_set', parameters: { previous_value: 0, new_value: 5 } },
  ]);
});

it('takes the highest amount on offer as the bound', () => {
  // Without any option the bound falls back to 1,000,000. Numeric strings count, and text that is
  // no number is skipped instead of turning the result into NaN.
  expect([getMaxFromOptions([]), getMaxFromOptions(['500', 2500, 'x'])]).toEqual([1_000_000, 2500]);
});
