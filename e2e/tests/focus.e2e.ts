/*
 * Works the app by keyboard and checks where the focus is: never on a covered page, inside an open
 * dialog, back on the opener after closing, and somewhere visible when the focused control goes
 * away. One helper records a fixed number of Tab stops, from which the tests filter those that
 * must not occur. The other counts the presses to a control and fails above a limit, so a longer
 * way there is noticed. All tests but the first set the size of the window.
 */
import type { Locator, Page } from '@playwright/test';
import { awaitPlaceBet, placeBetButton, placements, pressPrice, receipt, stakeField } from '../support/betslip';
import { heading, logIn, seen } from '../support/player';
import { navigate } from '../support/routes';
import { codeField, enterBirthdayAndPhone, enterCredentials, NEWCOMER } from '../support/signUp';
import { EVENTS, linesOf, priceButtonId } from '../support/sportsbook';
import { desktop, expect, phone, testWith } from '../support/test';

/** What Tab reaches in one round, each with whether a player could see it. */
async function tabRound(page: Page) {
  const reached = [];
  // Thirty presses are a fixed sample, not an exact round. A control may be met twice, which does
  // no harm, as the callers only look for stops of the wrong kind.
  for (let press = 0; press < 30; press += 1) {
    await page.keyboard.press('Tab');
    // The name serves the failure message: callers compare the filtered stops with an empty list,
    // so a wrong one shows up by its label. closest() includes the element itself, and a focus
    // that fell back to the body counts as outside the dialog.
    reached.push(
      await page.evaluate(() => ({
        name: document.activeElement?.ariaLabel ?? document.activeElement?.textContent,
        isCovered: Boolean(document.activeElement?.closest('[aria-hidden="true"]')),
        isInDialog: Boolean(document.activeElement?.closest('[role="dialog"]')),
      })),
    );
  }
  return reached;
}

testWith({ address: '/' })('Tab does not reach the page of a tab that was left', async ({ page }) => {
  await expect(page.getByTestId('home-screen')).toBeVisible();
  await page.getByTestId('tab-rewards').click();
  await expect(page).toHaveURL(/promos/);
  // One control that is there whatever the home page holds.
  await page.evaluate(() => {
    // If no covered heading exists, the call on null throws, and the test fails here instead of
    // passing because there was nothing covered to reach.
    const heading = document.querySelector('[aria-hidden="true"] [role="heading"]');
    heading!.after(Object.assign(document.createElement('button'), { textContent: 'Covered' }));
  });
  expect((await tabRound(page)).filter(({ isCovered }) => isCovered)).toEqual([]);
});

// The key goes into the name of the test and the value is the window, so both sizes run the same
// steps.
for (const [name, window] of Object.entries({ phone, desktop })) {
  testWith({ window, address: '/' })(
    `on a ${name} the focus stays in a sheet whose content changes, and returns to its opener`,
    async ({ page }) => {
      const opener = seen(page, 'button', /settings/i);
      const sheet = page.getByRole('dialog', { name: 'Settings' });
      await opener.press('Enter');
      await sheet.getByRole('button', { name: /Odds Format/ }).press('Enter');
      // The pressed button belongs to the content that was replaced, so the focus has to move to
      // the sheet itself rather than get lost.
      await expect(sheet).toBeFocused();
      expect((await tabRound(page)).filter(({ isInDialog }) => !isInDialog)).toEqual([]);
      await page.keyboard.press('Escape');
      await expect(sheet).toHaveCount(0);
      await expect(opener).toBeFocused();
    },
  );
}

testWith({ window: desktop, address: '/' })(
  'Escape closes one dialog at a time, also from inside a text box',
  async ({ page }) => {
    const opener = seen(page, 'button', 'Log In');
    const email = page.getByLabel('Email Address');
    await opener.press('Enter');
    await page.getByText('Need help logging in?').click();
    const help = page.getByRole('dialog', { name: 'Need help?' });
    await expect(help).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(help).toHaveCount(0);
    // The press is aimed at the field behind the help, so it also shows that the first Escape has
    // left the login dialog open.
    await email.press('Escape');
    await expect(email).toHaveCount(0);
    await expect(opener).toBeFocused();
  },
);

testWith({ window: desktop, address: '/inplay' })(
  'from a chosen price the next stop of Tab leads to its stake, and the one after it to the next price',
  async ({ page }) => {
    const { away } = linesOf(EVENTS.liveBasketball).moneyline;
    const way = page.getByRole('button', { name: 'Go to Betslip' });
    const price = page.getByTestId(priceButtonId(away)).locator('visible=true').first();
    await pressPrice(page, away);
    await expect(stakeField(page, /./)).toBeVisible();
    await price.press('Tab');
    await expect(way).toBeFocused();
    // The extra stop must work in both directions, leading back to the very price it came from.
    await way.press('Shift+Tab');
    await expect(price).toBeFocused();
    await price.press('Tab');
    await way.press('Tab');
    // Once Tab goes past it, the extra stop is gone. The focus is then on exactly one price
    // button, and the line after next makes sure that it is another one.
    await expect(way).toHaveCount(0);
    await expect(page.locator('button[data-outcome]:focus')).toHaveCount(1);
    await expect(price).not.toBeFocused();

    // Tab from the first price brings the extra stop back, which the Enter on the next line needs.
    await price.press('Tab');
    await way.press('Enter');
    await expect(stakeField(page, /./)).toBeFocused();
  },
);

testWith({ window: desktop, address: '/' })(
  'the focus stays where the pressed control was when that one goes away',
  async ({ page }) => {
    await logIn(page);
    // The login button disappears with the login. and() asks for one element that is both this
    // part of the header and the focused one, so a focus merely inside it would not do.
    await expect(page.getByTestId('global-header-right').and(page.locator(':focus'))).toBeVisible();

    await navigate({ page }, '/promos/promotions');
    await seen(page, 'button', /^Opt In: Bet \$10/).press('Enter');
    await expect(seen(page, 'button', /^Bet Now: Bet \$10/)).toBeFocused();

    await navigate({ page }, '/inplay');
    await pressPrice(page, linesOf(EVENTS.liveBasketball).moneyline.away);
    await stakeField(page, /./).fill('5');
    await awaitPlaceBet(page);
    await placeBetButton(page).press('Enter');
    const slip = page.getByRole('complementary', { name: 'Betslip' });
    await expect(receipt(page)).toBeVisible();
    await expect(slip.locator(':focus')).toBeVisible();
    const done = seen(page, 'button', 'Done');
    // A key does nothing either while the receipt is new.
    await done.click({ trial: true });
    // The trial click above only waits until the button can be pressed and does not press it. The
    // Enter here is the first real press.
    await done.press('Enter');
    await expect(receipt(page)).toHaveCount(0);
    // A search inside the slip finds only its descendants, so the slip itself is allowed as a
    // second possibility.
    await expect(slip.locator(':focus').or(slip.and(page.locator(':focus')))).toBeVisible();
  },
);

testWith({ window: desktop, address: '/' })(
  'a step that has no field begins with the focus on its title',
  async ({ page }) => {
    await enterCredentials(page);
    await enterBirthdayAndPhone(page);
    // No button follows the code: filling the field is enough to bring the next step.
    await codeField(page).fill(NEWCOMER.code);
    await expect(heading(page, /^Is this you/)).toBeFocused();
    await seen(page, 'button', "Yes, that's me").press('Enter');
    await expect(heading(page, /almost done!$/)).toBeFocused();
  },
);

// At 200 % a window of 1280 by 900 has room for half as many CSS pixels each way, which gives 640
// by 450.
testWith({ window: { width: 640, height: 450 }, address: '/inplay' })(
  'with text at 200 %, the keyboard gets from a price to its stake, which stays in sight',
  async ({ page }) => {
    const { away } = linesOf(EVENTS.liveBasketball).moneyline;
    await page.getByTestId(priceButtonId(away)).locator('visible=true').first().press('Enter');
    await expect(seen(page, 'button', 'Full Betslip')).toBeVisible();
    await page.keyboard.press('Tab');
    await expect(page.getByRole('button', { name: 'Go to Betslip' })).toBeFocused();
    await page.keyboard.press('Enter');
    await expect(stakeField(page, /./)).toBeFocused();
    await page.keyboard.type('7');
    await expect(stakeField(page, /./)).toHaveValue(/7/);
    // A ratio of 1 asks for the whole field to be in view, not just an edge of it.
    await expect(stakeField(page, /./)).toBeInViewport({ ratio: 1 });
  },
);

/** Presses Tab until the control has the focus, and says how often that was. */
async function tabTo(page: Page, control: Locator, most: number): Promise<number> {
  // The limit is inclusive: with 1, the control has to be the very next stop. The focus is looked
  // at only after a press, so a control that has it from the start does not count. Going over the
  // limit throws, which lets callers ignore the returned number.
  for (let presses = 1; presses <= most; presses += 1) {
    await page.keyboard.press('Tab');
    if (await control.evaluate((element) => element === document.activeElement)) return presses;
  }
  throw new Error(`More than ${most} presses of Tab`);
}

testWith({ window: desktop, address: '/' })(
  'by keyboard alone a bet is placed in a handful of presses',
  async ({ page, sandbox }) => {
    await logIn(page);
    // The login leaves the focus in the header. After a reload Tab begins at the top of the
    // document, where the skip link has to be the first stop.
    await page.reload();
    await expect(page.locator('button[data-outcome]').first()).toBeVisible();
    await tabTo(page, seen(page, 'button', 'Skip to Content'), 1);
    await expect(seen(page, 'button', 'Skip to Content')).toBeInViewport({ ratio: 1 });
    await page.keyboard.press('Enter');
    // Prices inside a toolbar are left out, so the target is the first visible one in the main
    // part that stands outside of any toolbar.
    const price = page
      .locator('[role=main] button[data-outcome]:not([role=toolbar] *)')
      .locator('visible=true')
      .first();
    // Past the quick links, the promotions and the page's sections, each of them one stop.
    await tabTo(page, price, 8);
    await page.keyboard.press('Enter');
    const stake = stakeField(page, /./);
    await expect(stake).toBeVisible();
    await tabTo(page, page.getByRole('button', { name: 'Go to Betslip' }), 1);
    await page.keyboard.press('Enter');
    await expect(stake).toBeFocused();
    await page.keyboard.type('5');
    await awaitPlaceBet(page);
    await tabTo(page, placeBetButton(page), 8);
    await page.keyboard.press('Enter');
    await expect(receipt(page)).toBeVisible();
    // The receipt alone would not tell one bet from two, so the placements that reached the
    // sandbox are counted.
    expect(placements(sandbox)).toHaveLength(1);
  },
);

testWith({ window: desktop, address: '/inplay' })(
  'a second link skips to the betslip, and a row of tabs is one stop with arrow keys inside',
  async ({ page }) => {
    const tab = (name: string) => page.getByRole('menuitem', { name }).locator('visible=true').first();
    await tab('Baseball').press('Enter');
    // From here on the keys move the focus but open nothing. Baseball stays the open tab while the
    // focus visits Tennis and All Live, which is why Shift+Tab returns to Baseball and not to the
    // tab focused last.
    await tab('Basketball').focus();
    await page.keyboard.press('ArrowRight');
    await expect(tab('Baseball')).toBeFocused();
    await page.keyboard.press('End');
    await expect(tab('Tennis')).toBeFocused();
    // Tennis is the last tab, as End has shown, so ArrowRight goes round to All Live.
    await page.keyboard.press('ArrowRight');
    await expect(tab('All Live')).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(seen(page, 'button', 'Refresh')).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await expect(tab('Baseball'), 'the open tab').toBeFocused();

    await page.reload();
    await expect(tab('All Live')).toBeVisible();
    await tabTo(page, seen(page, 'button', 'Skip to Betslip'), 2);
    await page.keyboard.press('Enter');
    await expect(page.getByRole('complementary', { name: 'Betslip' }).locator(':focus')).toBeVisible();
  },
);
