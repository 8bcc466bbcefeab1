/*
 * Plays through the sheets that can stand between a login and play: an account in another state,
 * new terms, details to confirm, and questions of single regions. Tests first set the remembered
 * state, the player's whereabouts or a break, then open the page and log in. They check both
 * sides, the page and the operator's accounts, sessions and logged requests, because a sheet that
 * closes doesn't prove where the player is logged in. Rules in the controls fail, hold or drop
 * single answers, and advancing the time stands in for waiting.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { cashier } from '../support/cashier';
import { rememberState } from '../support/device';
import { balance, logIn, PASSWORD, seen, submitLogin, VERA } from '../support/player';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const JERSEY = 'jersey@sandbox.test';
/**
 * Has no address, so these tests call open themselves once the state and whereabouts are set. The
 * const assertion keeps the edition's literal type, which would otherwise widen to string.
 */
const manyStates = { page: { edition: 'varantis-sportsbook' as const } };
/**
 * Serves both as the path of rules that disturb a registration and as the filter for finding it in
 * the request log.
 */
const REGISTER = '/register';

/**
 * The same words can be on the page more than once, so the first visible match is taken. The
 * heading helper below takes no first one, so two visible matches make its assertions fail.
 */
const text = (page: Page, content: string | RegExp) => page.getByText(content).locator('visible=true').first();
const heading = (page: Page, name: RegExp) => page.getByRole('heading', { name }).locator('visible=true');
const sent = ({ operator }: Sandbox, path: string) => operator.requests.list(path);
/**
 * Names the places where a player has accounts, whether or not they are logged in there; the
 * sessions below tell where they are logged in.
 */
const accounts = ({ operator: { world } }: Sandbox, username = JERSEY) =>
  world.accountsOf(world.playerByUsername(username)!).map(({ universe }) => universe);
/** Where the player's sessions are that have not ended. */
const sessions = ({ operator: { world } }: Sandbox) =>
  [...world.sessions.values()].map(({ account }) => account.universe);

/**
 * Ends when the form is sent and expects no result, so it also serves logins that lead to an offer
 * instead of a session.
 */
async function logInFromHome(page: Page, username: string) {
  await seen(page, 'button', 'Log In').click();
  await submitLogin(page, username, PASSWORD);
}

/**
 * Needs the offer to be on show, and passes both of its steps. It doesn't wait for the outcome,
 * which differs from test to test.
 */
async function openAccountThere(page: Page) {
  await seen(page, 'button', 'Continue').click();
  await seen(page, 'button', 'Agree and Open Account').click();
}

testWith({ address: '/', expectedErrors: [/status of 50/] })(
  'a login without an account here leads to one, and a failure on the way is told',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    await logInFromHome(page, JERSEY);
    await expect(heading(page, /WELCOME TO MISSISSIPPI!/)).toBeVisible();
    const failure = controls.add({ path: REGISTER, status: 500 });
    await openAccountThere(page);
    await expect(text(page, 'We were unable to complete your registration. Please try again.')).toBeVisible();
    // Here the button only closes the message about the failure; the player is still without a
    // session and has to log in again.
    await seen(page, 'button', 'Continue').click();
    await expect(page.getByTestId('csa-modal')).toBeHidden();
    controls.remove(failure);

    // With documents outstanding, the new account leads on to a check of the identity instead of
    // straight to play.
    await steer(sandbox, 'PUT', 'identity/kyc', { username: JERSEY, status: 'awaiting-docs' });
    await logInFromHome(page, JERSEY);
    await openAccountThere(page);
    await expect(heading(page, /The State of Mississippi requires additional information/)).toBeVisible();
    // The last request is the one to look at, since the failed attempt is in the log too. The
    // comparison is exact, so an additional field would fail it.
    expect(JSON.parse(sent(sandbox, REGISTER).at(-1)!.body)).toEqual({
      selectedLanguage: 'en-US',
      oddsFormat: 'american',
      registrationChannel: 'mobile',
      termsAndConditionsVersion: '8',
    });
    // One new account despite two attempts: the failed one has left none behind.
    expect(accounts(sandbox)).toEqual(['bq-nj', 'bq-ms']);
    await seen(page, 'button', 'Verify Now').click();
    await expect(page).toHaveURL(/verification\/doc-upload/);
    // Leaves the upload of documents by a fresh page load. The session outlives it, and the new
    // account starts with nothing.
    await page.goto(sandbox.origin);
    await balance(page, '$0.00');
  },
);

testWith({ address: '/', expectedErrors: [/status of 40/] })(
  'who can have no account here is told so at the login, and can log in as somebody else',
  async ({ page, sandbox }) => {
    await logInFromHome(page, 'ines@sandbox.test');
    await expect(text(page, "You can't open an account in Mississippi")).toBeVisible();
    // The form stays open and keeps the address, which is why the next login only submits it
    // again.
    await expect(page.getByLabel('Email Address')).toHaveValue('ines@sandbox.test');
    await expect(seen(page, 'link', 'Contact support')).toBeVisible();
    await submitLogin(page, VERA);
    await balance(page, '$1,234.50');
    // Covers every session in the sandbox, so the refused login has left none.
    expect(sessions(sandbox)).toEqual(['bq-ms']);
  },
);

testWith({ ...manyStates, expectedErrors: [/status of 409/] })(
  'who may have no account where they are is offered none, after a restart neither',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'nj');
    // The device remembers New Jersey while the player is found in Pennsylvania. This mismatch is
    // what brings up the sheet, so both are set before the first load.
    await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: 'pa' });
    await open('/');
    await logIn(page, 'ines@sandbox.test');
    const outOfState = heading(page, /You are located out of state/);
    await expect(outOfState).toBeVisible();
    // A restart decides afresh what to show, so the offer must be withheld a second time and not
    // just once after the login.
    await page.reload();
    await expect(outOfState).toBeVisible();
    await expect(page.getByTestId('csa-modal')).toBeHidden();
  },
);

testWith({ ...manyStates, movesTime: true, expectedErrors: [/status of 409/] })(
  'a player who takes a break is invited to another state only after its end',
  async ({ page, sandbox, open, advance }) => {
    const MINUTE_MS = 60_000;
    await rememberState(page, 'nj');
    // The break lasts 60 times 60,000 ms, an hour, so the single minute that passes below is still
    // well within it.
    await steer(sandbox, 'PUT', 'responsible-gaming/cool-off', { username: JERSEY, endsInMs: 60 * MINUTE_MS });
    await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: 'pa' });
    await open('/');
    await logIn(page, JERSEY);
    await seen(page, 'button', 'OK').click();
    // The missing invitation means something only after the operator has refused the player's
    // location, so that answer is awaited first.
    await expect.poll(() => sent(sandbox, '/geocomply/transaction')[0]?.status).toBe(409);
    await advance(MINUTE_MS);
    await expect(page.getByTestId('csa-modal')).toBeHidden();

    await steer(sandbox, 'PUT', 'responsible-gaming/cool-off', { username: JERSEY, endsInMs: 1000 });
    // The first minute runs past the one second that is left of the break, and the second gives
    // the page more time to notice it.
    await advance(MINUTE_MS);
    await advance(MINUTE_MS);
    await expect(heading(page, /WELCOME TO PENNSYLVANIA!/)).toBeVisible();
  },
);

testWith({ ...manyStates, expectedErrors: [/status of (401|409|500)/] })(
  'a move that fails leaves the player logged in at home, or at a login that knows them',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'nj');
    await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: 'pa' });
    await open('/');
    await logIn(page, JERSEY);
    const { controls } = sandbox.operator;
    // Not limited to a number of uses, so it also fails the registration after the reload further
    // down.
    controls.add({ path: REGISTER, status: 500 });
    await openAccountThere(page);
    await expect(text(page, /You are still logged in to your New Jersey account/)).toBeVisible();
    // The account in the other state could not be opened, so the player must still have the
    // session at home, and no other.
    expect(sessions(sandbox)).toEqual(['bq-nj']);
    await seen(page, 'button', 'Continue').click();
    await balance(page, '$1,234.50');

    // Now the login at home fails as well as the registration. There is no session left to return
    // to, so the sheet has to say that the player is logged out.
    controls.add({ path: '/bq-nj/login', status: 500 });
    await page.reload();
    await openAccountThere(page);
    await expect(text(page, /You have been logged out/)).toBeVisible();
    await page.getByTestId('csa-modal').getByRole('button', { name: 'Log In' }).click();
    await expect(page.getByLabel('Email Address')).toHaveValue(JERSEY);
  },
);

testWith({ ...manyStates, expectedErrors: [/status of 409/] })(
  'a player who is found in another state may stay, or move there with one session',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'nj');
    await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: 'pa' });
    await open('/');
    await logIn(page, JERSEY);
    await expect(heading(page, /WELCOME TO PENNSYLVANIA!/)).toBeVisible();
    await seen(page, 'button', 'Continue').click();
    await expect(heading(page, /Almost there/)).toBeVisible();
    // The browser's "back" means to stay as well, and not to leave the site.
    await page.goBack();
    await expect(page.getByTestId('csa-modal')).toBeHidden();
    await balance(page, '$1,234.50');
    // Going back must leave nothing half done: the session at home is untouched.
    expect(sessions(sandbox)).toEqual(['bq-nj']);

    // Staying is not remembered for good; the next load makes the offer again, and this time it is
    // accepted.
    await page.reload();
    await openAccountThere(page);
    await expect(page.getByTestId('csa-modal')).toBeHidden();
    await balance(page, '$0.00');
    // Exactly one session, in the new state: the one at home has ended, while the account there
    // remains, as the next line shows.
    expect(sessions(sandbox)).toEqual(['bq-pa']);
    expect(accounts(sandbox)).toEqual(['bq-nj', 'bq-pa']);
  },
);

testWith({ ...manyStates, expectedErrors: [/status of 401/] })(
  'another state is picked: the player moves to the account there, or is logged out where they were',
  async ({ page, sandbox, open }) => {
    const pick = async (name: string) => {
      // Not with a page load, at which the device would remember New Jersey again.
      await page.evaluate(() => {
        history.pushState(null, '', '/account?path=preferences.select-location');
        // pushState fires no popstate of its own, so the event is sent by hand to make the app
        // read the address.
        dispatchEvent(new PopStateEvent('popstate'));
      });
      await seen(page, 'button', name).click();
    };
    await rememberState(page, 'nj');
    await open('/login');
    const { world } = sandbox.operator;
    // Opened before the login, so that the move to New York finds an account. That is why no
    // registration may be in the log later.
    world.openAccount(world.playerByUsername(JERSEY)!, 'bq-ny');
    await submitLogin(page, JERSEY);
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    await pick('New York');
    await seen(page, 'button', 'Stay in New Jersey').click();
    // Back at the list, from which another state can be picked.
    await seen(page, 'button', 'New York').click();
    await seen(page, 'button', 'Switch to New York').click();
    await expect.poll(() => sessions(sandbox)).toEqual(['bq-ny']);
    expect(sent(sandbox, REGISTER)).toEqual([]);
    await expect(seen(page, 'button', 'Account')).toBeVisible();

    // The player has accounts in New Jersey and New York but none in Ontario, so this pick ends
    // the session instead of moving it.
    await pick('Ontario');
    await expect.poll(() => sessions(sandbox)).toEqual([]);
    // The logout must go to the state that the session belongs to, New York, and not to the one
    // just picked.
    expect(sent(sandbox, '/players/v1/logout').at(-1)?.path).toContain('/locations/ny/');
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
  },
);

testWith({ address: '/', expectedErrors: [/status of 500/] })(
  'new terms are accepted once, and declining them logs out',
  async ({ page, sandbox }) => {
    const terms = heading(page, /Updated Terms of Service/);
    await logIn(page, 'terry@sandbox.test');
    await seen(page, 'button', 'I disagree, log me out').click();
    await expect(seen(page, 'button', 'Log In')).toBeVisible();
    await expect(terms).toBeHidden();

    // Declining is not an answer that is kept, so the next login asks again.
    await logIn(page, 'terry@sandbox.test');
    await expect(terms).toBeVisible();
    // With the focus it also holds the way back.
    await expect(page.getByRole('dialog', { name: 'Updated Terms of Service' })).toBeFocused();
    // A step back must not get round the terms: the sheet stays until the player has answered.
    await page.goBack();
    await expect(terms).toBeVisible();
    // Set after the login and before the press, so that what fails is the saving of the
    // acceptance.
    const failure = sandbox.operator.controls.add({ path: '/profile', status: 500 });
    await seen(page, 'button', 'I Agree').click();
    await expect(text(page, /Something went wrong\. Please try again, or log out/)).toBeVisible();
    sandbox.operator.controls.remove(failure);
    await seen(page, 'button', 'Try Again').click();
    await expect(terms).toBeHidden();
    // Shows that the acceptance was saved and doesn't live in the page alone.
    await page.reload();
    await expect(seen(page, 'button', 'Account')).toBeVisible();
    // A sheet that has not come up yet counts as hidden, so it is given time to appear before its
    // absence is checked.
    await page.waitForTimeout(1500);
    await expect(terms).toBeHidden();
  },
);

testWith({ address: '/' })(
  'details are confirmed with what has changed, and never with a P.O. box',
  async ({ page, sandbox }) => {
    await logIn(page, 'reese@sandbox.test');
    await seen(page, 'button', 'Edit Home address').click();
    await seen(page, 'link', 'Enter address manually').click();
    await page.getByLabel('Street address').fill('P.O. Box 12');
    await page.getByLabel('City', { exact: true }).fill('Jackson');
    await page.getByRole('button', { name: /^State/ }).click();
    await seen(page, 'button', 'Mississippi').click();
    await page.getByLabel('ZIP code').fill('39201');
    await seen(page, 'button', 'Save Changes').click();
    await expect(text(page, /P\.O\. Boxes are not allowed/)).toBeVisible();
    await page.getByLabel('Street address').fill('12 Pearl Street');
    await seen(page, 'button', 'Save Changes').click();
    await expect(text(page, 'Updated')).toBeVisible();

    await seen(page, 'button', 'Edit Legal name').click();
    // The name is opened and left without a change, so the request checked below must not contain
    // it.
    await expect(page.getByLabel('First name')).toHaveValue('Reese');
    await page.goBack();
    await seen(page, 'button', 'Edit Phone number').click();
    await page.getByLabel('Mobile phone number').fill('6015550142');
    await seen(page, 'button', 'Save Changes').click();
    await seen(page, 'button', 'Confirm').click();
    await page.getByTestId('attestation-code-otp-input').fill('123456');
    await expect(page.getByTestId('attestation-code-otp-input')).toBeHidden();
    // Only what was edited is sent, with the state as its short code. An unchanged field in the
    // body would fail this exact comparison.
    expect(JSON.parse(sent(sandbox, '/re-attestation')[0]!.body)).toEqual({
      address: { street: '12 Pearl Street', city: 'Jackson', state: 'MS', postCode: '39201' },
      phoneNumber: { phoneNumber: '6015550142' },
    });
    expect(sandbox.operator.world.playerByUsername('reese@sandbox.test')).toMatchObject({
      identity: { kycStatus: 'approved' },
      profile: { street: '12 Pearl Street', mobileNumber: '6015550142' },
    });
  },
);

testWith({ address: '/', expectedErrors: [/ERR_|Failed to load/] })(
  'whoever gets no answer to their details learns that, and is asked no more once they are confirmed',
  async ({ page, sandbox }) => {
    await logIn(page, 'reese@sandbox.test');
    const sheet = page.getByTestId('attestation');
    // A ratio of 1 asks for the whole element to be within the viewport, so a footer that is
    // partly cut off fails.
    await expect(sheet.getByTestId('session-timer-footer')).toBeInViewport({ ratio: 1 });
    const { controls } = sandbox.operator;
    // The confirmation gets no answer, and the sheet can't claim either outcome, so it says that
    // it doesn't know yet.
    const lost = controls.add({ path: '/re-attestation', drop: true });
    await seen(page, 'button', 'Confirm').click();
    await expect(text(page, /We can’t tell yet whether your details are confirmed/)).toBeInViewport({ ratio: 1 });
    controls.remove(lost);
    // This time the confirmation gets through and only its answer is lost. The sheet has to close
    // all the same, so the page must find out in another way.
    controls.add({ path: '/re-attestation', dropResponse: true });
    await seen(page, 'button', 'Confirm').click();
    await expect(sheet).toBeHidden();
  },
);

testWith({ address: '/', movesTime: true })(
  'a late answer to a sheet covers no withdrawal, and what is still to do comes after it',
  async ({ page, sandbox, advance }) => {
    const { controls, world } = sandbox.operator;
    const reese = world.playerByUsername('reese@sandbox.test')!;
    // Gives this player a second thing to do besides the details, so that one sheet has to follow
    // the other. The object belongs to the sandbox's world, so the last line can read the results
    // from it.
    reese.identity = { ...reese.identity, acceptedLatestTerms: false };
    const details = page.getByTestId('attestation');
    const code = page.getByTestId('attestation-code-otp-input');

    /** Presses, waits in vain, goes to a withdrawal, and has the answer there. */
    const answerLate = async (path: string, button: string, told: RegExp | string) => {
      // Held from before the press, so that the sheet is still waiting when time moves on and it
      // offers the way to a withdrawal.
      const silent = controls.add({ path, hold: true });
      await seen(page, 'button', button).click();
      await advance(10_000);
      await seen(page, 'link', 'withdraw').click();
      await expect(cashier(page)).toBeVisible();
      // The answer is let go only while the cashier is open, which is the moment when it must not
      // bring a sheet up over it.
      controls.remove(silent);
      // Longer than a message shows, which the cashier covers.
      await advance(4000);
      // Neither the sheet that was answered nor the one that comes next may show while the cashier
      // is open.
      await expect(details.or(code)).toBeHidden();
      await cashier(page).getByRole('button', { name: 'Close' }).click();
      // The message was not used up behind the cashier: it is still shown once the cashier is
      // closed.
      await expect(text(page, told)).toBeVisible();
    };

    await logIn(page, 'reese@sandbox.test');
    await answerLate('/profile', 'I Agree', 'You have accepted the new terms');
    await seen(page, 'button', 'Edit Phone number').click();
    await page.getByLabel('Mobile phone number').fill('6015550142');
    await seen(page, 'button', 'Save Changes').click();
    // The answer to the details asks for a code instead of finishing, so the input for it has to
    // wait until the cashier is closed.
    await answerLate('/re-attestation', 'Confirm', /We sent a 6-digit code/);
    await code.fill('123456');
    await expect(code).toBeHidden();
    expect(reese).toMatchObject({ identity: { kycStatus: 'approved' }, profile: { mobileNumber: '6015550142' } });
  },
);

testWith(manyStates)(
  'in Ontario a player reports a public office, and is looked at before they play on',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'on');
    await open('/');
    await seen(page, 'button', 'Log In').click();
    await submitLogin(page, 'owen@sandbox.test');
    // This question comes before the sheet with the details, so it has to be answered first.
    await seen(page, 'button', 'I am Fit to Play').click();
    await expect(text(page, 'Lakeshore Mills')).toBeVisible();
    await seen(page, 'button', 'Edit Political exposure').click();
    await page.getByRole('radio', { name: 'Yes, I am one' }).click();
    await seen(page, 'button', 'Save Changes').click();
    await expect(text(page, 'Updated')).toBeVisible();
    await seen(page, 'button', 'Confirm').click();
    await expect(heading(page, /We're reviewing/)).toBeVisible();
    // The answer about the office is the one thing that was changed, so it is all that is sent.
    expect(JSON.parse(sent(sandbox, '/re-attestation')[0]!.body)).toEqual({ isPepHio: true });
  },
);

testWith({ address: '/' })('new terms wait until the location is known', async ({ page, sandbox }) => {
  const { controls } = sandbox.operator;
  const held = controls.add({ path: '/geolocation/locate', hold: true });
  await logIn(page, 'terry@sandbox.test');
  // Makes sure that the page has asked for the location and is waiting for it. Otherwise the
  // missing sheet could just mean that the login is not done.
  await expect.poll(() => sent(sandbox, '/geolocation/locate').length).toBeGreaterThan(0);
  // A hidden sheet passes at once, so a wrongly early one is given time to show up.
  await page.waitForTimeout(1500);
  await expect(heading(page, /Updated Terms of Service/)).toBeHidden();
  controls.remove(held);
  await expect(heading(page, /Updated Terms of Service/)).toBeVisible();
});

testWith(manyStates)('New York offers two questions, until one is answered', async ({ page, sandbox, open }) => {
  await rememberState(page, 'ny');
  await open('/');
  await logIn(page, 'nyla@sandbox.test');
  await page.getByRole('radio', { name: 'Non-binary' }).click();
  await page.getByRole('radio', { name: 'Asian' }).click();
  await seen(page, 'button', 'Share').click();
  await expect(heading(page, /Tell us a little about you/)).toBeHidden();
  expect(sandbox.operator.world.playerByUsername('nyla@sandbox.test')?.identity?.demographics).toEqual({
    gender: 'non-binary',
    ethnicity: 'asian',
  });
});

// The guest has no account in Mississippi, so the login itself leads to the offer, and somebody
// else logs in afterwards. The player has a session in New Jersey, is found in Pennsylvania, and
// comes back as the same person.
for (const { who, setup, state, next } of [
  { who: 'a guest', setup: {}, state: 'ms', next: VERA },
  { who: 'a player', setup: manyStates, state: 'nj', next: JERSEY },
]) {
  testWith({ ...setup, movesTime: true, expectedErrors: [/status of (401|409)|ERR_/] })(
    `${who} who is moved by a silent platform may log in later, and no late answer logs anybody in or out`,
    async ({ page, sandbox, open, advance }) => {
      const { controls } = sandbox.operator;
      await rememberState(page, state);
      if (state === 'nj') await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: 'pa' });
      await open('/');
      await logInFromHome(page, JERSEY);
      const silent = controls.add({ path: REGISTER, hold: true });
      await openAccountThere(page);
      // The registration must have reached the operator before the player gives up, or there would
      // be no late answer to test.
      await expect.poll(() => sent(sandbox, REGISTER)).toHaveLength(1);
      await advance(10_000);
      await seen(page, 'button', 'Log In Later').click();
      await expect(page.getByTestId('csa-modal')).toBeHidden();
      // Puts the player back where the device expects them, so that the next login isn't met by
      // another offer.
      await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: state });
      await logInFromHome(page, next);
      await balance(page, '$1,234.50');
      // The held registration now completes after all. The second account in the next line proves
      // that it did, and only then does it mean something that the session is unchanged.
      controls.remove(silent);
      await expect.poll(() => accounts(sandbox)).toHaveLength(2);
      // Leaves time for a late answer to do harm, such as replacing the session, before the
      // balance and the sessions are checked.
      await page.waitForTimeout(500);
      await balance(page, '$1,234.50');
      expect(sessions(sandbox)).toHaveLength(1);
    },
  );
}

testWith({ ...manyStates, movesTime: true, expectedErrors: [/status of 409|ERR_/] })(
  'whoever has been moved already keeps the new session when they put off the check of their identity',
  async ({ page, sandbox, open, advance }) => {
    await rememberState(page, 'nj');
    await steer(sandbox, 'PUT', 'location/whereabouts', { detectedState: 'pa' });
    await open('/');
    await logIn(page, JERSEY);
    await expect(heading(page, /WELCOME TO PENNSYLVANIA!/)).toBeVisible();
    // Holds the check of the identity and not the registration, so the move itself goes through
    // and only what follows it is silent.
    sandbox.operator.controls.add({ path: '/kyc$/', hold: true });
    await openAccountThere(page);
    // Awaited before time moves on, so that the player puts off the check with the new session
    // already in place.
    await expect.poll(() => sessions(sandbox)).toEqual(['bq-pa']);
    await advance(10_000);
    await seen(page, 'button', 'Verify Later').click();
    // The new account's empty balance, and not the $1,234.50 at home, shows that putting off the
    // check does not undo the move.
    await balance(page, '$0.00');
    expect(sessions(sandbox)).toEqual(['bq-pa']);
  },
);
