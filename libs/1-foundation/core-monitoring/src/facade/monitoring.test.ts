/*
 * Drives a fresh facade through the recorder provider and compares the entries that come out, so
 * facade and provider are tested together. The tests share one recorder, which has to be emptied
 * between them. The timing test depends on jest's fake clock.
 */
import { recorder } from '@varantis/platform';
import { createMonitoring } from './monitoring';
import { createRecorderProvider } from './recorderProvider';

const recorded = () => recorder.entries('monitoring').map(({ name, data }) => [name, data]);

beforeEach(() => recorder.clear());

it('reaches nobody before it has a provider, and everybody after', () => {
  const monitoring = createMonitoring();
  const event = { domain: 'betting', metric: 'add_to_betslip', value: 1, screen: undefined };
  monitoring.captureUserEvent(event);
  expect(recorded()).toEqual([]);
  monitoring.init(createRecorderProvider());
  monitoring.captureUserEvent(event);
  // The facade hands the message on unchanged; it is the provider that takes `abc.def` out before
  // recording.
  monitoring.captureError(new Error('sent Bearer abc.def with it'), { domain: 'auth', metric: 'login.failure' });
  expect(recorded()).toEqual([
    ['add_to_betslip', { kind: 'event', domain: 'betting', metric: 'add_to_betslip', value: 1 }],
    [
      'login.failure',
      {
        kind: 'error',
        error: 'Error',
        message: 'sent Bearer [removed] with it',
        domain: 'auth',
        metric: 'login.failure',
      },
    ],
  ]);
});

it('survives a provider that fails', () => {
  const monitoring = createMonitoring();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  monitoring.init({
    ...createRecorderProvider(),
    onCaptureAction: () => {
      throw new Error('broken');
    },
  });
  // Registered after the broken one, so its single entry shows that the round goes on after a
  // throw.
  monitoring.init(createRecorderProvider());
  monitoring.captureUserEvent({ domain: 'kyc', metric: 'a.b' });
  expect(recorded()).toHaveLength(1);
});

it('times from the last start to the first end, without the time in the background', () => {
  const monitoring = createMonitoring();
  monitoring.init(createRecorderProvider());
  let goAway = () => {};
  let comeBack = () => {};
  monitoring.enableBackgroundDetection((away, back) => {
    goAway = away;
    comeBack = back;
  });
  // The start 100 ms later replaces this one, so neither its `screen` nor those 100 ms show up.
  monitoring.startTiming('home.render', { screen: 'old' });
  jest.advanceTimersByTime(100);
  monitoring.startTiming('home.render', { screen: 'home' });
  jest.advanceTimersByTime(30);
  goAway();
  jest.advanceTimersByTime(5000);
  // 30 ms before leaving and 20 ms after the return make the 50; the 5000 ms away are added to the
  // start.
  comeBack();
  jest.advanceTimersByTime(20);
  monitoring.endTiming('home.render', { result: 'Success' });
  // The first end took the timing out of the map, so this one records nothing.
  monitoring.endTiming('home.render');
  expect(recorded()).toEqual([
    ['home.render', expect.objectContaining({ screen: 'home', result: 'Success', value: 50 })],
  ]);
});
