/*
 * Checks which welcome offer a new player is shown, may change or choose, and in the end receives.
 * An offer comes from a link, a typed code, a choice or the default, and the banner in the
 * registration form shows the one in force. Rules in `controls` delay or fail the answers behind
 * it, and are added before the step that asks for them. The later tests also follow the claim made
 * after the terms are confirmed, and the way the browser's back treats an open sheet.
 */
import { desktop, expect, test, testWith } from '../support/test';
import { heading, seen } from '../support/player';
import { codeField, enterBirthdayAndPhone, goOn, goToTerms, NEWCOMER } from '../support/signUp';
import { setFlag } from '../support/steer';
import type { Page } from '@playwright/test';

const banner = (page: Page) => seen(page, 'button', 'View welcome offer details');
const dialog = (page: Page) => page.getByRole('dialog');

test('a code from a link is checked once and shows what it promises', async ({ page, sandbox, open }) => {
  await open('/registration?entry=header&bc=BOOST25');
  await expect(banner(page)).toContainText('PROMO CLAIMED: BOOST25');
  await expect(banner(page)).toContainText('Five 25% Profit Boosts');

  // The whole list is compared, so a second check of the same code would fail the test as surely
  // as a wrong body.
  const checks = sandbox.operator.requests.list('/validate');
  expect(checks.map(({ body }) => JSON.parse(body))).toEqual([{ origin: 'registration', product: 'sportsbook' }]);

  await banner(page).click();
  await expect(dialog(page)).toContainText('Boost a bet');
  await expect(dialog(page).frameLocator('iframe').getByText('Up to $50 of each stake is boosted.')).toBeVisible();
});

test('late flags and a slow answer cost nobody the default offer', async ({ page, sandbox, open }) => {
  await setFlag(sandbox, 'ff_registrationUnavailable', true, 'nj');
  // The two delays add up to four seconds if one request waits for the other. The longer timeout
  // on the banner leaves room for that.
  sandbox.operator.controls.add({ path: '/flags', delayMs: 1000 });
  sandbox.operator.controls.add({ path: '/default-code/', delayMs: 3000 });
  await open('/registration');
  await expect(banner(page)).toContainText('PROMO CLAIMED: WELCOME50', { timeout: 15_000 });
});

test('a useless code is named after the default offer is there', async ({ page, open }) => {
  await open('/registration?bc=NOPE');
  // The message says that the default has been applied, so the dialog may not appear before that
  // is true. The banner behind it confirms it once the dialog is closed.
  await expect(dialog(page)).toContainText(
    'the promotion NOPE is no longer available, but we have applied our default promotion.',
  );
  await dialog(page).getByRole('button', { name: 'Continue Registering' }).click();
  await expect(banner(page)).toContainText('WELCOME50');
});

test('a new code takes the old offer’s place whole, and keeps what was typed', async ({ page, open }) => {
  await open('/registration?bc=BOOST25');
  await expect(banner(page)).toContainText('Five 25% Profit Boosts');
  await page.getByLabel('Email address').fill('ann@sandbox.test');

  await banner(page).click();
  await dialog(page).getByRole('button', { name: 'Change Promo Code' }).click();
  const field = dialog(page).getByLabel('Enter promo code');
  // A refused code leaves the dialog and its field open, so the next one is typed into the same
  // place. The first is sent with Enter and the second with the button, which covers both ways.
  await field.fill('KICKOFF25');
  await field.press('Enter');
  await expect(dialog(page)).toContainText('Invalid promo code: KICKOFF25');
  // It is good, but no editor has described it.
  await field.fill('FRIENDS10');
  await dialog(page).getByRole('button', { name: 'Apply' }).click();

  await expect(banner(page)).toContainText('PROMO CLAIMED: FRIENDS10');
  // A code without a description falls back to a general title. Keeping the old offer's text
  // beside the new code would promise the wrong thing, hence the check that follows.
  await expect(banner(page)).toContainText('New Customers: Welcome Offer');
  await expect(page.getByText('Profit Boosts')).toHaveCount(0);
  await expect(page.getByLabel('Email address')).toHaveValue('ann@sandbox.test');
});

testWith({ window: desktop, expectedErrors: [/net::ERR_.*claim/] })(
  'new players choose among the offers of their state, and get the one they chose',
  async ({ page, sandbox, open }) => {
    await setFlag(sandbox, 'ff_registrationOfferChoice', true);
    await open('/registration');
    await expect(heading(page, 'Choose your welcome offer')).toBeVisible();
    // An array compares the number and the order of the headings as well as their text, so an
    // extra or misplaced offer fails.
    await expect(page.getByRole('heading', { level: 2 })).toHaveText([
      '$50 in Bonus Bets',
      'Five 25% Profit Boosts',
      '2,000 Reward Credits',
    ]);

    await seen(page, 'button', 'More Info: $50 in Bonus Bets').click();
    await expect(dialog(page)).toContainText('Five Bonus Bets of $10 each');
    await dialog(page).getByRole('button', { name: 'Got It' }).click();

    await seen(page, 'button', 'Choose 2,000 Reward Credits').click();
    await expect(page).toHaveURL(/\/registration\/credentials/);
    await expect(banner(page)).toContainText('PROMO CLAIMED: CREDITS20');

    await page.getByLabel('Email address').fill(NEWCOMER.email);
    await page.getByLabel('Password', { exact: true }).fill(NEWCOMER.password);
    await goOn(page);
    await enterBirthdayAndPhone(page);
    await codeField(page).fill(NEWCOMER.code);
    await seen(page, 'button', "Yes, that's me").click();
    const { controls, world } = sandbox.operator;
    // The claim is carried out late, and the page doesn't get its answer in time. Added before
    // Confirm, the press that leads to the claim.
    controls.add({ path: '/claim', late: true, delayMs: 3000 });
    await seen(page, 'button', 'Confirm').click();
    // Gives nothing while the account or its claim doesn't exist yet, so it can be polled from the
    // moment of the press until the late claim has gone through.
    const claimed = () => {
      const account = world.accountByUsername(NEWCOMER.email);
      return account && world.bonuses.welcomeClaimOf(account)?.code;
    };
    await expect.poll(claimed).toBe('CREDITS20');
    // The offer stands above the buttons, and pushes neither out of the dialog.
    await expect(seen(page, 'button', 'Start Betting')).toBeInViewport({ ratio: 1 });
    // The answer to the claim was lost, and the offer is theirs all the same.
    await expect(page.getByText("Your welcome bonus wasn't applied")).toHaveCount(0);
  },
);

testWith({ address: '/', movesTime: true, expectedErrors: [/status of 500/] })(
  'an offer that can’t be claimed is promised to nobody, and told to who has left',
  async ({ page, sandbox, advance }) => {
    await goToTerms(page);
    // Has no `times`, so repeated claims fail too and the offer can't be rescued by a second
    // attempt.
    sandbox.operator.controls.add({ path: '/claim', status: 500 });
    await seen(page, 'button', 'Confirm').click();
    // After five seconds the outcome is still open: the page says that it is finding out, and
    // shows no promise of the bets.
    await advance(5000);
    await expect(heading(page, "You're verified!")).toBeVisible();
    await expect(page.getByText('finding out whether you get your welcome offer')).toBeVisible();
    await expect(page.getByText('Five $10 bets, on us').locator('visible=true')).toHaveCount(0);
    await seen(page, 'button', 'Start Betting').click();
    await expect(seen(page, 'button', /^Deposit, balance/)).toBeVisible();
    // Enough time for the app to give up on the claim. The player is on the home page by now, so
    // the news has to find them outside the registration.
    await advance(100_000);
    await expect(dialog(page)).toContainText('Your welcome bonus wasn’t applied');
  },
);

testWith({ expectedErrors: [/503/] })(
  'whoever finds no offers to choose from goes on with the default one',
  async ({ page, sandbox, open }) => {
    await setFlag(sandbox, 'ff_registrationOfferChoice', true);
    // Stays in force for the whole test, so the default offer in the banner must arrive although
    // these checks keep failing.
    sandbox.operator.controls.add({ path: '/validate', status: 503 });
    await open('/registration');
    await dialog(page).getByRole('button', { name: 'Continue Registering' }).click();
    await expect(page).toHaveURL(/\/registration\/credentials/);
    await expect(banner(page)).toContainText('WELCOME50');
  },
);

testWith({ expectedErrors: [/503/] })(
  'a friend’s referral that could not be checked is checked again, and counts',
  async ({ page, sandbox, open }) => {
    // Fails one request only, so that the press on Try Again gets a real answer. The referral must
    // have been remembered in between.
    sandbox.operator.controls.add({ path: '/referrer/code', status: 503, times: 1 });
    await open('/registration?ar=RAF-VERA2026');
    await dialog(page).getByRole('button', { name: 'Try Again' }).click();
    await expect(page.getByText('Your friend referred you!')).toBeVisible();
  },
);

test('the browser’s back closes a sheet first, and leads out of registration after that', async ({ page, open }) => {
  await open('/promos');
  await seen(page, 'button', 'Join').click();
  await banner(page).click();
  // With the focus it also has the way back.
  await expect(dialog(page)).toBeFocused();
  // The first step back is used up by the sheet: it closes, and the address of the form stays.
  await page.goBack();
  await expect(dialog(page)).toBeHidden();
  await expect(page).toHaveURL(/\/registration\/credentials/);

  // One that a press has closed costs no further step.
  await banner(page).click();
  await dialog(page).getByRole('button', { name: 'Got It' }).click();
  await expect(dialog(page)).toBeHidden();
  // A single step has to reach the promotions. An entry left in the history by the sheet that was
  // closed with the button would keep the player on the form.
  await page.goBack();
  await expect(page).toHaveURL(/\/promos$/);
});
