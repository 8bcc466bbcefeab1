import { renderHook } from '@testing-library/react-native';
import { authState, AuthStatus } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { dismissToHome } from '@varantis/identity/exits';
import { flowActions, ID, kycActions, registrationFormState } from '@varantis/sign-up-journey/flow';
import { REQUIRED_FIELDS } from '../fields/profileFields';
import { createAccount } from './createAccount';
import { claimPromoCode, tellOfLostOffer } from './signUpServices';
import { stopWaitingForSignUp, useSignUp } from './useSignUp';

const mockRouter = { push: jest.fn(), replace: jest.fn(), dismissTo: jest.fn() };
jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), useRouter: () => mockRouter }));
jest.mock('./createAccount');
jest.mock('./signUpEvent');
jest.mock('./signUpServices');
jest.mock('@varantis/identity/exits');
jest.mock('@varantis/identity/kyc', () => ({
  ...jest.requireActual<object>('@varantis/identity/kyc'),
  // The check of the player's identity gets no answer.
  useKycEntry: () => () => new Promise(() => {}),
}));

it('tells a player who has left the check for later that they don’t get their welcome offer', async () => {
  setCurrentJurisdiction('ms');
  flowActions.initialize({ jurisdiction: 'ms' });
  const typed = Object.fromEntries([ID.EMAIL, ID.PASSWORD, ID.PROMO, ...REQUIRED_FIELDS].map((id) => [id, 'x']));
  registrationFormState.values.set(typed);
  jest.mocked(createAccount).mockImplementation(async () => {
    authState.assign({ status: AuthStatus.AUTHENTICATED, sessionToken: 'token', playerId: '42' });
    return { playerId: '42' } as never;
  });
  let refuse = (_error: Error) => {};
  jest.mocked(claimPromoCode).mockReturnValue(new Promise((_resolve, reject) => (refuse = reject)));

  const { result } = renderHook(useSignUp);
  void result.current();
  kycActions.setEntryContext('registration');
  await jest.advanceTimersByTimeAsync(10_000);
  stopWaitingForSignUp(mockRouter as never);
  expect(dismissToHome).toHaveBeenCalled();
  refuse(new Error('refused'));
  await jest.advanceTimersByTimeAsync(0);
  expect(tellOfLostOffer).toHaveBeenCalledTimes(1);
});
