/*
 * Checks what is shown to a player who stays, or leaves, while the identity service is being
 * asked. Requests end in a spied gateway, navigation in a mocked router, and sheets are read from
 * the registration flow's state.
 */
import { renderHook } from '@testing-library/react-native';
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { Kyc, type KycStatus } from '@varantis/core-kyc/store';
import { ApiGatewayClient, RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { playerScope, setRouterReady } from '@varantis/platform';
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { navigateByKycResult } from './navigateByKycResult';
import { resultOf } from './resultOf';
import { useKycEntry } from './useKycEntry';

const router = { dismissTo: jest.fn(), replace: jest.fn() };
jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), useRouter: jest.fn() }));

beforeEach(() => {
  jurisdiction$.jurisdictionCode.set('ms');
  setRouterReady(true);
  playerScope.change();
  // The router's mocks are shared by all cases, so calls left from one would show up in the next.
  jest.clearAllMocks();
});

it.each<[player: string, status: KycStatus | 'no answer', shown: string[]]>([
  ['waits', 'awaiting-ssn', ['/verification/ssn']],
  ['has left', 'awaiting-ssn', []],
  ['has left', 'approved', []],
  ['waits', 'no answer', ['device-verification-error']],
  ['has left', 'no answer', []],
])('a player who %s during the device check, which ends with "%s", is shown %j', async (player, status, shown) => {
  // The player is there when navigation begins. The mocked request itself turns this to false, so
  // they leave while it is on its way.
  let isWaiting = true;
  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async () => {
    isWaiting = player === 'waits';
    if (status === 'no answer') throw new RequestFailedError();
    return Response.json({ result: { status } });
  });
  // It rejects when the check failed, of which a sheet tells.
  await navigateByKycResult(router, resultOf('device-verification'), () => isWaiting).catch(() => {});
  // Without a sheet this is an empty array, which `flat` removes: a player who was shown nothing
  // gives [].
  const sheet = registrationFlowState.activeOverlay.peek()?.kind ?? [];
  expect([...router.replace.mock.calls, ...router.dismissTo.mock.calls, sheet].flat()).toEqual(shown);
  // Leaving stops the navigation, not the keeping: 'awaiting-ssn' is stored either way, and a
  // check without an answer leaves 'device-verification'.
  expect(Kyc.getStatus()).toBe(status === 'no answer' ? 'device-verification' : status);
});

it.each(['registration', 'account'] as const)(
  'a restricted account found by the way in from "%s" has its sheet only while the player waits',
  async (context) => {
    flowActions.resetSession();
    const refusal = Response.json({ details: { underlyingReason: 'prohibited' } }, { status: 403 });
    // The gateway is asked more than once, and a body can be read only once, so each refusal gets
    // its own copy.
    jest
      .spyOn(ApiGatewayClient, 'post')
      .mockImplementation(() => Promise.reject(new ResponseNotOKError(refusal.clone())));
    const { result } = renderHook(useKycEntry);
    await result.current(context, () => false);
    // Left behind, it would be read by the next player, and keep them from what they have to confirm.
    expect(registrationFlowState.activeOverlay.peek()).toBeNull();
    // The same function runs again, and only the answer to whether the player waits has changed.
    await result.current(context, () => true);
    expect(registrationFlowState.activeOverlay.peek()).toEqual({ kind: 'prohibited' });
  },
);
