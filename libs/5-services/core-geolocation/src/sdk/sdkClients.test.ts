/*
 * Drives the SDK clients against a fake web client and a mocked native module, and checks the
 * wrapper's conversions. The web tests emit events by hand and move a fake clock, so retries and
 * time-outs pass without real waiting. SDK clients made by one fake page share its connection, and
 * each page has a fresh one. The request queue belongs to the module and outlasts a test, so each
 * test must settle the requests it makes.
 */
import { requireOptionalNativeModule } from 'expo';
import { nativeSdkWrapper, STATUS_FAILED, STATUS_SUCCESS } from '../nativeSdk/nativeSdkWrapper';
import { GeoComplyNativePluginSdk } from './GeoComplyNativePluginSdk';
import { GeoComplyWebPluginSdk } from './GeoComplyWebPluginSdk';
import type { WebClient } from './loadWebClient';
import type { PacketRequest } from './sdkClient';
import { GeoComplyErrorCodes as Codes } from './sdkErrors';
import { WebConnection } from './WebConnection';

jest.mock('expo', () => ({ ...jest.requireActual<object>('expo'), requireOptionalNativeModule: jest.fn() }));
jest.mock('@varantis/core-buildtime-config', () => ({
  ...jest.requireActual<object>('@varantis/core-buildtime-config'),
  // Makes the phone tests run as a release build.
  isReleaseBuild: () => true,
}));

const OPTIONS = { key: 'k', env: 'staging' };
const CONTEXT = { userId: 'vera', license: 'L' };
const REQUEST: PacketRequest = { ...CONTEXT, cancel_if_ls_disabled: false, reason: 'Login', reason_code: 1 };
/**
 * Moves the fake clock and lets waiting promises run; with 0 ms only work that is already due gets
 * done.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/**
 * Resolves with the error instead of rejecting, so a failure that comes while the clock moves is
 * not reported as unhandled before the test awaits it.
 */
const ask = (sdk: Pick<GeoComplyWebPluginSdk, 'onRequestPacket'>) =>
  sdk.onRequestPacket(REQUEST).catch((error: unknown) => error);

/** Each connection attempt takes the next answer: an error code, or silence. Then they succeed. */
function webPage(answers: (number | 'silent')[] = []) {
  const handlers = new Map<string, (...args: unknown[]) => void>();
  const emit = (event: string, ...args: unknown[]) => handlers.get(event)?.(...args);
  const client = {
    on: (event, handler) => void handlers.set(event, handler),
    connect: jest.fn(() => {
      // Takes the answer out of the array, which is why the table test passes a copy and can still
      // count the original.
      const answer = answers.shift();
      // Answers while connect is still running, so the test passes only if the connection listens
      // before it asks.
      if (answer === undefined) emit('connect');
      else if (answer !== 'silent') emit('error', answer, 'refused');
    }),
    setLicense() {},
    setUserId() {},
    setGeolocationReason() {},
    setRequireLocationService() {},
    ackMyIpSuccess() {},
    customFields: { set() {} },
    requestGeolocation: jest.fn(),
    startMyIpService: jest.fn(),
    stopMyIpService: jest.fn(),
  } satisfies WebClient;
  const connection = new WebConnection(OPTIONS, async () => client);
  // Passing the connection in keeps the tests away from the one that the module shares across a
  // page.
  return { client, emit, newSdk: () => new GeoComplyWebPluginSdk(OPTIONS, connection) };
}

describe('in a browser', () => {
  const lost = Codes.LOCAL_SERVICE_COMMUNICATION;

  // The times follow from the retry rules. A refused permission is final, so it takes 0 ms. Three
  // lost connections answer at once, with two pauses of 2000 ms between them. Three silent
  // attempts take 3 times 10,000 ms plus the same 4000 ms, which makes 34,000.
  test.each<[(number | 'silent')[], number, number]>([
    [[Codes.PERMISSIONS_NOT_GRANTED], 0, Codes.PERMISSIONS_NOT_GRANTED],
    [[lost, lost, lost], 4000, lost],
    [['silent', 'silent', 'silent'], 34_000, Codes.TRANSACTION_TIMEOUT],
  ])('a connection answered by %j fails after %d ms, and the next request connects anew', async (answers, ms, code) => {
    const { client, emit, newSdk } = webPage([...answers]);
    const sdk = newSdk();
    const failure = ask(sdk);
    await pass(ms);
    expect(await failure).toMatchObject({ code });

    // The answers are used up by now, so this connection succeeds at its first attempt. That is
    // the one added to the expected number of connect calls.
    const packet = ask(sdk);
    await pass();
    emit('geolocation', 'p');
    expect(await packet).toBe('p');
    expect(client.connect).toHaveBeenCalledTimes(answers.length + 1);
  });

  test('two clients take turns, and stray events answer neither', async () => {
    const { client, emit, newSdk } = webPage();
    const answers = Promise.all([ask(newSdk()), ask(newSdk())]);
    await pass();
    // Neither an empty packet nor an unlisted code may settle the first request. If one did, the
    // second request would begin and the count below would be 2.
    emit('geolocation', '');
    emit('error', 999, 'a remark');
    await pass();
    expect(client.requestGeolocation).toHaveBeenCalledTimes(1);
    emit('geolocation', 'first');
    await pass();
    // The second request is the one waiting now, and code 608 gives it the licence error.
    emit('error', 608, 'expired');
    expect(await answers).toEqual(['first', expect.objectContaining({ name: 'GeoComplyLicenseError' })]);
  });

  test('the IP service runs while anyone watches, also after a lost connection', async () => {
    const { client, emit, newSdk } = webPage();
    const [sportsbook, racebook] = [newSdk(), newSdk()];
    const [heard, unheard] = [jest.fn(), jest.fn()];
    racebook.startIpMonitoring(unheard, jest.fn(), CONTEXT);
    // Stops before the connection is up, so the installation finds no watcher when it completes
    // and leaves the service off.
    racebook.stopIpMonitoring();
    await pass();
    expect(client.startMyIpService).not.toHaveBeenCalled();

    sportsbook.startIpMonitoring(heard, jest.fn(), CONTEXT);
    racebook.startIpMonitoring(unheard, jest.fn(), CONTEXT);
    // The other client still watches, so this must not stop the service.
    racebook.stopIpMonitoring();
    // Both watchers started the service on the open connection. Clearing those calls leaves only
    // the start after the reconnection to be counted.
    client.startMyIpService.mockClear();
    emit('error', lost, 'lost');
    // The first attempt of a reconnection comes without a pause, so 0 ms is enough.
    await pass();
    emit('my_ip_success');
    const calls = [client.startMyIpService, client.stopMyIpService, heard, unheard].map(
      ({ mock }) => mock.calls.length,
    );
    // One start after the reconnection, no stop at all, one call for the client still watching and
    // none for the one that left.
    expect(calls).toEqual([1, 0, 1, 0]);
  });
});

describe('on a phone', () => {
  test('a release without the native module gets no packet from the stand-in', async () => {
    // The mocked lookup returns undefined, so there is no native module, and the request must end
    // in an error with code 611 rather than a packet.
    expect(await ask(new GeoComplyNativePluginSdk())).toMatchObject({ code: Codes.LOCAL_SERVICE_UNAVAILABLE });
  });

  test('the wrapper reads texts as numbers and never throws', async () => {
    jest.mocked(requireOptionalNativeModule).mockReturnValue({
      getTimeDrift: jest.fn().mockResolvedValueOnce('-1500').mockResolvedValueOnce('  '),
      getCurrentNetworkTime: async () => '0',
      isLocationServiceSettingEnable: () => Promise.reject(new Error('gone')),
    });
    expect(await nativeSdkWrapper.onGetTimeDrift()).toEqual({ code: STATUS_SUCCESS, log: '-1500', result: -1500 });
    expect(await nativeSdkWrapper.onGetTimeDrift()).toEqual({ code: STATUS_SUCCESS, log: '', result: null });
    // Zero is a valid time, the start of the epoch, and must not be taken for a missing value.
    expect((await nativeSdkWrapper.onGetCurrentNetworkTime()).result).toEqual(new Date(0));
    expect(await nativeSdkWrapper.androidIsDeviceLocationServiceSettingEnable()).toEqual({
      code: STATUS_FAILED,
      log: 'Error: gone',
      result: false,
    });
  });
});
