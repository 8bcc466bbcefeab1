/*
 * Types stakes into the betslip in the ways a player can, by numpad, keyboard, bonus dialog or
 * swipe, and on windows from 320 pixels wide up to a desktop. Most tests open a link that brings
 * the selections, choose a kind of bet and press named buttons, while the quick-bet tests start
 * from a price on the page. Results are read in two places: the text of the field, in dollars, and
 * the last quote sent to the sandbox, in cents. Quotes follow the typing with some delay, so they
 * are polled and not read once.
 */
import type { Page } from '@playwright/test';
import type { BetslipAPIRequest } from '@varantis/betslip-data/api';
import type { Sandbox } from '../../sandbox/server';
import { chooseStraights, placeBet, placeBetButton, pressPrice } from '../support/betslip';
import { BONNIE, bettingOf } from '../support/betting';
import { handOf } from '../support/hand';
import { rememberState } from '../support/device';
import { logIn, seen } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { desktop, expect, testWith } from '../support/test';

const { spread, total } = linesOf(EVENTS.showcase);
const tomorrow = linesOf(EVENTS.in23Hours).spread;
const basketball = [EVENTS.liveBasketball, EVENTS.in23Hours, EVENTS.in25Hours].map((id) => linesOf(id).spread.home);
const test = testWith({});

const field = (page: Page, name: RegExp | string) => seen(page, 'textbox', name);

/**
 * The names are pressed strictly one after another, so their order is the order of the keystrokes:
 * '1', '2' types 12.
 */
async function press(page: Page, ...names: (string | RegExp)[]) {
  for (const name of names) await seen(page, 'button', name).click();
}

/** A link brings the selections, and opens the betslip on them. */
const slipOf = (...ids: string[]) => `/betslip?selectionIds=${ids.join()}`;
/** The slip as the back-end was last asked to price it. */
const lastQuote = (sandbox: Sandbox) => bettingOf(sandbox).quotesSent().at(-1) as BetslipAPIRequest | undefined;

const choose = (page: Page, segment: string) => seen(page, 'menuitem', segment).click();

test('the numpad types into one bet at a time, and what shows is what is priced', async ({ page, open, sandbox }) => {
  await open(slipOf(spread.home, total.over));
  await chooseStraights(page);
  // The stakes come in the order in which the link named the selections, here Columbus first and
  // Over second. Before the first quote this is undefined, and the poll goes on.
  const stakes = () => lastQuote(sandbox)?.legs.map(({ stakePerLine }) => stakePerLine);

  await field(page, /^Wager, Columbus/).click();
  // A third decimal is not taken: the keys give 12.56 without the 7, and adding 5 makes 17.56.
  await press(page, '1', '2', 'Decimal point', '5', '6', '7', 'Add 5 dollars');
  await expect(field(page, /^Wager, Columbus/)).toHaveValue('17.56');
  // Typing the win works out the wager: to win 10.00 takes 11.00, as at a price of -110. In cents
  // the two legs then stand at 1756 and 1100.
  await field(page, /^To Win, Over/).click();
  await press(page, '1', '0', 'Done');
  await expect(field(page, /^Wager, Over/)).toHaveValue('11.00');
  await expect.poll(stakes).toEqual([1756, 1100]);

  // The common field replaces the separate stakes and does not add to them, so both legs go to
  // 500. It is an amount for each bet, not one that is shared out.
  await field(page, /^Wager, all 2/).click();
  await press(page, '5', 'Done');
  await expect.poll(stakes).toEqual([500, 500]);
});

testWith({ window: { width: 320, height: 640 } })(
  'on a small phone the amounts that are typed into stay above the numpad',
  async ({ page, open }) => {
    // Three selections make the slip longer than this window needs for one, and the fields that
    // are tried belong to the second and third.
    await open(slipOf(tomorrow.home, spread.home, total.over));
    await chooseStraights(page);
    for (const name of [/^Wager, Columbus/, /^Wager, Over/]) {
      await field(page, name).click();
      await press(page, '7');
      // A ratio of 1 asks for the whole field; one that is half behind the numpad fails.
      await expect(field(page, name)).toBeInViewport({ ratio: 1 });
    }
  },
);

testWith({ address: '/', window: { width: 320, height: 568 } })(
  'a small phone shows the stake and every key of the quick bet, also to a player with a welcome offer',
  async ({ page }) => {
    await logIn(page, 'wanda@sandbox.test');
    await pressPrice(page, basketball[0]!);
    // The window changes size while the quick bet is open, so the layout has to adapt and not just
    // start out right.
    for (const size of [
      { width: 320, height: 568 },
      { width: 375, height: 667 },
    ]) {
      await page.setViewportSize(size);
      await expect(field(page, /^Wager/)).toBeInViewport({ ratio: 1 });
      // Spreading the string gives ten keys of one digit each.
      for (const key of [...'1234567890', 'Decimal point', 'Delete'])
        await expect(seen(page, 'button', key)).toBeInViewport({ ratio: 1 });
    }
  },
);

testWith({ address: '/inplay', window: { width: 640, height: 360 } })(
  'on a phone turned sideways the quick bet names its selection, takes a stake and is placed',
  async ({ page }) => {
    await logIn(page);
    await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.home);
    for (const size of [
      { width: 568, height: 320 },
      { width: 640, height: 360 },
    ]) {
      await page.setViewportSize(size);
      await expect(field(page, /^Wager/)).toBeInViewport({ ratio: 1 });
      for (const key of [...'1234567890', 'Decimal point', 'Delete'])
        await expect(seen(page, 'button', key)).toBeInViewport({ ratio: 1 });
    }
    // Checked once, at the last size of the loop, 640 by 360.
    await expect(seen(page, 'button', /^Remove selection/)).toBeInViewport({ ratio: 1 });
    await press(page, '7');
    await expect(placeBetButton(page)).toBeInViewport({ ratio: 1 });
    await expect(await placeBet(page)).toContainText('$7.00');
  },
);

test('parlay, flex parlay, round robin and teaser take a stake', async ({ page, open, sandbox }) => {
  await open(slipOf(...basketball));
  const priced = () => lastQuote(sandbox)?.combinationSelections;
  // Stakes are in cents, so the keys '2', '0' mean 2000. For the round robin it is the amount per
  // bet, 300, and not the total of its bets.
  const cases = [
    { segment: 'Parlays', wager: /^Wager, 3-Leg Parlay/, keys: ['2', '0'], stake: 2000 },
    { segment: 'Multiples', wager: /^Wager per bet, /, keys: ['3'], stake: 300 },
    { segment: 'Teasers', wager: /^Wager, .*Teaser/, keys: ['4', '0'], stake: 4000 },
  ];
  for (const { segment, wager, keys, stake } of cases) {
    await choose(page, segment);
    await field(page, wager).click();
    await press(page, ...keys, 'Done');
    // Other combinations may be quoted alongside, so one match in the list is enough. The three
    // stakes differ, which keeps a quote left over from the previous tab from passing for the
    // next.
    await expect.poll(priced).toContainEqual(expect.objectContaining({ stake }));
  }

  await choose(page, 'Parlays');
  await seen(page, 'switch', 'Flex Parlay').click();
  await expect(seen(page, 'group', /^3 of 3 pays/)).toBeVisible();
  await expect(field(page, /^Max Win/)).toHaveValue(/\d/);
});

test('a bought line is priced and bet on until the main line is taken back', async ({ page, open, sandbox }) => {
  await open(slipOf(spread.away, total.over));
  await chooseStraights(page);
  const line = () => lastQuote(sandbox)?.legs[0]?.requestedLine;
  // Opens the dialog from the main line of +3.5 and moves one step up, to a line that begins with
  // +4. Nothing is quoted at it until `Update Line` is pressed.
  await press(page, 'Line +3.5. Buy points', 'Increase Line');
  await expect(page.getByRole('dialog').getByText(/^\+4/)).toBeVisible();
  await press(page, 'Update Line');
  await expect.poll(line).toBeGreaterThan(3.5);
  await press(page, 'Use main line +3.5');
  // With the main line no particular line is requested; null and a field that is left out both
  // pass.
  await expect.poll(line).toBeFalsy();
});

test('credits take the place of a boost, and the stake is theirs', async ({ page, open, sandbox }) => {
  await open('/');
  await logIn(page, BONNIE);
  await open(slipOf(spread.home, tomorrow.home));
  await chooseStraights(page);
  const leg = () => lastQuote(sandbox)?.legs[0];
  await press(page, /^Bonuses, Columbus/);
  await expect(page.getByRole('dialog', { name: 'Bonuses' })).toContainText(/25% Profit Boost.*5 left/);
  await press(page, /^Apply .*Boost/);
  await expect(seen(page, 'button', /Boost applied, Columbus/)).toBeVisible();

  // The boost is on the bet, so taking credits asks for a confirmation, the `Yes`. The keys then
  // count credits and not dollars: 250 of them make a wager of 2.50, one credit to the cent.
  await press(page, /Boost applied, Columbus/, 'Bet with Reward Credits', /^Yes/, '2', '5', '0');
  await expect(field(page, /^Wager, Columbus/)).toHaveValue('2.50');
  await expect.poll(leg).toMatchObject({ rewardCreditsStakePerLine: 250 });
  // Read once and without polling, since the poll above has already seen the quote with the
  // credits. Undefined and null both mean that no campaign is left on the leg.
  expect(leg()?.campaignId ?? null).toBeNull();
});

testWith({ address: '/', window: desktop })(
  'credits are typed with the comma that the offer shows',
  async ({ page }) => {
    await logIn(page, BONNIE);
    await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.away);
    await press(page, /^Bonuses, /, 'Bet with Reward Credits');
    // The characters are sent one at a time, so the comma passes through the field as a key of its
    // own. It must be read as grouping: 1,000 credits give 10.00, where a decimal comma would
    // leave one credit.
    await field(page, 'Reward Credits').pressSequentially('1,000');
    await press(page, 'Apply');
    await expect(field(page, /^Wager, /)).toHaveValue('10.00');
  },
);

testWith({ address: '/' })("the quick bet's keys reach the stake also after a bonus was chosen", async ({ page }) => {
  await logIn(page, BONNIE);
  await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.away);
  // No field is pressed between choosing the boost and the digits, so the keys have to find their
  // way back to the stake by themselves.
  await press(page, /^Bonuses, /, /^Apply .*Boost/, '1', '2');
  await expect(field(page, /^Wager, /)).toHaveValue('12');

  // The first digits go to the credits, and two deletes empty them again. After `Done` the 7 must
  // land in the stake, and alone, without the 12 from before.
  await press(page, /Boost applied, /, 'Bet with Reward Credits', /^Yes/, '2', '5', 'Delete', 'Delete', 'Done', '7');
  await expect(field(page, /^Wager, /)).toHaveValue('7');
});

testWith({ window: desktop })(
  'a keyboard types stakes, also while the selection is suspended, and takes it out',
  async ({ page, open, sandbox }) => {
    await open(slipOf(spread.home, total.over));
    await chooseStraights(page);
    const wager = field(page, /^Wager, Columbus/);
    await wager.focus();
    // The last 5 is a third decimal and is dropped, leaving 12.34. That is why one Backspace gives
    // 12.3, and leaving the field fills it up to 12.30.
    await page.keyboard.type('12.345');
    sportsbookOf(sandbox).suspend(spread.id);
    await expect(page.getByText('Suspended', { exact: true }).locator('visible=true')).toBeVisible();
    await page.keyboard.press('Backspace');
    await expect(wager).toHaveValue('12.3');
    await page.keyboard.press('Tab');
    await expect(wager).toHaveValue('12.30');
    // Back in it, all is selected: the next digits take its place.
    await page.keyboard.press('Shift+Tab');
    await page.keyboard.type('20');
    await expect(wager).toHaveValue('20');

    await seen(page, 'button', /^Remove selection Columbus/).press('Enter');
    await expect(wager).toHaveCount(0);
    await expect(field(page, /^Wager, Over/)).toBeVisible();
  },
);

test.describe('under a finger', () => {
  test.use({ hasMotion: true });

  test('a short swipe brings a selection back, a long one removes it', async ({ page, open }) => {
    // The clock has to be taken over before the page loads, so that the page's timers run on it
    // from the start.
    await page.clock.install();
    await open(slipOf(spread.home, total.over));
    await chooseStraights(page);
    const card = page.getByTestId(`betslip-selection-${spread.home}`).getByText('Spread').locator('visible=true');
    const hand = await handOf(page);
    // 60 pixels to the left is too little to remove the card, while 110 further down is enough.
    // Distance and speed both differ between the two swipes, so the test does not tell which of
    // them decides.
    await hand.drag(card, { x: -60, speed: 200 });
    await hand.pass(300);
    await expect(card).toBeVisible();
    await hand.drag(card, { x: -110, speed: 300 });
    await hand.pass(300);
    await expect(card).toHaveCount(0);
  });
});

testWith({ window: desktop, page: { edition: 'varantis-sportsbook' } })(
  'a stake takes a comma and keys in its middle, in the money of the place',
  async ({ page, open }) => {
    await rememberState(page, 'on');
    await open(slipOf(spread.home, total.over));
    await chooseStraights(page);
    const wager = field(page, /^Wager, Columbus/);
    await wager.focus();
    // Here the comma is a decimal sign: it stays as typed while the field has the focus, and
    // becomes a point once it is left. Read as grouping it would make 1,250.
    await page.keyboard.type('12,50');
    await expect(wager).toHaveValue('12,50');
    await page.keyboard.press('Tab');
    await expect(wager).toHaveValue('12.50');

    await wager.focus();
    await page.keyboard.press('Home');
    // From the start the caret moves behind the 1, and 3 and 4 go in there: 12.50 becomes 132.50
    // and then 1,342.50. The caret must keep its place as the text is formatted anew, or the 4
    // would end up elsewhere.
    for (const key of ['ArrowRight', '3', '4']) await page.keyboard.press(key);
    await expect(wager).toHaveValue('1,342.50');
  },
);
