/*
 * Checks the dispatcher's retries, its queue and its reports against a scripted send function.
 * Fake timers make the pauses exact, so the tests can compare the moment of each attempt.
 */
import { monitoring } from '@varantis/core-monitoring';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { configureSendFn, dispatchPixelEvent, getQueueSize, resetDispatcher } from './pixelEventDispatcher';

const status = (code: number) => new ResponseNotOKError(new Response('', { status: code }));
const send = jest.fn();
let times: number[];

/**
 * Scripts the outcome of the coming sends: an Error is thrown, null succeeds, and the last entry
 * repeats for further calls. It also clears the earlier calls and restarts the clock for times.
 */
function answers(...results: (Error | null)[]) {
  times = [];
  const start = Date.now();
  send.mockReset().mockImplementation(async () => {
    times.push(Date.now() - start);
    const result = results.length > 1 ? results.shift() : results[0];
    if (result) throw result;
  });
}

beforeEach(() => {
  resetDispatcher();
  configureSendFn(send);
});

const dispatch = (name: string) => dispatchPixelEvent(name, { name }, 'ms');

it('tries again while the service is down', async () => {
  answers(status(503), status(503), null);
  const sent = dispatch('one');
  await jest.advanceTimersByTimeAsync(3000);
  await sent;
  // The pauses are 1000 and 2000 ms, so the third try comes at 3000.
  expect(times).toEqual([0, 1000, 3000]);
  expect(getQueueSize()).toBe(0);
});

it('gives a refused event back to the caller', async () => {
  answers(status(400));
  await expect(dispatch('one')).rejects.toThrow('400');
  expect(times).toHaveLength(1);
  expect(getQueueSize()).toBe(0);
});

it('queues after four tries and gives a queued event one more round before the next event', async () => {
  const report = jest.spyOn(monitoring, 'captureError').mockImplementation();
  answers(new RequestFailedError());
  const first = dispatch('one');
  // The pauses 1000, 2000 and 4000 add up to 7000, the moment of the fourth and last try.
  await jest.advanceTimersByTimeAsync(7000);
  await first;
  expect([times, getQueueSize()]).toEqual([[0, 1000, 3000, 7000], 1]);

  const lost = new RequestFailedError();
  // Four failures use up the round of the queued 'one'; the null then lets 'two' through.
  answers(lost, lost, lost, lost, null);
  const second = dispatch('two');
  await jest.advanceTimersByTimeAsync(7000);
  await second;
  expect(send.mock.calls.map(([name]) => name)).toEqual(['one', 'one', 'one', 'one', 'two']);
  expect(getQueueSize()).toBe(0);
  expect(report).toHaveBeenCalledTimes(1);
  expect(report.mock.calls[0]?.[1]).toMatchObject({
    metric: 'pixel_service.event_dropped',
    context: expect.stringContaining('retry_exhaustion_queued'),
  });
});

it('keeps the newest fifty', async () => {
  jest.spyOn(monitoring, 'captureError').mockImplementation();
  answers(new RequestFailedError());
  // All 51 start while the queue is still empty, so none of them drains it. They are queued at
  // 7000 ms, and the last one pushes out 'event 0'.
  const all = Array.from({ length: 51 }, (_, index) => dispatch(`event ${index}`));
  await jest.advanceTimersByTimeAsync(7000);
  await Promise.all(all);
  expect(getQueueSize()).toBe(50);
  answers(null);
  await dispatch('last');
  expect(send.mock.calls[0]?.[0]).toBe('event 1');
  // The 50 queued events and 'last' itself.
  expect(send).toHaveBeenCalledTimes(51);
});
