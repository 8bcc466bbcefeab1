/*
 * Runs requests through CoreNetworking and BasicClient against a fake fetch on Jest's fake clock,
 * and checks when they end, with which error, and whether anything went out. The fake fetch picks
 * one of three handlers by the path of the address, so a test swaps just the handler it cares
 * about. Requests are started without being awaited: watch notes how they end while pass moves the
 * clock. The challenge state belongs to its module and not to the client, so it is abandoned after
 * each test.
 */
import { z } from 'zod';
import { AwsWafFetchAdapter } from '../botControl/AwsWafFetchAdapter';
import { abandonChallenge, challenge$, solveChallenge } from '../botControl/ChallengeHandler';
import { createTokenProvider } from '../botControl/tokenProvider';
import { fetchChecked } from '../service/fetchChecked';
import { BasicClient } from './BasicClient';
import { CoreNetworking } from './CoreNetworking';

const url = 'https://gateway.example/path';
const config = {
  scriptUrl: 'https://waf.example/challenge.js',
  domainList: ['gateway.example'],
  captchaScriptUrl: 'https://waf.example/captcha.js',
  captchaApiKey: 'secret',
  captchaEnabled: true,
};

/**
 * Even with 0 ms the promise callbacks that wait get their turn, so a request can go on to its
 * next step.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/** Deaf to the abort signal too, like the body readers of a phone. */
const never = () => new Promise<Response>(() => {});
const after = (ms: number, response: () => Response) => () =>
  new Promise<Response>((resolve) => setTimeout(() => resolve(response()), ms));
const ok = async () => Response.json({ token: 't', expiresInMs: 600_000 });
const challenged = async () => new Response('', { status: 405 });
/**
 * The headers come at once, but the stream is never fed or closed, so reading it never ends.
 */
const endlessBody = () => new Response(new ReadableStream());
const timedOut = { name: 'RequestFailedError', message: 'Network request timeout' };

/** Holds how the request ended, once it has. */
function watch(request: Promise<unknown>) {
  const outcome: { value?: unknown; error?: unknown } = {};
  request.then(
    (value) => (outcome.value = value),
    (error) => (outcome.error = error),
  );
  return outcome;
}

let server: Record<'path' | 'token' | 'solve', jest.Mock<Promise<Response>, [RequestInit?]>>;
let client: CoreNetworking;

beforeEach(() => {
  server = { path: jest.fn(ok), token: jest.fn(ok), solve: jest.fn(ok) };
  jest.spyOn(console, 'info').mockImplementation(() => {});
  // The path without its slash names the handler: '/token' goes to server.token. Any other path
  // would find no function to call.
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((input, init) => server[new URL(String(input)).pathname.slice(1) as 'path'](init));
  client = new CoreNetworking(new AwsWafFetchAdapter(config, createTokenProvider()));
});
afterEach(abandonChallenge);

it.each([
  ['get', 30_000, () => client.get(url)],
  ['post', 30_000, () => client.post(url, '{}')],
  ['rawFetch', 30_000, () => client.rawFetch(url)],
  ['a plain request', 30_000, () => BasicClient.get(url)],
  ['get', 2_000, () => client.get(url, {}, { timeoutMs: 2_000 })],
  ['postFormData', 120_000, () => client.postFormData(url, new FormData(), {}, { timeoutMs: 120_000 })],
])('gives up an unanswered %s after %i ms, outcome unknown, and frees the connection', async (_name, limit, call) => {
  server.path.mockImplementation(never);
  const outcome = watch(call());
  await pass(limit - 1);
  expect(outcome).toEqual({});
  await pass(1);
  expect(outcome.error).toMatchObject({ ...timedOut, delivery: 'unknown' });
  // The handler ignores the signal, so the error above can't have come from fetch; the signal
  // still has to be aborted for the connection to be let go.
  expect(server.path.mock.calls[0]![0]!.signal!.aborted).toBe(true);
});

describe('the body', () => {
  it.each([
    ['json', (response: Response) => response.json()],
    ['text of a clone', (response: Response) => response.clone().text()],
  ])('shares the limit with the token and the headers: %s', async (_name, read) => {
    server.token.mockImplementation(after(5_000, () => Response.json({ token: 't' })));
    // Token 5 s and headers 15 s leave 10 s of the 30 for a body that never ends. A limit that
    // began anew for each part would not have run out at 30 s.
    server.path.mockImplementation(after(15_000, endlessBody));
    const outcome = watch(client.get(url).then(read));
    await pass(29_999);
    expect(outcome).toEqual({});
    await pass(1);
    expect(outcome.error).toMatchObject({ ...timedOut, delivery: 'unknown' });
  });

  it.each([
    ['breaks off', new ReadableStream({ pull: (stream) => stream.error(new TypeError('terminated')) }), 'noAnswer'],
    ['is no JSON', '<html>', 'noJson'],
  ])('that %s is sorted as such', async (_name, body, kind) => {
    server.path.mockResolvedValue(new Response(body));
    expect(await fetchChecked(() => client.get(url), z.unknown())).toMatchObject({ kind });
  });

  it('can be read long after it came', async () => {
    const response = await client.get(url);
    // Twice the usual limit of 30 s: once the answer has come, the timer must not spoil a body
    // that is read later.
    await pass(60_000);
    expect(await response.json()).toMatchObject({ token: 't' });
  });
});

it('does not claim that a request was never sent when the connection fails', async () => {
  // fetch can fail with such a TypeError whether or not the server got the request, so 'unknown'
  // is all that can be said.
  server.path.mockRejectedValue(new TypeError('Failed to fetch'));
  await expect(client.post(url, '{}')).rejects.toMatchObject({ delivery: 'unknown' });
});

it('fails those who wait for an unanswered token request as never sent, and asks anew for the next', async () => {
  // Only the first token request hangs. Had the second caller asked for a token of its own, it
  // would have been answered and the post sent.
  server.token.mockImplementationOnce(never);
  const outcomes = [watch(client.get(url)), watch(client.post(url, '{}'))];
  await pass(10_000);
  for (const { error } of outcomes) expect(error).toMatchObject({ name: 'RequestFailedError', delivery: 'notSent' });
  expect(server.path).not.toHaveBeenCalled();
  expect((await client.get(url)).status).toBe(200);
});

it('sends nothing for a caller who gave up before the token came, and still serves the others', async () => {
  server.token.mockImplementation(after(5_000, () => Response.json({ token: 't' })));
  const caller = new AbortController();
  const aborted = watch(client.get(url, {}, caller.signal));
  const hurried = watch(client.post(url, '{}', {}, { timeoutMs: 1_000 }));
  const patient = watch(client.get(url));
  await pass(1_000);
  caller.abort();
  await pass();
  expect(aborted.error).toMatchObject({ message: 'Network request aborted', delivery: 'notSent' });
  expect(hurried.error).toMatchObject({ ...timedOut, delivery: 'notSent' });
  // The token arrives at 1 + 4 = 5 s, when one caller has aborted and one has run out of its 1 s.
  // Neither may cancel it for the last.
  await pass(4_000);
  expect(patient.value).toMatchObject({ status: 200 });
  expect(server.path).toHaveBeenCalledTimes(1);
});

describe('a challenge', () => {
  it("does not count the player's time, but hears the caller's signal", async () => {
    server.path.mockImplementationOnce(challenged).mockImplementationOnce(challenged);
    const caller = new AbortController();
    const [aborted, patient] = [watch(client.get(url, {}, caller.signal)), watch(client.get(url))];
    await pass(120_000);
    caller.abort();
    await pass();
    expect(aborted.error).toMatchObject({ message: 'Network request aborted', delivery: 'notSent' });
    await solveChallenge();
    await pass();
    expect(patient.value).toMatchObject({ status: 200 });
  });

  it('can be answered again when the answer gets no response', async () => {
    server.path.mockImplementationOnce(challenged);
    server.solve.mockImplementationOnce(never);
    watch(client.get(url));
    await pass();
    // Not awaited: the answer hangs until the clock moves, and only the next line moves it.
    void solveChallenge();
    await pass(30_000);
    expect(challenge$.status.peek()).toBe('failed');
  });

  it('without end shows three puzzles and no fourth', async () => {
    server.path.mockImplementation(challenged);
    const outcome = watch(client.get(url));
    for (let puzzle = 0; puzzle < 3; puzzle += 1) {
      await pass();
      expect(challenge$.status.peek()).toBe('open');
      // Each solved puzzle sends the request again into another 405. The one after the third
      // solution goes to the caller as the error.
      await solveChallenge();
    }
    await pass();
    expect(challenge$.status.peek()).toBe('none');
    expect(outcome.error).toMatchObject({ response: { status: 405 } });
  });
});
