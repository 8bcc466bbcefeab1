/*
 * Runs the data machine against a mocked service and checks what ends up in the store and on the
 * message bus. Each test begins with player A logged in, the line connected and a mission loaded,
 * and then sends topics or pushes as the app and the vendor would. Time is faked, so time-outs and
 * late answers happen when a test advances the clock. The order of the steps matters, since
 * answers, pushes and changes of player compete with each other.
 */
import { type SessionState, sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { invalidateBonuses } from '@varantis/reward-center-data/bonusBalance';
import { createActor } from 'xstate';

import { ziqniConnectionChangedTopic, ziqniPushReceivedTopic } from '../vendor/topics';
import { createDominaraBuilderDataMachine, DominaraBuilderConfigSchema } from './dataFeature';
import type { MissionService } from './missionService';
import { sampleMission } from './testing/sampleMission';
import { dominaraBuilder$, type Mission } from './store';
import {
  awardClaimedTopic,
  awardClaimFailedTopic,
  dataRefreshRequestedTopic,
  entryTileClaimRequestedTopic,
  progressClaimRequestedTopic,
} from './topics';

// Replaced so that the renewals can be counted.
jest.mock('@varantis/reward-center-data/bonusBalance', () => ({ invalidateBonuses: jest.fn() }));

const loggedIn = (playerId: string): SessionState => ({
  status: 'loggedIn',
  playerId,
  userName: playerId,
  fullName: '',
  sessionToken: 't',
  loggedInAt: '',
});

/**
 * Built anew at each call. The middle stage holds award a1 in state 15, the one that the claim
 * tests take.
 */
const held = () => sampleMission([{ target: 0 }, { target: 100, points: 100, award: 15 }, { target: 200 }]);
const accumulation = { entityId: 'credits', points: 10, pointsValue: 75_000, awardDate: null };
/**
 * The defaults that a test falls back on once its own Once answers are used up. A claim stays
 * unanswered unless a test says otherwise.
 */
const service = {
  fetchSubscriptionStatus: jest.fn(async () => 'SUBSCRIBED'),
  fetchMission: jest.fn(async (): Promise<Mission> => held()),
  fetchAccumulation: jest.fn(async () => accumulation),
  claimAward: jest.fn((_ids: string[]): Promise<void> => new Promise(() => {})),
  manageSubscription: jest.fn(),
};
/**
 * Moves no time, but lets answers that are already resolved reach the store.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);
const push = (data: object) => messageBus.emit(ziqniPushReceivedTopic, { entityType: 'Award', entityId: '', data });
const awardState = () => dominaraBuilder$.mission.peek()?.stages[1]?.award?.statusCode;

let stops: (() => void)[] = [];
let outcomes: string[] = [];
beforeEach(async () => {
  // Within the month of the sample mission, which must not count as over yet.
  jest.useFakeTimers({ now: new Date('2030-01-10T12:00:00Z') });
  outcomes = [];
  const actor = createActor(
    createDominaraBuilderDataMachine(
      DominaraBuilderConfigSchema.parse({ brand: 'vrn', jurisdiction: 'ms' }),
      service as MissionService,
    ),
  ).start();
  stops = [
    () => actor.stop(),
    messageBus.on(awardClaimedTopic, ({ awardId }) => outcomes.push(`claimed ${awardId}`)),
    messageBus.on(awardClaimFailedTopic, ({ awardId, reason }) => outcomes.push(`${reason} ${awardId}`)),
  ];
  // Login and connection both come before the wait, so that the first mission is there when a test
  // starts.
  messageBus.emit(sessionStateTopic, loggedIn('A'));
  messageBus.emit(ziqniConnectionChangedTopic, { state: 'connected' });
  await settle();
});
// clearAllMocks forgets the calls but keeps the implementations, so the service's defaults
// survive. The machine is stopped, lest it react to the topics of the next test.
afterEach(() => {
  for (const stop of stops) stop();
  jest.clearAllMocks();
});

describe('a claim', () => {
  // The timer starts when the service is called, not when the table is built, and so runs on the
  // faked clock.
  const after = (ms: number, refused?: boolean) => () =>
    new Promise<void>((resolve, reject) => setTimeout(() => (refused ? reject(new Error('no')) : resolve()), ms));
  const award = { entityType: 'Award', entityId: 'a1' };

  // In each row something ends the claim first. With an answer after 9000, the push or the
  // time-out comes before it. A pushed 40, or a 55 as text, confirms the claim and leaves the held
  // award at 55; a 20, the id of another award or a refusal leaves it at 15.
  it.each<[string, () => Promise<void>, object | undefined, string, number]>([
    ['the answer', after(200), undefined, 'claimed a1', 55],
    ['a push before the answer', after(9000), { ...award, currentState: 40 }, 'claimed a1', 55],
    ['a push with its state as text', after(9000), { ...award, statusCode: '55' }, 'claimed a1', 55],
    ['time, as the award is not claimed yet', after(9000), { ...award, currentState: 20 }, 'claim_timeout a1', 15],
    [
      'time, as the push is about another',
      after(9000),
      { ...award, entityId: 'a9', currentState: 40 },
      'claim_timeout a1',
      15,
    ],
    ['a refusal', after(200, true), undefined, 'claim_rpc_error a1', 15],
  ])('ends once, with %s', async (_by, answer, news, outcome, state) => {
    service.claimAward.mockImplementationOnce(answer);
    messageBus.emit(progressClaimRequestedTopic, { awardId: 'a1' });
    // Asked for from two places, the claim still reaches the service once.
    messageBus.emit(entryTileClaimRequestedTopic, { awardId: 'a1' });
    if (news) push(news);
    // Long enough for the answer at 9000 to arrive after the claim has ended, which must not add a
    // second outcome.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(outcomes).toEqual([outcome]);
    expect(service.claimAward).toHaveBeenCalledTimes(1);
    expect(awardState()).toBe(state);

    // An ended claim no longer blocks the next one, whatever its outcome was.
    messageBus.emit(progressClaimRequestedTopic, { awardId: 'a1' });
    expect(service.claimAward).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['at once', after(200), 1000],
    ['after it was given up', after(9000), 10_000],
  ])('that is confirmed %s renews the bonuses once', async (_when, answer, ms) => {
    service.claimAward.mockImplementationOnce(answer);
    messageBus.emit(progressClaimRequestedTopic, { awardId: 'a1' });
    // State 20 is no confirmation, so nothing is renewed yet.
    push({ ...award, currentState: 20, entityParentId: 's1' });
    expect(invalidateBonuses).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(ms);
    // The answer and this push tell of the same claim, so the count stays at one.
    push({ ...award, currentState: 55, entityParentId: 's1' });
    expect(invalidateBonuses).toHaveBeenCalledTimes(1);
  });

  it('of a player who has left says nothing to the next', async () => {
    service.claimAward.mockImplementationOnce(after(200));
    messageBus.emit(progressClaimRequestedTopic, { awardId: 'a1' });
    // The answer is due after 200, when B has already taken A's place.
    messageBus.emit(sessionStateTopic, loggedIn('B'));
    expect(dominaraBuilder$.mission.peek()).toBeNull();
    await jest.advanceTimersByTimeAsync(10_000);
    expect(outcomes).toEqual([]);
  });
});

it('drops an answer about the player before', async () => {
  let answer = (_mission: Mission) => {};
  // Hands the resolve function to the test, which thus chooses the moment of the answer.
  service.fetchMission.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  messageBus.emit(dataRefreshRequestedTopic, {});
  messageBus.emit(sessionStateTopic, loggedIn('B'));
  answer(held());
  await settle();
  expect(dominaraBuilder$.peek()).toMatchObject({ mission: null, subscription: null, status: 'idle' });
});

it('keeps what was pushed while an older answer was on its way', async () => {
  let answer = (_mission: Mission) => {};
  service.fetchMission.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)));
  messageBus.emit(dataRefreshRequestedTopic, {});
  // Comes after the request and before its answer, whose stage lacks these points. The score
  // arrives as text and is kept as the number 100.
  push({ entityType: 'Achievement', entityId: 's2', metadata: { percentageComplete: '50', score: '100' } });
  answer(held());
  await settle();
  expect(dominaraBuilder$.mission.peek()?.stages[2]?.optInStatus?.points).toBe(100);
});

it('keeps a running track through an empty answer, and takes one that comes late', async () => {
  // An empty list does not replace a track that is still running. For B, who holds none, the same
  // answer is an error.
  service.fetchMission.mockResolvedValueOnce(sampleMission([]));
  messageBus.emit(dataRefreshRequestedTopic, {});
  await settle();
  expect(dominaraBuilder$.mission.peek()?.stages).toHaveLength(3);

  messageBus.emit(sessionStateTopic, loggedIn('B'));
  service.fetchMission.mockResolvedValueOnce(sampleMission([]));
  messageBus.emit(dataRefreshRequestedTopic, {});
  await settle();
  expect(dominaraBuilder$.status.peek()).toBe('error');
  // An empty mission is none, so the next screen asks again.
  messageBus.emit(dataRefreshRequestedTopic, { ifEmpty: true });
  // The Once answer is used up, so this request gets the three default stages.
  await settle();
  expect(dominaraBuilder$.peek()).toMatchObject({ status: 'ready', mission: { stages: [{}, {}, {}] } });
});

it('asks for the new month once the held one is over', async () => {
  // Drops the calls made during the setup, so that the counts are about this test.
  service.fetchMission.mockClear();
  messageBus.emit(dataRefreshRequestedTopic, { ifEmpty: true });
  expect(service.fetchMission).not.toHaveBeenCalled();
  jest.setSystemTime(new Date('2030-02-01T12:00:00Z'));
  messageBus.emit(dataRefreshRequestedTopic, { ifEmpty: true });
  expect(service.fetchMission).toHaveBeenCalledTimes(1);
});

it('brings the new month to whoever keeps the app open over its beginning', async () => {
  jest.setSystemTime(new Date('2030-01-31T05:00:00Z'));
  // Loads before the two answers below are queued, as it would use up the first of them.
  messageBus.emit(dataRefreshRequestedTopic, {});
  await settle();
  // The clock goes to 05:59, 06:01 and 06:02. At the first the held track still stands; once it is
  // over, even an empty month replaces it, and the service is asked again within a minute.
  service.fetchMission
    .mockResolvedValueOnce({ ...sampleMission([]), endDate: null })
    .mockResolvedValueOnce({ ...sampleMission([{ target: 0 }]), endDate: '2030-03-01T05:59:59Z' });
  await jest.advanceTimersByTimeAsync(59 * 60_000);
  expect(dominaraBuilder$.mission.peek()?.stages).toHaveLength(3);
  await jest.advanceTimersByTimeAsync(2 * 60_000);
  expect(dominaraBuilder$.mission.peek()?.stages).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(dominaraBuilder$.mission.peek()?.stages).toHaveLength(1);
});

it('tells when the line is given up, and when it is tried again', () => {
  messageBus.emit(ziqniConnectionChangedTopic, { state: 'error' });
  expect(dominaraBuilder$.status.peek()).toBe('error');
  messageBus.emit(ziqniConnectionChangedTopic, { state: 'connecting' });
  expect(dominaraBuilder$.status.peek()).toBe('idle');
});

it('follows what the vendor pushes: progress, credits and new awards', () => {
  // This and the next are both achievements, but the id decides: s2 is a stage, credits the
  // accumulation. The numbers may come inside metadata or at the top level.
  push({ entityType: 'Achievement', entityId: 's2', metadata: { percentageComplete: '50', score: '100' } });
  push({ entityType: 'Achievement', entityId: 'credits', percentageComplete: 1, points: 900 });
  // entityParentId wins over the parentId in metadata, so the award goes to s2 and not to x.
  push({ entityType: 'Award', entityId: 'new', currentState: 15, entityParentId: 's2', metadata: { parentId: 'x' } });
  const { mission, accumulation: credits } = dominaraBuilder$.peek();
  expect(mission?.stages[2]).toMatchObject({ optInStatus: { points: 100 }, award: { id: 'new', statusCode: 15 } });
  expect(mission?.awardsMap.s2).toBe('new');
  expect(credits?.points).toBe(900);
});
