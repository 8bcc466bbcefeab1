import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { Kyc, type KycStatus } from '@varantis/core-kyc/store';
import { ApiGatewayClient, RequestFailedError } from '@varantis/core-networking';
import { playerScope, setRouterReady } from '@varantis/platform';
import { registrationFlowState } from '@varantis/sign-up-journey/flow';
import { navigateByKycResult } from './navigateByKycResult';
import { resultOf } from './resultOf';

const router = { dismissTo: jest.fn(), replace: jest.fn() };

beforeEach(() => {
  jurisdiction$.jurisdictionCode.set('ms');
  setRouterReady(true);
  playerScope.change();
  jest.clearAllMocks();
});

it.each<[player: string, status: KycStatus | 'no answer', shown: string[]]>([
  ['waits', 'awaiting-ssn', ['/verification/ssn']],
  ['has left', 'awaiting-ssn', []],
  ['has left', 'approved', []],
  ['waits', 'no answer', ['device-verification-error']],
  ['has left', 'no answer', []],
])('a player who %s during the device check, which ends with "%s", is shown %j', async (player, status, shown) => {
  let isWaiting = true;
  jest.spyOn(ApiGatewayClient, 'post').mockImplementation(async () => {
    isWaiting = player === 'waits';
    if (status === 'no answer') throw new RequestFailedError();
    return Response.json({ result: { status } });
  });
  // It rejects when the check failed, of which a sheet tells.
  await navigateByKycResult(router, resultOf('device-verification'), () => isWaiting).catch(() => {});
  const sheet = registrationFlowState.activeOverlay.peek()?.kind ?? [];
  expect([...router.replace.mock.calls, ...router.dismissTo.mock.calls, sheet].flat()).toEqual(shown);
  expect(Kyc.getStatus()).toBe(status === 'no answer' ? 'device-verification' : status);
});
