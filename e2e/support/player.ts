import { expect, type Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';

export const VERA = 'vera@sandbox.test';
export const LISA = 'lisa@sandbox.test';
/** Every player of the sandbox has it. */
export const PASSWORD = 'Sandbox1!';

/** A page that lies under another one stays in the document: only what is seen counts. */
export const seen = (page: Page, role: Parameters<Page['getByRole']>[0], name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).locator('visible=true').first();

/** Unlike `seen`, it fails where two are visible, as when a page was opened twice. */
export const heading = (page: Page, name: string | RegExp) =>
  page.getByRole('heading', { name, exact: true }).locator('visible=true');

/** Fills in the login form and sends it. */
export async function submitLogin(page: Page, username = VERA, password = PASSWORD): Promise<void> {
  await page.getByLabel('Email Address').locator('visible=true').fill(username);
  await page.getByLabel('Password', { exact: true }).locator('visible=true').fill(password);
  await page.getByRole('button', { name: 'Log In', exact: true }).locator('visible=true').last().click();
}

/** From the header of any page to that page again, logged in. */
export async function logIn(page: Page, username = VERA): Promise<void> {
  // Brockfield's header says "Sign In".
  await seen(page, 'button', /^(Log|Sign) In$/).click();
  await submitLogin(page, username);
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  // The header knows of it before the login has closed.
  await expect(page).not.toHaveURL(/\/login/);
}

/** Players have an account at home. This opens another one, with as much money in it. */
export function openAccount({ operator: { world } }: Sandbox, universe: string, username = VERA): void {
  world.openAccount(world.playerByUsername(username)!, universe);
}

/** "$1,234.50" */
export const dollars = (cents: number) => `$${(cents / 100).toLocaleString('en-US', { minimumFractionDigits: 2 })}`;

/** The header's balance, which is also the way to a deposit. */
export const balance = (page: Page, amount: string) =>
  expect(seen(page, 'button', `Deposit, balance ${amount}`)).toBeVisible();

/** Posts the adjustment that brings a player's cash to this amount; an open app hears of it by push. */
export function setCash({ operator: { world } }: Sandbox, cents: number, username = VERA): void {
  const account = world.accountByUsername(username);
  if (!account) throw new Error(`There is no player ${username}`);
  world.ledger.adjustCash(account, cents - world.ledger.balanceCents(account).cash);
}
