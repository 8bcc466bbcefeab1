/*
 * Drives the closer with a recording `leave` and Jest's fake clock, so that the guard time passes
 * without waiting.
 */
import { CLOSE_GUARD_MS } from './closeGuard';
import { createModalCloser } from './createModalCloser';

it('runs every hook in order, also past a failing one and past hooks that unregister others, and leaves once', () => {
  const error = new Error('second');
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const calls: string[] = [];
  const closer = createModalCloser(() => calls.push('leave'));
  closer.onDismiss(() => {
    calls.push('first');
    dropThird();
  });
  closer.onDismiss(() => {
    throw error;
  });
  const dropThird = closer.onDismiss(() => calls.push('third'));

  closer.close();
  // Falls within the guard time, so it adds neither hooks nor a second `leave`.
  closer.close();
  expect(calls).toEqual(['first', 'third', 'leave']);
  expect(log.mock.calls).toEqual([['[ModalShell] onDismiss callback error:', error]]);

  jest.advanceTimersByTime(CLOSE_GUARD_MS);
  closer.close();
  // The guard is over and the hooks are still registered, except the third, which the first one
  // dropped during the first run.
  expect(calls.slice(3)).toEqual(['first', 'leave']);
  closer.stop();
  log.mockRestore();
});

it('forgets hooks and guard when another screen comes to the front', () => {
  const leave = jest.fn();
  const hook = jest.fn();
  const closer = createModalCloser(leave);
  closer.close();
  closer.onDismiss(hook);
  // Without this the guard would swallow the next `close`, and `leave` would count one call.
  closer.startAnew();
  closer.close();
  expect(leave).toHaveBeenCalledTimes(2);
  expect(hook).not.toHaveBeenCalled();
  closer.stop();
});
