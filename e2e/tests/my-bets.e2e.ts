/*
 * Drives a player's list of bets in the browser and compares what it shows with what the sandbox's
 * book and request log hold. A test gets its bets through the slip, straight from the book, or
 * from a player who already has some, then finds each card by the bet's id. Prices, scores and
 * answers are changed from the sandbox's side while the page is open. Cash-out tests that depend
 * on timing also install a clock before the page opens, and stop it around states that last only a
 * moment.
 */
import type { Page } from '@playwright/test';
import { bettingOf } from '../support/betting';
import { betslipBar, placeBet, pressKeys, pressPrice, receipt } from '../support/betslip';
import { expectBriefly, stopTime } from '../support/device';
import { balance, dollars, logIn, seen } from '../support/player';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';
import { desktop, expect, test, testWith } from '../support/test';

const HAZEL = 'hazel@sandbox.test';
/**
 * Both lines belong to the basketball match, so ending it or changing its price touches the bets
 * placed on them. Tests that need a bet which stays out of this take the soccer match.
 */
const { moneyline, total } = linesOf(EVENTS.liveBasketball);
const HISTORY = '/v2/bets/history';
const CASH_OUT = '/bets/cashout$/';

/**
 * Only the visible list counts, so a hidden one cannot satisfy an assertion. The locator is looked
 * up anew at each use, and so follows a change of tab or a reload.
 */
const list = (page: Page) => page.getByTestId('bets-list').locator('visible=true');
/** A bet's card, by its number. */
const card = (page: Page, betId: string) => list(page).locator(`[data-list-item="${betId}"]`);
const openTab = (page: Page, tab: 'open' | 'settled') =>
  page.getByTestId(`bets-tab-${tab}`).locator('visible=true').click();

test('a placed bet is there at once, follows its match, and moves to the settled ones with its payout', async ({
  page,
  sandbox,
  open,
}) => {
  const [book, sportsbook] = [bettingOf(sandbox), sportsbookOf(sandbox)];
  await open('/my-bets');
  await logIn(page);
  // The empty list is seen first, which proves that the card found later comes from the bet placed
  // here.
  await expect(seen(page, 'heading', 'No Available Bets')).toBeVisible();

  await page.getByTestId('tab-live').click();
  await pressPrice(page, moneyline.home);
  await pressKeys(page, '10');
  await (await placeBet(page)).getByText('View My Bets').click();
  // Read only after the receipt, because the book has no bet to give before that.
  const [bet] = book.bets();
  await expect(card(page, bet!.id)).toContainText('$10.00');

  sportsbook.setScore(EVENTS.liveBasketball, { home: 93, away: 71 });
  await expect(card(page, bet!.id)).toContainText('93');
  await card(page, bet!.id).getByTestId('box-score').click();
  await expect(page).toHaveURL(new RegExp(`/event/${EVENTS.liveBasketball}$`));
  await seen(page, 'button', 'Back').click();
  // Home wins 110 to 90, so the bet on the home side has to be settled as won.
  sportsbook.end(EVENTS.liveBasketball, { home: 110, away: 90 });
  // The expected balance is read from the book after the match has ended, so the test does not
  // work out a payout itself.
  await balance(page, dollars(book.balanceCents().cash));
  await expect(seen(page, 'heading', 'No Available Bets')).toBeVisible();
  await openTab(page, 'settled');
  await expect(card(page, bet!.id)).toContainText('Won');
});

test('"View My Bets" shows the new bet first, and a bet placed over My Bets moves none of its cards', async ({
  page,
  sandbox,
  open,
}) => {
  const book = bettingOf(sandbox);
  // Stakes are in cents: $5, $6 and $7. The last of them, earlier[2], serves below as the card
  // whose position is watched.
  const earlier = [500, 600, 700].map((cents) => book.placeStraight(linesOf(EVENTS.liveSoccer).moneyline.home, cents));
  await open('/my-bets');
  await logIn(page);
  await expect(card(page, earlier[2]!.id)).toBeVisible();
  // The settled tab is left open on purpose: "View My Bets" then has to bring back the open bets
  // by itself.
  await openTab(page, 'settled');
  await page.getByTestId('tab-live').click();
  await pressPrice(page, moneyline.home);
  await pressKeys(page, '10');
  await (await placeBet(page)).getByText('View My Bets').click();
  // The book lists the newest bet first, so index 0 is the $10 bet here and the $20 bet further
  // down. It is therefore read again each time instead of being kept.
  await expect(card(page, book.bets()[0]!.id)).toContainText('$10.00');
  // Text is also found on a card that is scrolled out of sight, so the position needs a check of
  // its own: at least 90% of the card must be on screen.
  await expect(card(page, book.bets()[0]!.id)).toBeInViewport({ ratio: 0.9 });

  await card(page, earlier[2]!.id).getByRole('button', { name: 'Bet Again' }).click();
  const slip = page.getByTestId('full-betslip');
  await slip.getByRole('textbox', { name: /^Wager/ }).click();
  // Measured from the top of the viewport, so both a scroll and a card inserted above would change
  // it.
  const place = async () => (await card(page, earlier[2]!.id).boundingBox())!.y;
  // Taken with the slip already open and its field in focus, so only what placing the bet does is
  // measured.
  const before = await place();
  await page.keyboard.type('20');
  await slip.getByTestId('place-bet').click();
  const link = receipt(page).getByText('View My Bets');
  await expect(link).toBeVisible();
  // The new card must already be in the list before the position is compared. Otherwise the check
  // could pass merely because nothing had been inserted yet.
  await expect(card(page, book.bets()[0]!.id)).toHaveCount(1);
  expect(await place()).toBe(before);
  await link.click();
  await expect(card(page, book.bets()[0]!.id)).toContainText('$20.00');
  await expect(card(page, book.bets()[0]!.id)).toBeInViewport({ ratio: 0.9 });
});

test('a live bet’s card keeps its height when its first score comes', async ({ page, sandbox, open }) => {
  const matches = [EVENTS.liveBasketball, EVENTS.liveSoccer, EVENTS.liveTennis];
  const bets = matches.map((id) => bettingOf(sandbox).placeStraight(linesOf(id).moneyline.home, 500));
  let deliver = () => {};
  // The executor runs at once, so from here on deliver resolves the promise.
  const delivered = new Promise<void>((resolve) => (deliver = resolve));
  // Has to be set before the page opens, since only sockets created afterwards are routed.
  // Handling the server's messages here stops their automatic forwarding, while those from the
  // page still reach the server.
  await page.routeWebSocket(/\/livescores$/, (socket) => {
    const server = socket.connectToServer();
    // Messages that come early wait for the promise and are then passed on in the order they came,
    // so none is lost.
    server.onMessage((message) => void delivered.then(() => socket.send(message)));
  });
  await open('/my-bets');
  await logIn(page);
  const heights = () =>
    Promise.all(bets.map(async ({ id }) => (await card(page, id).getByTestId('box-score').boundingBox())?.height));
  // Each box has to be drawn in its state without a score before the first measurement.
  for (const { id } of bets) await expect(card(page, id).getByTestId('box-score')).toContainText('Live');
  const before = await heights();
  deliver();
  // The name must contain a number followed by a comma, as in "Live: Home 93, Away 71". This waits
  // until every card has its score before the heights are taken again.
  for (const { id } of bets) {
    await expect(card(page, id).getByTestId('box-score')).toHaveAccessibleName(/^Live: .+ \d+, /);
  }
  expect(await heights()).toEqual(before);
});

test('a bet is cashed out once, at the value that the player confirmed', async ({ page, sandbox, open }) => {
  const [book, sportsbook] = [bettingOf(sandbox), sportsbookOf(sandbox)];
  const bet = book.placeStraight(moneyline.home, 1000);
  // Comes before the page opens, so that the app's timers run on this clock from the start.
  await page.clock.install();
  await open('/my-bets');
  await logIn(page);
  const cashOut = card(page, bet.id).getByRole('button', { name: /^Cash Out \$/ });
  const before = (await cashOut.textContent())!;
  await stopTime(page);
  sportsbook.setPrice(moneyline.home, -2000);
  // This label gives way to the cash-out button again, so it is looked for while time stands
  // still.
  await expectBriefly(page, card(page, bet.id).getByRole('button', { name: /^Price Change \$/ }));
  await page.clock.resume();
  // Waits for the ordinary button to return with another amount; only then is the value read that
  // the player will confirm.
  await expect(cashOut).not.toHaveText(before);
  const value = /\$[\d.]+/.exec((await cashOut.textContent())!)![0];

  await stopTime(page);
  // The second tap falls on the question, and answers nothing.
  await cashOut.dblclick();
  const confirm = card(page, bet.id).getByRole('button', { name: `Confirm ${value}` });
  await expect(confirm).toBeVisible();
  // A press on a question that has only just appeared is ignored, so the page's clock moves on 400
  // ms before the answer.
  await page.clock.runFor(400);
  // The second press of the pair must not send another sale, which the count of requests below
  // checks.
  await confirm.dblclick();
  await expectBriefly(page, card(page, bet.id).getByText(`Cashed Out ${value}`));
  await page.clock.resume();
  // The search also matches other paths that contain this text, so only those that end in the sale
  // itself are counted.
  expect(sandbox.operator.requests.list('/bets/cashout').filter(({ path }) => path.endsWith('/cashout'))).toHaveLength(
    1,
  );
  await expect(seen(page, 'heading', 'No Available Bets')).toBeVisible();
  await openTab(page, 'settled');
  await expect(card(page, bet.id)).toContainText(`Cashed Out`);
  await expect(card(page, bet.id)).toContainText(value);
});

// The refused sale is answered with 409, which the browser reports in its console.
testWith({ expectedErrors: [/status of 409/] })(
  'a value that falls just before the press sells nothing, and the next press takes it',
  async ({ page, sandbox, open }) => {
    const [book, sportsbook] = [bettingOf(sandbox), sportsbookOf(sandbox)];
    const bet = book.placeStraight(moneyline.home, 1000);
    const button = (name: string | RegExp) => card(page, bet.id).getByRole('button', { name });
    await page.clock.install();
    await open('/my-bets');
    await logIn(page);
    await expect(button(/^Cash Out \$/)).toBeVisible();
    await stopTime(page);
    await button(/^Cash Out \$/).click();
    const read = (await button(/^Confirm/).textContent())!;
    // The question becomes ready while it still shows the old value. The press below is then
    // refused because of the value and not because it came too early.
    await page.clock.runFor(400);
    sportsbook.setPrice(moneyline.home, 900);
    // Matches only once the label no longer contains the amount read before, so the press follows
    // the change.
    await expectBriefly(page, button(/^Confirm/).filter({ hasNotText: read }));
    await button(/^Confirm/).click();
    await expect(button(/^Price Change \$/)).toBeVisible();
    // The book decides whether something was sold: it must hold exactly one bet, still open.
    expect(book.bets()).toMatchObject([{ status: 'open' }]);

    await button(/^Price Change \$/).click();
    const value = /\$[\d.]+/.exec((await button(/^Confirm/).textContent())!)![0];
    // The question has been asked anew, so it needs its 400 ms again.
    await page.clock.runFor(400);
    await button(/^Confirm/).click();
    await expectBriefly(page, card(page, bet.id).getByText(`Cashed Out ${value}`));
  },
);

test('a press on a card that has just moved up sells nothing', async ({ page, sandbox, open }) => {
  const book = bettingOf(sandbox);
  const below = book.placeStraight(moneyline.home, 1000);
  // Placed later and therefore listed first, which puts it above the other card.
  const above = book.placeStraight(linesOf(EVENTS.liveSoccer).moneyline.home, 1000);
  const button = ({ id }: typeof below, name: RegExp) => card(page, id).getByRole('button', { name });
  await page.clock.install();
  await open('/my-bets');
  await logIn(page);
  for (const bet of [above, below]) await expect(button(bet, /^Cash Out \$/)).toBeVisible();
  await stopTime(page);
  // Both cards ask their question before either is answered, so the lower one moves up with its
  // Confirm button already showing.
  for (const bet of [above, below]) await button(bet, /^Cash Out \$/).click();
  await page.clock.runFor(400);
  await button(above, /^Confirm/).click();
  await expectBriefly(page, card(page, above.id).getByText('Cashed Out'));
  // It stays for four seconds. The last moments pass in steps too short to read anything in.
  await page.clock.runFor(3500);
  // Page time passes only within these polls, 50 ms each. After 3500 of the 4000 ms about ten are
  // left, and the card's removal is noticed at most 50 ms late, well within the 400 ms in which a
  // press is ignored.
  const count = () => page.clock.runFor(50).then(() => card(page, above.id).count());
  await expect.poll(count, { intervals: [50] }).toBe(0);
  await button(below, /^Confirm/).click();
  // Gives a wrongly accepted press time to reach the book, and makes the button ready for the
  // press that should count.
  await page.clock.runFor(400);
  expect(book.bets()).toContainEqual(expect.objectContaining({ id: below.id, status: 'open' }));
  await button(below, /^Confirm/).click();
  await expectBriefly(page, card(page, below.id).getByText('Cashed Out'));
});

testWith({ expectedErrors: [/Failed to load resource/] })(
  'a cash-out whose response is lost is found out, and never sent twice',
  async ({ page, sandbox, open }) => {
    const { controls, requests } = sandbox.operator;
    const bet = bettingOf(sandbox).placeStraight(moneyline.home, 1000);
    // Only the first matching request loses its answer, so anything the app asks later to learn
    // the outcome is answered as usual.
    controls.add({ path: CASH_OUT, times: 1, dropResponse: true });
    await open('/my-bets');
    await logIn(page);
    const button = (name: RegExp) => card(page, bet.id).getByRole('button', { name });
    await button(/^Cash Out \$/).click();
    await button(/^Confirm/).click();
    await expect(card(page, bet.id)).toContainText('Cashed Out $');
    expect(requests.list('/sb/bets/cashout')).toHaveLength(1);
  },
);

testWith({ expectedErrors: [/Failed to load resource/] })(
  'a bet that is sold only after the connection was lost is never told as unsold',
  async ({ page, sandbox, open }) => {
    const { controls, requests } = sandbox.operator;
    const bet = bettingOf(sandbox).placeStraight(moneyline.home, 1000);
    // The rule stays until it is removed, which keeps the outcome open across the reload below.
    const late = controls.add({ path: CASH_OUT, late: true, hold: true });
    await open('/my-bets');
    await logIn(page);
    const button = (name: RegExp) => card(page, bet.id).getByRole('button', { name });
    await button(/^Cash Out \$/).click();
    await button(/^Confirm/).click();
    await expect(card(page, bet.id)).toContainText('finding out whether your bet was cashed out');
    // The doubt must outlive the page: after the reload the card still has to say that the outcome
    // is being looked for.
    await page.reload();
    await expect(card(page, bet.id)).toContainText('finding out whether your bet was cashed out');
    controls.remove(late);
    await expect(card(page, bet.id)).toContainText('Cashed Out $');
    // The log spans the time before and after the reload, so a single entry shows that the reload
    // did not send the sale again.
    expect(requests.list('/sb/bets/cashout')).toHaveLength(1);
  },
);

test('a cash-out under way belongs to its bet, also when its card shows another one', async ({
  page,
  sandbox,
  open,
}) => {
  const { controls, requests } = sandbox.operator;
  await open('/my-bets');
  // This player already has open bets, enough for the first card to be scrolled out of the list.
  await logIn(page, HAZEL);
  const [first, second] = bettingOf(sandbox)
    .bets(HAZEL)
    .filter(({ status }) => status === 'open');
  const cashOut = (id: string) => card(page, id).getByRole('button', { name: /^Cash Out \$/ });
  await expect(cashOut(first!.id)).toBeVisible();
  const value = Number(/[\d.]+/.exec((await cashOut(first!.id).textContent())!)![0]);
  const held = controls.add({ path: CASH_OUT, hold: true });
  await cashOut(first!.id).click();
  await card(page, first!.id)
    .getByRole('button', { name: /^Confirm/ })
    .click();
  const sent = () => requests.list('/bets/cashout').filter(({ path }) => path.endsWith('/cashout'));
  // The sale must be under way before the scrolling starts, or there would be no state to carry
  // over to another card.
  await expect.poll(() => sent().length).toBe(1);

  // The wheel acts on what lies under the pointer, so the pointer is first put over the list.
  await page.mouse.move(200, 500);
  // The wheel does not wait for the scrolling to finish, so it is turned again until the first
  // card has left the document. The short timeout keeps each try from waiting long.
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(card(page, first!.id)).toHaveCount(0, { timeout: 300 });
  }).toPass();
  const others = list(page).getByRole('button', { name: /^Cash Out \$/ });
  await expect(others.first()).toBeVisible();
  // No card now on screen may show the question or the progress of the bet that was scrolled away.
  await expect(list(page).getByRole('button', { name: /^(Cashing Out|Confirm)/ })).toHaveCount(0);
  // The answer is let through while the card of its bet is not drawn.
  controls.remove(held);
  await expect(async () => {
    await page.mouse.wheel(0, -1500);
    // The second bet is looked for, since the first has been sold by now and no longer offers a
    // cash-out.
    await expect(cashOut(second!.id)).toBeVisible({ timeout: 300 });
  }).toPass();
  // Exactly one sale was sent, for the first bet and in cents. The rounding is needed because
  // 19.99 * 100 gives 1998.9999999999998.
  expect(sent().map(({ body }) => JSON.parse(body))).toEqual([
    { betId: first!.id, cashOutValue: Math.round(value * 100) },
  ]);
});

test('"Bet Again" fills the slip, and leaves it as it was when its selections are gone', async ({
  page,
  sandbox,
  open,
}) => {
  const book = bettingOf(sandbox);
  const over = book.placeStraight(total.over, 500);
  await open('/my-bets');
  await logIn(page);
  const again = card(page, over.id).getByRole('button', { name: 'Bet Again' });
  await again.click();
  const slip = page.getByTestId('betslip-tabs').locator('visible=true');
  await expect(slip).toBeVisible();
  // The last quote asked for shows what the slip really holds: the selection of the old bet.
  await expect.poll(() => book.quotesSent().at(-1)).toMatchObject({ legs: [{ selectionId: total.over }] });
  await page.keyboard.press('Escape');
  await expect(slip).toHaveCount(0);

  // Added only after the first press, which needed the real answer. From here on the selection can
  // no longer be found.
  sandbox.operator.controls.add({ path: '/v2/possible-bets', status: 200, body: { events: [] } });
  await again.click();
  await expect(page.getByText('No valid selections found for this link.')).toBeVisible();
  await expect(slip).toHaveCount(0);
  // The one selection from the first press is still there, so the failed press neither emptied the
  // slip nor added to it.
  await expect(betslipBar(page)).toContainText('1');
});

testWith({ expectedErrors: [/Failed to load resource/] })(
  'a bet is shared with its own link',
  async ({ page, sandbox, open }) => {
    const bet = bettingOf(sandbox).placeStraight(total.over, 500);
    await open('/my-bets');
    await logIn(page);
    const share = card(page, bet.id).getByRole('button', { name: 'Share' });
    // The rule is in place for the first press only; once it is removed, the same button has to
    // work.
    const failure = sandbox.operator.controls.add({ path: '/v2/shareable-bet', status: 404 });
    await share.click();
    await expect(page.getByText('This bet could not be shared. Please try again.')).toBeVisible();
    sandbox.operator.controls.remove(failure);
    await share.click();
    const drawer = page.getByRole('dialog', { name: 'Share your bet' });
    await expect(drawer).toContainText('$5.00');
    await expect(drawer).toBeFocused();

    // Once it is lost, nobody is told what it might have paid.
    await page.keyboard.press('Escape');
    // 90 points in all leave the bet on the over lost.
    sportsbookOf(sandbox).end(EVENTS.liveBasketball, { home: 50, away: 40 });
    await openTab(page, 'settled');
    await share.click();
    // Label and amount are separate pieces of text that are read without a space between them.
    await expect(drawer).toContainText('Paid$0.00');
  },
);

testWith({ expectedErrors: [/Failed to load resource/, /HTTP 404/] })(
  'a list that fails can be tried again, and a bet of which only the id is known spoils nothing',
  async ({ page, sandbox, open }) => {
    const { controls } = sandbox.operator;
    const bet = bettingOf(sandbox).placeStraight(total.over, 500);
    // Set before the page opens, so that the very first load of the list fails.
    const failure = controls.add({ path: HISTORY, status: 404 });
    await open('/my-bets');
    await logIn(page);
    await expect(seen(page, 'heading', 'Your bets could not be loaded')).toBeVisible();
    controls.remove(failure);
    await seen(page, 'button', 'Try Again').click();
    await expect(card(page, bet.id)).toBeVisible();

    // One entry has only an id, one has nothing at all, and one has an id and a title. None of
    // them may keep the others from being shown.
    controls.add({
      path: HISTORY,
      status: 200,
      body: { bets: [{ id: 'bare' }, {}, { id: bet.id, betTitle: 'Over' }] },
    });
    // Going to the other tab and back makes the list load again, this time with the answer above.
    await openTab(page, 'settled');
    await openTab(page, 'open');
    await expect(card(page, 'bare')).toBeVisible();
    await expect(card(page, bet.id)).toContainText('Over');
  },
);

testWith({ window: desktop })(
  'on the desktop open bets stand beside the page, and on their event’s',
  async ({ page, sandbox, open }) => {
    const bet = bettingOf(sandbox).placeStraight(moneyline.home, 700);
    await open(`/sport/basketball/event/${EVENTS.liveBasketball}`);
    await logIn(page);
    await seen(page, 'menuitem', 'Open Bets (1)').click();
    await expect(page.getByTestId('event-open-bets')).toContainText(bet.id);

    // The same card helper works in the side panel, as it takes whichever list is visible.
    const panel = page.getByRole('complementary');
    await panel.getByRole('menuitem', { name: 'My Bets' }).click();
    await expect(card(page, bet.id)).toContainText('$7.00');
    await card(page, bet.id).getByRole('button', { name: 'Bet Again' }).click();
    // The slip must open within the panel, beside the event's page.
    await expect(panel.getByTestId('betslip-tabs')).toBeVisible();
  },
);
