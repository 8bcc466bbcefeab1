/*
 * Checks the conditions that stand between a player and a bet or deposit: a confirmed identity, no
 * running cool-off and a known status. Each test logs in a player who meets such a gate, reads
 * what the page offers, then changes the player's state in the sandbox and expects the way to open
 * without a reload. Requests can also be held back there, which keeps the app in the state of not
 * knowing for as long as a test needs. A hold has to be in place before the request it is meant to
 * catch.
 */
import type { Page } from '@playwright/test';
import { placeBetButton, placements, pressKeys, pressPrice } from '../support/betslip';
import { cashier } from '../support/cashier';
import { heading, logIn, seen, VERA } from '../support/player';
import { EVENTS, linesOf } from '../support/sportsbook';
import { steer } from '../support/steer';
import { expect, testWith } from '../support/test';

const test = testWith({ address: '/', movesTime: true });
const IRIS = 'iris@sandbox.test';
const CALEB = 'caleb@sandbox.test';
const { spread } = linesOf(EVENTS.liveBasketball);

const text = (page: Page, words: string) => page.getByText(words, { exact: true }).locator('visible=true').first();

test('who has to confirm their identity is led there, and can bet as soon as it is decided', async ({
  page,
  sandbox,
}) => {
  await logIn(page, IRIS);
  await pressPrice(page, spread.away);
  await pressKeys(page, '5');
  await seen(page, 'button', 'Confirm Identity').click();
  // Any page under `/verification/` counts except the one that begins with `check`, where the
  // player would only be waiting.
  await expect(page).toHaveURL(/\/verification\/(?!check)/);
  await page.goBack();
  // The decision comes after the player has gone back, so the app has to notice it away from the
  // verification pages.
  await steer(sandbox, 'PUT', 'identity/kyc', { username: IRIS, status: 'approved' });
  await expect(heading(page, "You're verified!")).toBeVisible();
  await page.getByTestId('verification-success-done').click();
  await expect(placeBetButton(page)).toBeEnabled();
  expect(placements(sandbox)).toEqual([]);
});

test('a deposit leads there too before any form, and opens as soon as it is decided', async ({ page, sandbox }) => {
  await logIn(page, IRIS);
  const deposit = seen(page, 'button', /^Deposit, balance/);
  await deposit.click();
  await expect(heading(page, 'Confirm your identity first')).toBeVisible();
  await seen(page, 'button', 'Confirm Identity').click();
  await expect(page).toHaveURL(/\/verification\/(?!check)/);
  await page.goBack();
  await steer(sandbox, 'PUT', 'identity/kyc', { username: IRIS, status: 'approved' });
  await page.getByTestId('verification-success-done').click();
  // The same button that led to the identity check before now opens the deposit form.
  await deposit.click();
  await expect(heading(page, 'Deposit Funds')).toBeVisible();
});

testWith({ address: '/', expectedErrors: [/status of 403/] })(
  'a deposit refused for want of it leads there too, though the app took the player for verified',
  async ({ page, sandbox }) => {
    await logIn(page);
    await seen(page, 'button', /^Deposit, balance/).click();
    await page.getByLabel('CVV', { exact: true }).fill('123');
    await page.getByLabel('Other Amount').fill('25');
    // The status changes in the sandbox after the app has loaded the player as verified, so the
    // app learns of it only through the refusal of the deposit.
    sandbox.operator.world.playerByUsername(VERA)!.identity = { kycStatus: 'awaiting-docs' };
    // With the status request held, the app has nothing newer than its old belief and must wait at
    // `/verification/check`. Released, the answer `awaiting-docs` leads on to the upload of
    // documents.
    const silent = sandbox.operator.controls.add({ path: '/player/kyc', hold: true });
    await page.getByTestId('cashier-submit').click();
    await expect(heading(page, 'Confirm your identity first')).toBeVisible();
    await seen(page, 'button', 'Confirm Identity').click();
    await expect(heading(page, 'Confirm your identity first')).toBeHidden();
    await expect(cashier(page)).toBeHidden();
    // What the app took them for is no answer.
    await expect(page).toHaveURL(/\/verification\/check/);
    sandbox.operator.controls.remove(silent);
    await expect(page).toHaveURL(/\/verification\/doc-upload/);
  },
);

test('a cool-off closes the betslip, and its end opens it again', async ({ page, sandbox, advance }) => {
  await logIn(page, CALEB);
  await seen(page, 'button', 'OK').click();
  await pressPrice(page, spread.away);
  await pressKeys(page, '5');
  await expect(text(page, 'Your account is in a cool off period.')).toBeVisible();
  // The end is 30 seconds ahead, within the first of the two minutes that are let pass below.
  await steer(sandbox, 'PUT', 'responsible-gaming/cool-off', { username: CALEB, endsInMs: 30_000 });
  await advance(60_000);
  await advance(60_000);
  await expect(placeBetButton(page)).toBeEnabled();
});

test('nobody bets before their status is known, and the button says why', async ({ page, sandbox }) => {
  // Held before the login, which could otherwise bring the status before the slip is looked at.
  const hold = sandbox.operator.controls.add({ path: '/kyc/api/v3/player/kyc', hold: true });
  await logIn(page);
  await pressPrice(page, spread.away);
  await pressKeys(page, '5');
  await expect(placeBetButton(page)).toContainText("We're checking your account...");
  // A selection and a stake are already there, so the unknown status is what keeps the button
  // shut. Once it is released, the button opens without another key.
  await expect(placeBetButton(page)).toBeDisabled();
  sandbox.operator.controls.remove(hold);
  await expect(placeBetButton(page)).toBeEnabled();
});
