/*
 * Runs `createAccount` against a mocked submit and a spied login, and checks what is sent and
 * where each answer leads the player. Each test sets the submit's answer, calls with the same
 * typed values, then reads the outcome from the flow's active overlay, the form's errors or the
 * `goTo` mock. The session is reset after each test, as the overlay lives in shared state.
 */
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { controlledSubmitRegistration } from '../controlled-registration-submit';
import { flowActions } from '../flow/flowActions';
import { registrationFlowState } from '../flow/flowStore';
import { ID, registrationFormState, type FieldValues } from '../flow/form';
import { createAccount } from './createAccount';

// Jest hoists this above the imports, so `createAccount` already gets the mock.
jest.mock('../controlled-registration-submit');
const submit = jest.mocked(controlledSubmitRegistration);
let login: jest.SpyInstance;
const goTo = jest.fn();

/**
 * The values are untidy on purpose: the name has outer spaces, a combining accent, a no-break
 * space and a curly quote, and the password has spaces that must survive.
 */
const typed: FieldValues = {
  [ID.EMAIL]: 'ann@b.test',
  [ID.PASSWORD]: ' Betting1 ',
  [ID.FIRST_NAME]: ' Rene\u0301e\u00a0O‘Brien ',
  [ID.DOB]: '04/12/1990',
  [ID.SSN]: '1234',
  [ID.ZIP]: '39201',
  [ID.TERMS_CHECKBOXES]: '[true]',
};

beforeEach(() => {
  // The code set here returns in the expected request, as 'ms' and within the universe 'bq-ms'.
  setCurrentJurisdiction('ms');
  flowActions.initialize({ jurisdiction: 'ms' });
  registrationFormState.values.set({ ...typed });
  // Login fails unless a test says otherwise, so no test gets into an existing account by
  // accident.
  login = jest.spyOn(authService, 'login').mockRejectedValue(new Error('refused'));
  goTo.mockReset();
});
afterEach(() => flowActions.resetSession());

/**
 * The refusal stays in force for later calls until a test sets another answer.
 */
const refuse = (status: number, body: unknown) =>
  submit.mockRejectedValue(new ResponseNotOKError(new Response(JSON.stringify(body), { status })));
const shown = () => registrationFlowState.activeOverlay.peek();

it('sends all that was typed under the platform’s names, the password untouched', async () => {
  refuse(500, {});
  await createAccount({ values: typed, goTo });
  // The name arrives trimmed, with plain space and apostrophe; 04/12/1990 is read month first and
  // becomes 1990-04-12. The ticked terms are not part of the request.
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

// The status alone does not decide: a 403 is told apart by its body, and a reason that is not
// known falls back to 'account-blocked'. The last body is valid JSON but a bare string, not an
// object.
it.each([
  [400, { details: { errors: ['nickname', { field: 'email' }, 'firstName', 'email'] } }, 'registration-inline-error'],
  [403, { details: { underlyingReason: 'prohibited' } }, 'prohibited'],
  [403, { details: { underlyingReason: 'something new' } }, 'account-blocked'],
  [403, { ActionRequiresMfa: { mfaId: 'code-1' } }, 'pam-registration-mfa'],
  [409, { details: { errors: ['mobileNumber'] } }, 'existing-account'],
  [409, { details: { errors: ['email'] } }, 'existing-account'],
  [500, 'a page', 'internal-error'],
])('tells of a refusal with %i %j in the sheet "%s"', async (status, body, kind) => {
  refuse(status, body);
  expect(await createAccount({ values: typed, goTo })).toBeNull();
  expect(shown()?.kind).toBe(kind);
});

// Of the four entries 'nickname' is dropped and the second 'email' is merged with the first, which
// leaves email, then firstName.
it('marks each refused field once, in the order of the refusal', async () => {
  refuse(400, { details: { errors: ['nickname', { field: 'email' }, 'firstName', 'email'] } });
  await createAccount({ values: typed, goTo });
  expect(shown()).toMatchObject({ fields: ['email', 'firstName'] });
  expect(registrationFormState.errors.peek()).toEqual({
    email: 'Email format must be name@example.com',
    firstName: 'Only use letters',
  });
});

it('never offers a second account to whom it has just opened one', async () => {
  // A success status with a body that is not JSON: the account is open, but its details cannot be
  // read.
  submit.mockResolvedValue(new Response('cut off'));
  expect(await createAccount({ values: typed, goTo })).toBeNull();
  expect(shown()).toEqual({ kind: 'existing-account', field: 'email', isNew: true });
});

it('leads to the account that a national id belongs to', async () => {
  refuse(409, { details: { errors: ['personNationalID'] } });
  await createAccount({ values: typed, goTo });
  expect(goTo).toHaveBeenCalledWith('/registration/existing-national-id');
});

// The refusal is the same as in the test before, but after an attempt without an answer it leads
// to a login with the typed credentials.
it('logs in to the account that an unanswered attempt has opened', async () => {
  submit.mockRejectedValueOnce(new RequestFailedError(new Error('connection closed')));
  await createAccount({ values: typed, goTo });
  expect(shown()?.kind).toBe('internal-error');

  // The platform names what it finds first, which need not be the address.
  refuse(409, { details: { errors: ['personNationalID'] } });
  // The login's own result is empty, so the player id '42' has to come from the auth state.
  login.mockImplementation(async () => {
    authState.assign({ status: AuthStatus.AUTHENTICATED, playerId: '42' });
    return {} as never;
  });
  expect(await createAccount({ values: typed, goTo })).toMatchObject({ playerId: '42' });
  expect(login).toHaveBeenCalledWith({ username: 'ann@b.test', password: ' Betting1 ' });
  // The setup and teardown above do not touch the auth state directly, so it is put back here for
  // later tests.
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, playerId: null });
});
