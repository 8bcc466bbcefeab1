/*
 * Follows a betslip while the games in it change: prices and lines move, markets close and open,
 * matches start or end, and a request gets lost. Each test first puts selections on the slip, then
 * alters the sandbox's sportsbook and reads the result from the place-bet button, the texts on the
 * slip, the last quote or the bets that were taken. The button's wording carries much of the
 * meaning: `Place Bet` goes ahead with what is shown, `Accept & Place Bet` first needs the
 * player's consent to a change. Where a stake is typed, the change comes after it, since it is a
 * staked bet that has to wait.
 */
import { placeBet, placeBetButton, pressKeys, pressPrice, stakeField } from '../support/betslip';
import { bettingOf } from '../support/betting';
import { logIn, seen } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { desktop, expect, testWith } from '../support/test';

const test = testWith({ address: '/' });
const { spread } = linesOf(EVENTS.liveBasketball);

test('a selection stays live on the betslip when its page is left, and is priced again when it moves', async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  const book = sportsbookOf(sandbox);
  const quoted = () => bettingOf(sandbox).quotesSent().at(-1);
  await pressPrice(page, spread.away);
  await expect.poll(quoted).toMatchObject({ legs: [{ selectionId: spread.away }] });

  // The page on which the price was pressed is left here, so the quotes below can only follow the
  // slip itself.
  await page.getByTestId('tab-rewards').click();
  book.setPrice(spread.away, 175);
  await expect.poll(quoted).toMatchObject({ legs: [{ price: { american: '+175' } }] });
  // The line is set on the market as a whole and the slip holds the away side, which gets the
  // opposite sign: -6.5 becomes 6.5.
  book.setLine(spread.id, -6.5);
  await expect.poll(quoted).toMatchObject({ legs: [{ line: 6.5 }] });
});

test('a worse price waits for the player, and a closed market keeps the bet until it opens again', async ({
  page,
  sandbox,
}) => {
  await logIn(page);
  const book = sportsbookOf(sandbox);
  await pressPrice(page, spread.away);
  await pressKeys(page, '5');
  await expect(placeBetButton(page)).toHaveText(/^Place Bet/);
  await expect(placeBetButton(page)).toBeEnabled();

  // The button was at plain `Place Bet` before, so the new wording can come only from this price.
  book.setPrice(spread.away, -200);
  await expect(placeBetButton(page)).toHaveText(/^Accept & Place Bet/);
  await expect(page.getByText('Some odds have changed for your selections')).toBeVisible();
  book.suspend(spread.id);
  await expect(placeBetButton(page)).toHaveText(/^Accept Changes.*Suspended/);
  book.release(spread.id);
  await expect(placeBetButton(page)).toHaveText(/^Accept & Place Bet/);
  await placeBet(page);
  // The bet must carry the price that was accepted, -200. The list has one entry, so exactly one
  // bet may exist.
  expect(bettingOf(sandbox).bets()).toMatchObject([{ legs: [{ price: { american: -200 } }] }]);
});

test('a staked parlay that loses a leg waits until the player has agreed to it', async ({ page, open, sandbox }) => {
  await logIn(page);
  const { liveBasketball, liveFootball, fight } = EVENTS;
  // One home side from each of three different events, which is what lets them be combined into a
  // 3-leg parlay.
  const legs = [liveBasketball, liveFootball, fight].map((id) => linesOf(id).moneyline.home);
  await open(`/betslip?selectionIds=${legs.join()}`);
  await seen(page, 'menuitem', 'Parlays').click();
  await stakeField(page, /3-Leg Parlay/).click();
  await pressKeys(page, '50');
  await expect(placeBetButton(page)).toHaveText(/^Place Bet/);

  // A fight is not traded once it has begun.
  sportsbookOf(sandbox).start(fight);
  await expect(page.getByText('A selection has closed and was taken off. Check your bet.')).toBeVisible();
  // The typed 50 stays the stake although the parlay is now smaller; below it is stored as 5000
  // cents.
  await expect(placeBetButton(page)).toHaveText(/^Accept & Place Bet.*\$50\.00/);
  await placeBet(page);
  // Each `{}` matches whatever leg is there, but the lengths of the lists must agree: one bet with
  // two legs.
  expect(bettingOf(sandbox).bets()).toMatchObject([{ stakeCents: 5000, legs: [{}, {}] }]);
});

test('a press that meets a parlay which has just lost a leg places nothing', async ({ page, open, sandbox }) => {
  await logIn(page);
  // The test ends by expecting the very same button text, payout included, so the sandbox's clock
  // is stopped before anything is priced.
  sandbox.operator.world.clock.freeze();
  const legs = [EVENTS.liveBasketball, EVENTS.liveFootball, EVENTS.showcase].map((id) => linesOf(id).moneyline);
  await open(`/betslip?selectionIds=${legs.map(({ home }) => home).join()}`);
  await seen(page, 'menuitem', 'Parlays').click();
  await stakeField(page, /3-Leg Parlay/).click();
  await pressKeys(page, '50');
  await expect(placeBetButton(page)).toHaveText(/^Place Bet.*Total Payout/);
  await expect(placeBetButton(page)).toBeEnabled();
  // The text for three legs, payout included. It serves twice: to notice that the amount has
  // changed, and to know that the old one is back.
  const text = (await placeBetButton(page).textContent())!;

  sportsbookOf(sandbox).suspend(legs[0]!.id);
  // Within a frame of the change, which nobody can have read.
  await page.waitForFunction((before) => {
    // This function runs inside the page and does the click itself, so no round trip to the test
    // lies between seeing the new text and pressing. Several place-bet buttons can be in the
    // document, and only the visible one counts.
    const buttons = [...document.querySelectorAll<HTMLElement>('[data-testid="place-bet"]')];
    const button = buttons.find((one) => one.checkVisibility({ visibilityProperty: true }));
    // Goes on looking until the button still begins with `Place Bet` but shows another amount than
    // before. An `Accept & Place Bet` would not do, as that press would be consent.
    if (!button?.textContent.startsWith('Place Bet') || button.textContent === before) return false;
    button.click();
    return true;
  }, text);
  sportsbookOf(sandbox).release(legs[0]!.id);
  await expect(placeBetButton(page)).toHaveText(text);
  await placeBet(page);
  // One bet with all three legs: had the early press placed the shortened parlay, there would be a
  // second entry.
  expect(bettingOf(sandbox).bets()).toMatchObject([{ stakeCents: 5000, legs: [{}, {}, {}] }]);
});

testWith({ address: '/', expectedErrors: [/net::ERR_|Network request failed/] })(
  'a betslip that could not be priced says so, and goes on by itself',
  async ({ page, sandbox }) => {
    await logIn(page);
    const { controls } = sandbox.operator;
    const lost = controls.add({ path: '/v2/bets/details', drop: true });
    await pressPrice(page, spread.away);
    await pressKeys(page, '5');
    await expect(page.getByText('Retrying internet connection...').locator('visible=true')).toBeVisible();
    // Nothing is pressed after this, so the button can only become enabled if the slip asks for
    // its price again by itself.
    controls.remove(lost);
    await expect(placeBetButton(page)).toBeEnabled();
  },
);

testWith({ address: '/live', window: desktop })(
  'all of the state of play can be read beside the bonuses of the bet',
  async ({ page }) => {
    await logIn(page, 'wanda@sandbox.test');
    const { home } = linesOf(EVENTS.liveFootball).spread;
    await pressPrice(page, home);
    const card = page.getByTestId(`betslip-selection-${home}`);
    // The bonuses have to be on the card before the texts are tried, as they are what could cover
    // them. The patterns fit texts such as `Q3` or `2nd & 7`, and a trial click checks that the
    // text could be hit without pressing it.
    await expect(card.getByRole('button', { name: /^Bonuses/ })).toBeVisible();
    // A covered text could not be pressed.
    for (const detail of ['Live', /^Q\d$/, /^\d\w\w & /, /^[A-Z]+ \d+$/])
      await card.getByText(detail).click({ trial: true });
  },
);

test('a match that has ended is final on the slip, and no longer live', async ({ page, sandbox }) => {
  await pressPrice(page, spread.away);
  const card = page.getByTestId('betslip-drawer').locator('visible=true');
  // Makes sure the card did say `Live`, or its absence at the end would prove nothing.
  await expect(card).toContainText('Live');
  sportsbookOf(sandbox).end(EVENTS.liveBasketball);
  await expect(card).toContainText('Final');
  await expect(card).not.toContainText('Live');
});
