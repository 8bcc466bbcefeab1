/*
 * Queues a throwing callback ahead of a good one, then marks the router ready, to show that a
 * failure doesn't cut the queue short.
 */
import { runWhenRouterReady, setRouterReady, waitForRouterReady } from './routerReady';

it('lets callbacks wait for the navigator, and one that fails stops no other', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const callback = jest.fn();
  runWhenRouterReady(() => {
    throw new Error('x');
  });
  runWhenRouterReady(callback);
  const waited = waitForRouterReady();
  expect(callback).not.toHaveBeenCalled();
  setRouterReady();
  await waited;
  expect(callback).toHaveBeenCalledTimes(1);
  // The router is ready by now, so this runs at once, without queueing.
  runWhenRouterReady(callback);
  expect(callback).toHaveBeenCalledTimes(2);
});
