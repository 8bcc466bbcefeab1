/*
 * Tests the client and its lanes against fake providers, with no vendor involved. A call starts
 * the lanes if needed, and each lane then runs it, holds it or drops it according to its own
 * provider's state. Because this happens in promises, the tests settle them before they look at
 * the results.
 */
import { monitoring } from '@varantis/core-monitoring';
import { createAnalyticsClient } from './createAnalyticsClient';
import { stripPii } from './stripPii';
import type { AnalyticsProvider } from './types';

/**
 * Advancing by zero still runs pending promise callbacks, which is where a lane becomes ready and
 * hands over its waiting calls.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * The parts are spread last, so a test overrides only what it is about; the rest are spies that
 * succeed.
 */
function fake(parts: Partial<AnalyticsProvider> = {}): AnalyticsProvider {
  return {
    enabled: true,
    onInit: jest.fn(async () => {}),
    onLogEvent: jest.fn(async () => {}),
    onLogScreen: jest.fn(async () => {}),
    setUserId: jest.fn(async () => {}),
    setUserProperties: jest.fn(async () => {}),
    setUserProperty: jest.fn(async () => {}),
    ...parts,
  };
}

it('reaches every healthy provider although others throw, reject, hang or are off', async () => {
  // The four expected reports are onLogEvent of the throwing and of the rejecting provider, the
  // trigger rule of the choosing one, and onInit of the unstarted one. The hanging provider never
  // settles, so it reports nothing.
  const report = jest.spyOn(monitoring, 'captureError').mockImplementation();
  const healthy = fake();
  const off = fake({ enabled: false });
  const unstarted = fake({ onInit: () => Promise.reject(new Error('no service')) });
  const client = createAnalyticsClient({
    throwing: fake({
      onLogEvent: () => {
        throw new Error('broken');
      },
    }),
    rejecting: fake({ onLogEvent: () => Promise.reject(new Error('refused')) }),
    choosing: fake({
      triggers: [
        {
          eventName: 'login',
          onlyIf: () => {
            throw new Error('bad rule');
          },
        },
      ],
    }),
    hanging: fake({ onInit: () => new Promise(() => {}) }),
    unstarted,
    off,
    healthy,
  });

  // This event starts the lanes and waits in them; the second finds the healthy lane ready. Both
  // paths must deliver, hence two calls.
  client.logEvent({ name: 'login' });
  await settle();
  client.logEvent({ name: 'login' });
  client.logScreen('/');
  client.setUserId('7');
  await settle();

  expect(healthy.onInit).toHaveBeenCalledTimes(1);
  expect(healthy.onLogEvent).toHaveBeenCalledTimes(2);
  // When onInit fails, the lane drops what was waiting and ignores what comes later.
  expect(unstarted.onLogEvent).not.toHaveBeenCalled();
  for (const operation of [off.onInit, off.onLogEvent, off.onLogScreen, off.setUserId]) {
    expect(operation).not.toHaveBeenCalled();
  }
  // One report for each thing that broke, however often it breaks.
  expect(report).toHaveBeenCalledTimes(4);
});

it('keeps what is logged while a service starts, in order', async () => {
  // The first call below runs onInit synchronously, which puts the real resolver here. Calling it
  // any earlier would only run the empty placeholder.
  let started = () => {};
  const calls: string[] = [];
  const slow = fake({
    onLogScreen: async (name) => void calls.push(name),
    onLogEvent: async ({ name }) => void calls.push(name),
    onInit: () =>
      new Promise<void>((resolve) => {
        started = resolve;
      }),
  });
  const client = createAnalyticsClient({ slow });
  client.logScreen('/login');
  client.logEvent({ name: 'login' });
  await settle();
  expect(calls).toEqual([]);
  started();
  await settle();
  expect(calls).toEqual(['/login', 'login']);
});

it('hands personal data only to providers that want it, and leaves the record alone', async () => {
  const strict = fake({ stripPii: true });
  const open = fake();
  const parameters = { email: 'vera@sandbox.test', amount: '5' };
  createAnalyticsClient({ strict, open }).logEvent({ name: 'deposit_success', parameters });
  await settle();
  expect(strict.onLogEvent).toHaveBeenCalledWith({ name: 'deposit_success', parameters: { amount: '5' } });
  expect(open.onLogEvent).toHaveBeenCalledWith({ name: 'deposit_success', parameters });
  // The strict provider got a filtered copy, so the caller's object still has its email.
  expect(parameters).toHaveProperty('email');
  const plain = { amount: '5' };
  // With nothing to strip, the same object comes back and no copy is made.
  expect(stripPii(plain)).toBe(plain);
  expect(stripPii(null)).toBeNull();
});

// A plain name counts only until the first route arrives: 'splash' is accepted, but 'sport'
// doesn't replace '/sport/golf'. This works without any provider, since the client itself keeps
// the screen.
it('knows the route as the current screen, whatever pages call themselves', () => {
  const client = createAnalyticsClient({});
  expect(client.getCurrentScreen()).toBeUndefined();
  client.logScreen('splash');
  expect(client.getCurrentScreen()).toBe('splash');
  client.logScreen('/sport/golf');
  client.logScreen('sport');
  expect(client.getCurrentScreen()).toBe('/sport/golf');
});
