import { expect, type Page } from '@playwright/test';
import { balance, dollars, heading, seen } from './player';
import type { Visit } from './test';

const press = (page: Page, name: string) => seen(page, 'button', name).click();

/** From the header of any page into the account, entry by entry. */
export async function openMyAccount(page: Page, ...entries: string[]): Promise<void> {
  // The avatar lies under the account's "Close": a press right after that one is taken for its second tap.
  await page.waitForTimeout(400);
  await press(page, 'Account');
  await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  for (const entry of entries) await press(page, entry);
}

/** A change leads back to the menu's first level. */
export async function closeMenu(page: Page): Promise<void> {
  await expect(heading(page, 'MY ACCOUNT')).toBeVisible();
  await press(page, 'Close');
}

export async function limitDailyDeposits(page: Page, amount: number): Promise<void> {
  await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
  await page.getByLabel('Daily deposit limit').fill(String(amount));
  await press(page, 'Review Changes');
  await press(page, 'Confirm');
  await expect(page.getByText('Your gaming limits are saved').locator('visible=true')).toBeVisible();
  await closeMenu(page);
}

export async function coolOff(page: Page, days: number): Promise<void> {
  await openMyAccount(page, 'Responsible Gaming', 'Cool Off');
  await page.getByLabel('Days').fill(String(days));
  await press(page, 'Continue');
  await press(page, 'Confirm');
  await expect(page.getByText('You are currently within a Cool Off period.').locator('visible=true')).toBeVisible();
  await press(page, 'OK');
  await closeMenu(page);
}

/** From the first page of the self-exclusion to the press that asks for it. */
export async function confirmExclusion(page: Page, period: string): Promise<void> {
  // The operator's own exclusion: a state may have another.
  await seen(page, 'button', /^Self-Exclude from (?!State)/).click();
  await press(page, 'I agree');
  await page.getByRole('radio', { name: period }).click();
  await press(page, 'Continue');
  await press(page, 'Confirm');
}

/** The same, up to the code that it is confirmed with. */
export async function askForExclusion(page: Page, period: string): Promise<void> {
  await confirmExclusion(page, period);
  await expect(page.getByTestId('mfa-code-input').locator('visible=true').first()).toBeVisible();
}

export async function logOut(page: Page): Promise<void> {
  await openMyAccount(page, 'Log Out');
  await press(page, 'Close logout confirmation');
  await expect(seen(page, 'button', /^(Log|Sign) In$/)).toBeVisible();
}

/** To the player's account in another state, which is opened where they have none. */
export async function moveTo(page: Page, state: string, isNewThere = false): Promise<void> {
  await openMyAccount(page, 'Preferences', 'Location', state);
  if (isNewThere) await press(page, 'Continue');
  await press(page, isNewThere ? 'Agree and Open Account' : `Switch to ${state}`);
  await expect(page.getByTestId('csa-modal')).toBeHidden();
}

/** The tabs of the transaction history, with the ledger's references of what they list. */
const HISTORY = { Wallet: /^(?!bet:|round:)/, Sports: /^bet:/, Casino: /^round:/ };

const inOrder = (amounts: number[]) => amounts.filter(Boolean).sort((one, other) => one - other);

/** The header, each row of the account's history and the ledger tell of the same cash, to the cent. */
export async function expectCash({ page, sandbox }: Visit, username: string, cents: number): Promise<void> {
  const { world } = sandbox.operator;
  const account = world.accountByUsername(username)!;
  await expect.poll(() => world.ledger.balanceCents(account).cash, 'the cash in the ledger').toBe(cents);
  await balance(page, dollars(cents));

  await openMyAccount(page, 'Account Details', 'Transaction History');
  for (const [tab, references] of Object.entries(HISTORY)) {
    const entries = world.ledger.entries(account).filter(({ reference }) => references.test(reference));
    const moved = inOrder(entries.map(({ cents: { cash = 0 } }) => cash));
    if (moved.length === 0) continue;
    await seen(page, 'menuitem', tab).click();
    const rows = page.getByTestId('transaction-list').locator('[data-list-item]');
    const shown = async () =>
      inOrder(
        (await rows.allTextContents()).map((text) =>
          Math.round(Number(text.replace(/^.*?([+-]?)\$([\d,.]+)$/s, '$1$2').replace(',', '')) * 100),
        ),
      );
    await expect.poll(shown, `the amounts under "${tab}"`).toEqual(moved);
  }
  await press(page, 'Close');
}
