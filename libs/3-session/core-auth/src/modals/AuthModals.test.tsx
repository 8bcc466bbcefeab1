/*
 * Renders `AuthModals` and drives it from outside, by setting the shared state that the app would
 * set: the logout reason, the login error, the jurisdiction and the manual logout. What the player
 * would see is then read by role, label and text. Modals and navigation depend on timers, so the
 * tests advance the clock between a change and its check. Router and link opening are mocked,
 * which leaves their calls as the evidence of where the player was led.
 */
import { jurisdiction$ } from '@varantis/core-jurisdiction';
import { setRouterReady } from '@varantis/platform';
import { Layer } from '@varantis/ui/Layer';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AuthServiceLoginError } from '../errors/authErrors';
import { getLoginErrorPlace, normalizePamLoginError } from '../errors/loginErrors';
import { LOGIN_ERROR_RULES } from '../choices';
import { setActiveQaMfaId } from '../mfa/activeQaMfaId';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { authState } from '../state/authState';
import { AuthModals } from './AuthModals';
import { useFitToPlayGate } from './fitToPlay/useFitToPlayGate';
import { LOGIN_ERROR_MODAL_CONTENT } from './loginError/loginErrorModalContent';
import { manualLogoutActions } from './manualLogout/manualLogout';

/**
 * An object, so that a test can change the path after the mock is in place. The name has to begin
 * with "mock", because jest lifts `jest.mock` above the imports and allows its factory only such
 * outside names.
 */
const mockPath = { now: '/' };
jest.mock('expo-router', () => {
  const mockRouter = { replace: jest.fn(), push: jest.fn(), canDismiss: () => true, dismissAll: jest.fn() };
  return { router: mockRouter, useRouter: () => mockRouter, usePathname: () => mockPath.now };
});
const mockOpenUrl = jest.fn(async (_url: string) => true);
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  // The arrow puts off reading `mockOpenUrl` until a link is opened; when the factory runs, that
  // constant may not be set yet.
  openUrl: (url: string) => mockOpenUrl(url),
}));

/**
 * The default of one second is meant to outlast the delays of a modal. Pass a shorter time to look
 * at a state in between.
 */
const wait = (ms = 1000) => act(() => void jest.advanceTimersByTime(ms));
const press = (name: string) => act(() => void fireEvent.press(screen.getByLabelText(name)));
/**
 * Empty when no modal is in sight, and with more than one entry if two were shown together, so an
 * exact comparison also checks that.
 */
const titles = () => screen.queryAllByRole('header').map((title) => title.props.children);
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;
const addresses = () => jest.mocked(router.replace).mock.calls.map(([address]) => address);
const goTo = (code: string | null) => act(() => jurisdiction$.jurisdictionCode.set(code));

function endSession(reason: string) {
  // The cast lets a test set any string, including a reason that the type does not know.
  act(() => pamDiffusionState.logoutReason.set(reason as 'unknown'));
  wait();
}
function refuseLogin(bodyKey: string) {
  // The refusal goes through the app's own normaliser: a 403 whose body has the reason as its key,
  // such as `SelfExcluded`. The tests thus cover the mapping from body to modal too.
  const payload = normalizePamLoginError({ status: 403, body: { [bodyKey]: {} } });
  act(() => void authState.assign({ error: new AuthServiceLoginError(payload.displayMessage, { payload }) }));
  wait();
}

beforeEach(() => {
  // Forgets the calls but keeps the mocked implementations, so the router and `openUrl` still
  // answer.
  jest.clearAllMocks();
  mockPath.now = '/';
  setRouterReady();
  jurisdiction$.jurisdictionCode.set('ms');
  // This state lives outside the rendered tree. A reason, error or logout left by one test would
  // open a modal in the next.
  pamDiffusionState.logoutReason.set(null);
  authState.assign({ error: null });
  manualLogoutActions.dismiss();
  render(<AuthModals />);
});

describe('a session that the player did not end', () => {
  test('is covered and told without waiting for a raised overlay to close', () => {
    screen.rerender(
      <>
        <AuthModals />
        <Layer active zIndex={10000}>
          {null}
        </Layer>
      </>,
    );
    // The other layer is still active at this point, and the notice has to appear all the same.
    endSession('inactivity');
    expect(titles()).toEqual(['Session expired']);
  });

  // The columns are reason, jurisdiction, title, body, whether 1-800-GAMBLER is offered, and the
  // notice's own buttons. The two rows for a concurrent session differ only in the helpline, which
  // depends on the jurisdiction. A null jurisdiction gets it too, and an unknown reason reads like
  // `null-payload`.
  test.each([
    ['terminated-concurrent-session', 'pa', 'You were logged out', /another device/, false, ['Log back in', 'Close']],
    ['terminated-concurrent-session', 'nj', 'You were logged out', /another device/, true, ['Log back in', 'Close']],
    ['inactivity', 'ms', 'Session expired', /due to inactivity/, true, ['Log back in', 'Close']],
    ['inactivity', null, 'Session expired', /due to inactivity/, true, ['Log back in', 'Close']],
    ['self-excluded', 'ms', 'Self Excluded', /has been self-excluded/, false, ['Ok']],
    ['suspended', 'nj', 'Account Suspended', /has been suspended/, false, ['Ok']],
    ['prohibited', 'nj', 'Account not permitted', /not permitted to register/, false, ['Ok']],
    ['null-payload', 'nj', 'Session ended', /Please log in again/, false, ['Log back in']],
    ['a-reason-of-tomorrow', 'nj', 'Session ended', /Please log in again/, false, ['Log back in']],
  ])('%s in %s: %s', (reason, code, title, body, hasHelpline, buttons) => {
    goTo(code);
    endSession(reason);
    expect(titles()).toEqual([title]);
    expect(isShown(body)).toBe(true);
    // False says only that this one number is absent, not that the notice offers no help.
    expect(screen.queryByLabelText('Call 1-800-GAMBLER') !== null).toBe(hasHelpline);
    const names = screen.getAllByRole('button').map((button) => button.props.accessibilityLabel);
    // The first is the overlay's own close control.
    expect(names).toEqual(['Close', ...buttons]);
  });

  it('tells a suspended player of Massachusetts whom to ask, how to dispute and where to find help', () => {
    goTo('ma');
    endSession('suspended');
    // Compares the whole list, so a missing link, an extra one or a changed order fails.
    expect(screen.getAllByRole('link').map((link) => link.props.children)).toEqual([
      'contact support',
      'House Rules',
      '1-800-327-5050',
      'gamblinghelplinema.org',
      'PlayWellMA.com',
    ]);
    press('Open live chat');
    // The address opened for the chat names the notice from which the player came.
    expect(mockOpenUrl.mock.calls[0]![0]).toContain('source=forced-logout-suspended');
  });

  it('leaves the time limit to its own notice', () => {
    endSession('time-limit-reached');
    expect(titles()).toEqual([]);
    // Hidden elements are included because the cover could be there without being visible to a
    // plain query, and the test would then pass wrongly.
    expect(screen.queryByTestId('player-cover', { includeHiddenElements: true })).toBeNull();
  });

  it('leads back to the login, dialling the helpline on the way', () => {
    mockPath.now = '/account';
    endSession('inactivity');
    press('Call 1-800-GAMBLER');
    expect(mockOpenUrl).toHaveBeenCalledWith('tel:18004262537');
    press('Log back in');
    // Runs the timers that are already due, without letting further time pass, before the
    // navigation is read.
    wait(0);
    expect(router.dismissAll).toHaveBeenCalled();
    expect(addresses()).toEqual(['/login']);
    // The reason has to be cleared, or the notice would come back over the login.
    expect(pamDiffusionState.logoutReason.peek()).toBeNull();
  });

  // On the home page closing navigates nowhere. From `/account` there are two replacements in this
  // order, first `/login` and then `/`.
  test.each([
    ['/', []],
    ['/account', ['/login', '/']],
  ])('closed on %s it leads to %p', (path, expected) => {
    mockPath.now = path;
    endSession('suspended');
    press('Ok');
    wait(0);
    expect(addresses()).toEqual(expected);
  });

  it('hides the page of the player from the first moment until that page is replaced', () => {
    const isCovered = () => screen.queryByTestId('player-cover', { includeHiddenElements: true }) !== null;
    // Set directly and not through `endSession`, which would wait a second and miss the first
    // moment.
    act(() => pamDiffusionState.logoutReason.set('suspended'));
    expect(isCovered()).toBe(true);
    wait();
    press('Ok');
    // 100 ms after the press the notice is gone but the cover still stands. After 300 ms more, 400
    // ms in all, it has lifted.
    wait(100);
    expect([titles(), isCovered()]).toEqual([[], true]);
    wait(300);
    expect(isCovered()).toBe(false);
  });
});

// `ms` has a number of its own, while a null jurisdiction gets the same one as `nj`. The last
// column is the dialled form, with the letters turned into digits.
test.each([
  ['ms', '1-888-777-9696', 'tel:18887779696'],
  ['nj', '1-800-GAMBLER', 'tel:18004262537'],
  [null, '1-800-GAMBLER', 'tel:18004262537'],
])('the logout of a player in %s ends with %s', (code, display, phone) => {
  goTo(code);
  act(() => manualLogoutActions.start());
  wait();
  expect(titles()).toEqual(['Logging out...']);
  // While the logout runs there is nothing to press, so the player cannot close the notice before
  // it is complete.
  expect(screen.queryAllByRole('button')).toEqual([]);
  // The running notice turns into the confirmation at once; no wait stands between the two checks.
  act(() => manualLogoutActions.complete());
  expect(titles()).toEqual(['You successfully logged out']);
  press(`Call ${display}`);
  expect(mockOpenUrl).toHaveBeenCalledWith(phone);
  press('Close logout confirmation');
  expect(titles()).toEqual([]);
});

describe('fit to play', () => {
  let passGate: ReturnType<typeof useFitToPlayGate>;
  beforeEach(() => {
    // `screen` looks at what was rendered last, and that has to be the modals.
    screen.unmount();
    // The gate is rendered in a tree of its own, apart from the modals, so the question can reach
    // them only through state that both share outside React.
    passGate = renderHook(useFitToPlayGate).result.current;
    render(<AuthModals />);
  });

  it('asks nobody outside Canada', () => {
    const logIn = jest.fn();
    act(() => passGate(logIn));
    // The jurisdiction is still `ms` from the common setup, so the login goes ahead within the
    // same call.
    expect(logIn).toHaveBeenCalledTimes(1);
    expect(titles()).toEqual([]);
  });

  it('asks before each login in Ontario, and acts on the last question alone', () => {
    goTo('on');
    const [replaced, logIn, onDecline] = [jest.fn(), jest.fn(), jest.fn()];
    act(() => passGate(replaced));
    // Asked again before the first question is answered: this one takes its place, and `replaced`
    // must never run.
    act(() => passGate(logIn, { onDecline }));
    wait();
    expect(titles()).toEqual(['Are you fit to play?']);
    expect(logIn).not.toHaveBeenCalled();
    act(() => void fireEvent.press(screen.getByTestId('fit-to-play-accept')));
    wait();
    expect(titles()).toEqual([]);
    // The answer is not remembered. Having accepted a moment ago, the player is asked again.
    act(() => passGate(logIn, { onDecline }));
    wait();
    act(() => void fireEvent.press(screen.getByTestId('fit-to-play-decline')));
    // In order: the replaced action never ran, the login ran once for the accepted question, and
    // `onDecline` ran once for the declined one.
    expect([replaced, logIn, onDecline].map((action) => action.mock.calls.length)).toEqual([0, 1, 1]);
  });
});

describe('a refused login', () => {
  // The cases come from the rules themselves, so a new rule is tested without a change here, and
  // one placed in a modal needs content to match.
  test.each(LOGIN_ERROR_RULES.map(({ bodyKey, place, code }) => [bodyKey, place, code] as const))(
    '%s shows in the place "%s"',
    (bodyKey, place, code) => {
      refuseLogin(bodyKey);
      expect(getLoginErrorPlace(authState.error.peek())).toBe(place);
      const content = LOGIN_ERROR_MODAL_CONTENT[code as 'SELF_EXCLUDED'];
      // `content` is read only for the place "modal". For other places there may be no entry under
      // that code, and no title may appear.
      expect(titles()).toEqual(place === 'modal' ? [content.header] : []);
    },
  );

  it('forgets the error when the player has read it, and leads on where the player can help', () => {
    refuseLogin('AccountDormant');
    act(() => void fireEvent.press(screen.getByText('Got it')));
    expect([titles(), authState.error.peek()]).toEqual([[], null]);
    // A second error after the first was cleared: here the button both leads to the reset page and
    // closes the modal.
    refuseLogin('TooManyFailedLoginAttempts');
    act(() => void fireEvent.press(screen.getByText('Reset Password')));
    expect(router.push).toHaveBeenCalledWith('/support/forgot-password');
    expect(titles()).toEqual([]);
  });
});

it('shows one modal at a time, why the session ended first', () => {
  // Raised in the reverse of the order in which they are shown. The ended session comes first,
  // then the logout confirmation, and the refused login, though oldest, comes last.
  refuseLogin('SelfExcluded');
  act(() => manualLogoutActions.complete());
  endSession('prohibited');
  expect(titles()).toEqual(['Account not permitted']);
  press('Ok');
  // The next notice comes once the cover has lifted.
  wait();
  expect(titles()).toEqual(['You successfully logged out']);
  press('Close logout confirmation');
  wait();
  expect(titles()).toEqual(['Your Account is Restricted']);
});

it('marks the running code challenge for UI automation, and nothing else', () => {
  expect(screen.queryByTestId('QAMfaId')).toBeNull();
  // No modal is open at this point: the marker follows the published id alone and goes when that
  // is set back to null.
  act(() => setActiveQaMfaId('challenge-1'));
  expect(screen.getByTestId('QAMfaId')).toHaveTextContent('challenge-1');
  act(() => setActiveQaMfaId(null));
  expect(screen.queryByTestId('QAMfaId')).toBeNull();
});
