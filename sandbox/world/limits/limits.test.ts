/*
 * Checks the limits that players set for themselves on deposits, bets, losses and login time. The
 * first test pins down when a calendar period ends; the others each build a world of their own
 * with start and act on one account. Deposits go through the payment service, while stakes and
 * payouts are posted straight to the ledger, so what the limits count comes from real entries.
 * Where a limit depends on time, the test moves the world's clock instead of waiting. Money is in
 * cents, time limits are in hours.
 */
import { calendarPeriod, type CalendarPeriod, HOUR_MS, isoTime } from '../clock';
import { World } from '../world';

const DAY_MS = 24 * HOUR_MS;

/** Wednesday noon in Mississippi. */
function start(username = 'vera@sandbox.test') {
  jest.useFakeTimers({ now: Date.parse('2026-03-11T17:00:00Z') });
  const world = new World({ frozen: true });
  const account = world.accountByUsername(username)!;
  // The reference is made from the amount, and a repeated reference gives back the first deposit.
  // Within one test, every deposit that is to count therefore needs an amount of its own.
  const deposit = (cents: number, reference = `d${cents}`) =>
    world.payments.deposit(account, { reference, cents, method: 'Cards', description: 'Visa', hasPage: false });
  const stake = (cents: number) =>
    world.ledger.post(account, { reference: `bet:${cents}:stake`, kind: 'stake', cents: { cash: -cents } });
  const active = (kind: 'deposit' | 'wager' | 'loss' | 'time') =>
    world.limits.of(account, kind).map(({ period, active: held }) => [period, held?.value]);
  return { world, account, deposit, stake, active, limits: world.limits };
}

// Chicago goes from UTC-6 to UTC-5 on 8 March 2026, so that day has only 23 hours: it begins at
// 06:00Z and its last millisecond is 04:59:59.999Z on the 9th. Adding 24 hours to its start would
// miss this. The weekly row shows that a week ends with Sunday.
it.each<[CalendarPeriod, string, string?]>([
  ['daily', '2026-03-08T05:59:59.999Z'],
  ['daily', '2026-03-09T04:59:59.999Z', '2026-03-08T12:00:00Z'],
  ['weekly', '2026-03-09T04:59:59.999Z'],
  ['monthly', '2026-04-01T04:59:59.999Z'],
  ['monthly', '2027-01-01T05:59:59.999Z', '2026-12-31T23:00:00Z'],
])('a %s period ends at %s, whatever the clocks do', (period, end, now = '2026-03-07T12:00:00Z') => {
  expect(isoTime(calendarPeriod(Date.parse(now), period, 'America/Chicago').endsAt)).toBe(end);
});

it('holds a lower limit at once, and a higher one or none from the end of its period on', () => {
  const { world, account, limits, active } = start();
  limits.change(account, 'deposit', 'daily', 5000);
  limits.change(account, 'deposit', 'weekly', 9000);
  limits.change(account, 'deposit', 'daily', 8000);
  limits.change(account, 'deposit', 'weekly', null);
  expect(active('deposit')).toEqual([
    ['daily', 5000],
    ['weekly', 9000],
  ]);
  // A lower one takes the wish for a higher one back.
  limits.change(account, 'deposit', 'daily', 4000);
  world.clock.advance(DAY_MS);
  expect(active('deposit')).toEqual([
    ['daily', 4000],
    ['weekly', 9000],
  ]);
  // It is now Monday noon. The week ended on Sunday night, and with it the weekly limit that was
  // to be lifted.
  world.clock.advance(4 * DAY_MS);
  expect(active('deposit')).toEqual([['daily', 4000]]);
  // The history has what came into force, in that order: 8000 never did, and the null stands last
  // although it was asked for before the 4000.
  expect(limits.historyOf(account).map(({ period, value }) => [period, value])).toEqual([
    ['daily', 5000],
    ['weekly', 9000],
    ['daily', 4000],
    ['weekly', null],
  ]);
});

it('counts deposits against the tightest limit, those that wait for a provider too, and begins anew with the day', () => {
  const { world, account, limits, deposit } = start();
  limits.change(account, 'deposit', 'daily', 5000);
  limits.change(account, 'deposit', 'weekly', 7000);
  deposit(2000);
  const paypal = { reference: 'p', cents: 1999, method: 'PayPal', description: 'PayPal', hasPage: true };
  world.payments.deposit(account, paypal);
  // 2000 paid and 1999 waiting make 3999, so 1001 of the 5000 are left: one cent more is refused,
  // and exactly 1001 passes below.
  expect(() => deposit(1002)).toThrow(
    'This would take you over your daily deposit limit of $50.00. You can still deposit $10.01 today.',
  );
  deposit(1001);
  expect(() => deposit(500)).toThrow('You have reached your daily deposit limit of $50.00.');
  // Lowered while the player is on the provider's page: nothing is paid.
  limits.change(account, 'deposit', 'daily', 3001);
  // The payment being settled is not counted twice: 2000 and 1001 are paid, and its own 1999 would
  // make 5000, over the new 3001.
  expect(world.payments.settle(account, 'p', 'approved')?.status).toBe('declined');
  world.clock.advance(DAY_MS);
  deposit(3000);
  // The new day has 1 cent left and the week 999, since 3001 from the day before still count
  // there. Both forbid 1500, and the message names the tighter one.
  expect(() => deposit(1500)).toThrow('daily deposit limit');
});

it('holds single bets, all bets and losses to their limits', () => {
  const { world, account, limits, stake } = start();
  limits.change(account, 'wager', 'perwager', 1999);
  limits.change(account, 'loss', 'daily', 3000);
  expect(limits.betProblems(account, [1999, 500])).toEqual([]);
  // Bets are numbered from zero, so bet 1 is the second. Together they stake 2100, which the loss
  // limit of 3000 still allows.
  expect(limits.betProblems(account, [100, 2000])).toEqual([
    { bet: 1, message: 'This bet is over your single wager limit of $19.99.' },
  ]);
  // With 2500 lost, another 600 could make it 3100. After the payout of 2000 only 500 are lost,
  // and the same bet fits.
  stake(2500);
  expect(limits.betProblems(account, [600])).toHaveLength(1);
  // What was won back can be lost again.
  world.ledger.post(account, { reference: 'bet:2500:payout', kind: 'payout', cents: { cash: 2000 } });
  expect(limits.betProblems(account, [600])).toEqual([]);
});

it('ends the session when the hours of the day are used up, over all logins of that day', () => {
  const { world, account, limits } = start();
  // The listener really ends the session. One left open would go on counting up to the present,
  // into the next day too.
  const ended = jest.fn((session: { id: string }) => world.endSession(world.sessions.get(session.id)!));
  world.bus.on('session.timeIsUp', ended);
  const logIn = (id: string) =>
    world.beginSession({ id, token: id, player: account.player, account, startedAt: world.clock.now() });
  limits.change(account, 'time', 'daily', 2);
  logIn('first');
  world.clock.advance(1.5 * HOUR_MS);
  world.endSession(world.sessions.get('first')!);
  world.clock.advance(HOUR_MS);
  logIn('second');
  // The hour between the logins doesn't count: 1.5 and 0.4 hours are 1.9 of the 2, and the next
  // 0.1 uses up the rest.
  world.clock.advance(0.4 * HOUR_MS);
  expect(ended).not.toHaveBeenCalled();
  world.clock.advance(0.1 * HOUR_MS);
  expect(ended).toHaveBeenCalledTimes(1);
  expect(limits.timeLeftMs(account)).toBe(0);
  world.clock.advance(DAY_MS);
  expect(limits.timeLeftMs(account)).toBe(2 * HOUR_MS);
});

it('waits for the word of a player whose state asks for it, as long as it takes', () => {
  const { world, account, limits, active } = start('rita@sandbox.test');
  expect(limits.toConfirm(account, 'deposit').map(({ pending }) => pending.value)).toEqual([10_000, null]);
  // Time alone neither puts these wishes into force nor drops them. The yes then brings in the
  // daily 10,000, and the no leaves the weekly limit at 20,000.
  world.clock.advance(30 * DAY_MS);
  limits.answer(account, 'deposit', true, ['daily']);
  limits.answer(account, 'deposit', false, ['weekly']);
  expect(active('deposit').sort()).toEqual([
    ['daily', 10_000],
    ['weekly', 20_000],
  ]);
  limits.change(account, 'wager', 'perwager', 9000);
  // A new wish waits anew.
  expect(limits.toConfirm(account, 'wager')).toEqual([]);
});
