/*
 * Edits a quick pick in its sheet and follows the change from the pressed price to the new odds
 * and the betslip. `openEditor` opens the first pick on the page and hands back locators, which
 * look their elements up anew at each use and so stay valid while the sheet changes. The tests
 * keep the odds first offered as their reference: a reset and a closed sheet must both lead back
 * to them. Rules in the sandbox hold or fail single requests to make the states in between
 * visible.
 */
import type { Page } from '@playwright/test';
import { heading } from '../support/player';
import { EVENTS, linesOf, priceButtonId } from '../support/sportsbook';
import { told } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

// The hub's first pick is on this match: the home team to win, the over, and a player's touchdown.
const { spread, moneyline, total } = linesOf(EVENTS.showcase);

async function openEditor(page: Page) {
  const edit = page.getByRole('button', { name: /^Edit/ }).first();
  // Apart from the click, whose time limit would otherwise have to cover the app's start too.
  await expect(edit).toBeVisible();
  await edit.click();
  const sheet = page.getByTestId('edit-quick-pick');
  return {
    sheet,
    odds: sheet.getByTestId('edit-quick-pick-price'),
    // Counts from 0 in the order of the sheet. `leg(0)` is the home team's win in the pick on the
    // showcase match.
    leg: (index: number) => sheet.getByRole('button', { name: /^Edit / }).nth(index),
    price: (selectionId: string) => sheet.getByTestId(priceButtonId(selectionId)),
    button: (name: string) => sheet.getByRole('button', { name, exact: true }),
  };
}

testWith({ address: '/quickpickshub', window: desktop })(
  'a changed leg is priced, shows its new odds, and goes into the betslip in place of the old one',
  async ({ page, sandbox }) => {
    const { controls, requests } = sandbox.operator;
    const { sheet, odds, leg, price, button } = await openEditor(page);
    const offered = await odds.innerText();

    await leg(0).click();
    await expect(price(moneyline.home)).toHaveAttribute('aria-pressed', 'true');
    await price(total.over).click();
    await expect(price(moneyline.home), 'the over is another leg').toHaveAttribute('aria-pressed', 'true');
    // The second leg already holds the over of this total, so taking the under for the first
    // contradicts it.
    await price(total.under).click();
    await expect(sheet.getByText("can't be combined")).toBeVisible();
    await expect(button('Apply')).toBeDisabled();

    // Holding the answer keeps the sheet in its waiting state long enough to be checked; removing
    // the rule lets the answer through.
    const held = controls.add({ path: '/v2/bets/details', hold: true });
    await price(spread.away).click();
    await expect(sheet.getByText('Getting the new odds')).toBeVisible();
    await expect(button('Apply')).toBeDisabled();
    controls.remove(held);
    // Waits for the new odds before they are read. Reading at once could still return the old
    // text.
    await expect(odds).not.toHaveText(offered);
    const changed = await odds.innerText();
    const sent = JSON.parse(requests.list('/v2/bets/details').at(-1)!.body);
    // The changed leg comes first, in the old one's place. The empty object matches whatever the
    // third leg holds, but the list must have three entries.
    expect(sent.legs).toMatchObject([
      { selectionId: spread.away, line: 3.5 },
      { selectionId: total.over, line: 47.5 },
      {},
    ]);

    await button('Apply').click();
    await expect(leg(0)).toContainText('+3.5');
    await expect(odds).toHaveText(changed);
    await button('Reset').click();
    await expect(odds).toHaveText(offered);

    // The reset dropped the change, so it is made once more before the pick is added.
    await leg(0).click();
    await price(spread.away).click();
    await button('Apply').click();
    await button('Add to Betslip').click();
    await expect(sheet).toBeHidden();
    const added = async () => JSON.stringify(await told(sandbox, 'fullstory', 'add_to_betslip'));
    // The report arrives some time after the click. Waiting for the new selection first gives the
    // check below its meaning, as an empty list would lack the old one too.
    await expect.poll(added).toContain(spread.away);
    expect(await added()).not.toContain(moneyline.home);
  },
);

testWith({ address: '/quickpickshub', expectedErrors: [/(status of|HTTP) 400/] })(
  'markets and odds that fail can be tried again, and closing drops the edit',
  async ({ page, sandbox }) => {
    const { controls } = sandbox.operator;
    const { sheet, odds, leg, price, button } = await openEditor(page);
    const offered = await odds.innerText();
    // `times: 1` fails a single request, so "Try Again" gets a proper answer.
    controls.add({ path: '/market-groups/', status: 400, times: 1 });
    await leg(0).click();
    await expect(heading(page, 'Something Went Wrong')).toBeVisible();
    await button('Try Again').click();

    controls.add({ path: '/v2/bets/details', status: 400, times: 1 });
    await price(moneyline.away).click();
    await expect(sheet.getByText("We couldn't get odds for this change.")).toBeVisible();
    await button('Try Again').click();
    await button('Apply').click();
    await expect(odds).not.toHaveText(offered);

    // The change was applied but not added to the betslip, so closing discards it and the reopened
    // sheet shows the first odds.
    await button('Close').click();
    await expect(sheet).toBeHidden();
    await openEditor(page);
    await expect(odds).toHaveText(offered);
  },
);

testWith({ address: '/' })(
  'a pick on the home page can be edited, and reports where it stood',
  async ({ page, sandbox }) => {
    const { leg } = await openEditor(page);
    await expect(leg(0)).toBeVisible();
    expect(await told(sandbox, 'fullstory', 'edit_quick_pick_click')).toMatchObject([{ section: 'home' }]);
  },
);
