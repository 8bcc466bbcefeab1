/*
 * Runs the how-it-works machine on the real store and message bus, with just the subscription call
 * replaced, and checks how an opt-in ends. optIn() brings a player up to the pressed button, and
 * load() then stands in for a refresh that brings the next status.
 */
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { createActor } from 'xstate';

import { dominaraBuilder$ } from '../data/store';
import { dataRefreshRequestedTopic, howItWorksOptInRequestedTopic } from '../data/topics';
import { howItWorks$ } from './howItWorks';
import { createHowItWorksMachine } from './howItWorksMachine';

const lost = async () => Promise.reject(new Error('No answer'));
/**
 * Resolves instead of rejecting. The machine doesn't read the answer, so this too must end as the
 * refreshed subscription says.
 */
const refused = async () => ({ errors: [{}] });

let stops: (() => void)[] = [];
afterEach(() => {
  for (const stop of stops) stop();
});

/** A player who hasn't joined presses "Opt In". */
async function optIn(manageSubscription: typeof lost | typeof refused, connection: 'connected' | 'disconnected') {
  // The store is shared between the cases, so each starts by setting what the machine reads from
  // it.
  dominaraBuilder$.assign({ connection, subscription: 'UNSUBSCRIBED', status: 'error' });
  const actor = createActor(createHowItWorksMachine({ subscriptionKey: 'key' }, { manageSubscription })).start();
  stops = [() => actor.stop()];
  const player = { playerId: 'A', userName: '', fullName: '', sessionToken: 't', loggedInAt: '' };
  messageBus.emit(sessionStateTopic, { status: 'loggedIn', ...player });
  expect(howItWorks$.peek()).toMatchObject({ ctaStatus: 'ready', drawerState: 'open' });
  messageBus.emit(howItWorksOptInRequestedTopic, {});
  // Lets the call settle and the machine go on past its await.
  await jest.advanceTimersByTimeAsync(0);
}

function load(subscription: string): void {
  // Passes through "loading" as a refresh would. "joining" has to outlast that, so that
  // "UNSUBSCRIBED" can turn into "failed" at the end.
  dominaraBuilder$.status.set('loading');
  dominaraBuilder$.subscription.set(subscription);
  dominaraBuilder$.status.set('error');
}

it.each([
  ['was refused', refused, 'UNSUBSCRIBED', 'failed', 'open'],
  ['got no answer', lost, 'UNSUBSCRIBED', 'failed', 'open'],
  ['went through without an answer', lost, 'SUBSCRIBED', 'joined', 'closed'],
])('says how an opt-in ended that %s', async (_how, answer, next, ctaStatus, drawerState) => {
  const stop = messageBus.on(dataRefreshRequestedTopic, () => load(next));
  await optIn(answer, 'connected');
  stop();
  expect(howItWorks$.peek()).toMatchObject({ ctaStatus, drawerState });
});

it('waits for a line to the vendor until that is given up', async () => {
  await optIn(lost, 'disconnected');
  // An idle status settles nothing, so the opt-in is still pending; the error after it is what
  // ends the wait.
  dominaraBuilder$.status.set('idle');
  expect(howItWorks$.ctaStatus.peek()).toBe('joining');
  dominaraBuilder$.status.set('error');
  expect(howItWorks$.ctaStatus.peek()).toBe('failed');
});
