/*
 * Sends requests through the real client and adapter to a fake fetch, and checks which headers
 * reach the gateway and what follows a challenge or a missing token. Each case queues the
 * gateway's status codes in one shared list and reads the headers of the requests from another.
 * Most cases use a provider with a fixed row of tokens; two use the real one, whose own requests
 * then go through the same fake fetch.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { monitoring } from '@varantis/core-monitoring';
import { CoreNetworking } from '../client/CoreNetworking';
import { AwsWafFetchAdapter } from './AwsWafFetchAdapter';
import { abandonChallenge, challenge$, solveChallenge } from './ChallengeHandler';
import { createTokenProvider, type AwsWafTokenProvider } from './tokenProvider';

const url = 'https://gateway.example/path';
const config = {
  scriptUrl: 'https://waf.example/challenge.js',
  domainList: ['gateway.example'],
  captchaScriptUrl: 'https://waf.example/captcha.js',
  captchaApiKey: 'secret',
  captchaEnabled: false,
};

/**
 * Status codes, taken from the front with each request; once the list is empty, the answer is 200.
 */
let answers: number[];
/**
 * The headers of each recorded request, in the order of sending, so its length is the number of
 * attempts.
 */
let sent: Record<string, string>[];

/**
 * Each call for a token uses up the next one, so the tokens in the sent headers show which attempt
 * they belong to.
 */
function setUp({
  tokens = ['t1', 't2', 't3', 't4', 't5'],
  ...rest
}: { tokens?: string[]; captchaEnabled?: boolean } = {}) {
  const provider: AwsWafTokenProvider = {
    init: jest.fn(),
    getToken: async () => tokens.shift(),
    addListener: jest.fn(() => ({ remove() {} })),
  };
  return { provider, client: new CoreNetworking(new AwsWafFetchAdapter({ ...config, ...rest }, provider)) };
}

beforeEach(() => {
  answers = [];
  sent = [];
  jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    // Sending in a solved challenge is answered apart, so it neither takes a queued status nor
    // appears among the sent headers.
    if (String(input).endsWith('/solve')) return new Response('{}');
    sent.push(init?.headers as Record<string, string>);
    return new Response('{}', { status: answers.shift() ?? 200 });
  });
});
// The settings outlive a single case, so they are put back for the next.
afterEach(() => setSettingsForTests());

it.each([
  ['prod', true],
  ['internalprod', true],
  ['uat', true],
  ['test', false],
  ['cert', false],
] as const)('shows the access code to the gateway of %s: %p', async (runtimeEnv, shown) => {
  setSettingsForTests({ runtimeEnv, appEnvAccessCode: 'AccessCodeAb' });
  const { client, provider } = setUp();
  await client.get(url, { Accept: 'a' });
  // The provider gets the script's address without its file name, and the first domain of the
  // list.
  expect(provider.init).toHaveBeenCalledWith('https://waf.example', 'gateway.example');
  expect(sent).toEqual([
    { accept: 'a', 'x-aws-waf-token': 't1', ...(shown && { 'x-qtl-sportsbook-app-env': 'AccessCodeAb' }) },
  ]);
});

// The token is fetched before the request goes out, so its failure reaches the caller as the cause
// and the gateway sees nothing.
it('sends nothing without a token', async () => {
  const { client } = setUp({ tokens: [''] });
  await expect(client.get(url)).rejects.toMatchObject({
    name: 'RequestFailedError',
    cause: { message: 'Failed to retrieve WAF token - cannot proceed with request' },
  });
  expect(sent).toEqual([]);
});

it('takes a silent challenge for a failure, and asks for another token', async () => {
  const given = ['old', 'new'];
  // Taken before the mock is replaced; read inside the new one, it would be the new one itself and
  // call itself without end.
  const fetchAnswer = jest.mocked(fetch).getMockImplementation()!;
  jest
    .mocked(fetch)
    .mockImplementation(async (input, init) =>
      String(input).includes('/token?')
        ? new Response(JSON.stringify({ token: given.shift(), expiresInMs: 300_000 }))
        : fetchAnswer(input, init),
    );
  const client = new CoreNetworking(new AwsWafFetchAdapter(config, createTokenProvider()));
  // Only the first request is challenged. The old token still has 300000 ms to run, so the new one
  // in the second request comes from the 202, not from expiry.
  answers = [202];
  await expect(client.get(url)).rejects.toMatchObject({ response: { status: 202 } });
  await client.get(url);
  expect(sent.map((headers) => headers['x-aws-waf-token'])).toEqual(['old', 'new']);
});

it('gives up on a gateway that challenges for ever', async () => {
  // Far more refusals than the client will take, so the four requests counted below, one first try
  // and three repeats, show its own limit.
  answers = Array(20).fill(405);
  await expect(setUp().client.get(url)).rejects.toMatchObject({ response: { status: 405 } });
  expect(sent).toHaveLength(4);
});

it('lets requests that are challenged together wait for one answer, then repeats them with new tokens', async () => {
  answers = [405, 405];
  const { client } = setUp({ captchaEnabled: true });
  const requests = Promise.all([client.get(url), client.get(url)]);
  // Lets the pending promises run until both requests have been refused and are waiting on the
  // challenge.
  await jest.advanceTimersByTimeAsync(0);
  expect(challenge$.status.peek()).toBe('open');
  await solveChallenge();
  expect((await requests).map(({ status }) => status)).toEqual([200, 200]);
  // The refused attempts used t1 and t2; each repeat fetches its own token rather than sending the
  // old one again.
  expect(sent.map((headers) => headers['x-aws-waf-token'])).toEqual(['t1', 't2', 't3', 't4']);
  expect(challenge$.status.peek()).toBe('none');
});

it('fails the request when the player leaves the challenge', async () => {
  answers = [405];
  const request = setUp({ captchaEnabled: true }).client.get(url);
  // Attached before the challenge is left, so that the rejection already has a handler when it
  // comes. A request given up here counts as not sent.
  const failure = expect(request).rejects.toMatchObject({ name: 'RequestFailedError', delivery: 'notSent' });
  await jest.advanceTimersByTimeAsync(0);
  abandonChallenge();
  await failure;
});

it('reports what the token service complains about', async () => {
  const captureError = jest.spyOn(monitoring, 'captureError');
  const provider = createTokenProvider();
  const client = new CoreNetworking(new AwsWafFetchAdapter(config, provider));
  // Nothing answers the token service separately here, so its own request takes the 503, which
  // then shows up as the errorCode.
  answers = [503];
  await expect(client.get(url)).rejects.toThrow('Network request failed');
  expect(captureError).toHaveBeenCalledWith(expect.objectContaining({ name: 'AwsWafTokenError' }), {
    domain: 'app_security',
    metric: 'aws_waf.token_error',
    context: '{"errorCode":503,"source":"native_waf_sdk"}',
  });
});
