import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { checkIdentifierUniqueness } from '@varantis/sign-up-journey/details';
import {
  type FieldValues,
  flowActions,
  ID,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { controlledSubmitRegistration } from '../controlled-registration-submit';
import { showToast } from '@varantis/ui/Toast';
import { createAccount } from './createAccount';

jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));
jest.mock('../controlled-registration-submit');
jest.mock('@varantis/sign-up-journey/details');
const submit = jest.mocked(controlledSubmitRegistration);
const isFree = jest.mocked(checkIdentifierUniqueness);
let login: jest.SpyInstance;
const goTo = jest.fn();

const typed: FieldValues = {
  [ID.EMAIL]: 'ann@b.test',
  [ID.PASSWORD]: ' Betting1 ',
  [ID.FIRST_NAME]: ' Rene\u0301e\u00a0O‘Brien ',
  [ID.DOB]: '04/12/1990',
  [ID.SSN]: '1234',
  [ID.ZIP]: '39201',
  [ID.TERMS_CHECKBOXES]: '[true]',
};

const attempt = { values: typed, goTo, isWanted: () => true };

beforeEach(() => {
  setCurrentJurisdiction('ms');
  flowActions.initialize({ jurisdiction: 'ms' });
  registrationFormState.values.set({ ...typed });
  login = jest.spyOn(authService, 'login').mockRejectedValue(new Error('refused'));
  goTo.mockReset();
  submit.mockReset();
});
afterEach(() => {
  flowActions.resetSession();
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, playerId: null });
});

const refuse = (status: number, body: unknown) =>
  submit.mockRejectedValue(new ResponseNotOKError(new Response(JSON.stringify(body), { status })));
function acceptLogin(): void {
  login.mockImplementation(async () => {
    authState.assign({ status: AuthStatus.AUTHENTICATED, playerId: '42' });
    return {} as never;
  });
}
const shown = () => registrationFlowState.activeOverlay.peek();

it('sends all that was typed under the platform’s names, the password untouched', async () => {
  refuse(400, {});
  await createAccount(attempt);
  expect(submit).toHaveBeenLastCalledWith(
    'ms',
    {
      universe: 'bq-ms',
      country: 'US',
      email: 'ann@b.test',
      password: ' Betting1 ',
      firstName: "Renée O'Brien",
      dateOfBirth: '1990-04-12',
      personNationalID: '1234',
      zipCode: '39201',
    },
    undefined,
  );
});

it.each([
  [400, { details: { errors: ['nickname', { field: 'email' }, 'firstName', 'email'] } }, 'registration-inline-error'],
  [403, { details: { underlyingReason: 'prohibited' } }, 'prohibited'],
  [403, { details: { underlyingReason: 'something new' } }, 'account-blocked'],
  [403, { ActionRequiresMfa: { mfaId: 'code-1' } }, 'pam-registration-mfa'],
  [409, { details: { errors: ['mobileNumber'] } }, 'existing-account'],
  [409, { details: { errors: ['email'] } }, 'existing-account'],
  [400, 'a page', 'internal-error'],
])('tells of a refusal with %i %j in the sheet "%s"', async (status, body, kind) => {
  refuse(status, body);
  expect(await createAccount(attempt)).toBeNull();
  expect(shown()?.kind).toBe(kind);
});

it('marks each refused field once, in the order of the refusal', async () => {
  refuse(400, { details: { errors: ['nickname', { field: 'email' }, 'firstName', 'email'] } });
  await createAccount(attempt);
  expect(shown()).toMatchObject({ fields: ['email', 'firstName'] });
  expect(registrationFormState.errors.peek()).toEqual({
    email: 'Email format must be name@example.com',
    firstName: 'Only use letters',
  });
});

it('leads to the account that a national id belongs to', async () => {
  refuse(409, { details: { errors: ['personNationalID'] } });
  await createAccount(attempt);
  expect(goTo).toHaveBeenCalledWith('/registration/existing-national-id');
});

it('logs in to the account that a number or a national id already has', async () => {
  // The platform names what it finds first, which need not be the address.
  refuse(409, { details: { errors: ['personNationalID'] } });
  acceptLogin();
  expect(await createAccount(attempt)).toMatchObject({ playerId: '42' });
  expect(login).toHaveBeenCalledWith({ username: 'ann@b.test', password: ' Betting1 ' });
});

it.each([
  [
    'was opened',
    () => submit.mockResolvedValue(Response.json({ player: { playerId: 42, session: { externalAccessToken: 't' } } })),
    /ready/,
  ],
  ['exists already', () => refuse(409, { details: { errors: ['email'] } }), /already have/],
  ['was refused', () => refuse(400, {}), /not opened/],
])('logs nobody in who has gone on, and tells them that their account %s', async (_what, answer, text) => {
  const setToken = jest.spyOn(authService, 'setToken');
  answer();
  expect(await createAccount({ ...attempt, isWanted: () => false })).toBeNull();
  expect([setToken.mock.calls, login.mock.calls, shown()]).toEqual([[], [], null]);
  expect(showToast).toHaveBeenLastCalledWith(expect.stringMatching(text));
});

describe('without a readable answer', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const lost = new RequestFailedError(new Error('connection closed'));

  it.each([
    ['a cut line', () => submit.mockRejectedValue(lost)],
    ["a server's trouble on the way", () => refuse(504, 'a page')],
    ["a page in the platform's place", () => submit.mockResolvedValue(new Response('back soon'))],
  ])('finds the account that is opened after %s, and says nothing before', async (_what, lose) => {
    lose();
    acceptLogin();
    isFree.mockResolvedValue(true);
    const account = createAccount(attempt);
    await jest.advanceTimersByTimeAsync(20_000);
    expect([shown(), login.mock.calls]).toEqual([null, []]);
    isFree.mockResolvedValue(false);
    await jest.advanceTimersByTimeAsync(5000);
    expect(await account).toMatchObject({ playerId: '42' });
    expect(submit).toHaveBeenCalledTimes(1);
  });

  it('sends the next try at once, while nobody knows what became of the last', async () => {
    isFree.mockResolvedValue(true);
    refuse(503, 'a page');
    void createAccount({ ...attempt, isWanted: () => false });
    await jest.advanceTimersByTimeAsync(3000);
    refuse(409, { details: { errors: ['email'] } });
    acceptLogin();
    const again = createAccount(attempt);
    await jest.advanceTimersByTimeAsync(0);
    expect(await again).toMatchObject({ playerId: '42' });
  });

  it.each([
    [
      'an account that lets nobody in',
      () => isFree.mockResolvedValue(false),
      { kind: 'existing-account', isNew: true },
    ],
    ['no account', () => isFree.mockResolvedValue(true), { kind: 'internal-error' }],
    ['no connection', () => isFree.mockRejectedValue(lost), { kind: 'unknown-sign-up' }],
  ])('tells of %s what is known', async (_what, arrange, overlay) => {
    submit.mockRejectedValue(lost);
    arrange();
    const account = createAccount(attempt);
    await jest.advanceTimersByTimeAsync(100_000);
    expect(await account).toBeNull();
    expect(shown()).toMatchObject(overlay);
  });
});
