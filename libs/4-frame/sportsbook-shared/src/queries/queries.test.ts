/*
 * Drives the shared `queryClient` with fake timers and checks what it reports to monitoring, how
 * `removeQueries` clears a player's answers, and how requests behave without a network. The first
 * tests fetch through `load`, which lets a second pass so that retries have ended before the spies
 * are read. The later ones use observers, because the behaviour they check depends on a query
 * being in use. The client is shared, so it is cleared before each test.
 */
import { MutationObserver, onlineManager, QueryObserver } from '@tanstack/react-query';
import { monitoring } from '@varantis/core-monitoring';
import { queryClient } from './queryClient';
import { removeQueries } from './removeQueries';

const watched = { monitoring: { domain: 'findability', metric: 'home.load', screen: 'Home' } };
const failure = new Error('down');
let events: jest.SpyInstance;
let errors: jest.SpyInstance;

beforeEach(() => {
  queryClient.clear();
  events = jest.spyOn(monitoring, 'captureUserEvent');
  errors = jest.spyOn(monitoring, 'captureError');
});

/** Answers after 100 ms, and fails as often as told first. */
const answer = (failures: number) => {
  // The count belongs to the returned function, so the retries of one load use it up: `answer(2)`
  // fails twice and resolves at the third call.
  let left = failures;
  return () =>
    new Promise((resolve, reject) => setTimeout(() => (left-- > 0 ? reject(failure) : resolve('data')), 100));
};

async function load(options: { failures?: number; retry?: number; meta?: typeof watched; key?: string }) {
  const done = queryClient
    .fetchQuery({
      queryKey: [options.key ?? 'home'],
      queryFn: answer(options.failures ?? 0),
      retry: options.retry ?? 0,
      retryDelay: 50,
      meta: options.meta,
      staleTime: 0,
    })
    .catch(() => undefined);
  // One second is longer than the slowest load here, which takes 400 ms, so `done` has settled
  // when it is returned.
  await jest.advanceTimersByTimeAsync(1000);
  return done;
}

it('reports each load of a monitored query once, retries included', async () => {
  // Three attempts of 100 ms with two waits of 50 ms between them make the reported 400. The
  // second load has no failures and takes 100.
  await load({ failures: 2, retry: 2, meta: watched });
  await load({ meta: watched });
  expect(events.mock.calls.map(([event]) => event)).toEqual([
    expect.objectContaining({
      metric: 'home.load',
      screen: 'Home',
      value: 400,
      result: 'Success',
      context: '{"queryKey":["home"]}',
    }),
    expect.objectContaining({ value: 100, result: 'Success' }),
  ]);
});

it('reports a final failure as an error and as a load', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  // Two attempts of 100 ms and one wait of 50 ms give the 250 reported below. The first failure is
  // followed by a retry and is not reported by itself.
  await load({ failures: 2, retry: 1, meta: watched });
  expect(log).toHaveBeenCalledWith(failure);
  expect(errors).toHaveBeenCalledWith(failure, {
    domain: 'findability',
    metric: 'query.fetch_error',
    context: '{"queryKey":["home"]}',
  });
  expect(events).toHaveBeenCalledTimes(1);
  expect(events.mock.calls[0][0]).toMatchObject({ value: 250, result: 'Failure' });
  expect(JSON.parse(events.mock.calls[0][0].context).error).toEqual({ name: 'Error', message: 'down' });
});

it('keeps quiet about queries that name no domain, beside the error log', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  await load({});
  await load({ failures: 1 });
  expect(log).toHaveBeenCalledTimes(1);
  expect(events).not.toHaveBeenCalled();
  expect(errors).not.toHaveBeenCalled();
});

it('measures a load from its own start after one that was cancelled', async () => {
  void queryClient.fetchQuery({ queryKey: ['home'], queryFn: answer(0), meta: watched }).catch(() => undefined);
  await jest.advanceTimersByTimeAsync(50);
  await queryClient.cancelQueries({ queryKey: ['home'] });
  await jest.advanceTimersByTimeAsync(5000);
  await load({ meta: watched });
  // Counted from the cancelled request, the value would be over 5000. The cancelled one adds no
  // event of its own either.
  expect(events.mock.calls.map(([event]) => event.value)).toEqual([100]);
});

it("forgets a player's answers, also those on screen and those under way", async () => {
  const owner = { name: 'A' };
  const ask = () => {
    // The name is read when the request starts, so a request begun before the change of owner
    // still answers `A` 100 ms later.
    const { name } = owner;
    return new Promise<string>((resolve) => setTimeout(() => resolve(name), 100));
  };
  const observer = new QueryObserver(queryClient, { queryKey: ['account', 'rewards'], queryFn: ask });
  const seen: unknown[] = [];
  const stop = observer.subscribe((result) => seen.push(result.data));
  await jest.advanceTimersByTimeAsync(200);
  queryClient.setQueryData(['account', 'other'], 'A');
  queryClient.setQueryData(['menu'], 'all');
  void observer.refetch();
  // Halfway through the refetch: its `A` is still to come when the queries are removed.
  await jest.advanceTimersByTimeAsync(50);

  removeQueries(['account']);
  owner.name = 'B';
  // Checked before any timer runs: the query on screen has to be emptied at once, not when its new
  // answer comes.
  expect(observer.getCurrentResult().data).toBeUndefined();
  expect(queryClient.getQueryData(['account', 'other'])).toBeUndefined();
  expect(queryClient.getQueryData(['menu'])).toBe('all');
  await jest.advanceTimersByTimeAsync(300);
  // A late `A` from the interrupted request would move the start of this slice past `B` and fail
  // the test.
  expect(seen.slice(seen.lastIndexOf('A') + 1)).toContain('B');
  expect(observer.getCurrentResult().data).toBe('B');
  stop();
});

it('asks and changes at once in a browser without a network, and asks again when it is back', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Mounting makes the client listen to `onlineManager`; without it, coming back online would
  // start no request.
  queryClient.mount();
  onlineManager.setOnline(false);
  const ask = jest.fn(() => Promise.reject(failure));
  const observer = new QueryObserver(queryClient, { queryKey: ['account', 'history'], queryFn: ask, retry: false });
  const stop = observer.subscribe(() => {});
  const change = new MutationObserver(queryClient, { mutationFn: () => Promise.reject(failure) });
  const changed = change.mutate().catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(0);
  expect(observer.getCurrentResult().isError).toBe(true);
  // Held back, it would be sent minutes later, perhaps for the next player.
  expect(await changed).toBe(failure);

  onlineManager.setOnline(true);
  await jest.advanceTimersByTimeAsync(0);
  // One call was made while offline and one on the return of the network. With `retry: false`
  // neither of them adds further attempts.
  expect(ask).toHaveBeenCalledTimes(2);
  stop();
  queryClient.unmount();
});
