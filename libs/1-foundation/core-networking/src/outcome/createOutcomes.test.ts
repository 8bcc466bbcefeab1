/*
 * Plays a service that books amounts while its answers get lost, and checks what createOutcomes
 * tells the caller. The booked array is the service's record: readRecord looks into it, and a test
 * pushes an amount at the moment the service is to have carried it out. A second create() over the
 * same storage acts as the app after a restart. After a lost answer the looks at the record fall
 * at 0, 1, 3, 6 and 11 s, then every 5 s until the minute of mayTakeMs is up, and the waits in the
 * tests are chosen around them.
 */
import { forgetPlatformTimeForTests, jurisdictionScope, learnPlatformTime, playerScope } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { z } from 'zod';
import { RequestFailedError } from '../errors/RequestFailedError';
import { ResponseNotOKError } from '../errors/ResponseNotOKError';
import { createOutcomes, type OutcomeRules } from './createOutcomes';

const answer = (status: number) => new ResponseNotOKError(new Response(null, { status }));
const lost = () => Promise.reject(new RequestFailedError(new Error('cut')));

/** A service that books an amount once, and says what it has booked. */
let booked: number[];
let isRecordReadable: boolean;
let player: string | undefined;
const late = jest.fn();

const rules: OutcomeRules<{ cents: number }, string> = {
  name: 'withdrawal',
  request: z.object({ cents: z.number() }),
  owner: () => player,
  mayTakeMs: 60_000,
  readRecord: async ({ cents }) => {
    // An unreadable record is not an empty one: the first proves nothing, while the second, after
    // mayTakeMs, means 'failed'.
    if (!isRecordReadable) throw new Error('no record');
    return booked.includes(cents) ? { done: 'from the record' } : undefined;
  },
  onLateOutcome: late,
};
const create = () => createOutcomes(rules);

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  clearStorageForTests();
  booked = [];
  isRecordReadable = true;
  player = 'vera.nj';
  late.mockReset();
});
// Ends the runs that a test left looking at the record; they would go on reading it during the
// next one.
afterEach(() => playerScope.change());

it.each([
  ['an answer', async () => 'answered', { state: 'done', result: 'answered' }],
  ['a refusal', () => Promise.reject(answer(409)), { state: 'failed' }],
  ['a request that never left', () => Promise.reject(new RequestFailedError(null, 'notSent')), { state: 'failed' }],
])('tells %s at once', async (_what, call, expected) => {
  const outcomes = create();
  const outcome = outcomes.send('any', { cents: 500 }, call);
  await pass(0);
  await expect(outcome).resolves.toMatchObject(expected);
  expect(outcomes.open$.peek()).toEqual({});
});

it.each([
  ['no answer', lost],
  ['a server in trouble', () => Promise.reject(answer(504))],
  ['an answer that cannot be read', async () => z.string().parse(null)],
])('after %s it waits for what happens seconds later', async (_what, call) => {
  const outcomes = create();
  const told = jest.fn();
  void outcomes.send('any', { cents: 500 }, call).then(told);
  // Looks at 0, 1, 3 and 6 s have found nothing by now; the one at 11 s sees the booking.
  await pass(8000);
  expect(outcomes.open$.any!.state.peek()).toBe('findingOut');
  expect(told).not.toHaveBeenCalled();
  booked.push(500);
  await pass(5000);
  expect(told).toHaveBeenCalledWith({ state: 'done', request: { cents: 500 }, result: 'from the record' });
});

it('says "failed" only once the service has had its time and its record shows nothing', async () => {
  const outcomes = create();
  const told = jest.fn();
  void outcomes.send('any', { cents: 500 }, lost).then(told);
  isRecordReadable = false;
  // The look at 61 s is the first after the minute is up. It can't read the record, so the request
  // turns overdue and the next look is 15 s later, at 76 s.
  await pass(70_000);
  expect(outcomes.open$.any!.state.peek()).toBe('overdue');
  expect(told).not.toHaveBeenCalled();
  isRecordReadable = true;
  await pass(15_000);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ state: 'failed' }));
});

it('takes no record for the last word that was asked for before the time was up', async () => {
  const outcomes = createOutcomes<{ cents: number }, string>({
    ...rules,
    readRecord: async (request) => {
      const found = await rules.readRecord(request);
      await new Promise((resolve) => setTimeout(resolve, 10_000));
      return found;
    },
  });
  const told = jest.fn();
  void outcomes.send('any', { cents: 500 }, lost).then(told);
  // The record that is read from the 51st second to the 61st doesn't show it yet.
  await pass(55_000);
  // That look ends at 61 s but was asked for at 51 s, too early to be the last word, which takes
  // 60. The next one, from 66 to 76 s, finds the booking.
  booked.push(500);
  await pass(30_000);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ state: 'done' }));
});

it('gives the service its full time after a step that took the player long', async () => {
  const outcomes = create();
  const told = jest.fn();
  const call = async (beginAnew: () => Promise<unknown>) => {
    await new Promise((resolve) => setTimeout(resolve, 300_000));
    // Moves the time of sending to 300 s, so the service gets until 360 s. Without it the first
    // look, at 300 s, would already be the last word and tell 'failed'.
    await beginAnew();
    return lost();
  };
  void outcomes.send('any', { cents: 500 }, call).then(told);
  await pass(310_000);
  expect(told).not.toHaveBeenCalled();
  booked.push(500);
  await pass(5000);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ state: 'done' }));
});

it('sends no second request before the first has an outcome, also after a restart', async () => {
  void create().send('any', { cents: 500 }, lost);
  await pass(1000);

  const restarted = create();
  const call = jest.fn(async () => 'second');
  const second = restarted.send('any', { cents: 700 }, call);
  await pass(1000);
  expect(restarted.open$.any!.request.peek()).toEqual({ cents: 500 });
  booked.push(500);
  await pass(5000);
  // The caller who wanted 700 is given the outcome of 500, so callers must compare the request.
  await expect(second).resolves.toMatchObject({ state: 'done', request: { cents: 500 } });
  expect(late).toHaveBeenCalledTimes(1);
  expect(call).not.toHaveBeenCalled();
});

it('gives the service its full time after a restart, though the clock of the device is three hours ahead', async () => {
  const sentAt = Date.now();
  void create().send('any', { cents: 500 }, lost);
  await pass(1000);
  jest.setSystemTime(sentAt + 3 * 3_600_000);
  forgetPlatformTimeForTests();
  const answered = jest.fn();
  const restarted = createOutcomes<{ cents: number }, string>({
    ...rules,
    readRecord: async (request) => {
      // Learnt before findOut compares the times, as it waits for the record first. By the
      // device's clock three hours would have passed, and the empty record would mean 'failed'.
      learnPlatformTime({ date: new Date(sentAt + 2000).toUTCString(), waitedMs: 0, mayBeOld: false });
      answered();
      return rules.readRecord(request);
    },
  });
  await restarted.resume();
  await pass(3000);
  expect(answered).toHaveBeenCalled();
  expect(late).not.toHaveBeenCalled();
  forgetPlatformTimeForTests();
});

it('tells what ends while the app asks what an earlier visit left open only once', async () => {
  const outcomes = create();
  let answer = (_: string) => {};
  const outcome = outcomes.send('any', { cents: 500 }, () => new Promise((resolve) => (answer = resolve)));
  await pass(0);
  booked.push(500);
  const resumed = outcomes.resume();
  answer('answered');
  await Promise.all([outcome, resumed]);
  await pass(5000);
  // A resume that trusted its first reading could find the request stored but no longer running,
  // follow it to the booking and tell it a second time.
  expect(late).not.toHaveBeenCalled();
});

it('tells the next player nothing, and goes on once the first is back', async () => {
  const outcomes = create();
  const first = outcomes.send('any', { cents: 500 }, lost);
  await pass(1000);
  playerScope.change();
  player = 'hazel.nj';
  await pass(5000);
  // Ending as 'left' keeps the stored entry under 'vera.nj', which is why the resume for
  // 'hazel.nj' finds nothing and the later one does.
  await expect(first).resolves.toMatchObject({ state: 'left' });
  await outcomes.resume();
  expect(outcomes.open$.peek()).toEqual({});

  jurisdictionScope.change();
  player = 'vera.nj';
  booked.push(500);
  await outcomes.resume();
  await pass(0);
  expect(late).toHaveBeenCalledWith(expect.objectContaining({ state: 'done', request: { cents: 500 } }));
});

describe('a wish that may be sent twice', () => {
  const createRepeatable = () => createOutcomes({ ...rules, mayRepeat: () => true });

  it('goes out at once in place of one without an answer, whose caller is told nothing', async () => {
    const outcomes = createRepeatable();
    const first = outcomes.send('any', { cents: 500 }, lost);
    await pass(3000);
    const second = outcomes.send('any', { cents: 700 }, async () => 'answered');
    await pass(0);
    await expect(second).resolves.toMatchObject({ state: 'done', result: 'answered' });
    expect(outcomes.open$.peek()).toEqual({});
    // The first run has lost its place under the key, so it must neither tell this booking nor
    // show itself in open$ again.
    booked.push(500);
    await pass(10_000);
    await expect(first).resolves.toMatchObject({ state: 'left' });
    expect(outcomes.open$.peek()).toEqual({});
  });

  it('takes the place of one from before a restart, which is told no more', async () => {
    void createRepeatable().send('any', { cents: 500 }, lost);
    await pass(1000);
    const outcomes = createRepeatable();
    // Nothing runs under the key yet, so send first takes up the stored 500 and then puts 700 in
    // its place.
    const second = outcomes.send('any', { cents: 700 }, async () => 'answered');
    await pass(0);
    await expect(second).resolves.toMatchObject({ state: 'done', request: { cents: 700 } });
    booked.push(500);
    await pass(10_000);
    expect(late).not.toHaveBeenCalled();
  });

  it('is sent once when it is pressed twice', async () => {
    const outcomes = createRepeatable();
    const call = jest.fn(() => new Promise<string>((resolve) => setTimeout(() => resolve('answered'), 1000)));
    // Both calls wait for resume before either runs. The first then starts; the second finds the
    // same request still 'sending', which even mayRepeat does not replace, and shares its outcome.
    const both = [outcomes.send('any', { cents: 500 }, call), outcomes.send('any', { cents: 500 }, call)];
    await pass(2000);
    await expect(Promise.all(both)).resolves.toMatchObject([{ result: 'answered' }, { result: 'answered' }]);
    expect(call).toHaveBeenCalledTimes(1);
  });
});
