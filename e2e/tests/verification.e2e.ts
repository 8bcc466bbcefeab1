import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { mayPlay } from '../../sandbox/world/mayPlay';
import { heading, logIn, seen } from '../support/player';
import { endSession, steer } from '../support/steer';
import { expect, testWith, type Setup } from '../support/test';

const NICK = 'nick@sandbox.test';
const KATE = 'kate@sandbox.test';

const at = (setup: Setup = {}) => testWith({ address: '/', ...setup });
const test = at();

const SSN = 'Social Security Number';

/** Logged in, and on the screen that verification begins with. */
async function enter(page: Page, sandbox: Sandbox, username: string): Promise<void> {
  await logIn(page, username);
  await page.goto(`${sandbox.origin}/verification/check`);
}

const calls = (sandbox: Sandbox, path: string) => sandbox.operator.requests.list(`/kyc/api/v3/player${path}`);

/** Taps the right answer to a question, which the operator alone knows. */
async function answer(page: Page, sandbox: Sandbox, username: string, number: number, clicks = 1): Promise<void> {
  await expect(page.getByText(`Question ${number} of 3`)).toBeVisible();
  const quiz = sandbox.operator.world.playerByUsername(username)!.identity!.quiz!;
  const { id, answers } = quiz.questions[number - 1]!;
  const right = answers.find((one) => one.id === quiz.solution[id])!;
  // Faster than a person can read, a tap is taken for the second of two.
  await page.waitForTimeout(400);
  await seen(page, 'button', right.text).click({ clickCount: clicks });
}

test('a new player proves who they are by number and questions, and may then bet', async ({ page, sandbox }) => {
  const { world } = sandbox.operator;
  await enter(page, sandbox, NICK);
  await page.getByLabel(SSN).fill('123-45-678');
  await seen(page, 'button', 'Confirm Identity').click();
  await expect(page.getByText('Enter all 9 digits of your number')).toBeVisible();
  await page.getByLabel(SSN).fill('123-45-6789');
  await seen(page, 'button', 'Confirm Identity').click();

  await seen(page, 'button', 'Get Started').click();
  await answer(page, sandbox, NICK, 1);
  await expect(page.getByText('Question 2 of 3')).toBeVisible();
  await seen(page, 'button', 'Go back').click();
  for (const number of [1, 2, 3]) await answer(page, sandbox, NICK, number, 2);

  await expect(heading(page, "You're verified!")).toBeVisible();
  expect(calls(sandbox, '/provide/kba')).toHaveLength(1);
  expect(mayPlay(world, [...world.sessions.values()].at(-1)!)).not.toMatchObject({ reason: 'identity-not-verified' });
  await seen(page, 'button', 'Start Betting').click();
  await expect(page).toHaveURL(`${sandbox.origin}/`);
  await expect(page.getByLabel('Needs attention').locator('visible=true')).toBeHidden();
});
