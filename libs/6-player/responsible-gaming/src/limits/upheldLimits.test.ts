import type { LimitState } from './limitState';
import { findUndone, upholdAgainst } from './upheldLimits';

const none = { depositLimits: {}, wagerLimits: {}, lossLimits: {}, loginLimits: {} };
const daily = (value: string) => ({ depositLimits: { daily: value } });
const keep = (_name: string, value: string) => value;

it('remembers every wish that may still arrive, also for what the newest one leaves out', () => {
  const open = { changes: { depositLimits: { daily: '500', weekly: '900' } } };
  const second = upholdAgainst(daily('200'), open, undefined, keep);
  expect(second).toEqual({ 'depositLimits.daily': { value: '200', older: ['500'] } });
  const third = upholdAgainst(daily('50'), { changes: daily('200'), upheld: second }, undefined, keep);
  expect(third).toEqual({ 'depositLimits.daily': { value: '50', older: ['500', '200'] } });
  // Saved by now, it still has to hold beside a wish for something else.
  expect(upholdAgainst({ wagerLimits: { daily: '70' } }, undefined, third, keep)).toEqual(third);
  // Raised again, it is no older wish any more.
  expect(upholdAgainst(daily('500'), undefined, third, keep)).toEqual({
    'depositLimits.daily': { value: '500', older: ['200', '50'] },
  });
});

it('holds what the player has gone back to', () => {
  const back = upholdAgainst({ depositLimits: { weekly: '900' } }, { changes: daily('500') }, undefined, () => '100');
  expect(back).toEqual({ 'depositLimits.daily': { value: '100', older: ['500'] } });
});

const at = (iso: string) => ({ createdAt: iso, effectiveAt: iso });
const [before, after] = ['2026-03-05T12:00:00Z', '2026-03-05T14:00:00Z'];

it.each<[string, string, string, LimitState | undefined, boolean]>([
  ['a higher one waits', '50', '500', { active: { value: 50 }, pending: { value: 500, ...at(before) } }, true],
  ['a lower one holds', '500', '50', { active: { value: 50, ...at(before) }, pending: {} }, true],
  ['the limit is to go', '50', 'No Limit', { active: { value: 50 }, pending: at(before) }, true],
  ['the limit is gone', '50', '', undefined, true],
  ['the newer one waits', '500', '50', { active: { value: 50 }, pending: { value: 500, ...at(before) } }, false],
  ['another device has set a third one', '50', '500', { active: { value: 70 }, pending: {} }, false],
  ['another device has set it later', '50', '500', { active: { value: 500, ...at(after) }, pending: {} }, false],
])('%s: of %s after %s, beside %j, undone is %s', (_when, value, older, limit, isUndone) => {
  const upheld = { 'depositLimits.daily': { value, older: [older] } };
  const limits = { ...none, depositLimits: limit ? { daily: limit } : {} };
  const undone = findUndone(upheld, limits, Date.parse('2026-03-05T13:00:00Z'));
  expect(undone).toEqual(isUndone ? daily(value) : {});
});
