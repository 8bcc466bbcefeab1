/*
 * Checks how the records of self-exclusions, Cool Offs and limits settle requests whose answers
 * were lost, and how a limit is set again after an older wish has undone it. The readings and the
 * posting of deposit limits are mocked, so each test scripts what the record says at a given
 * moment and moves fake time on until it is read again. The sending itself goes through the real
 * outcome objects, which share one player scope and keep their state between steps, so the order
 * of the steps matters.
 */
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { selfExclusions } from '../exclusion/selfExclusionApi';
import { fetchCoolOffStatusForPlayer } from '../coolOff/useCoolOffStatus';
import { coolOffChanges } from '../coolOff/useChangeCoolOff';
import type { LimitStates, PlayerLimits } from '../limits/limitState';
import { postDepositLimits } from '../limits/limitsApi';
import { fetchPlayerLimits } from '../limits/usePlayerLimits';
import { limitChanges, upheldLimits } from '../limits/useSaveLimits';
import { unmadeChange$ } from './outcomes';

jest.mock('@varantis/core-auth', () => ({
  ...jest.requireActual<object>('@varantis/core-auth'),
  // Requests need an owner, and nobody is signed in here.
  ownerOfRequest: () => 'vera',
}));
jest.mock('../coolOff/useCoolOffStatus', () => ({
  ...jest.requireActual<object>('../coolOff/useCoolOffStatus'),
  fetchCoolOffStatusForPlayer: jest.fn(),
}));
jest.mock('../limits/usePlayerLimits', () => ({
  ...jest.requireActual<object>('../limits/usePlayerLimits'),
  fetchPlayerLimits: jest.fn(),
}));

jest.mock('../limits/limitsApi', () => ({
  ...jest.requireActual<object>('../limits/limitsApi'),
  postDepositLimits: jest.fn(async () => undefined),
}));

/**
 * Stands for a connection that broke: it is not known whether the request was carried out.
 */
const lost = () => Promise.reject(new RequestFailedError());
const player = { jurisdictionCode: 'ms', playerId: '1' };

/**
 * Both ends lie far ahead, a week apart: `before` is the end of the break that already runs,
 * `after` that of the one asked for.
 */
const [before, after] = ['2099-01-07T00:00:00Z', '2099-01-14T00:00:00Z'];
/**
 * Gives back a function, so that the table below can name a record without putting it in place
 * yet.
 */
const exclusion = (status: string, exclusionEnd: string) => () =>
  void jest.mocked(fetchCoolOffStatusForPlayer).mockResolvedValue({ status, exclusionEnd, readAt: Date.now() });
const deposits = (depositLimits: LimitStates) => () =>
  void jest
    .mocked(fetchPlayerLimits)
    .mockResolvedValue({ depositLimits, wagerLimits: {}, lossLimits: {}, loginLimits: {} } satisfies PlayerLimits);
const limit = (value: number) => ({ active: { value }, pending: {} });

it.each([
  {
    what: 'a self-exclusion, during a Cool Off',
    send: () => selfExclusions.send('any', { ...player, payload: { exclusionPeriod: { type: 'permanent' } } }, lost),
    showOther: exclusion('cool-off', before),
    showIt: exclusion('permanent', after),
  },
  {
    what: 'a longer Cool Off, while the old one runs',
    // `endBefore` is what tells the two breaks apart: both read 'cool-off', and only an end other
    // than this one shows the extension.
    send: () => coolOffChanges.send('any', { ...player, change: 'extend', wish: '{}', endBefore: before }, lost),
    showOther: exclusion('cool-off', before),
    showIt: exclusion('cool-off', after),
  },
  {
    what: 'two limits, of which one is set',
    // The daily limit alone is half of the wish, so it must not pass for the whole.
    send: () => {
      const changes = { depositLimits: { daily: '5000', weekly: '9000' } };
      return limitChanges.send('any', { ...player, isWalletLimitsV2: true, changes }, lost);
    },
    showOther: deposits({ daily: limit(5000) }),
    showIt: deposits({ daily: limit(5000), weekly: limit(9000) }),
  },
])('without an answer only its own record proves $what', async ({ send, showOther, showIt }) => {
  const told = jest.fn();
  showOther();
  void send().then(told);
  // Time enough to read the other record, which must not end the request.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(told).not.toHaveBeenCalled();
  showIt();
  await jest.advanceTimersByTimeAsync(5000);
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ state: 'done' }));
});

it('after a restart, too, a limit that an older wish has undone is set again', async () => {
  const upheld = { 'depositLimits.daily': { value: '5000', older: ['50000'] } };
  const changes = { depositLimits: { daily: '5000' } };
  // The limit of 5000 still holds, but the older wish for 50000 is pending again and would replace
  // it.
  const undone = deposits({ daily: { active: { value: 5000 }, pending: { value: 50_000 } } });
  deposits({ daily: limit(5000) })();
  // This call never ends, so that only the record can tell what became of it.
  void limitChanges.send('limits', { ...player, isWalletLimitsV2: true, changes, upheld }, () => new Promise(() => {}));
  await jest.advanceTimersByTimeAsync(0);
  // The first round resumes the change itself, the second the upholding of its limit. Both must
  // outlast a restart.
  for (const { resume } of [limitChanges, upheldLimits]) {
    playerScope.change();
    await resume();
    await jest.advanceTimersByTimeAsync(1000);
    // The record still shows 5000 with nothing pending, so there is nothing to put right.
    expect(postDepositLimits).not.toHaveBeenCalled();
    undone();
    await jest.advanceTimersByTimeAsync(5000);
    expect(postDepositLimits).toHaveBeenCalledWith('ms', '1', [{ name: 'daily', value: '5000', type: 'player' }]);
    deposits({ daily: limit(5000) })();
    // Without this the next round would still see the post of this one.
    jest.mocked(postDepositLimits).mockClear();
  }
  await jest.advanceTimersByTimeAsync(100_000);
  expect(upheldLimits.open$.peek()).toEqual({});
  // Nothing is upheld any more, so the same record that led to a post above now leads to none.
  undone();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(postDepositLimits).not.toHaveBeenCalled();
});

describe('a limit that an older wish has undone', () => {
  const undone = deposits({ daily: { active: { value: 5000 }, pending: { value: 50_000 } } });
  const upheld = (value: string, older: string) => {
    const request = { ...player, isWalletLimitsV2: true, upheld: { 'depositLimits.daily': { value, older: [older] } } };
    // Upheld for 90 seconds from now, which is longer than either test below runs.
    void upheldLimits.send('limits', { ...request, until: Date.now() + 90_000 }, lost);
  };

  it.each([
    ['another player', () => playerScope.change()],
    ['a newer wish', () => upheld('50000', '5000')],
  ])('is not set again once there is %s, though it was being read before', async (_what, come) => {
    undone();
    // Takes the undone record out of the mock before the slow reading replaces it; that reading
    // hands out the same record a second later.
    const limits = await fetchPlayerLimits('ms', '1', true, true);
    jest.mocked(fetchPlayerLimits).mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      return limits;
    });
    upheld('5000', '50000');
    await jest.advanceTimersByTimeAsync(500);
    // Comes 500 ms into a reading of 1000 ms. The reading then ends with a record that would call
    // for a post, had nothing changed meanwhile.
    come();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(postDepositLimits).not.toHaveBeenCalled();
  });

  it('tells the next player nothing of a refusal', async () => {
    // Also replaces the slow reading that the tests above put in place, so the post can go out
    // within the first 500 ms.
    undone();
    jest.mocked(postDepositLimits).mockImplementationOnce(async () => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      throw new ResponseNotOKError(new Response(null, { status: 403 }));
    });
    upheld('5000', '50000');
    await jest.advanceTimersByTimeAsync(500);
    expect(postDepositLimits).toHaveBeenCalled();
    // The post is on its way and is refused only after this, when its player has gone.
    playerScope.change();
    await jest.advanceTimersByTimeAsync(1000);
    expect(unmadeChange$.peek()).toBeNull();
  });
});
