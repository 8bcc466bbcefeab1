/*
 * Renders the real route, screen and mutation, and replaces what lies around them: router, login
 * guard, flags, analytics and the network call. The mocks read shared mutable objects, which
 * beforeEach sets back and a test changes before it opens the route. The tests follow a link from
 * the question to the code, then through cancelling, refusals and the cases in which nothing may
 * be sent. The last one checks the service's address for different jurisdictions.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { logScreen } from '@varantis/core-analytics';
import { authState } from '@varantis/core-auth';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import monitoring from '@varantis/core-monitoring';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { ProviderStatus } from '@varantis/feature-flags';
import { ToastHost } from '@varantis/ui/Toast';
import { getRetailSbBase } from './acquireDeviceSession';
import { RetailAuthRoute } from './RetailAuthRoute';

/**
 * Jest lifts the mock factories above the imports and lets them refer to outer variables only if
 * their names begin with mock, so the prefix has to stay.
 */
const mockPlace = { params: {} as Record<string, string>, redirectedTo: '', canGoBack: false };
const mockRouter = {
  canGoBack: () => mockPlace.canGoBack,
  canDismiss: () => false,
  back: jest.fn(),
  replace: jest.fn(),
};
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  useRouter: () => mockRouter,
  useLocalSearchParams: () => mockPlace.params,
}));
// Notes the target instead of navigating, so an empty redirectedTo means that no redirect was
// rendered.
jest.mock('@varantis/core-deeplinking/ReturnTo', () => ({
  ReturnTo: ({ href }: { href: string }) => {
    mockPlace.redirectedTo = href;
    return null;
  },
}));
jest.mock('@varantis/core-auth', () => ({
  ...jest.requireActual('@varantis/core-auth'),
  useAuthGuard: () => ({ isAuthenticated: true, isLoading: false }),
}));
jest.mock('@varantis/core-analytics', () => ({ logScreen: jest.fn() }));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));
/**
 * Read at each call of the mocked hooks, so a change made here counts from the next render.
 */
const mockFlags = { isOn: true, status: 'READY' };
jest.mock('@varantis/feature-flags', () => ({
  ...jest.requireActual('@varantis/feature-flags'),
  useEnableSmoothAuthDeeplinkFlag: () => mockFlags.isOn,
  useOpenFeatureClientStatus: () => mockFlags.status,
}));

/**
 * The slash and the space would break the path if they went in raw. The first test expects them as
 * A%2FB and x%20y.
 */
const kiosk = { slotId: 'A/B', deviceSessionId: 'x y' };
let post: jest.SpyInstance;
let told: jest.SpyInstance;
let captureError: jest.SpyInstance;

async function open(params: Record<string, string> = kiosk) {
  mockPlace.params = params;
  // A new client for each opening keeps a mutation's result from reaching the next one, and a
  // gcTime of 0 keeps finished mutations from lingering in the cache.
  const queries = new QueryClient({ defaultOptions: { mutations: { gcTime: 0 } } });
  render(
    <QueryClientProvider client={queries}>
      <RetailAuthRoute />
      <ToastHost />
    </QueryClientProvider>,
  );
  // Moves the fake clock a little and lets pending promises settle inside act, so that the screen
  // is up to date when the test looks at it.
  await act(() => jest.advanceTimersByTimeAsync(10));
}

async function confirm() {
  fireEvent.press(screen.getByRole('button', { name: 'Log in at the kiosk' }));
  await act(() => jest.advanceTimersByTimeAsync(10));
}

beforeEach(() => {
  setSettingsForTests({ gatewayOrigin: 'https://gateway.test', retailAuthKey: 'KEY' });
  resetJurisdictionForTests();
  authState.assign({ playerId: '101' });
  Object.assign(mockFlags, { isOn: true, status: 'READY' });
  Object.assign(mockPlace, { redirectedTo: '', canGoBack: false });
  mockRouter.replace.mockReset();
  // The additional field shows that the schema accepts answers with more than the code in them.
  post = jest
    .spyOn(ApiGatewayClient, 'post')
    .mockImplementation(async () => Response.json({ challenge: '7K2P', more: 1 }));
  told = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
  captureError = jest.spyOn(monitoring, 'captureError').mockImplementation(() => {});
});

it('asks first, then hands the kiosk to the player and shows its code', async () => {
  await open();
  expect(post).not.toHaveBeenCalled();
  await confirm();
  expect(post.mock.calls).toEqual([
    [`${getRetailSbBase()}/devices/A%2FB/sessions/x%20y/acquire`, undefined, { PlayerId: '101', talvauthkey: 'KEY' }],
  ]);
  expect(screen.getByLabelText('7K2P')).toHaveTextContent('7 K 2 P');
  expect(logScreen).toHaveBeenCalledWith('Retail Auth', kiosk);
  expect(told).toHaveBeenCalledWith({ domain: 'auth', metric: 'retail_auth.acquire', result: 'Success' });
  fireEvent.press(screen.getByRole('button', { name: "I'm done" }));
  expect(mockRouter.replace).toHaveBeenCalledWith('/');
});

it('tells whoever cancels after they confirmed that the kiosk may be logged in', async () => {
  // A promise that does not settle keeps the mutation pending, which is the state in which
  // dismissing shows the warning.
  post.mockReturnValue(new Promise(() => {}));
  await open();
  await confirm();
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(screen.getByText(/The kiosk may be logged in all the same/)).toBeTruthy();
  expect(mockRouter.replace).toHaveBeenCalledWith('/');
});

/**
 * Gives back a function, so the rejection arises only when post is called. One created along with
 * the table would be rejected before anything handles it.
 */
const refusal = (status: number) => () => Promise.reject(new ResponseNotOKError(new Response('', { status })));

it.each([
  ['a kiosk that is taken', refusal(409), 'Failed-BusinessRules', '409'],
  ['a kiosk that nobody knows', refusal(404), 'Failed-BusinessRules', '404'],
  ['a broken service', refusal(500), 'Failed-UnexpectedError', undefined],
  ['an answer without a code', async () => Response.json({}), 'Failed-UnexpectedError', undefined],
])('asks for another scan after %s', async (_what, answer, result, status) => {
  post.mockImplementation(answer);
  await open();
  await confirm();
  expect(screen.getByText('Sorry.\nThere’s been a problem.\nScan the QR code again.')).toBeTruthy();
  // Refusals by rule go out as user events and everything else as errors. The other channel must
  // stay silent, so that no failure is counted twice.
  const [reports, others] = result === 'Failed-BusinessRules' ? [told, captureError] : [captureError, told];
  // The last argument of the last call is the event itself for captureUserEvent and the details
  // after the error for captureError, so one check fits both.
  expect(reports.mock.calls.flat().at(-1)).toMatchObject({ metric: 'retail_auth.acquire', result });
  // The pattern allows for whatever punctuation the serialized context puts between the name and
  // the number.
  if (status) expect(JSON.stringify(told.mock.calls)).toMatch(new RegExp(`http_status\\W+${status}`));
  expect(others).not.toHaveBeenCalled();
});

it('sends nothing without both ids, without a player, or while the feature is off', async () => {
  // One id is missing, so the error is shown at once, without a question.
  await open({ slotId: 'A' });
  expect(screen.getByRole('button', { name: 'OK' })).toBeTruthy();
  screen.unmount();
  // Here the link is complete and the question appears, but the mutation throws before it reaches
  // the network, and the same error follows.
  authState.assign({ playerId: null });
  await open();
  await confirm();
  expect(screen.getByRole('button', { name: 'OK' })).toBeTruthy();

  // The flag is off in both openings and only the status differs: not ready draws nothing, ready
  // redirects to the start page.
  mockFlags.status = ProviderStatus.NOT_READY;
  mockFlags.isOn = false;
  await open();
  expect(mockPlace.redirectedTo).toBe('');
  mockFlags.status = ProviderStatus.READY;
  await open();
  expect(mockPlace.redirectedTo).toBe('/');
  expect(post).not.toHaveBeenCalled();
});

// Without a jurisdiction the path has no region. With one, its country comes first: nj lies under
// us and on under ca.
it.each([
  [null, '/sb'],
  ['nj', '/regions/us/locations/nj/brands/vrn/sb'],
  ['on', '/regions/ca/locations/on/brands/vrn/sb'],
])('finds the service of %s', (code, path) => {
  setCurrentJurisdiction(code);
  expect(getRetailSbBase()).toMatch(new RegExp(`^https://[^/]+${path}$`));
});
