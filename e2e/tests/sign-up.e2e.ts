/*
 * Takes newcomers through registration in a browser, from the first field to a funded account, and
 * through the ways it can go wrong: silent or lost answers, refusals, taken addresses, and going
 * back and forward. Rules added to the sandbox's controls hold, drop or refuse requests until they
 * are removed or used up. The tests then compare three things: what the page shows, which requests
 * the operator has received, and which accounts exist in its world. Many depend on order: the
 * request must be under way before time is moved, and somebody else must be logged in before a
 * held answer is let go.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { logOut } from '../support/account';
import { placeBet, pressKeys, pressPrice } from '../support/betslip';
import { payWithNewCard } from '../support/cashier';
import { balance, heading, logIn, seen, submitLogin } from '../support/player';
import {
  codeField,
  enterBirthday,
  enterBirthdayAndPhone,
  enterCredentials,
  enterDetails,
  fillCredentials,
  goOn,
  goToTerms,
  NEWCOMER,
} from '../support/signUp';
import { handOver, rememberState } from '../support/device';
import { EVENTS, linesOf } from '../support/sportsbook';
import { setFlag } from '../support/steer';
import { desktop, expect, test, testWith } from '../support/test';

/**
 * These paths serve both to aim a rule at a request and to look up the requests received.
 */
const SIGN_UP = '/signup-register';
const LOGIN = '/identity/v2/login';
/**
 * Given as expected errors by tests that make requests fail on purpose: one pattern for refusals
 * by status, one for connections that break.
 */
const refusals = [/status of (4\d\d|5\d\d)/, /net::ERR/];

const confirm = (page: Page) => seen(page, 'button', 'Confirm');
/**
 * Closes the dialog by keyboard and waits until it has gone, so the caller can press what lies
 * beneath.
 */
async function closeUnknownSignUp(page: Page) {
  const unknown = page.getByRole('dialog', { name: 'We can’t see whether your account was opened' });
  // It hears its keys as soon as it has the focus.
  await expect(unknown).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(unknown).toBeHidden();
}
/**
 * Requests and accounts are counted apart, because a request that is held is already listed while
 * its account does not exist yet.
 */
const signUps = ({ operator }: Sandbox) => operator.requests.list(SIGN_UP);
const newcomers = ({ operator }: Sandbox, email = NEWCOMER.email) =>
  operator.world.players.filter(({ username }) => username === email);

testWith({ address: '/inplay' })(
  'from "Join" a newcomer gets to an account, a deposit and a bet, logs out and logs in again',
  async ({ page, sandbox, open }) => {
    // Three minutes, since this one test goes through registration, deposit, bet, logout and
    // login.
    test.setTimeout(180_000);
    await enterCredentials(page);
    await enterBirthdayAndPhone(page);
    // Typed key by key with a letter in between, as a player might slip; the request checked below
    // must carry the clean code.
    await codeField(page).pressSequentially('12a3456');
    await expect(page.getByTestId('registration-identity')).toContainText('634 Delta DriveJackson, Mississippi 39201');
    const [check] = sandbox.operator.requests.list('/prove-prefill/otp-validate');
    // Compares the whole body, so a field too many fails as well as one missing.
    expect(JSON.parse(check!.body)).toEqual({
      origin: 'registration',
      phoneNumber: NEWCOMER.phone,
      dob: '04/12/1990',
      password: NEWCOMER.code,
    });
    await seen(page, 'button', "Yes, that's me").click();
    await expect(heading(page, "Zoë, you're almost done!")).toBeVisible();
    await confirm(page).click();
    await expect(page).toHaveURL(/verification\/success/);
    // The ways to deposit below it leave room for what the deposit is for.
    await expect(page.getByText('Five $10 bets, on us').locator('visible=true')).toBeInViewport({ ratio: 1 });

    await open('/inplay');
    await seen(page, 'button', /^Deposit, balance \$0/).click();
    // Nobody has a saved card on their first day.
    await payWithNewCard(page, 20);
    await balance(page, '$20.00');
    await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.home);
    // A stake of $5 out of the $20 deposited leaves the $15.00 expected below.
    await pressKeys(page, '5');
    await (await placeBet(page)).getByRole('button', { name: 'Done' }).click();
    await balance(page, '$15.00');

    await logOut(page);
    await seen(page, 'button', 'Log In').click();
    await submitLogin(page, NEWCOMER.email, NEWCOMER.password);
    // The same amount after a new login shows that it belongs to the account and not just to the
    // page's memory.
    await balance(page, '$15.00');
  },
);

testWith({ address: '/', expectedErrors: refusals })(
  'a double press whose answer is lost opens one account, which the player is led into once it is there',
  async ({ page, sandbox }) => {
    await goToTerms(page);
    // While this rule stands, the request opens no account, as the empty list below confirms. The
    // handle is kept because removing the rule is what lets the sign-up go through.
    const lost = sandbox.operator.controls.add({ path: SIGN_UP, late: true, hold: true });
    await confirm(page).dblclick();
    await expect(page.getByText('finding out')).toBeVisible();
    expect(newcomers(sandbox)).toHaveLength(0);
    sandbox.operator.controls.remove(lost);
    await expect(page).toHaveURL(/verification\/success/);
    // Both numbers matter: a second request that the operator turned down would still leave one
    // account, but give [1, 2].
    expect([newcomers(sandbox).length, signUps(sandbox).length]).toEqual([1, 1]);
  },
);

testWith({ address: '/', movesTime: true, expectedErrors: [...refusals, /ERR_/] })(
  'nobody has to wait for a silent sign-up: whoever goes on is told of the account, and stays who they are',
  async ({ page, sandbox, advance }) => {
    await goToTerms(page);
    const silent = sandbox.operator.controls.add({ path: SIGN_UP, hold: true });
    await confirm(page).click();
    await expect(page.getByText('Just a moment...')).toBeVisible();
    // Moves the page's clock instead of waiting ten real seconds. The waiting text must be seen
    // first, or the time would pass before the wait has begun.
    await advance(10_000);
    await seen(page, 'button', 'Stop Waiting').click();
    await closeUnknownSignUp(page);
    // Giving up the wait must not leave the button locked, as the player may want to try again.
    await expect(confirm(page)).toBeEnabled();
    await seen(page, 'button', 'Exit registration').click();
    await page.getByRole('button', { name: "I'll start over later" }).click();
    await logIn(page);
    // Let go only now, so that the newcomer's account opens while another player is logged in.
    sandbox.operator.controls.remove(silent);
    await expect.poll(() => newcomers(sandbox)).toHaveLength(1);
    // Still the balance of the player who logged in; had the page switched to the new account, it
    // would show $0.00.
    await balance(page, '$1,234.50');
  },
);

testWith({ address: '/', movesTime: true, expectedErrors: [...refusals, /ERR_/] })(
  'whoever logs in after somebody has left their sign-up by the way back stays who they are, and learns nothing',
  async ({ page, sandbox }) => {
    const { world } = sandbox.operator;
    await goToTerms(page);
    const silent = sandbox.operator.controls.add({ path: SIGN_UP, hold: true });
    await confirm(page).click();
    await expect(page.getByText('Just a moment...')).toBeVisible();
    // All four steps at once: the router still writes the last address while a quick second "back" is on its way.
    await page.evaluate(() => history.go(-4));
    // The steps gone back through must end at the page the sign-up was started from, with the
    // exact address.
    await expect(page).toHaveURL(`${sandbox.origin}/`);
    await expect(page.getByText('We can’t see yet whether your account was opened.')).toBeVisible();
    await logIn(page);
    sandbox.operator.controls.remove(silent);
    await expect.poll(() => newcomers(sandbox)).toHaveLength(1);
    // Nothing visible marks the moment when a late answer has been ignored. Without this pause the
    // checks below could pass before it had a chance to do harm.
    await page.waitForTimeout(1000);
    await balance(page, '$1,234.50');
    await expect(page.getByText(/account is ready/)).toBeHidden();
    expect(sandbox.operator.requests.list('/claim')).toHaveLength(0);
    // The newcomer's offer must not land on the account that happens to be logged in. Having no
    // claim at all also passes, as the code is then undefined.
    expect(world.bonuses.welcomeClaimOf(world.accountByUsername('vera@sandbox.test')!)?.code).not.toBe('WELCOME50');
  },
);

// The second player has no account in this state yet, so their login goes through two more buttons
// and ends with an empty balance.
for (const [who, username, cash] of [
  ['whoever logs in', 'vera@sandbox.test', '$1,234.50'],
  ['whoever has an account in another state alone, and logs in', 'jersey@sandbox.test', '$0.00'],
] as const) {
  testWith({ address: '/', expectedErrors: refusals })(
    `${who} by a link that opened above somebody else’s sign-up comes home, not to its steps`,
    async ({ page, sandbox }) => {
      await goToTerms(page);
      // Never removed: the other person's sign-up is still unanswered when this player comes home.
      sandbox.operator.controls.add({ path: SIGN_UP, hold: true });
      await confirm(page).click();
      await expect(page.getByText('Just a moment...')).toBeVisible();
      // The link puts the login on top of the sign-up, whose steps stay below. Merely closing the
      // login would uncover them, hence the check of the address at the end.
      await handOver(page, 'OPEN_LINK', `${sandbox.origin}/login`);
      await expect(seen(page, 'button', 'Log In')).toBeVisible();
      await submitLogin(page, username);
      if (username === 'jersey@sandbox.test') {
        await seen(page, 'button', 'Continue').click();
        await seen(page, 'button', 'Agree and Open Account').click();
      }
      await balance(page, cash);
      await expect(page).toHaveURL(`${sandbox.origin}/`);
    },
  );
}

// Each case lists its rules in the order the requests are made, and the last one is where the
// player gets stuck. In the second case the sign-up's answer is dropped, and the login that
// follows it is held.
for (const [silent, rules] of [
  ['the sign-up', [{ path: SIGN_UP, hold: true }]],
  [
    'the login to their new account',
    [
      { path: SIGN_UP, dropResponse: true },
      { path: LOGIN, hold: true },
    ],
  ],
] as const) {
  testWith({ address: '/', movesTime: true, expectedErrors: [...refusals, /ERR_/] })(
    `whoever has stopped waiting for ${silent} gets their welcome offer when they log in`,
    async ({ page, sandbox, advance }) => {
      const { world, controls, requests } = sandbox.operator;
      await goToTerms(page);
      rules.forEach((rule) => controls.add(rule));
      await confirm(page).click();
      // Waits for the request of the last rule, so that time moves only once the app is really
      // waiting for that answer.
      await expect.poll(() => requests.list(rules.at(-1)!.path).length).toBe(1);
      await advance(10_000);
      await seen(page, 'button', 'Stop Waiting').click();
      await closeUnknownSignUp(page);
      await seen(page, 'button', 'Exit registration').click();
      await page.getByRole('button', { name: "I'll start over later" }).click();
      // No handles were kept when the rules were added, so this call without one has to lift them
      // all.
      controls.remove();
      await expect(page.getByText('Your account is ready. Log in with your email address')).toBeVisible();
      await seen(page, 'button', 'Log In').click();
      await submitLogin(page, NEWCOMER.email, NEWCOMER.password);
      const claimed = () => world.bonuses.welcomeClaimOf(world.accountByUsername(NEWCOMER.email)!)?.code;
      // The claim may follow the login by a moment, so it is read again until the code is there.
      await expect.poll(claimed).toBe('WELCOME50');
      // The offer survives the broken-off sign-up, yet is asked for just once.
      expect(requests.list('/claim')).toHaveLength(1);
    },
  );
}

testWith({ address: '/', movesTime: true, expectedErrors: [...refusals, /ERR_/] })(
  'a new player may go on before their identity is checked, and the late answer leads them nowhere',
  async ({ page, sandbox, advance }) => {
    await goToTerms(page);
    const silent = sandbox.operator.controls.add({ path: '/kyc$/', hold: true });
    await confirm(page).click();
    // The account is there although the identity check is still held: the two are separate steps,
    // and only the second is silent.
    await expect.poll(() => newcomers(sandbox)).toHaveLength(1);
    // The check must have been sent before the clock moves, or there would be no wait to cut
    // short.
    await expect.poll(() => sandbox.operator.requests.list('/kyc').length).toBeGreaterThan(0);
    await advance(10_000);
    await seen(page, 'button', 'Verify Later').click();
    await balance(page, '$0.00');
    sandbox.operator.controls.remove(silent);
    // Gives the late answer a second to arrive; the address check below would otherwise pass at
    // once and prove nothing.
    await page.waitForTimeout(1000);
    await expect(page).not.toHaveURL(/verification|registration/);
  },
);

testWith({ address: '/', expectedErrors: refusals })(
  'a refused sign-up leads to the field that is wrong, also to one that no step has shown',
  async ({ page, sandbox }) => {
    await goToTerms(page);
    // Each call refuses a single sign-up, so it has to be made again before every press that
    // should fail. The fields may be named by plain strings or by objects.
    const refuse = (...errors: unknown[]) =>
      sandbox.operator.controls.add({ path: SIGN_UP, times: 1, status: 400, body: { details: { errors } } });

    // Of these three, the focus must land on the email: the nickname is passed over, and the first
    // name comes later in the steps.
    refuse('nickname', { field: 'email' }, 'firstName');
    await confirm(page).click();
    await seen(page, 'button', 'Review Information').click();
    await expect(page.getByLabel('Email address')).toBeFocused();
    await expect(page.getByText('Email format must be name@example.com')).toBeVisible();

    // The number is proven, and its owner's details are confirmed: nobody is asked for another code.
    await goOn(page);
    await goOn(page);
    await seen(page, 'button', "Yes, that's me").click();
    // The first name was filled in by the lookup, so the player has not seen a field for it; the
    // review must open one.
    refuse('firstName');
    await confirm(page).click();
    await seen(page, 'button', 'Review Information').click();
    await expect(page.getByLabel('Legal first name')).toBeFocused();
    await expect(page.getByText('Only use letters')).toBeVisible();
    expect(newcomers(sandbox)).toHaveLength(0);
  },
);

testWith({ address: '/' })(
  'the browser’s own "forward" opens no account without the details that were rejected',
  async ({ page, sandbox }) => {
    await goToTerms(page);
    await expect(confirm(page)).toBeVisible();
    await page.goBack();
    // Rejecting the details found must also take them out of the sign-up, which the rest of the
    // test tries to get round with the browser's history.
    await page.getByTestId('registration-identity-not-me').click();
    await expect(heading(page, 'Tell us who you are')).toBeVisible();

    // Nothing is left of the review that showed them.
    await page.goBack();
    await expect(heading(page, 'Let us fill in your details')).toBeVisible();
    await page.goForward();
    await expect(heading(page, 'Tell us who you are')).toBeVisible();
    // This second step forward reaches the last page again, though the details it needs are gone.
    await page.goForward();
    await confirm(page).click();
    // Instead of sending anything, Confirm leads to the first detail that is missing.
    await expect(page.getByLabel('Legal first name')).toBeFocused();
    expect(signUps(sandbox)).toHaveLength(0);
  },
);

// The last four digits decide what the lookup finds: 6015550100 lacks a street address, 6015550200
// lacks more, and 6015550300 belongs to an existing account.
for (const [ending, what] of [
  ['0100', 'Street address'],
  ['0200', "We couldn't find some required information"],
  ['0300', 'You already have an account'],
] as const) {
  testWith({ address: '/' })(
    `a number of which too little is known (${ending}) leads on to "${what}"`,
    async ({ page }) => {
      await enterCredentials(page);
      await enterBirthdayAndPhone(page, `601555${ending}`);
      await codeField(page).fill(NEWCOMER.code);
      // Earlier steps may stay in the document unseen, so only a visible match counts, and the
      // first is enough.
      await expect(page.getByText(what, { exact: true }).locator('visible=true').first()).toBeVisible();
    },
  );
}

testWith({ address: '/' })(
  'whoever mistyped their number, and met somebody else’s account, corrects it and goes on',
  async ({ page }) => {
    const known = heading(page, 'You already have an account');
    await enterCredentials(page);
    await enterBirthdayAndPhone(page, '6015550300');
    await codeField(page).fill(NEWCOMER.code);
    await expect(known).toBeVisible();
    await page.goBack();
    // Without a number given, the helper enters its own default, which replaces the mistyped one.
    await enterBirthdayAndPhone(page);
    await codeField(page).fill(NEWCOMER.code);
    await expect(page.getByTestId('registration-identity')).toBeVisible();
    // The result for the first number must not linger once the second has been looked up.
    await expect(known).toBeHidden();
  },
);

testWith({ address: '/registration' })(
  'what was found can be changed, and is confirmed as changed',
  async ({ page }) => {
    await fillCredentials(page);
    await enterBirthdayAndPhone(page);
    await codeField(page).fill(NEWCOMER.code);
    await page.getByText('Edit my details').click();
    await page.getByLabel('Legal first name').fill('Ann');
    // The change is kept by going back alone; no button saves it.
    await page.goBack();
    // Only the first name was edited, so the last name still comes from what was found.
    await expect(page.getByTestId('registration-identity')).toContainText('Ann García-López');
    await seen(page, 'button', "Yes, that's me").click();
    await expect(confirm(page)).toBeVisible();
  },
);

testWith({ address: '/registration' })('the notice of what is missing goes once it is there', async ({ page }) => {
  await fillCredentials(page);
  await enterBirthdayAndPhone(page, '6015550100');
  await codeField(page).fill(NEWCOMER.code);
  const notice = page.getByTestId('field-error-notice');
  // Seen first, because the check for its absence would pass at once on a notice that had not been
  // filled yet.
  await expect(notice).toContainText('Street address');
  await page.getByTestId('streetLine1').fill('12 Main Street');
  await expect(notice).not.toContainText('Street address');
});

testWith({ address: '/' })(
  'where no code can be sent, the player enters their details and proves who they are',
  async ({ page, sandbox }) => {
    await enterCredentials(page);
    await expect(page.getByText('You must be 21 or older to play.')).toBeVisible();
    // For this number the player goes straight on to the details, with no code in between. With
    // the flag set in the next test, the same number does ask for one.
    await enterBirthdayAndPhone(page, '6015550400');
    await expect(page.getByText("We couldn't find some required information")).toBeVisible();
    await enterDetails(page);
    await confirm(page).click();
    await expect(page).toHaveURL(/verification\/ssn/);
    // An accent, an apostrophe and a hyphen must reach the account unchanged.
    expect(newcomers(sandbox)[0]?.profile).toMatchObject({ firstName: 'Renée', lastName: "O'Brien-Díaz" });
  },
);

testWith({ address: '/' })(
  'with the account’s own code it proves the number and opens no account before the last step',
  async ({ page, sandbox }) => {
    await setFlag(sandbox, 'ff_vrnPamMfaAtRegistration', true);
    // The page was opened before the flag was set, so it has to load again to take it up.
    await page.reload();
    await enterCredentials(page);
    await enterBirthdayAndPhone(page, '6015550400');
    await codeField(page).fill('111111');
    await expect(page.getByText('Incorrect code. Please try again.')).toBeVisible();
    await codeField(page).fill(NEWCOMER.code);
    await expect(page.getByLabel('Legal first name')).toBeVisible();
    // Proving the number comes early here, and it must not open the account as a side effect.
    expect(signUps(sandbox)).toHaveLength(0);
  },
);

testWith({ address: '/', expectedErrors: refusals })(
  'an address that is taken leads to the login, and back to another address',
  async ({ page }) => {
    await enterCredentials(page, 'vera@sandbox.test');
    await seen(page, 'button', 'Use Another Email').click();
    await expect(page.getByLabel('Email address')).toBeFocused();
    await expect(page.getByText('This email is already registered')).toBeVisible();
    // The address has not been changed, so going on brings back the same choice, this time to take
    // the login.
    await goOn(page);
    await seen(page, 'button', 'Log In').click();
    await submitLogin(page);
    await expect(seen(page, 'button', 'Account')).toBeVisible();
  },
);

/**
 * Keeps the edition as a literal type; in a plain object it would widen to string and might not
 * fit the option.
 */
const multiState = { page: { edition: 'varantis-sportsbook' as const }, window: desktop };
testWith(multiState)('Puerto Rico asks what its taxes depend on', async ({ page, sandbox, open }) => {
  // Set before the first page is opened, so that the app starts out in that state.
  await rememberState(page, 'pr');
  await open('/');
  await seen(page, 'button', 'Join').click();
  await page.getByLabel('Email address').fill(NEWCOMER.email);
  await goOn(page);
  await page.getByLabel('Password', { exact: true }).fill(NEWCOMER.password);
  await page.getByTestId('mobileNumber').fill(NEWCOMER.phone);
  await goOn(page);
  await page.getByLabel('Legal first name').fill('José');
  await page.getByLabel('Legal last name').fill('Rivera');
  await enterBirthday(page);
  await page.getByLabel('Last 4 of social security number').fill('1234');
  await page.getByText('Enter address manually').click();
  await page.getByLabel('Street address').fill('12 Calle Fortaleza');
  await page.getByLabel('City', { exact: true }).fill('San Juan');
  await page.getByTestId('state').selectOption('PR');
  await page.getByLabel('ZIP code').fill('00901');
  await goOn(page);
  await page.getByRole('radio', { name: 'No, I live elsewhere' }).click();
  await goOn(page);
  await page.getByRole('radio', { name: 'Married' }).click();
  await goOn(page);
  await confirm(page).click();
  await expect(page).toHaveURL(/verification\//);
  // Ties the two answers to what is sent: living elsewhere becomes "non-resident", and "Married"
  // becomes "married".
  expect(JSON.parse(signUps(sandbox)[0]!.body)).toMatchObject({ residency: 'non-resident', maritalStatus: 'married' });
});

testWith(multiState)(
  'Ontario asks for a public office and an occupation in place of a national id',
  async ({ page, sandbox, open }) => {
    await rememberState(page, 'on');
    await open('/');
    await seen(page, 'button', 'Join').click();
    await expect(page.getByText('Two C$25 Bonus Bets')).toBeVisible();
    await page.getByLabel('Email address').fill(NEWCOMER.email);
    // Enter has to do the same here as the button that goes on.
    await page.keyboard.press('Enter');
    await page.getByLabel('Password', { exact: true }).fill(NEWCOMER.password);
    await page.getByTestId('mobileNumber').fill('4165550134');
    await goOn(page);
    await page.getByLabel('Legal first name').fill('Anne');
    await page.getByLabel('Legal last name').fill('Roy');
    await enterBirthday(page);
    await page.getByText('Enter address manually').click();
    await page.getByLabel('Street address').fill('12 King Street');
    await page.getByLabel('City', { exact: true }).fill('Toronto');
    await page.getByTestId('state').selectOption('ON');
    // Typed in small letters on purpose; the request must carry "M5V 2T6".
    await page.getByLabel('Postal code').fill('m5v 2t6');
    await goOn(page);
    await page.getByRole('radio', { name: 'Yes, I am one' }).click();
    await goOn(page);
    // Answering yes does not lead on but back to the question, which has to be answered with no
    // before the steps continue.
    await seen(page, 'button', 'Review Information').click();
    await page.getByRole('radio', { name: 'No, none of these' }).click();
    await goOn(page);
    await page.getByTestId('playerCitizenship').selectOption('CA');
    await page.getByTestId('occupation').selectOption('Accounting and Finance');
    await page.getByLabel('Job title (optional)').fill('Clerk');
    // "Enter" leads through the employer's fields, and on from the last alone.
    await page.keyboard.press('Enter');
    await expect(page.getByTestId('employerName')).toBeFocused();
    await page.keyboard.type('Lakeshore Mills');
    await page.keyboard.press('Enter');
    // Goes to whichever field Enter has moved to. Three digits out of ten are too few, which
    // brings up the phone number's message below.
    await page.keyboard.type('416');
    await page.getByTestId('employerPostalCode').fill('??');
    // Both wrong fields must be marked by the one press, not one after the other.
    await page.keyboard.press('Enter');
    await expect(page.getByText('Enter a valid 10-digit phone number')).toBeVisible();
    await expect(page.getByText('Enter a valid postal code')).toBeVisible();
    await page.getByTestId('employerPhone').fill('4165550199');
    await page.getByTestId('employerPostalCode').fill('m5v 2t6');
    await goOn(page);
    // Each consent is ticked by itself before Confirm is pressed.
    for (const term of [/Terms/, /Privacy/, /21 years/]) await page.getByRole('checkbox', { name: term }).click();
    await confirm(page).click();
    // Nothing is sent before the player has read how to limit themselves.
    await expect(seen(page, 'button', 'Got It')).toBeVisible();
    expect(signUps(sandbox)).toHaveLength(0);
    await seen(page, 'button', 'Got It').click();
    await expect(page).toHaveURL(/verification\//);
    const sent = JSON.parse(signUps(sandbox)[0]!.body);
    expect(sent).toMatchObject({
      universe: 'bq-ca-on',
      zipCode: 'M5V 2T6',
      occupation: 'Accounting and Finance',
      employerName: 'Lakeshore Mills',
    });
    // The match above ignores fields it does not name, so the absence of the national id needs a
    // check of its own.
    expect(sent).not.toHaveProperty('personNationalID');
  },
);
