/*
 * Checks how newer limit wishes are held against older ones that may still arrive. The first tests
 * feed the result of one upholdAgainst call into the next, as happens when a player changes a
 * limit several times. The later ones give findUndone a wish, an older wish and the limits as
 * read, and expect either lower limits to send again or a sign that a higher one was lost.
 */
import type { LimitState } from './limitState';
import { findUndone, upholdAgainst } from './upheldLimits';

const none = { depositLimits: {}, wagerLimits: {}, lossLimits: {}, loginLimits: {} };
const daily = (value: string) => ({ depositLimits: { daily: value } });
/**
 * Answers valueNow with the open value itself, as if the form still held it.
 */
const keep = (_name: string, value: string) => value;

it('remembers every wish that may still arrive, also for what the newest one leaves out', () => {
  const open = { changes: { depositLimits: { daily: '500', weekly: '900' } } };
  const second = upholdAgainst(daily('200'), open, undefined, keep);
  // The weekly 900 is left out: its only earlier wish asks for the same amount, so nothing could
  // undo it.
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
  // The new wish is about the weekly limit, so valueNow is asked about the open daily one and
  // answers 100. The 500 on its way must not win over that.
  const back = upholdAgainst({ depositLimits: { weekly: '900' } }, { changes: daily('500') }, undefined, () => '100');
  expect(back).toEqual({ 'depositLimits.daily': { value: '100', older: ['500'] } });
});

const at = (hours: number) => ({ createdAt: new Date(Date.now() + hours * 3_600_000).toISOString() });
/**
 * The cases below look up to one second from now, so a limit made an hour ago is old enough to be
 * an older wish's work, and one made in an hour is not.
 */
const [before, after] = [at(-1), at(1)];
/**
 * Called without a value it leaves just the date, which stands for a removal that waits.
 */
const pending = (value?: number) => ({ active: { value: 50 }, pending: { value, effectiveAt: '2099', ...before } });

it.each<[string, string, string, LimitState | undefined, 'lower' | 'higher' | 'nothing']>([
  ['a higher one waits', '50', '500', pending(500), 'lower'],
  ['the limit is to go', '50', 'No Limit', pending(), 'lower'],
  ['the limit is gone', '50', '', undefined, 'lower'],
  ['a lower one holds', '500', '50', { active: { value: 50, ...before }, pending: {} }, 'higher'],
  ['a limit holds that was taken away', '', '50', { active: { value: 50, ...before }, pending: {} }, 'higher'],
  ['the newer one waits', '500', '50', pending(500), 'nothing'],
  ['another device has set a third one', '50', '500', { active: { value: 70 }, pending: {} }, 'nothing'],
  ['another device has set it later', '50', '500', { active: { value: 500, ...after }, pending: {} }, 'nothing'],
])('%s: of %s after %s, beside %j, undone is %s', (_when, value, older, limit, undone) => {
  const upheld = { 'depositLimits.daily': { value, older: [older] } };
  const limits = { ...none, depositLimits: limit ? { daily: limit } : {} };
  // A limit without createdAt is taken to be made now, and the extra second keeps it within the
  // time that counts.
  expect(findUndone(upheld, limits, Date.now() + 1000)).toEqual({
    lower: undone === 'lower' ? daily(value) : {},
    hasHigher: undone === 'higher',
  });
});

it('leaves a limit of unknown age alone once no older wish can arrive', () => {
  const upheld = { 'depositLimits.daily': { value: '50', older: ['500'] } };
  const limits = { ...none, depositLimits: { daily: { active: { value: 500 }, pending: {} } } };
  // Here the time is over by a millisecond, so the same undated limit is taken for a newer wish,
  // although 500 matches the older one.
  expect(findUndone(upheld, limits, Date.now() - 1)).toEqual({ lower: {}, hasHigher: false });
});
