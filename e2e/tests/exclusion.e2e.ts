/*
 * Follows players through self-exclusion, cool-off and the notices of responsible gaming, and
 * compares what the page says with what the sandbox has on record. The state is either entered
 * through the menus or set with `steer`, in which case it has to stand before the page is opened
 * or the player logs in. Checks that something is absent follow one that the page has got that
 * far, since an empty page would pass them too. The later tests deal with notices that lie over
 * the page: their order, their film and how they are closed.
 */
import type { Page } from '@playwright/test';
import { placeBetButton, pressKeys, pressPrice } from '../support/betslip';
import { openCasino, withCasino } from '../support/casino';
import { askForExclusion, closeMenu, logOut } from '../support/account';
import { heading, logIn, seen, submitLogin, VERA } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { endSession, steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const test = testWith({
  address: '/',
  movesTime: true,
  expectedErrors: [/status of 40[13]/, /HTTP 401/, /MULTIPLE_CONTENT_LENGTH/],
});
const { spread } = linesOf(EVENTS.liveBasketball);
const MINUTE = 60_000;

const text = (page: Page, words: string | RegExp) => page.getByText(words).locator('visible=true').first();
const press = (page: Page, name: string) => seen(page, 'button', name).click();

async function openResponsibleGaming(page: Page, entry: string) {
  await press(page, 'Account');
  await press(page, 'Responsible Gaming');
  await press(page, entry);
}

/**
 * Types the code key by key, as a player would, instead of setting the value at once.
 */
async function enterCode(page: Page, code: string) {
  await page.getByTestId('mfa-code-input').locator('visible=true').first().pressSequentially(code);
}

test('"Success" shows only for a self-exclusion on record, and from then on it holds', async ({ page, sandbox }) => {
  // The sandbox's own record and not a copy: the checks below read from it what has been recorded
  // since.
  const vera = sandbox.operator.world.playerByUsername(VERA)!;
  await logIn(page);
  await openResponsibleGaming(page, 'Self Exclusion');
  await askForExclusion(page, '1 Year');

  await enterCode(page, '111111');
  await expect(text(page, /incorrect/i)).toBeVisible();
  // Filtered by method, because the page may also read from this path. The wrong code must have
  // led to a single attempt.
  expect(sandbox.operator.requests.list('/exclusion').filter(({ method }) => method === 'POST')).toHaveLength(1);

  // The platform may want another code after the right one.
  const body = { ActionRequiresMfa: { mfaId: 'another' } };
  sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', times: 1, status: 403, body });
  await enterCode(page, '123456');
  await expect(text(page, /not recorded yet/)).toBeVisible();
  await expect(heading(page, 'Success')).toBeHidden();
  // The code was right, but the platform asked for another one, so nothing is recorded and
  // "Success" would be untrue.
  expect(vera.exclusions ?? []).toEqual([]);

  await press(page, 'Resend Code');
  await expect(text(page, 'A new code was sent.')).toBeVisible();
  // The exclusion is recorded while its answer is lost. The page must still arrive at "Success",
  // and the record must hold one entry, not two.
  sandbox.operator.controls.add({ path: '/exclusion$/', method: 'POST', times: 1, dropResponse: true });
  await enterCode(page, '123456');
  await expect(heading(page, 'Success')).toBeVisible();
  expect(vera.exclusions).toMatchObject([{ type: 'temporary', period: 'P1Y' }]);

  // The platform ends the session only a minute later. Until then nothing is to invite the player.
  await press(page, 'OK');
  await expect(heading(page, 'Self Excluded')).toBeVisible();
  await press(page, 'Ok');
  await press(page, 'Log In');
  await submitLogin(page);
  await expect(text(page, /restricted/i)).toBeVisible();
});

test('who excludes themselves at the end of the sign-up is offered nothing any more', async ({ page, open }) => {
  await logIn(page);
  await open('/verification/player-rights');
  await page.getByTestId('registration-player-rights-self-exclusion-link').click();
  await askForExclusion(page, 'Permanent');
  await enterCode(page, '123456');
  await expect(heading(page, 'Success')).toBeVisible();
  await press(page, 'OK');
  await expect(text(page, /You have an active self-exclusion/)).toBeVisible();
  // Agreeing to the exclusion must not lead back to the sign-up's page, which would invite the
  // player to go on.
  await expect(page.getByTestId('registration-player-rights-heading')).toBeHidden();
});

test('a cool-off reaches the open betslip when it begins and when it ends', async ({ page, sandbox, advance }) => {
  await logIn(page);
  await openResponsibleGaming(page, 'Cool Off');
  const days = page.getByLabel('Days');
  await days.fill('2');
  await expect(text(page, 'Please type a Cool Off period of 3 days or more')).toBeVisible();
  // Typed after the 2 that is already there, which makes 2.5: the complaint about whole days takes
  // the place of the one about the minimum.
  await days.pressSequentially('.5');
  await expect(text(page, 'Please type a Cool Off period of whole days')).toBeVisible();
  // An Arabic-Indic seven and a letter: the field turns the digit into 7 and drops the rest.
  await days.fill('٧a');
  await expect(days).toHaveValue('7');
  await press(page, 'Continue');
  // Two quick clicks must not record two periods. The list below has exactly one entry, P7D for
  // the 7 days.
  await seen(page, 'button', 'Confirm').dblclick();
  await expect(text(page, 'You are currently within a Cool Off period.')).toBeVisible();
  expect(sandbox.operator.world.playerByUsername(VERA)!.exclusions).toMatchObject([{ period: 'P7D' }]);

  await press(page, 'OK');
  await closeMenu(page);
  await expect(text(page, 'You are within a Cool Off period')).toBeVisible();
  // Nothing invites to play or to pay in meanwhile.
  await expect(seen(page, 'button', /^Deposit, balance/)).toBeDisabled();
  await expect(page.getByTestId('banner-slot').getByRole('button')).toHaveCount(0);
  const quickLinks = page.getByRole('menubar', { name: 'Quick links' });
  // Proves that the links have loaded, so that the missing "Boosts" is not just a bar that is
  // still empty.
  await expect(quickLinks.getByText('CBL')).toBeVisible();
  await expect(quickLinks.getByText('Boosts')).toHaveCount(0);
  await pressPrice(page, spread.away);
  await pressKeys(page, '5');
  await expect(text(page, 'Your account is in a cool off period.')).toBeVisible();

  // The end lies 30 seconds ahead, well within the two minutes that are moved forward next.
  await steer(sandbox, 'PUT', 'responsible-gaming/cool-off', { username: VERA, endsInMs: 30_000 });
  await advance(MINUTE);
  await advance(MINUTE);
  await press(page, 'OK');
  await expect(placeBetButton(page)).toBeEnabled();
});

testWith({ ...withCasino, expectedErrors: [/status of 40[13]/] })(
  'during a cool-off no game is offered, and the page of one says why',
  async ({ page, open, sandbox }) => {
    const username = 'gloria@sandbox.test';
    // Set before the casino opens, so the game page meets the cool-off from its first load.
    await steer(sandbox, 'PUT', 'responsible-gaming/cool-off', { username, endsInMs: 60 * MINUTE });
    await openCasino({ page, open }, '/casino/game/101', username);
    await press(page, 'OK');
    await expect(text(page, 'You’re taking a break. You can play again when it ends.')).toBeVisible();
    await expect(page.getByTestId('play-button')).toHaveCount(0);

    const invitations = [
      '/casino',
      '/boosts',
      '/daily_swing',
      '/promos/leaderboards',
      '/promos/leaderboard/11',
      '/promos/welcome-offer',
      '/promos/refer',
    ];
    // Each `open` brings the notice up again, so it is closed every time. The path is passed as
    // the message, to tell which page failed.
    for (const path of invitations) {
      await open(path);
      await press(page, 'OK');
      await expect(text(page, /You’re taking a break/), path).toBeVisible();
      await expect(
        page.getByRole('button', { name: /^(Opt In|Play Now|Refer a Friend|Lucky Reef)/ }),
        path,
      ).toHaveCount(0);
    }

    // Of a review that ends meanwhile the player reads the result, and no invitation to pay in.
    await open('/verification/success');
    await press(page, 'OK');
    await expect(heading(page, "You're verified!")).toBeVisible();
    await expect(page.getByRole('button', { name: /Deposit|Start/ }).locator('visible=true')).toHaveCount(0);
  },
);

const notices = testWith({ address: '/', expectedErrors: [/status of 401/] });
const MILO = 'milo@sandbox.test';

notices('notices that are due at once can each be answered, and stay away', async ({ page, sandbox }) => {
  await steer(sandbox, 'PUT', 'account/winnings', { username: MILO, seen: false });
  await steer(sandbox, 'PUT', 'responsible-gaming/cool-off', { username: MILO, endsInMs: 60 * MINUTE });
  await logIn(page, MILO);
  // Two of these were made due above. The limits notice needs no preparation, as this player has
  // not acknowledged it yet.
  const titles = ['You have tax-reportable winnings', 'You are within a Cool Off period', 'Set your limits'];
  for (const title of titles) await expect(heading(page, title)).toBeVisible();
  // By keyboard: the notice that came last lies on top.
  const notice = page.getByRole('dialog').locator('visible=true');
  // `left` is how many notices remain after this turn: 2, 1 and then 0. Waiting for that number
  // keeps the next turn from picking a notice that is just closing.
  for (let left = titles.length - 1; left >= 0; left -= 1) {
    const button = notice.last().getByRole('button').last();
    // One that has just come up takes no answer yet.
    await button.click({ trial: true });
    await button.focus();
    await page.keyboard.press('Escape');
    await expect(notice).toHaveCount(left);
  }
  for (const title of titles) await expect(heading(page, title)).toBeHidden();

  // Who closes the invitation to set limits has not said that they have read it.
  const player = sandbox.operator.world.playerByUsername(MILO)!;
  expect(player.limitsAcknowledgedAt).toBeNull();
  await logOut(page);
  // The notice was closed without an acknowledgement, so the next login brings it back, and this
  // time the button records the answer.
  await logIn(page, MILO);
  await press(page, 'I have read this');
  await expect.poll(() => player.limitsAcknowledgedAt, 'the acknowledgement').not.toBeNull();
});

/** Paused before that, the browser throws an error. */
const untilPlaying = (page: Page) =>
  expect.poll(() => page.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime)).toBeGreaterThan(0);

notices(
  'a player at risk sees the film to its end, and the next player on the device sees none',
  async ({ page, sandbox }) => {
    await logIn(page, 'ada@sandbox.test');
    // Declining logs the player out without settling anything: the next login asks again.
    await press(page, 'Not now, log me out');
    await logIn(page, 'ada@sandbox.test');
    await press(page, 'Watch Video');
    await untilPlaying(page);
    await press(page, 'Pause Video');
    // A paused film has not been seen to its end, so the way on stays hidden.
    await expect(seen(page, 'button', 'Continue using app')).toBeHidden();
    await press(page, 'Watch Video');
    // The film plays in real time, which takes longer than the usual wait for a button.
    await seen(page, 'button', 'Continue using app').click({ timeout: 40_000 });

    await logOut(page);
    await logIn(page);
    // One request for each of the three logins. Only when the last has gone out does a missing
    // film say something about the second player.
    await expect.poll(() => sandbox.operator.requests.list('/at-risk-user').length).toBe(3);
    await expect(page.getByTestId('rg-video-modal')).toBeHidden();
  },
);

// The browser throws an error without a text for the film that is broken off.
const brokenOff = testWith({ address: '/', expectedErrors: [/^$/] });
brokenOff('a film that stands still makes way for the one that came with the app', async ({ page, sandbox }) => {
  // The film's request is never answered, so playing begins without a picture moving.
  sandbox.operator.controls.add({ path: '/common\\/responsible-gaming-video.mp4$/', method: 'GET', hold: true });
  await logIn(page, 'ada@sandbox.test');
  await press(page, 'Watch Video');
  await expect(seen(page, 'button', 'Pause Video')).toBeVisible();
  // The button changes back by itself once the app gives up waiting. The next press must then play
  // a film although the rule still holds the first one.
  await expect(seen(page, 'button', 'Watch Video')).toBeVisible({ timeout: 40_000 });
  await press(page, 'Watch Video');
  await untilPlaying(page);
});

notices('the notice about the daily time limit can be closed and leads home', async ({ page, sandbox }) => {
  await logIn(page);
  await press(page, 'Account');
  // The session is ended from outside while the account menu is open, so the notice has to come up
  // over it.
  await endSession(sandbox, { name: 'time-limit-reached' });
  await expect(heading(page, 'Exceeded your daily time limit')).toBeVisible();
  await press(page, 'OK');
  await expect(heading(page, 'Exceeded your daily time limit')).toBeHidden();
  await expect(seen(page, 'button', 'Log In')).toBeVisible();
  // Compares the path alone and polls for it, as the way home may take a moment and leave a query
  // behind.
  await expect.poll(() => new URL(page.url()).pathname).toBe('/');
});
