/*
 * Browser tests for changes to a player's own account: e-mail address, phone, name, password,
 * two-factor login, merging, mail preferences and closing. They log in, walk a flow through the
 * small helpers below, and compare what the page says with the requests and the world of the
 * sandbox. Many add a rule to the sandbox's controls that holds or drops one answer, then check
 * that the message fits what really happened. The order matters there: a rule has to be in place
 * before the press that sends its request, but after earlier requests to the same path that should
 * be answered as usual.
 */
import type { Page } from '@playwright/test';
import { stopTime } from '../support/device';
import { heading, logIn, seen, submitLogin, VERA } from '../support/player';
import { steer, told } from '../support/steer';
import { expect, testWith } from '../support/test';

/**
 * Shared by the tests here, and spread into the variants that move time, because testWith replaces
 * the setup as a whole. An error's text is matched together with the address of its source in
 * brackets, which is how the third pattern can ask for a path after net::ERR_. An error that
 * matches none of the four fails the test at its end.
 */
const setup = {
  address: '/',
  expectedErrors: [
    /status of (401|403|404|422|500)/,
    /^ResponseNotOKError/,
    /net::ERR_.*(profile|change-password|mfa)/,
    /^RequestFailedError/,
  ],
};
const test = testWith(setup);
const PROFILE = '/profile';

/**
 * Presses a button. The fixture of the same name loads an address instead, so tests that need both
 * take the fixture as openAt.
 */
const open = (page: Page, name: string) => seen(page, 'button', name).click();
/**
 * In the profile and password flows filling in the code is enough to send it, so a rule meant for
 * the request that follows has to be added before this call.
 */
const enterCode = (page: Page) => page.getByTestId('mfa-code-input').locator('visible=true').fill('123456');

/**
 * Needs a player who is logged in. The heading is awaited so that the section is looked for in the
 * opened account menu.
 */
async function openEntry(page: Page, section: string, entry: string) {
  await open(page, 'Account');
  await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  await open(page, section);
  await open(page, entry);
}

/**
 * Stops short of pressing Continue, so that the caller can first add a rule for the request. The
 * current password given here is the right one.
 */
async function enterNewPassword(page: Page) {
  await openEntry(page, 'Account Details', 'My Information');
  await seen(page, 'button', /Edit Password/).click();
  await page.getByTestId('current-password').fill('Sandbox1!');
  await page.getByTestId('new-password').fill('Brandnew1');
  await page.getByTestId('confirm-password').fill('Brandnew1');
}

test('a new e-mail address is checked, confirmed by a code, and opens the next login', async ({ page, sandbox }) => {
  const { requests, world } = sandbox.operator;
  // A function and not a list, so that each call reads the requests made up to then.
  const patches = () => requests.list(PROFILE).filter(({ method }) => method === 'PATCH');
  await logIn(page);
  await openEntry(page, 'Account Details', 'My Information');
  await seen(page, 'button', /Edit Email/).click();

  const field = page.getByTestId('change-email-field');
  await field.fill('lisa@sandbox.test');
  await open(page, 'Continue');
  await expect(page.getByText('This email address is already registered')).toBeVisible();
  // The address in use is refused before any PATCH goes out, so the two counted further down both
  // belong to the second address.
  expect(patches()).toHaveLength(0);

  // Blanks before, inside and after the address: the field itself has to drop all three.
  await field.fill(' new @vera.test ');
  await expect(field).toHaveValue('new@vera.test');
  // Enter twice in a row must not send the change twice. The exact list below would show a third
  // PATCH.
  await field.press('Enter');
  await field.press('Enter');
  await enterCode(page);
  await expect(page.getByText('Your email has been successfully changed to new@vera.test')).toBeVisible();
  // The first PATCH carries the change alone, and the one after the code carries the proof as
  // well.
  expect(patches().map(({ body }) => Object.keys(JSON.parse(body)))).toEqual([['patch'], ['patch', 'mfaProof']]);

  await open(page, 'Done');
  await expect(page.getByText('new@vera.test').locator('visible=true')).toBeVisible();
  // The address is also the username, so the old one must no longer find a player.
  expect(world.playerByUsername(VERA)).toBeUndefined();
});

test('a change whose answer is lost is told as made, after a code to each of the two contacts', async ({
  page,
  open: openAt,
  sandbox,
}) => {
  // Two proofs make the flow ask for a second code after the first.
  await steer(sandbox, 'PUT', 'identity/codes', { profileProofs: 2 });
  await logIn(page);
  await openAt('/account-flows/change-mobile');
  await page.getByTestId('change-mobile-field').fill('6015550199');
  await open(page, 'Continue');
  await enterCode(page);
  await expect(page.getByText(/sent to your new phone number/)).toBeVisible();
  // The emptied field shows that the second code is being asked for. Without this wait the next
  // code could be typed into the step that is just ending.
  await expect(page.getByTestId('mfa-code-input')).toHaveValue('');

  // Added between the two codes, so that the steps up to here are answered normally and only the
  // final change loses its answer.
  await steer(sandbox, 'POST', 'rules', { path: PROFILE, method: 'PATCH', late: true, delayMs: 3000 });
  await enterCode(page);
  await expect(page.getByText('Your phone number has been successfully changed to 601-555-0199')).toBeVisible();
});

testWith({ ...setup, movesTime: true })(
  'a change that comes through after half a minute is told as one that may hold, and the account shows it',
  async ({ page, sandbox, advance }) => {
    await logIn(page);
    await openEntry(page, 'Account Details', 'My Information');
    await seen(page, 'button', /Edit Email/).click();
    await page.getByTestId('change-email-field').fill('new@vera.test');
    await open(page, 'Continue');
    await expect(page.getByTestId('mfa-code-input')).toBeVisible();
    // The code field was awaited first, so the PATCH without a proof is already answered and this
    // rule catches the one with it. The request is held until the rule is removed, which lets the
    // change come through.
    const late = sandbox.operator.controls.add({ path: PROFILE, method: 'PATCH', late: true, hold: true });
    await enterCode(page);
    await expect(page.getByText('We’re finding out whether your details have changed')).toBeVisible();
    // Together 2 + 4 + 8 + 16 = 30 seconds. A single leap of that length would not do for timers
    // that are set one after another, as one call fires each timer at most once.
    for (const pause of [2000, 4000, 8000, 16_000]) await advance(pause);
    await expect(page.getByText(/Your details may have been changed/)).toBeVisible();
    await expect(page.getByText(/An error occurred/)).toHaveCount(0);
    sandbox.operator.controls.remove(late);
    await open(page, 'Close');
    await expect(page.getByText('new@vera.test').locator('visible=true')).toBeVisible();
  },
);

test('a change that is left while its code is checked is not sent, and one that was sent already is told', async ({
  page,
  sandbox,
}) => {
  const { controls, requests } = sandbox.operator;
  await logIn(page);
  await openEntry(page, 'Account Details', 'My Information');

  // Each row gives the request that is held, the button by which the player leaves, and whether
  // the change had been sent by then.
  for (const [path, way, isSent] of [
    ['/proof', 'Go back', false],
    [PROFILE, 'Close', true],
  ] as const) {
    await seen(page, 'button', /Edit Email/).click();
    await page.getByTestId('change-email-field').fill('typo@vera.test');
    await open(page, 'Continue');
    await expect(page.getByTestId('mfa-code-input')).toBeVisible();
    // The path may have been asked for earlier, so the count is compared with this one. Waiting
    // for one more makes sure that the request is on its way before the player leaves.
    const known = requests.list(path).length;
    const silent = controls.add({ path, hold: true });
    await enterCode(page);
    await expect.poll(() => requests.list(path).length).toBe(known + 1);
    await open(page, way);
    await expect(page.getByTestId('mfa-code-input')).toBeHidden();
    controls.remove(silent);
    const told = isSent ? 'Your details have been changed' : 'Your details were not changed';
    await expect(page.getByText(told)).toBeVisible();
    // The count runs over both rounds: 0 after the first, where the proof was still being checked,
    // and 1 after the second.
    expect(requests.list(PROFILE).filter(({ body }) => body.includes('mfaProof'))).toHaveLength(isSent ? 1 : 0);
    // Going back leaves the flow open, and the second round has to start from My Information
    // again.
    if (!isSent) await open(page, 'Close');
  }
  await expect(page.getByText('typo@vera.test').locator('visible=true')).toBeVisible();
});

test('a code or success page opened by its address sends nothing and claims nothing', async ({
  page,
  open: openAt,
  sandbox,
}) => {
  await logIn(page);
  for (const [flow, title] of [
    ['change-email', 'EMAIL ADDRESS'],
    ['change-mobile', 'MOBILE PHONE NUMBER'],
    ['change-legal-name', 'LEGAL NAME'],
    ['change-verified-address', 'ADDRESS'],
    ['change-password', 'PASSWORD'],
  ]) {
    // Neither step has a change behind it when it is opened by its address, so the flow has to
    // show its titled page instead of a code field or a success.
    for (const step of ['verify-mfa', 'success']) {
      await openAt(`/account-flows/${flow}/${step}`);
      await expect(heading(page, title!)).toBeVisible();
    }
  }
  await openAt('/account-flows/toggle-two-factor/verify-mfa');
  await expect(page.getByTestId('two-factor-toggle')).toBeVisible();
  const { requests } = sandbox.operator;
  // Checked once at the end, for all eleven addresses: five flows with two steps each, and the
  // two-factor one.
  expect(requests.list(PROFILE).filter(({ method }) => method === 'PATCH')).toHaveLength(0);
  expect(requests.list('/mfa/push')).toHaveLength(0);
});

test('a name that is on file already is told apart from a failure, and another one is taken over', async ({ page }) => {
  await logIn(page);
  await openEntry(page, 'Account Details', 'My Information');
  await seen(page, 'button', 'Edit Name').click();
  // The name is sent on as it stands, which has to give a message of its own and not a general
  // error.
  await open(page, 'Continue');
  await expect(page.getByText('No change to apply. Please enter something different.')).toBeVisible();
  await page.getByTestId('change-last-name').fill('Rivera');
  await open(page, 'Continue');
  await enterCode(page);
  await expect(page.getByText('Your legal name has been successfully updated to Vera Rivera.')).toBeVisible();
});

test('a password is changed once the old one is right, and a lost answer is no failure', async ({ page, sandbox }) => {
  await logIn(page);
  await openEntry(page, 'Account Details', 'My Information');
  await seen(page, 'button', /Edit Password/).click();
  await page.getByTestId('current-password').fill('wrong');
  await page.getByTestId('new-password').fill('Brandnew1');
  await page.getByTestId('confirm-password').fill('Brandnew1');
  await open(page, 'Continue');
  await expect(page.getByText('The current password is not correct')).toBeVisible();
  await page.getByTestId('current-password').fill('Sandbox1!');
  // Added after the try with the wrong password, which would otherwise use up its single time. The
  // sandbox makes the change but the app hears nothing, so the same entry pressed again no longer
  // has the right current password.
  sandbox.operator.controls.add({ path: '/identity/change-password', times: 1, dropResponse: true });
  await open(page, 'Continue');
  await expect(page.getByText('We didn’t get an answer')).toBeVisible();
  await open(page, 'Continue');
  await expect(page.getByText(/Your last change may have been saved/)).toBeVisible();
  // That this password is now accepted as the current one proves that the change with the lost
  // answer was made.
  await page.getByTestId('current-password').fill('Brandnew1');
  await page.getByTestId('new-password').fill('Brandnew2');
  await page.getByTestId('confirm-password').fill('Brandnew2');
  await open(page, 'Continue');
  await expect(page.getByText('Your password has been successfully changed')).toBeVisible();
});

// On a first try the late answer settles the matter. On a second try the first may already have
// changed the password, so the message can only say that it may have. Here told is that text, and
// hides the imported helper.
for (const [isSecondTry, told] of [
  [false, 'Your password has been changed'],
  [true, /Your password may have been changed/],
] as const) {
  test(`whoever leaves before the answer${isSecondTry ? ' to a second try' : ''} is told which password holds`, async ({
    page,
    sandbox,
  }) => {
    const { controls } = sandbox.operator;
    await logIn(page);
    await enterNewPassword(page);
    if (isSecondTry) {
      controls.add({ path: '/identity/change-password', times: 1, dropResponse: true });
      await open(page, 'Continue');
      await expect(page.getByText('We didn’t get an answer')).toBeVisible();
    }
    // Leaving happens while this request is held, so the outcome can only be told on the page
    // beneath, after the rule is removed.
    const silent = controls.add({ path: '/identity/change-password', hold: true });
    await open(page, 'Continue');
    await open(page, 'Close');
    await expect(heading(page, 'MY INFORMATION')).toBeVisible();
    controls.remove(silent);
    await expect(page.getByText(told)).toBeVisible();
  });
}

// The number is how many change requests are made in all. The first is answered by asking for a
// code, and the second follows only once the code has been checked: leaving during the check makes
// 1, leaving later makes 2.
for (const [during, path, sent, told] of [
  ['while the code is checked', '/authenticate', 1, 'Your password was not changed'],
  ['once it is sent', '/identity/change-password', 2, /Your password may have been changed/],
] as const) {
  test(`whoever leaves a new password ${during} learns what holds`, async ({ page, sandbox }) => {
    const { controls, requests, world } = sandbox.operator;
    await logIn(page);
    // Set after the login, so that the login itself runs without it.
    world.playerByUsername(VERA)!.needsCode = true;
    await enterNewPassword(page);
    await open(page, 'Continue');
    await expect(page.getByTestId('mfa-code-input')).toBeVisible();
    const known = requests.list(path).length;
    // Only the change itself loses its answer when released. The check of the code is merely
    // delayed, so the app can say for certain that nothing was changed.
    const silent = controls.add({ path, hold: true, dropResponse: path !== '/authenticate' });
    await enterCode(page);
    await expect.poll(() => requests.list(path).length).toBe(known + 1);
    await open(page, 'Close');
    await expect(heading(page, 'MY INFORMATION')).toBeVisible();
    controls.remove(silent);
    await expect(page.getByText(told)).toBeVisible();
    expect(requests.list('/identity/change-password')).toHaveLength(sent);
  });
}

test('a new password whose answer is lost after its code is no failure: the next try finds out', async ({
  page,
  sandbox,
}) => {
  const { controls, world } = sandbox.operator;
  await logIn(page);
  world.playerByUsername(VERA)!.needsCode = true;
  await enterNewPassword(page);
  await open(page, 'Continue');
  await expect(page.getByTestId('mfa-code-input')).toBeVisible();
  // Added once the code is asked for, so that it meets the second request and not the one that led
  // to the code. It works once, and the next press gets a real answer.
  controls.add({ path: '/identity/change-password', times: 1, dropResponse: true });
  await enterCode(page);
  await expect(page.getByText(/Your password may have been changed/)).toBeVisible();
  await open(page, 'Continue');
  await expect(page.getByText(/Your last change may have been saved/)).toBeVisible();
});

test('two-factor authentication that is switched on only after the answer was lost is told as on', async ({
  page,
  open: openAt,
  sandbox,
}) => {
  await logIn(page);
  await openAt('/account-flows/toggle-two-factor/verify-mfa');
  await page.getByTestId('two-factor-toggle').click();
  // The answer is lost and the switch itself is held back, so the app first finds the setting
  // still off. Removing the rule turns it on, and the app has to notice by itself.
  const late = sandbox.operator.controls.add({ path: '/mfa/enable', late: true, hold: true });
  await enterCode(page);
  const flow = page.getByRole('dialog', { name: 'Two-factor authentication' });
  await expect(flow.getByText('We’re finding out whether Two-Factor Authentication is on')).toBeVisible();
  sandbox.operator.controls.remove(late);
  await expect(page.getByText('We have enabled Two-Factor Authentication.')).toBeVisible();
});

test('two accounts of one person are merged by a press, though its answer is lost', async ({ page, sandbox }) => {
  // Switched before the login, since the question about the accounts appears right after it.
  await steer(sandbox, 'PUT', 'flags/ff_vrnPamSelfServiceMerge', { value: true });
  const { requests } = sandbox.operator;
  await logIn(page, 'tina@sandbox.test');
  await expect(heading(page, 'You have more than one account')).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Merge accounts' })).toBeFocused();
  // Escape must not do away with the question: the next line still needs its button.
  await page.keyboard.press('Escape');
  await open(page, 'Continue Merge');
  await page.getByTestId('merge-intro-continue').click();
  await seen(page, 'radio', 'tina@sandbox.test').click();
  await open(page, 'Confirm Selection');
  await enterCode(page);
  const late = sandbox.operator.controls.add({ path: '/account/profile/merge', late: true, hold: true });
  await open(page, 'Continue');
  await expect(page.getByText('finding out whether your accounts were merged')).toBeVisible();
  sandbox.operator.controls.remove(late);
  await expect(page.getByText("We've Merged Your Accounts!")).toBeVisible();
  // After the lost answer the app may ask how things stand, but must not send the merge again.
  expect(requests.list('/account/profile/merge')).toHaveLength(1);
});

// Time is never advanced here. The setting is needed for the browser's clock to be taken over, so
// that it can be stopped and resumed.
testWith({ ...setup, movesTime: true })(
  'mail preferences are saved once for quick taps, and come back when a save fails',
  async ({ page, sandbox }) => {
    const { requests, controls } = sandbox.operator;
    const saves = () => requests.list('/email-accounts/').filter(({ method }) => method === 'PATCH');
    await logIn(page);
    await openEntry(page, 'Preferences', 'Notifications');
    const toggle = (name: string) => seen(page, 'switch', name);
    const marketing = toggle('Receive Marketing Emails');
    const before = await marketing.isChecked();
    // Brings the switch to a known start, on, whatever it was before. That may cost one save, so
    // later counts are relative to known.
    if (!before) {
      await marketing.click();
      await expect.poll(() => saves().length).toBe(1);
    }
    await expect(marketing).toBeChecked();
    const known = saves().length;
    // On a busy machine the second tap would come too late to be a quick one.
    await stopTime(page);
    await toggle('Opt Out Of All Marketing Communication').click();
    await toggle('Account Access Notifications').click();
    await page.clock.resume();
    await expect(marketing).not.toBeChecked();
    await expect.poll(() => saves().length).toBe(known + 1);

    // A save is listed before it has its answer. Both waits make sure that it is finished, so that
    // the failing rule below meets only the next one.
    await expect.poll(() => saves().at(-1)?.status).toBe(200);
    await expect(page.getByTestId('notification-preferences-saving')).toBeHidden();
    const failure = controls.add({ path: '/email-accounts/', method: 'PATCH', status: 500, hold: true });
    await marketing.click();
    await expect.poll(() => saves().length).toBe(known + 2);
    // While the save is held the switch already shows the new choice. Once the 500 arrives it goes
    // back to off, the state that was last saved.
    await expect(marketing).toBeChecked();
    controls.remove(failure);
    await expect(page.getByText('We couldn’t save your changes. Try again.')).toBeVisible();
    await expect(marketing).not.toBeChecked();
  },
);

test('an account is closed, and reopened at the next login', async ({ page, open: openAt, sandbox }) => {
  await steer(sandbox, 'PUT', 'flags/ff_accountClosureV2', { value: true });
  // The list of reasons fails to load, yet a reason can still be chosen below.
  await steer(sandbox, 'POST', 'rules', { path: '/closure-reasons', status: 500 });
  await logIn(page);
  await openEntry(page, 'Account Details', 'Close Account');
  await seen(page, 'radio', 'Prefer playing on a competitor').click();
  await expect(page.getByText('You still have $1,234.50 in your account.')).toBeVisible();
  await page.getByTestId('close-account-button').click();
  await expect(page.getByText('If you change your mind, log back in to reactivate your account.')).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Account Closed' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('login-submit')).toBeVisible();

  await submitLogin(page);
  // Refuses the first press only, so that trying again goes through.
  await steer(sandbox, 'POST', 'rules', { path: '/closure/reopen', status: 422, times: 1 });
  await open(page, 'Reactivate your account');
  await expect(page.getByText('Sorry, an error occurred.')).toBeVisible();
  await open(page, 'Try again');
  await expect(page.getByText('Reactivate Closed Account')).toBeHidden();
  // Waits until the event has arrived, as the app sends them in batches, and only then loads
  // another page. The data it returns is not needed.
  await told(sandbox, 'firebase', 'account_reactivation_completed');
  await openAt('/account?path=my-account.my-information');
  await expect(heading(page, 'MY INFORMATION')).toBeVisible();
  // The page was loaded anew, so this shows that the question does not come back for an account
  // that is open again.
  await expect(page.getByText('Reactivate Closed Account')).toHaveCount(0);
  expect(sandbox.operator.world.playerByUsername(VERA)?.status).toBe('verified');
  // The app's own list does as well.
  expect(sandbox.operator.requests.list('closure-reasons')).toHaveLength(1);
});
