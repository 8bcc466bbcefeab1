/*
 * Tests useDictation together with the real DeviceSpeechService on a fake device. The fake keeps
 * the listeners and holds each permission answer back until the test releases it, so a test can
 * act between the question and the answer. The usual order is start, `permit`, then events, with
 * the hook's state read in between.
 */
import { act, renderHook } from '@testing-library/react-native';
import { DeviceSpeechService } from './DeviceSpeechService';
import type { SpeechDevice, SpeechEvents } from './types';
import { useDictation } from './useDictation';

function createDevice() {
  // Holds one listener per event name; a size of zero means all three subscriptions were removed.
  const listeners = new Map<string, (event: never) => void>();
  let answer = { granted: true, canAskAgain: true };
  let release: (() => void) | undefined;
  const device = {
    start: jest.fn(),
    stop: jest.fn(),
    requestPermissionsAsync: () =>
      new Promise<typeof answer>((resolve) => {
        // The answer is read on release, not on request, so `permit` can still choose it after the
        // start.
        release = () => resolve(answer);
      }),
    addListener: (name: string, listener: (event: never) => void) => {
      listeners.set(name, listener);
      // Removes the entry only while it is still this listener, so an old subscription can't take
      // away a newer one.
      return { remove: () => listeners.get(name) === listener && listeners.delete(name) };
    },
  };
  return {
    device: device as unknown as SpeechDevice & typeof device,
    listeners,
    // Wrapped in `act`, so state set by the listener is applied before the next expectation.
    emit: <Name extends keyof SpeechEvents>(name: Name, event: SpeechEvents[Name]) =>
      act(() => listeners.get(name)?.(event as never)),
    say: (transcript: string) => act(() => listeners.get('result')?.({ results: [{ transcript }] } as never)),
    // Starts from a full grant each time: `{ granted: false }` alone is a refusal that may be
    // asked again.
    permit: async (given: Partial<typeof answer> = {}) => {
      answer = { granted: true, canAskAgain: true, ...given };
      await act(async () => release?.());
    },
  };
}

/**
 * The service is passed as the prop `from`, so a test can swap it by a rerender.
 */
const setUp = () => {
  const onPermissionDenied = jest.fn();
  const fake = createDevice();
  const service = new DeviceSpeechService(fake.device);
  const hook = renderHook(
    ({ from }: { from: DeviceSpeechService | null }) => useDictation(from, { onPermissionDenied }),
    {
      initialProps: { from: service },
    },
  );
  // `read` is a function because the hook's result is replaced on each render; a value taken once
  // would go stale.
  return { ...fake, service, hook, onPermissionDenied, read: () => hook.result.current };
};

test('transcripts go to the callback of the latest start; the end rests', async () => {
  const { device, listeners, emit, say, permit, read } = setUp();
  const [first, second] = [jest.fn(), jest.fn()];
  // Not awaited, because the permission promise stays open until `permit` runs.
  void read().start(first);
  await permit();
  expect(device.start).toHaveBeenCalledWith({
    lang: 'en-US',
    interimResults: true,
    continuous: false,
    iosTaskHint: 'search',
  });
  say('');
  say('new');
  // The service ignores a second start and keeps its first callback, so the hook itself has to
  // lead later transcripts to the newest one. Hence 'new york' reaches only `second`, though the
  // device started once.
  void read().start(second);
  await permit();
  say('new york');
  expect(device.start).toHaveBeenCalledTimes(1);
  expect([first.mock.calls, second.mock.calls]).toEqual([[['new']], [['new york']]]);
  expect(read().isListening).toBe(true);
  emit('end', undefined);
  expect(read().state).toBe('idle');
  expect(listeners.size).toBe(0);
});

// Each row leaves in a different way while the permission is still open; the grant that follows
// must not open the microphone.
test.each<[string, (set: ReturnType<typeof setUp>) => void]>([
  ['stop', ({ read }) => read().stop()],
  ['another service', ({ hook }) => hook.rerender({ from: null })],
  ['a view that has gone', ({ hook }) => hook.unmount()],
])('the microphone stays closed after %s while the system was asking', async (_, leave) => {
  const set = setUp();
  void set.read().start(jest.fn());
  // Comes before `permit`, or the session would already be running.
  act(() => leave(set));
  await set.permit();
  expect(set.device.start).not.toHaveBeenCalled();
  expect(set.service.getStatus()).toBe('idle');
});

// The first refusal may be asked again, so the state returns to idle without a callback. The
// second is final and makes the single call. The third start shows that a final refusal doesn't
// block a later grant.
test('a refusal is told once and can be followed by a start', async () => {
  const { permit, read, onPermissionDenied } = setUp();
  void read().start(jest.fn());
  await permit({ granted: false });
  expect(read().state).toBe('idle');
  void read().start(jest.fn());
  await permit({ granted: false, canAskAgain: false });
  expect(read().state).toBe('permission_denied');
  expect(onPermissionDenied).toHaveBeenCalledTimes(1);
  void read().start(jest.fn());
  await permit();
  expect(read().state).toBe('listening');
});

// The failed session doesn't call the device's stop, so the one call counted at the end comes from
// the unmount during the second session.
test('an error ends the session with a warning; leaving stops the device', async () => {
  // Keeps the expected warning out of the test output while recording its arguments.
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const { device, emit, permit, read, hook } = setUp();
  void read().start(jest.fn());
  await permit();
  emit('error', { error: 'network', message: 'no line' });
  expect(warn).toHaveBeenCalledWith('Speech recognition error:', 'network', 'no line');
  expect(read().state).toBe('idle');
  void read().start(jest.fn());
  await permit();
  hook.unmount();
  expect(device.stop).toHaveBeenCalledTimes(1);
});
