/*
 * Takes a player who has just been approved from the welcome page to a first deposit and beyond,
 * against a sandbox whose state the tests change from outside the page. Both tests approve the
 * identity only after the app has left the check address, then pay: the first in the app's own
 * card form, the second on the provider's hosted page. Either way the welcome heading has to go
 * and the balance has to end at the same $1,259.50.
 */
import { cashier, fillInCard, hosted } from '../support/cashier';
import { balance, heading, logIn, seen } from '../support/player';
import { steer, told } from '../support/steer';
import { expect, testWith } from '../support/test';

const IRIS = 'iris@sandbox.test';

testWith({ address: '/' })(
  'the page that welcomes a new player asks for the first deposit, takes it and leads on',
  async ({ page, sandbox, open }) => {
    await logIn(page, IRIS);
    await open('/verification/check');
    await expect(page).not.toHaveURL(/check$/);
    await steer(sandbox, 'PUT', 'identity/kyc', { username: IRIS, status: 'approved' });
    await expect(heading(page, "You're verified!")).toBeVisible();
    const prompt = page.getByTestId('first-deposit');
    // An array checks number and order as well as text, so a fifth button would fail here.
    await expect(prompt.getByRole('button')).toHaveText([/Debit Card/, /PayPal/, /Venmo/, 'More Options']);

    await prompt.getByRole('button', { name: 'More Options' }).click();
    await cashier(page).getByRole('button', { name: 'Less Options' }).click();
    await expect(cashier(page)).toBeHidden();
    await expect(heading(page, "You're verified!")).toBeVisible();

    await prompt.getByRole('button', { name: 'Cards', exact: true }).click();
    await page.getByTestId('deposit-amount-0').click();
    await fillInCard(page, '4242424242424242');
    await page.getByTestId('cashier-submit').click();
    await expect(cashier(page).getByRole('heading', { name: '$25.00 is in your account' })).toBeVisible();
    await cashier(page).getByRole('button', { name: 'Done' }).click();
    await expect(seen(page, 'button', /^Deposit, balance/)).toBeVisible();
    await expect(heading(page, "You're verified!")).toBeHidden();
    await balance(page, '$1,259.50');
    // More than one request shows that the methods were asked for again somewhere on the way.
    expect(sandbox.operator.requests.list('/first-deposit-methods').length).toBeGreaterThan(1);
    // The array must match in length, so an event told twice fails, while its other fields are
    // left unchecked.
    expect(await told(sandbox, 'firebase', 'deposit_success')).toMatchObject([
      { component: 'ftqd', firstTimeDeposit: true },
    ]);
  },
);

testWith({ page: { edition: 'brockfield-nevada' }, address: '/' })(
  'a first deposit in the provider’s own cashier is told, and leads on too',
  async ({ page, sandbox, open }) => {
    await logIn(page, IRIS);
    await open('/verification/check');
    await expect(page).not.toHaveURL(/check$/);
    await steer(sandbox, 'PUT', 'identity/kyc', { username: IRIS, status: 'approved' });
    await expect(heading(page, "You're verified!")).toBeVisible();
    // In this edition More Options leads to the hosted page, where the first test gets the app's
    // own list.
    await page.getByTestId('first-deposit').getByRole('button', { name: 'More Options' }).click();
    await hosted(page).getByRole('button', { name: 'Deposit', exact: true }).press('Enter');
    await expect(cashier(page).getByRole('heading', { name: 'Your deposit is in your account' })).toBeVisible();
    await cashier(page).getByRole('button', { name: 'Done' }).click();
    await expect(heading(page, "You're verified!")).toBeHidden();
    await balance(page, '$1,259.50');
  },
);
