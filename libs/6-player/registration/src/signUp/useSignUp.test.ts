/*
 * Runs `useSignUp` against a mocked `createAccount` and mocked services, to check the marketing
 * choice sent with the account, the notice about a lost offer, and that two tries claim one offer.
 * The login, flow and form state aren't mocked here and carry over between tests, as does the hook
 * module's set of served players. So each test sets the state it needs, and each case that logs in
 * has a player id of its own, taken from its row.
 */
import { renderHook } from '@testing-library/react-native';
import { authState, AuthStatus, type User } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { dismissToHome } from '@varantis/identity/exits';
import { type FieldId, flowActions, ID, kycActions, registrationFormState } from '@varantis/sign-up-journey/flow';
import { REQUIRED_FIELDS } from '../fields/profileFields';
import { createAccount } from './createAccount';
import { claimPromoCode, tellOfLostOffer } from './signUpServices';
import { leaveSignUp, stopWaitingForSignUp, useSignUp } from './useSignUp';

/**
 * Jest lifts `jest.mock` above the other statements, and lets a factory use outer variables like
 * these because their names begin with `mock`.
 */
const mockRouter = { push: jest.fn(), replace: jest.fn(), dismissTo: jest.fn() };
const mockCheck = { fail: () => {} };
jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), useRouter: () => mockRouter }));
jest.mock('./createAccount');
jest.mock('./signUpEvent');
jest.mock('./signUpServices');
jest.mock('@varantis/identity/exits');
jest.mock('@varantis/identity/kyc', () => ({
  ...jest.requireActual<object>('@varantis/identity/kyc'),
  // The check stays open until a test calls `mockCheck.fail`, which ends it with null, the answer
  // that `verify` takes for no result.
  useKycEntry: () => () => new Promise((resolve) => (mockCheck.fail = () => resolve(null))),
}));

const fillForm = (...further: FieldId[]) =>
  registrationFormState.values.set(
    Object.fromEntries([ID.EMAIL, ID.PASSWORD, ...REQUIRED_FIELDS, ...further].map((id) => [id, 'x'])),
  );

/**
 * The session token matters as much as the status: `stopWaitingForSignUp` goes by it to tell
 * whether there is an account.
 */
function logIn(playerId: string, email = ''): never {
  const user = { id: playerId, email } as User;
  authState.assign({ status: AuthStatus.AUTHENTICATED, sessionToken: 'token', playerId, user });
  return { playerId } as never;
}

it.each([
  ['ma', 'false'],
  ['ms', undefined],
])(
  'in %s the account is told %p of offers by mail when the player has left the choice alone',
  async (state, choice) => {
    setCurrentJurisdiction(state);
    flowActions.initialize({ jurisdiction: state });
    fillForm();
    jest.mocked(createAccount).mockReset().mockResolvedValue(null);
    const { result } = renderHook(useSignUp);
    await result.current();
    expect(jest.mocked(createAccount).mock.calls.map(([{ values }]) => values[ID.EMAIL_MARKETING_ACTIVATED])).toEqual([
      choice,
    ]);
  },
);

it.each([
  [
    'for later',
    () => {
      stopWaitingForSignUp(mockRouter as never);
      expect(dismissToHome).toHaveBeenCalled();
    },
  ],
  [
    'by the way back',
    () => {
      leaveSignUp();
      mockCheck.fail();
    },
  ],
])('tells a player who has left the check %s that they don’t get their welcome offer', async (playerId, leave) => {
  // The case before leaves a player logged in, and `signUp` would then skip `createAccount` and go
  // straight to the check.
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, sessionToken: null, playerId: null });
  jest.mocked(tellOfLostOffer).mockReset();
  setCurrentJurisdiction('ms');
  flowActions.initialize({ jurisdiction: 'ms' });
  fillForm(ID.PROMO);
  jest.mocked(createAccount).mockImplementation(async () => logIn(playerId));
  let refuse = (_error: Error) => {};
  jest.mocked(claimPromoCode).mockReturnValue(new Promise((_resolve, reject) => (refuse = reject)));

  const { result } = renderHook(useSignUp);
  void result.current();
  kycActions.setEntryContext('registration');
  // Longer than the 5000 ms that the extras may take, so the run no longer waits for the open
  // claim and stands at the check.
  await jest.advanceTimersByTimeAsync(10_000);
  leave();
  await jest.advanceTimersByTimeAsync(0);
  expect(mockRouter.replace).not.toHaveBeenCalled();
  refuse(new Error('refused'));
  await jest.advanceTimersByTimeAsync(0);
  expect(tellOfLostOffer).toHaveBeenCalledTimes(1);
});

it.each([
  ['before', 'first'],
  ['after', 'last'],
])(
  'claims one welcome offer when the answer to a try that was given up comes %s that to the next',
  async (_when, place) => {
    authState.assign({ status: AuthStatus.UNAUTHENTICATED, sessionToken: null, playerId: null });
    setCurrentJurisdiction('ms');
    flowActions.initialize({ jurisdiction: 'ms' });
    fillForm(ID.PROMO);
    jest.mocked(claimPromoCode).mockReset();
    let answer = () => {};
    // The first try never gets its answer, and only hands out the callback that starts
    // `claimAtLogin`. The second logs in as `X`, which matches the form's `x` because case is
    // ignored there.
    jest
      .mocked(createAccount)
      .mockImplementationOnce(({ onLeftToLogin }) => {
        answer = onLeftToLogin;
        return new Promise(() => {});
      })
      .mockImplementationOnce(async () => logIn(place, 'X'));

    const { result } = renderHook(useSignUp);
    void result.current();
    stopWaitingForSignUp(mockRouter as never);
    if (place === 'first') answer();
    void result.current();
    await jest.advanceTimersByTimeAsync(0);
    if (place === 'last') answer();
    // `claimAtLogin` holds back while the flow is loading. Leaving ends that, so both ways to the
    // offer have had their turn before the count.
    leaveSignUp();
    await jest.advanceTimersByTimeAsync(0);
    expect(claimPromoCode).toHaveBeenCalledTimes(1);
  },
);
