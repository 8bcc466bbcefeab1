/*
 * Checks the shared `Kyc` object through its hooks and through a mocked router. The state lives in
 * the module, so it carries over from one test to the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useIsKycRejected, useIsKycVerificationOpen, useKycAdhocDocRequests } from './hooks';
import { Kyc } from './Kyc';
import type { KycResult } from './verification';

const router = { push: jest.fn(), dismiss: jest.fn(), canDismiss: () => true };
const rejected: KycResult = {
  status: 'rejected',
  adhocDocRequests: [{ id: 'r1', documentTypes: ['Passport'] }],
  questions: null,
  expiresAt: null,
  kycResolutionType: '',
  docsTethered: null,
};

it('tells views how the player stands, and what papers are asked for', () => {
  const { result } = renderHook(() => [useIsKycRejected(), useKycAdhocDocRequests(), useIsKycVerificationOpen()]);
  expect(result.current).toEqual([false, [], false]);
  act(() => Kyc.setResult(rejected));
  // No router is registered yet: the flow counts as open although no screen is pushed.
  act(() => Kyc.openVerification());
  expect(result.current).toEqual([true, rejected.adhocDocRequests, true]);
});

it('closes the screens of verification with the result, unless they have something left to say', () => {
  Kyc.registerRouter(router);
  Kyc.notifyVerificationOpen();
  // Marks the flow as closed but leaves the screens, hence no `dismiss`.
  Kyc.reset({ dismissVerification: false });
  expect([Kyc.getStatus(), Kyc.isVerificationOpen()]).toEqual([null, false]);
  expect(router.dismiss).not.toHaveBeenCalled();

  Kyc.openVerification();
  Kyc.reset();
  // The reset has already closed the flow, so this call returns early and `dismiss` stays at one
  // call.
  Kyc.closeVerification();
  expect(router.dismiss).toHaveBeenCalledTimes(1);
});
