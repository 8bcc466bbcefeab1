/*
 * Drives flag domains end to end: a change of jurisdiction or a return to the foreground causes a
 * request, a faked answer fills the provider, and rendered hooks show the result. The tests share
 * the list of sent requests, a replaceable answer and the captured app-state listener. Time moves
 * only when a test advances the fake timers, so each step advances them before it looks at the
 * screen. Domains outlive a render and are cleared after each test.
 */
import { type BrandId, setSettingsForTests } from '@varantis/core-buildtime-config';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { act, render, screen } from '@testing-library/react-native';
import { AppState, Text } from 'react-native';
import { clearProviderInstances } from './clearProviderInstances';
import { FeatureFlagProvider } from './FeatureFlagProvider';
import { useCasinoFlag, useVrnPamQuickDepositFlag } from './flagHooks';
import { useOpenFeatureClient } from './index';
import { initializeFeatureFlags } from './initializeFeatureFlags';
import { updateFeatureFlagContext } from './updateFeatureFlagContext';
import { useFlag } from './useFlag';
import { useFlagsKnown } from './useFlagsKnown';

interface Sent {
  url: string;
  context: { state: string };
  etag: string | null;
}
/**
 * In order of sending. A request is recorded before its answer is made, so one that is never
 * answered counts too.
 */
let sent: Sent[];
/**
 * Looked up at each request, so a test changes the service's behaviour midway by assigning a new
 * function.
 */
let answer: (sent: Sent) => Response | Promise<Response>;
/**
 * Holds the listener registered last: with two domains set up it would reach only one of them.
 */
let changeAppState: (state: string) => void;

/**
 * Builds a new Response for each call, because a body can be read only once. The etag is the value
 * in quotes, so `flags(true)` is marked `"true"`.
 */
const flags = (casino: boolean) => () =>
  Response.json({ flags: [{ key: 'ff_casino', value: casino }] }, { headers: { etag: `"${casino}"` } });
/**
 * `none` is a place without a service. Other codes get an address of their own, so a move between
 * them changes the base address as well as the state.
 */
const apiBaseUrl = (code: string) => (code === 'none' ? null : `https://gateway.example/${code}/sb`);
/**
 * Advancing by 0 ms runs what is due and lets pending promises settle, so an answer that comes at
 * once is on screen when this returns.
 */
const moveTo = async (code: string | null) => {
  await act(async () => {
    jurisdiction$.jurisdictionCode.set(code);
    await jest.advanceTimersByTimeAsync(0);
  });
};
const comeBack = () =>
  act(async () => {
    changeAppState('active');
    await jest.advanceTimersByTimeAsync(0);
  });

/**
 * The default answer has no entry for the quick deposit flag, so the last word shows its default,
 * which is true throughout.
 */
function Screen() {
  const known = useFlagsKnown();
  return <Text>{`${known ? 'known' : 'unknown'} ${useCasinoFlag()} ${useVrnPamQuickDepositFlag()}`}</Text>;
}
const shown = () => screen.getByText(/known/).props.children;

beforeEach(() => {
  setSettingsForTests({ edition: 'varantis-sportsbook' });
  sent = [];
  answer = flags(true);
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeAppState = listener as typeof changeAppState;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  jest.spyOn(ApiGatewayClient, 'rawFetch').mockImplementation(async (url, init) => {
    const call = {
      url,
      context: JSON.parse(String(init?.body)).context,
      etag: new Headers(init?.headers).get('if-none-match'),
    };
    sent.push(call);
    return answer(call);
  });
  jurisdiction$.jurisdictionCode.set(null);
});
// A domain that already exists is not set up again, so one left over would turn the next test's
// `initializeFeatureFlags` into a call without effect.
afterEach(clearProviderInstances);
afterAll(() => setSettingsForTests());

it('asks for all flags at once when there is a jurisdiction, and follows it', async () => {
  initializeFeatureFlags({ apiBaseUrl });
  // The second call finds the domain and returns at once; a second provider would show up as a
  // second request below.
  initializeFeatureFlags({ apiBaseUrl });
  render(<Screen />, { wrapper: FeatureFlagProvider });
  // There is no provider before the first place with a service, so coming back to the foreground
  // has nothing to refresh.
  await comeBack();
  expect(sent).toEqual([]);
  expect(shown()).toBe('unknown false true');

  await moveTo('nj');
  expect(sent).toEqual([
    {
      url: 'https://gateway.example/nj/sb/ofrep/v1/evaluate/flags',
      context: { targetingKey: 'app', state: 'nj', platform: 'rn-android' },
      etag: null,
    },
  ]);
  expect(shown()).toBe('known true true');

  // Neither step touches the provider, so it still holds the values for `nj`. The return finds the
  // same address and state and asks nothing, which leaves the count at 1.
  await moveTo('none');
  await moveTo(null);
  await moveTo('nj');
  expect(sent).toHaveLength(1);

  // The answer is held back to show what readers get between the move and the reply.
  let answerLate = (_response: Response) => {};
  answer = () => new Promise((resolve) => (answerLate = resolve));
  await moveTo('on');
  // The etag of the `nj` answer must not travel along: a 304 would then vouch for values that were
  // already thrown away.
  expect(sent.at(-1)).toMatchObject({ url: expect.stringContaining('/on/'), context: { state: 'ca-on' }, etag: null });
  // The move emptied the cache, so the casino flag is back at false although `nj` had it on. The
  // flags still count as known.
  expect(shown()).toBe('known false true');
  await act(async () => answerLate(flags(true)()));
  expect(shown()).toBe('known true true');
});

// Flag and edition have to agree. With the flag on, `nj` has no casino in varantis-mississippi; in
// varantis-sportsbook it is the flag that turns it off there.
it.each<[edition: BrandId, code: string, flag: boolean, hasCasino: boolean]>([
  ['varantis-sportsbook', 'ab', true, true],
  ['varantis-sportsbook', 'me', true, true],
  ['varantis-sportsbook', 'nj', false, false],
  ['varantis-sportsbook', 'ny', true, false],
  ['varantis-mississippi', 'nj', true, false],
  ['quenmark-online-casino', 'pa', true, true],
])('in %s, a player in %s with the flag %s has a casino: %s', async (edition, code, flag, hasCasino) => {
  setSettingsForTests({ edition });
  answer = flags(flag);
  initializeFeatureFlags({ apiBaseUrl });
  render(<Screen />);
  await moveTo(code);
  expect(shown()).toBe(`known ${hasCasino} true`);
});

it('keeps the last values when the service fails, reports it once, and recovers', async () => {
  const captureError = jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
  // Set in the store as well as in the options: the option only starts the domain, while
  // `useCasinoFlag` reads the place from the store.
  jurisdiction$.jurisdictionCode.set('nj');
  initializeFeatureFlags({ jurisdictionCode: 'nj', apiBaseUrl });
  render(<Screen />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  answer = () => new Response('', { status: 500 });
  await comeBack();
  expect(shown()).toBe('known true true');
  expect(captureError).toHaveBeenCalledTimes(1);
  expect(captureError).toHaveBeenCalledWith(new Error('The flag service answered 500'), {
    domain: 'app_performance',
    metric: 'feature_flags.provider_error',
  });
  // The 304 comes only if the request still carries the etag of the last good answer, so the
  // failure in between must not have cleared it.
  answer = ({ etag }) => new Response(null, { status: etag === '"true"' ? 304 : 400 });
  await comeBack();
  expect(shown()).toBe('known true true');
  answer = flags(false);
  await comeBack();
  expect(shown()).toBe('known false true');
  expect(captureError).toHaveBeenCalledTimes(1);
});

it("asks one by one where the service can't answer for all", async () => {
  // The 404 for the call without a key sends the provider on to single requests. There a 404 only
  // means that the flag keeps its default, so `ff_casino` alone gets a value.
  answer = ({ url }) =>
    url.endsWith('/ff_casino') ? Response.json({ value: true }) : new Response('{}', { status: 404 });
  jurisdiction$.jurisdictionCode.set('nj');
  initializeFeatureFlags({ jurisdictionCode: 'nj', apiBaseUrl });
  render(<Screen />);
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(shown()).toBe('known true true');
});

it('counts as known after two seconds without an answer', async () => {
  answer = () => new Promise(() => {});
  initializeFeatureFlags({ jurisdictionCode: 'nj', apiBaseUrl });
  render(
    <FeatureFlagProvider waitForFlags fallback={<Text>waiting</Text>}>
      <Text>never</Text>
    </FeatureFlagProvider>,
  );
  expect(screen.getByText('waiting')).toBeTruthy();
  render(<Screen />);
  // Checks both sides of the limit: still unknown at 1999 ms, known at 2000 ms, with the request
  // still open.
  await act(() => jest.advanceTimersByTimeAsync(1999));
  expect(shown()).toMatch(/^unknown/);
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(shown()).toMatch(/^known/);
});

it('keeps the fallback of waitForFlags until the first answer, and the children through later failures', async () => {
  jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
  // The flag SDK logs a failed start by itself.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const down = () => new Response('', { status: 500 });
  answer = down;
  initializeFeatureFlags({ jurisdictionCode: 'nj', apiBaseUrl });
  render(
    <FeatureFlagProvider waitForFlags fallback={<Text>waiting</Text>}>
      <Text>ready</Text>
    </FeatureFlagProvider>,
  );
  // Far beyond the two seconds after which `useFlagsKnown` gives up: a service that has only
  // failed doesn't release the fallback.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(screen.getByText('waiting')).toBeTruthy();
  answer = flags(true);
  await comeBack();
  expect(screen.getByText('ready')).toBeTruthy();
  answer = down;
  await comeBack();
  expect(screen.getByText('ready')).toBeTruthy();
});

it('gives the views inside it the flags of their domain', async () => {
  // Only the address for `pa` answers true, so the two domains hold opposite values.
  answer = ({ url }) => flags(url.includes('/pa/'))();
  initializeFeatureFlags({ jurisdictionCode: 'nj', apiBaseUrl });
  initializeFeatureFlags({ domain: 'guest', jurisdictionCode: 'pa', apiBaseUrl });
  await jest.advanceTimersByTimeAsync(0);
  // Reads the flag both through `useFlag` and through the SDK's own client, as the two must agree
  // on the domain. `useCasinoFlag` would not do here, because it also depends on the place in the
  // store.
  const Flags = () => (
    <Text>{`${useFlag('ff_casino').value} ${useOpenFeatureClient().getBooleanValue('ff_casino', false)}`}</Text>
  );
  render(
    <FeatureFlagProvider>
      <Flags />
      <FeatureFlagProvider domain="guest">
        <Flags />
      </FeatureFlagProvider>
    </FeatureFlagProvider>,
  );
  expect(screen.getAllByText(/true|false/).map(({ props }) => props.children)).toEqual(['false false', 'true true']);
});

it('adds to the context of an initialised domain only', async () => {
  // Comes before the domain is set up and must leave no trace: the first context below has no
  // `tier`.
  updateFeatureFlagContext({ additionalContext: { tier: 'gold' } });
  initializeFeatureFlags({ jurisdictionCode: 'ms', apiBaseUrl });
  await jest.advanceTimersByTimeAsync(0);
  // The changed context causes a second request, which keeps the state and platform from the
  // setup.
  updateFeatureFlagContext({ targetingKey: 'someone', additionalContext: { tier: 'gold' } });
  await jest.advanceTimersByTimeAsync(0);
  expect(sent.map(({ context }) => context)).toEqual([
    { targetingKey: 'app', state: 'ms', platform: 'rn-android' },
    { targetingKey: 'someone', state: 'ms', platform: 'rn-android', tier: 'gold' },
  ]);
});
