/*
 * Takes players through the proof of their identity and compares the screens with what the
 * operator has on record. The sandbox accounts start at different points of that way, so a test
 * picks the player whose state it needs. `enter` brings them to the first screen, `answer` gets
 * through a quiz with the operator's own solution, and `calls` shows what was sent. Failures come
 * from rules in `controls`, which a test adds before the step that meets them and removes when
 * that step should work; decisions and ended sessions come through `steer`, and the passing of
 * time through the world's clock.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { mayPlay } from '../../sandbox/world/mayPlay';
import { logOut } from '../support/account';
import { rememberState } from '../support/device';
import { heading, logIn, seen, VERA } from '../support/player';
import { navigate } from '../support/routes';
import { goToTerms, readQuestion } from '../support/signUp';
import { endSession, steer } from '../support/steer';
import { desktop, expect, testWith, type Setup } from '../support/test';

/**
 * The first of these still has to give a number, the second stands before the questions, and the
 * third owes another picture.
 */
const NICK = 'nick@sandbox.test';
const KATE = 'kate@sandbox.test';
const ADDIE = 'addie@sandbox.test';

/**
 * A test that begins on the home page. The setup is spread last, so an address given in it
 * replaces this one.
 */
const at = (setup: Setup = {}) => testWith({ address: '/', ...setup });
const test = at();

const SSN = 'Social Security Number';

/** Logged in, and on the screen that verification begins with. */
async function enter(page: Page, sandbox: Sandbox, username: string): Promise<void> {
  await logIn(page, username);
  // This is a full page load, so the app starts afresh and has to find the session again before it
  // can choose a screen.
  await page.goto(`${sandbox.origin}/verification/check`);
}

/**
 * The paths are given without their common beginning, and the length of the list tells how often
 * the app sent something.
 */
const calls = (sandbox: Sandbox, path: string) => sandbox.operator.requests.list(`/kyc/api/v3/player${path}`);

/** Taps the right answer to a question twice; the operator alone knows it. */
async function answer(page: Page, sandbox: Sandbox, username: string, number: number): Promise<void> {
  // Waits for the question with this number, so the caller has to go through them in the order in
  // which they are shown.
  await readQuestion(page, number);
  // The quiz is read anew for each answer. When an expired one has been replaced, a copy kept from
  // before would hold the wrong questions and the wrong solution.
  const quiz = sandbox.operator.world.playerByUsername(username)!.identity!.quiz!;
  // Questions are counted from 1 on the screen and from 0 in the list. The solution maps the id of
  // a question to the id of its right answer.
  const { id, answers } = quiz.questions[number - 1]!;
  const right = answers.find((one) => one.id === quiz.solution[id])!;
  // Both taps are made inside the page, because a second command from the test would come too late
  // to count as a double tap.
  await seen(page, 'button', right.text).evaluate(async (button: HTMLElement) => {
    // The place is measured before the first tap, since the button may be gone after it.
    const { left, top } = button.getBoundingClientRect();
    // Both taps have one time, however long the browser takes over the first.
    const taps = [0, 1].map(() => new MouseEvent('click', { bubbles: true, cancelable: true }));
    button.dispatchEvent(taps[0]!);
    // The next question's answers may stand there by now.
    await Promise.resolve();
    // The second tap goes to whatever now stands at the same spot, as a finger's would, 20 pixels
    // in from the corner. If that is a button of the next question, it gets the tap, and the app
    // must not take it for an answer. If no button is there, nothing is tapped.
    document
      .elementFromPoint(left + 20, top + 20)
      ?.closest('[role=button]')
      ?.dispatchEvent(taps[1]!);
  });
}

test('a new player proves who they are by number and questions, and may then bet', async ({ page, sandbox }) => {
  const { world } = sandbox.operator;
  await logIn(page, NICK);
  await seen(page, 'button', 'Account').click();
  await seen(page, 'button', 'Confirm Identity').click();
  // Eight digits are one too few. The player has to be told so and stay on the screen, where the
  // whole number is then entered.
  await page.getByLabel(SSN).fill('123-45-678');
  await seen(page, 'button', 'Confirm Identity').click();
  await expect(page.getByText('Enter all 9 digits of your number')).toBeVisible();
  await page.getByLabel(SSN).fill('123-45-6789');
  await seen(page, 'button', 'Confirm Identity').click();

  // They put it off, for longer than the questions last.
  await expect(seen(page, 'button', 'Get Started')).toBeVisible();
  await seen(page, 'button', 'Exit verification').click();
  // Leaving takes two presses: the first button asks to leave, and this one, which differs by a
  // capital letter, confirms it.
  await seen(page, 'button', 'Exit Verification').click();
  // The operator's clock is moved forward, so the questions run out without the test waiting for
  // it.
  world.clock.advance(300_000);
  await seen(page, 'button', 'Account').click();
  await seen(page, 'button', 'Get Started').click();
  await expect(heading(page, 'We need you to answer a few questions')).toBeVisible();
  await seen(page, 'button', 'Get Started').click();
  await answer(page, sandbox, NICK, 1);
  await expect(page.getByText('Question 2 of 3')).toBeVisible();
  // From the second question the player returns to the first and answers all three. The answer
  // given before must be replaced and not counted twice.
  await seen(page, 'button', 'Go back').click();
  for (const number of [1, 2, 3]) await answer(page, sandbox, NICK, number);

  await expect(heading(page, "You're verified!")).toBeVisible();
  // The answers travel together: three questions, one of them answered twice and each tapped
  // twice, make one request.
  expect(calls(sandbox, '/provide/kba')).toHaveLength(1);
  // Asks the operator's own rule about the session that was opened last. A bet may still be
  // refused for other reasons, so only the one about identity is ruled out.
  expect(mayPlay(world, [...world.sessions.values()].at(-1)!)).not.toMatchObject({ reason: 'identity-not-verified' });
  await seen(page, 'button', 'Start Betting').click();
  await expect(page).toHaveURL(`${sandbox.origin}/`);
  await expect(page.getByLabel('Needs attention').locator('visible=true')).toBeHidden();
});

at({ expectedErrors: [/status of 400/] })('questions that have expired are replaced', async ({ page, sandbox }) => {
  await enter(page, sandbox, KATE);
  await seen(page, 'button', 'Get Started').click();
  for (const number of [1, 2]) await answer(page, sandbox, KATE, number);
  // The time runs out between the second and the third answer, so the app learns of it only when
  // it sends the quiz.
  sandbox.operator.world.clock.advance(300_000);
  await answer(page, sandbox, KATE, 3);
  await expect(page.getByText('Your quiz has expired. Please answer these new questions.')).toBeVisible();
  // All three are asked again, as the answers to the old quiz are worth nothing for the new one.
  for (const number of [1, 2, 3]) await answer(page, sandbox, KATE, number);
  await expect(heading(page, "You're verified!")).toBeVisible();
});

at({ expectedErrors: [/ERR_|Failed to load/] })(
  'when no answer comes to a quiz, the player learns where they stand before anything is sent again',
  async ({ page, sandbox }) => {
    const { controls, world } = sandbox.operator;
    const answerAll = async () => {
      for (const number of [1, 2, 3]) await answer(page, sandbox, KATE, number);
    };
    await enter(page, sandbox, KATE);
    await seen(page, 'button', 'Get Started').click();

    // The answers are still on their way when the next questions come, and count for nothing.
    const late = controls.add({ path: '/provide/kba', late: true, hold: true });
    await answerAll();
    await expect(page.getByText('We lost the connection. Please answer these new questions.')).toBeVisible();
    // The rule goes only after the page has shown the new questions, so the first answers can't
    // have been what brought the page on.
    controls.remove(late);

    // These are recorded, and for a moment the app can't see it.
    const lost = controls.add({ path: '/provide/kba', dropResponse: true });
    // With the answer to the quiz lost, the app would look up the player's status. This rule makes
    // that fail as well, which leaves it with no way to know.
    const unknown = controls.add({ path: '/player/kyc', status: 500 });
    await answerAll();
    await expect(page.getByText("We can't see yet whether your answers arrived.")).toBeVisible();
    // The operator has already approved the player while the page still says that it can't tell.
    // Sending the answers again would be wrong from here on.
    expect(world.playerByUsername(KATE)!.identity!.kycStatus).toBe('approved');
    // From now on the status can be read again.
    controls.remove(unknown);
    controls.remove(lost);
    // Also after leaving the page by the browser, and coming back.
    await navigate({ page }, '/');
    await navigate({ page }, '/verification/kba-questions');
    // The third question is still the one shown, so the place in the quiz outlives leaving the
    // page.
    await readQuestion(page, 3);
    // The choice no longer matters. The app has to look up the status first, and finds the
    // approval there.
    await seen(page, 'button', 'None of these').click();
    await expect(heading(page, "You're verified!")).toBeVisible();
    // One request for each round of answers. The last press adds none, which shows that the status
    // was asked for instead.
    expect(calls(sandbox, '/provide/kba')).toHaveLength(2);
  },
);

at({ window: desktop })('a player under review gets each decision when it is made', async ({ page, sandbox }) => {
  const username = 'remy@sandbox.test';
  // The page isn't reloaded between the decisions that follow, so each has to reach the open
  // screen by itself. A rejection isn't the end either: the same player can be waiting again and
  // then be approved.
  const decide = (status: string) => steer(sandbox, 'PUT', 'identity/kyc', { username, status });
  await enter(page, sandbox, username);
  await expect(heading(page, "We're reviewing your documents")).toBeVisible();
  await decide('rejected');
  await expect(heading(page, "We're unable to verify your identity")).toBeVisible();
  await decide('awaiting-review');
  await expect(heading(page, "We're reviewing your documents")).toBeVisible();
  await decide('approved');
  await expect(heading(page, "You're verified!")).toBeVisible();
  // With nothing to give up, nobody is asked whether they want to leave.
  await page.keyboard.press('Escape');
  await expect(page).toHaveURL(`${sandbox.origin}/`);

  // Congratulated once, they are led out when they are verified again.
  await decide('awaiting-review');
  await page.goto(`${sandbox.origin}/verification/check`);
  await expect(heading(page, "We're reviewing your documents")).toBeVisible();
  await decide('approved');
  // The same decision as before now leads to the home page, because the good news has been read
  // once already.
  await expect(page).toHaveURL(`${sandbox.origin}/`);
});

at({ expectedErrors: [/status of 403/] })(
  'a restricted player is told so until they close it, and the next one sees none of it',
  async ({ page, sandbox }) => {
    await enter(page, sandbox, 'prue@sandbox.test');
    const notice = page.getByRole('dialog').filter({ hasText: "Prue, we're unable to proceed" });
    await expect(notice).toBeVisible();
    // The notice has to last. One that a redirect swept away after a moment would still pass the
    // first check.
    await page.waitForTimeout(1000);
    await expect(notice).toBeVisible();
    await notice.getByRole('button', { name: 'Close' }).click();
    await expect(page).toHaveURL(`${sandbox.origin}/`);

    await logOut(page);
    await enter(page, sandbox, KATE);
    // Waiting for this player's own screen comes first. On a page that is still empty, the notice
    // would count as hidden without proving anything.
    await expect(seen(page, 'button', 'Get Started')).toBeVisible();
    // The locator is looked up afresh and still asks for the words meant for the first player, so
    // it finds a notice left over from them.
    await expect(notice).toBeHidden();
  },
);

at({ expectedErrors: [/status of 50/] })('whatever fails on the way offers another try', async ({ page, sandbox }) => {
  const { controls } = sandbox.operator;
  const fail = (path: string) => controls.add({ path: `/kyc/api/v3/player/${path}`, status: 500 });
  await logIn(page, 'devin@sandbox.test');

  // Added after the login, so that the login itself doesn't run into it.
  const check = fail('kyc');
  await page.goto(`${sandbox.origin}/verification/check`);
  // The second failure is in place before the first is lifted. Otherwise the device check could
  // succeed as soon as "Try Again" is pressed, and its failure would not be seen.
  const device = fail('provide');
  await expect(heading(page, 'Something went wrong')).toBeVisible();
  controls.remove(check);
  await seen(page, 'button', 'Try Again').click();

  // Now the device check: its result can't be sent.
  const notice = page.getByRole('dialog').filter({ hasText: 'We had trouble verifying your information.' }).last();
  // The device check takes its time, hence the longer wait here and after the second try.
  await expect(notice).toBeVisible({ timeout: 20_000 });
  controls.remove(device);
  // The button is sought inside the notice, as the screen has used the same name for a button
  // before.
  await notice.getByRole('button', { name: 'Try Again' }).click();
  await expect(heading(page, "You're verified!")).toBeVisible({ timeout: 20_000 });
});

at({ expectedErrors: [/status of 401/] })(
  'a reload finds the way back, and a session that ends says so',
  async ({ page, sandbox }) => {
    await enter(page, sandbox, KATE);
    await seen(page, 'button', 'Get Started').click();
    await answer(page, sandbox, KATE, 1);
    await page.reload();
    // After one answer, a reload leads to the start of the questions and not to an error or an
    // empty screen.
    await expect(seen(page, 'button', 'Get Started')).toBeVisible();

    await seen(page, 'button', 'Exit verification').click();
    // Here the question whether to leave is answered with no, so the player is still in
    // verification when the session ends.
    await seen(page, 'button', 'Go Back').click();
    // The reason decides what the player is told. With this one it is a notice to close; without a
    // reason, as at the end of this test, it is an offer to log in again.
    await endSession(sandbox, { underlyingReason: 'prohibited' }, KATE);
    const notice = page.getByRole('dialog').filter({ hasText: "we're unable to proceed" });
    await expect(notice).toBeVisible();
    await notice.getByRole('button', { name: 'Close' }).click();
    await expect(page).toHaveURL(`${sandbox.origin}/`);

    // By its address, a player opens a screen that is not theirs.
    await logIn(page, ADDIE);
    await page.goto(`${sandbox.origin}/verification/ssn`);
    // The address asks for the number, but the app goes by what the operator says this player
    // owes.
    await expect(heading(page, 'We need another picture')).toBeVisible();
    await expect(seen(page, 'button', 'Continue')).toBeVisible();
    await endSession(sandbox, {}, ADDIE);
    await page.getByRole('dialog').getByRole('button', { name: 'Log In', exact: true }).click();
    await expect(page.getByLabel('Email Address').locator('visible=true')).toBeVisible();
  },
);

at({ page: { edition: 'varantis-sportsbook' }, address: '/us/nv/bet/odds/nfl' })(
  'who was paused for inactivity is invited to come back, in a state that pauses accounts',
  async ({ page }) => {
    await logIn(page, 'dorian@sandbox.test');
    // The login alone leads here; the test opens no verification address for it.
    await expect(heading(page, 'Reactivate your account')).toBeVisible();
    await seen(page, 'button', 'Exit verification').click();
    await seen(page, 'button', 'Exit Verification').click();
    await expect(heading(page, 'Reactivate your account')).toBeHidden();
  },
);

test('a status that the app does not know is explained, and never counts as approved', async ({ page, sandbox }) => {
  // The unknown status begins with the word "approved", so comparing only the beginning would let
  // the player through. The rule has no limit of times and therefore outlasts the page loads
  // below.
  const body = { result: { status: 'approved-by-notary', kycResolutionType: null } };
  const rule = sandbox.operator.controls.add({ path: '/player/kyc', status: 200, body });
  await logIn(page, VERA);
  await expect(page.getByLabel('Needs attention').locator('visible=true')).toBeVisible();
  await page.goto(`${sandbox.origin}/verification/check`);
  await expect(heading(page, 'One more step')).toBeVisible();
  // The address of the success screen is no way around the check: the player is sent home and not
  // congratulated.
  await page.goto(`${sandbox.origin}/verification/success`);
  await expect(page).toHaveURL(`${sandbox.origin}/`);
  await expect(heading(page, "You're verified!")).toBeHidden();

  sandbox.operator.controls.remove(rule);
  await page.goto(`${sandbox.origin}/verification/check`);
  // With the true status back, a player who is approved may be congratulated or led out to the
  // home page. Either will do, and `first` keeps the check valid if both are there at once.
  await expect(
    heading(page, "You're verified!")
      .or(seen(page, 'button', 'Account'))
      .first(),
  ).toBeVisible();
  await expect(heading(page, 'One more step')).toBeHidden();
});

test('whoever is approved later is congratulated, whatever the offer service leaves out', async ({ page, sandbox }) => {
  // The operator answers with these two fields and nothing else, and the offer must still be shown
  // beside the good news.
  const status = { hasMadeFirstTimeDeposit: false, promoCode: 'WELCOME50' };
  sandbox.operator.controls.add({ path: '/welcome-offer/status', status: 200, body: status });
  await logIn(page, 'remy@sandbox.test');
  await expect(page.getByLabel('Needs attention').locator('visible=true')).toBeVisible();
  await steer(sandbox, 'PUT', 'identity/kyc', { username: 'remy@sandbox.test', status: 'approved' });
  // The player was on the home page when the decision came, so the news has to find them there.
  await expect(heading(page, "You're verified!")).toBeVisible();
  await expect(page.getByText('Get $50 in Bonus Bets')).toBeVisible();
});

test('whoever reloads the good news still reads it, with their offer', async ({ page, sandbox }) => {
  const expectNews = async () => {
    await expect(heading(page, "You're verified!")).toBeVisible();
    await expect(page.getByRole('dialog').getByText('Get $50 in Bonus Bets')).toBeVisible();
  };
  // Goes through sign-up as far as the terms, so the player who confirms them is a new one.
  await goToTerms(page);
  await seen(page, 'button', 'Confirm').click();
  await expectNews();
  // Whatever the app hears first: who the player is, or where their verification stands.
  for (const slow of [undefined, '/player/kyc', '/welcome-offer/status', '/flags']) {
    // The round with undefined adds no rule and is a plain reload. In the others one answer comes
    // 1.5 seconds late, so that the rest overtakes it.
    const rule = slow && sandbox.operator.controls.add({ path: slow, delayMs: 1500 });
    await page.reload();
    await expectNews();
    // Nobody is led on from there either.
    await page.waitForTimeout(1500);
    await expectNews();
    // One answer is slow in each round; a rule left in place would slow the next round too.
    if (rule) sandbox.operator.controls.remove(rule);
  }
  await seen(page, 'button', 'Start Betting').click();
  await expect(heading(page, "You're verified!")).toBeHidden();
});

at({ page: { edition: 'varantis-sportsbook' } })(
  'a new player’s limits can be corrected before they are confirmed',
  async ({ page, sandbox }) => {
    await rememberState(page, 'ny');
    // The remembered state is in place before this load and the login, so the app starts with it.
    await page.reload();
    await logIn(page, 'nyla@sandbox.test');
    await page.goto(`${sandbox.origin}/verification/player-rights`);
    await page.getByTestId('registration-player-rights-gaming-limits-link').click();
    await page.getByLabel('Daily deposit limit').fill('50');
    await seen(page, 'button', 'Review Changes').click();
    await expect(heading(page, 'Confirm your changes')).toBeVisible();
    await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
    // Going back from the confirmation must keep what was typed, or the player would have to begin
    // again instead of correcting it.
    await expect(page.getByLabel('Daily deposit limit')).toHaveValue('50');
  },
);

at({ page: { venueCheckInOnWeb: false } })(
  'who has to check in at a sportsbook is led from the browser to the app',
  async ({ page, sandbox }) => {
    await enter(page, sandbox, 'tobias@sandbox.test');
    // The wait is started before the press and awaited after it. Started later, it could miss a
    // page that opens at once.
    const opened = page.context().waitForEvent('page');
    await seen(page, 'button', 'Download the app').click();
    expect((await opened).url()).toContain('deep_link_value=login');
  },
);
