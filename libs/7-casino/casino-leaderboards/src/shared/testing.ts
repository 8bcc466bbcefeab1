/*
 * Gives the tests of the leaderboard machines a service with fixed settings, a player who logs in
 * and out over the message bus, and ways to run a machine and to listen to a topic. What start()
 * and hear() open is noted in two lists of this module, which stopAll() closes and empties.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, type Topic } from '@varantis/core-data-stream';
import { type Actor, type AnyStateMachine, createActor } from 'xstate';

import { LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';

const config = {
  apiV1Url: 'https://v1',
  apiNoAuthUrl: 'https://public',
  apiV2Url: 'https://v2',
  apiInfoUrl: 'https://info',
};

export const testConfig = { ...config, brand: 'Varantis Orlenza Online', jurisdiction: 'nj' };
export const createTestService = () =>
  new LeaderboardsHttpV1V2Service({ config: testConfig, jurisdiction: 'nj', brand: testConfig.brand });

/** Longer than any chain of promises that a machine starts. */
export const settle = async (): Promise<void> => {
  // Each await lets the promise callbacks that are already queued run. Timers don't move, so work
  // that waits for a setTimeout is not finished by this.
  for (let turn = 0; turn < 60; turn += 1) await Promise.resolve();
};

export async function logIn(playerId: string, fullName = 'Mary Ann Smith'): Promise<void> {
  const rest = { userName: 'mary@sandbox.test', fullName, sessionToken: 'token', loggedInAt: '' };
  messageBus.emit(sessionStateTopic, { status: 'loggedIn', playerId, ...rest });
  await settle();
}

export async function logOut(): Promise<void> {
  messageBus.emit(sessionStateTopic, { status: 'loggedOut' });
  await settle();
}

let actors: Actor<AnyStateMachine>[] = [];
let stops: (() => void)[] = [];

export function start(machine: AnyStateMachine): Actor<AnyStateMachine> {
  const actor = createActor(machine);
  actors.push(actor);
  return actor.start();
}

export function hear<T extends Topic>(topic: T): jest.Mock {
  const handler = jest.fn();
  stops.push(messageBus.on(topic, handler));
  return handler;
}

/** For `afterEach`. */
export async function stopAll(): Promise<void> {
  // Machines and handlers stop before the logout goes out, so that those of the finished test
  // don't react to it. The bus outlives a test, and the logout leaves the next one without a
  // player.
  for (const actor of actors) actor.stop();
  for (const stop of stops) stop();
  actors = [];
  stops = [];
  await logOut();
}
