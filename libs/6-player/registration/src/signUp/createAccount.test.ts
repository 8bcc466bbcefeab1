/*
 * Runs createAccount against a mocked submit, a mocked uniqueness check and a spied login, and
 * checks what the player ends up with: an account, an overlay, a route or a toast. The flow, form
 * and auth states are the real shared ones, so they are set up before each test and reset after
 * it. By default the login is refused, and a test arranges the platform's answer before it starts
 * an attempt. Cases without a readable answer run on fake timers, because the outcome is then
 * looked up over time.
 */
import { authService, authState, AuthStatus, DEFAULT_USER } from '@varantis/core-auth';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';
import { checkIdentifierUniqueness } from '@varantis/sign-up-journey/details';
import {
  type FieldValues,
  flowActions,
  ID,
  kycActions,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { controlledSubmitRegistration } from '../controlled-registration-submit';
import { showToast } from '@varantis/ui/Toast';
import { createAccount, isNewPlayer } from './createAccount';

jest.mock('@varantis/ui/Toast', () => ({ showToast: jest.fn() }));
jest.mock('../controlled-registration-submit');
jest.mock('@varantis/sign-up-journey/details');
const submit = jest.mocked(controlledSubmitRegistration);
const isFree = jest.mocked(checkIdentifierUniqueness);
let login: jest.SpyInstance;
const goTo = jest.fn();

/**
 * The first name has outer blanks, a combining accent, a no-break space and a curly quote, and the
 * password has outer blanks. The first test can thus tell that names are normalised and the
 * password is not.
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

const onLeftToLogin = jest.fn();
/**
 * A player who still waits. Tests of a late answer override isWanted with a function that gives
 * false.
 */
const attempt = { values: typed, goTo, isWanted: () => true, onLeftToLogin };

beforeEach(() => {
  setCurrentJurisdiction('ms');
  flowActions.initialize({ jurisdiction: 'ms' });
  authState.status.set(AuthStatus.UNAUTHENTICATED);
  // A copy, so that a test that edits the form cannot change the values that `attempt` sends.
  registrationFormState.values.set({ ...typed });
  // With the login refused, a 409 ends in an overlay or a route. Tests that expect an account call
  // acceptLogin.
  login = jest.spyOn(authService, 'login').mockRejectedValue(new Error('refused'));
  goTo.mockReset();
  onLeftToLogin.mockReset();
  jest.mocked(showToast).mockReset();
  submit.mockReset();
});
afterEach(() => {
  flowActions.resetSession();
  authState.assign({ status: AuthStatus.UNAUTHENTICATED, playerId: null, sessionToken: null });
});

const opened = { player: { playerId: 42, session: { externalAccessToken: 't' } } };
/**
 * Builds a new Response for each call, since a body can be read only once and one test submits
 * twice.
 */
const accept = () => submit.mockImplementation(async () => Response.json(opened));
/**
 * A text such as 'a page' goes out as a JSON string, so readBody parses it back to plain text, in
 * which no refused fields are found.
 */
const refuse = (status: number, body: unknown) =>
  submit.mockRejectedValue(new ResponseNotOKError(new Response(JSON.stringify(body), { status })));
const enter = (playerId: string, sessionToken = 'a token') =>
  authState.assign({ status: AuthStatus.AUTHENTICATED, playerId, sessionToken });
/**
 * The state must hold the same token that the login returns: getAccount compares the two and gives
 * null when they differ.
 */
function acceptLogin(): void {
  login.mockImplementation(async () => {
    enter('42', 'new');
    return { sessionToken: 'new' } as never;
  });
}
const shown = () => registrationFlowState.activeOverlay.peek();

// The refusal only ends the attempt; what counts is the record that was sent. The date turns from
// 04/12/1990 into 1990-04-12, and the last argument is undefined because no code was accepted
// before.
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

// A 403 goes three ways by its body: an MFA id is handled before anything else, a known reason has
// its own sheet, and an unknown reason becomes 'account-blocked'. The 409 rows reach their sheet
// only after the login to the account has failed.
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

// 'nickname' is no known field and drops out, email counts in its object form, and its second
// mention is ignored. That leaves email, then firstName.
it('marks each refused field once, in the order of the refusal', async () => {
  refuse(400, { details: { errors: ['nickname', { field: 'email' }, 'firstName', 'email'] } });
  await createAccount(attempt);
  expect(shown()).toMatchObject({ fields: ['email', 'firstName'] });
  expect(registrationFormState.errors.peek()).toEqual({
    email: 'Email format must be name@example.com',
    firstName: 'Only use letters',
  });
});

// A national id leads to a route, whereas a conflict over a number or an address opens an overlay.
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

// An isWanted that gives false stands for the player who has gone on. Neither a session nor an
// overlay may follow, only a toast that fits the answer.
it.each([
  ['was opened', accept, /ready/],
  ['exists already', () => refuse(409, { details: { errors: ['email'] } }), /already have/],
  ['was refused', () => refuse(400, {}), /not opened/],
])('logs nobody in who has gone on, and tells them that their account %s', async (_what, answer, text) => {
  const setToken = jest.spyOn(authService, 'setToken');
  answer();
  expect(await createAccount({ ...attempt, isWanted: () => false })).toBeNull();
  expect([setToken.mock.calls, login.mock.calls, shown()]).toEqual([[], [], null]);
  expect(showToast).toHaveBeenLastCalledWith(expect.stringMatching(text));
});

// The first late answer finds the same address in the form and shows one toast. The second finds
// another address and shows none, yet onLeftToLogin is called both times, hence [1, 2].
it('tells whoever signs up with another address by then nothing of the account, which a login still finds', async () => {
  kycActions.setRegistrationInProgress(true);
  accept();
  const late = { ...attempt, isWanted: () => false };
  await createAccount(late);
  expect(showToast).toHaveBeenLastCalledWith('Your account is ready. Confirm once more to go on.');
  registrationFormState.values[ID.EMAIL].set('bea@b.test');
  await createAccount(late);
  kycActions.setRegistrationInProgress(false);
  expect([jest.mocked(showToast).mock.calls.length, onLeftToLogin.mock.calls.length]).toEqual([1, 2]);
});

describe('somebody else who logs in', () => {
  const logIn = () => enter('7');
  const beginLogin = () => authState.status.set(AuthStatus.LOADING);
  const opensSession = (during: () => void) => () => {
    accept();
    jest.spyOn(authService, 'setToken').mockImplementationOnce(async () => during());
  };
  // Runs `during` while the request is under way, so the other login comes before the answer.
  const answersWhen = (during: () => void, status: number) => () =>
    submit.mockImplementation(async () => {
      during();
      if (status === 200) return Response.json(opened);
      throw new ResponseNotOKError(Response.json({ details: { errors: ['email'] } }, { status }));
    });

  it.each([
    ['before the account is there', answersWhen(logIn, 200)],
    ['and waits for it when the account is there', answersWhen(beginLogin, 200)],
    ['before the sign-up is refused', answersWhen(logIn, 409)],
    ['while its session opens', opensSession(logIn)],
    ['and waits for it once its session would be open', opensSession(beginLogin)],
    [
      'while the sign-up logs in to the account',
      () => {
        refuse(409, { details: { errors: ['email'] } });
        login.mockImplementation(async () => {
          logIn();
          throw new Error('A later login has taken its place');
        });
      },
    ],
  ])('%s stays who they are, and learns nothing of the sign-up', async (_when, arrange) => {
    // spyOn hands back a spy that is already in place, so calls from earlier tests are cleared
    // before they are counted.
    const setToken = jest.spyOn(authService, 'setToken').mockClear();
    arrange();
    expect(await createAccount(attempt)).toBeNull();
    const { status } = authState.peek();
    // tellLate holds its toast back while the status is LOADING. Finishing the other login here
    // lets it go on, and it must then find somebody logged in and stay silent.
    if (status === AuthStatus.LOADING) logIn();
    await Promise.resolve();
    expect([authState.playerId.peek(), shown(), jest.mocked(showToast).mock.calls]).toEqual(['7', null, []]);
    // At most one of the two ways to a session may be tried: once somebody else is there, a failed
    // setToken is not followed by a login.
    expect(setToken.mock.calls.length + login.mock.calls.length).toBeLessThan(2);
  });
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
    // For 20 seconds the address stays free, so nothing is shown and no login is tried. Once it is
    // taken, the account is found within 5 more seconds, without a second submit.
    await jest.advanceTimersByTimeAsync(20_000);
    expect([shown(), login.mock.calls]).toEqual([null, []]);
    isFree.mockResolvedValue(false);
    await jest.advanceTimersByTimeAsync(5000);
    expect(await account).toMatchObject({ playerId: '42' });
    expect(submit).toHaveBeenCalledTimes(1);
  });

  // The first attempt is still unresolved after 3 seconds. The second gets its account although
  // the clock moves by 0, so it does not wait for the first.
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

  // The address decides what is told: a taken one means that the account exists though its login
  // fails, a free one that there is none, and a failing check that nobody knows. The 100 seconds
  // outlast the search.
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

it('knows its own player at the login also where their profile can’t be read, and takes nobody else for them', async () => {
  accept();
  const seen: boolean[] = [];
  jest.spyOn(authService, 'setToken').mockImplementationOnce(async (sessionToken, playerId) => {
    // Both ids are tried while the session opens. '7' matches neither the new player's id nor the
    // typed address; the id from the answer matches although the profile holds no matching
    // address.
    for (const id of ['7', playerId]) {
      authState.assign({ status: AuthStatus.AUTHENTICATED, playerId, sessionToken, user: { ...DEFAULT_USER, id } });
      seen.push(isNewPlayer());
    }
  });
  await createAccount(attempt);
  // A later sign-up on this device is somebody else's.
  expect([...seen, isNewPlayer()]).toEqual([false, true, false]);
  // The shared cleanup leaves the user alone, so this test has to remove its own.
  authState.user.set(null);
});
