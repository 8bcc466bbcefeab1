/*
 * Tests of the push connections that carry prices, scores and the player's own data. They compare
 * the sessions that the sandbox sees with what the page shows, then silence, cut or refuse a line
 * and expect the page to recover without a reload. Where time matters, the browser's clock is
 * installed before the page opens, so that its timers can be moved forward by hand.
 */
import { expect, test, testWith } from '../support/test';
import { balance, logIn, setCash, VERA } from '../support/player';
import { pushOf, type PushSession } from '../support/push';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';

/**
 * This is a full path as well as the beginning of the other two streams' paths, so tests that mean
 * the prices alone compare it exactly.
 */
const PRICES = '/regions/us/locations/ms/brands/vrn';

testWith({ address: '/' })('a first start opens the three streams of the sportsbook', async ({ sandbox }) => {
  const push = pushOf(sandbox);
  // Waiting accepts three or more; the comparison of the sorted paths below then allows exactly
  // these three.
  await expect.poll(async () => (await push.sessions()).length, 'three push sessions').toBeGreaterThanOrEqual(3);
  const paths = (await push.sessions()).map(({ path }) => path).sort();
  expect(paths).toEqual([PRICES, `${PRICES}/livescores`, `${PRICES}/microbetting`]);
});

test('prices and scores move again after their line went dead', async ({ page, open, sandbox }) => {
  const push = pushOf(sandbox);
  const sportsbook = sportsbookOf(sandbox);
  const { home } = linesOf(EVENTS.liveBasketball).moneyline;
  const shows = async (price: string, score: RegExp) => {
    const event = page.getByTestId('event-screen');
    await expect(event.getByTestId(priceButtonId(home)).first()).toContainText(price);
    await expect(event.getByTestId('box-score')).toHaveAccessibleName(score);
  };
  await page.clock.install();
  await open(`/sport/basketball/event/${EVENTS.liveBasketball}`);
  sportsbook.setPrice(home, -135);
  sportsbook.setScore(EVENTS.liveBasketball, { home: 48, away: 45 });
  // The away side is read out first, hence 45 before 48.
  await shows('-135', / 45, .* 48\./);

  const isPrices = ({ path }: PushSession) => path === PRICES;
  const before = (await push.sessions()).find(isPrices)!;
  // The line is made to go quiet, so the page can notice only through a ping that gets no answer.
  await push.silence(before);
  // The next ping, then its time-out.
  await page.clock.fastForward(10_000);
  // A separate step, because the time-out starts only when the ping is sent, and that happens
  // during the first one.
  await page.clock.fastForward(5_000);
  // Gives undefined until a price session with another id exists, so the poll below waits for the
  // new connection.
  const asked = async () =>
    (await push.sessions()).find((session) => isPrices(session) && session.id !== before.id)?.asked;
  await expect.poll(asked, 'each topic is asked for once more').toMatchObject(before.asked);
  // Each topic was asked for once on the old line. The new one has just matched it, so nothing was
  // asked for twice there either.
  expect([...new Set(Object.values(before.asked))]).toEqual([1]);

  sportsbook.setPrice(home, 200);
  sportsbook.setScore(EVENTS.liveBasketball, { home: 51, away: 45 });
  await shows('+200', / 45, .* 51\./);
});

testWith({ expectedErrors: [/WebSocket connection/] })(
  'prices whose first connection fails say that they stand still, and come back by themselves',
  async ({ page, open, sandbox }) => {
    let isDown = true;
    // The dollar sign limits this to the price stream; live scores and microbetting, whose paths
    // go on, connect as usual.
    await page.routeWebSocket(new RegExp(`${PRICES}$`), (socket) => {
      if (isDown) void socket.close();
      else socket.connectToServer();
    });
    await page.clock.install();
    await open(`/sport/basketball/event/${EVENTS.liveBasketball}`);
    const { home } = linesOf(EVENTS.liveBasketball).moneyline;
    const price = page.getByTestId('event-screen').getByTestId(priceButtonId(home)).first();
    const before = await price.innerText();
    // Makes sure that -135 is news. If the page already showed it, the later checks would prove
    // nothing.
    expect(before).not.toContain('-135');
    sportsbookOf(sandbox).setPrice(home, -135);

    // Each poll below moves the clock by one second before it looks, so the notice may take
    // several seconds to appear.
    const notice = page.getByText('Prices are not live. Reconnecting…');
    await expect
      .poll(() => page.clock.runFor(1_000).then(() => notice.isVisible()), 'a notice of prices that stand still')
      .toBe(true);
    // The price was changed while the line was down, so the page must still show the old one
    // beside the notice.
    await expect(price).toHaveText(before);
    isDown = false;
    await page.clock.fastForward(31_000);
    await expect(price).toContainText('-135');
    await expect(notice).toBeHidden();
  },
);

test("the balance follows the player's pushes, also after a lost line", async ({ page, open, sandbox }) => {
  const push = pushOf(sandbox);
  const { world, requests } = sandbox.operator;
  await page.clock.install();
  await open('/');
  await logIn(page);
  const vera = world.accountByUsername(VERA)!;
  // Example: for player id 7 the first topic would be PAM/v3/bq-ms/7/Session. The order matters,
  // as the lists are compared entry by entry.
  const topics = ['Session', 'Wallet', 'KYC', 'Payment'].map((name) => `PAM/v3/bq-ms/${vera.playerId}/${name}`);
  const before = await push.session('/pam', 4);
  expect(before.principal).toBe(`bq-ms/${vera.playerId}`);
  expect(before.selections).toEqual(topics);

  await push.cut(before);
  // The cash is changed only after the old session is gone, so that its push cannot travel over
  // the old line.
  await expect
    .poll(async () => (await push.sessions()).every(({ id }) => id !== before.id), 'the lost session')
    .toBe(true);
  // Amounts are in cents: 200,000 is $2,000.00. The page has to fetch this one after reconnecting.
  setCash(sandbox, 200_000);
  await page.clock.fastForward(2_000);
  await balance(page, '$2,000.00');
  await push.session('/pam', 4, before);
  const own = (await push.sessions()).filter(({ path }) => path === '/pam');
  // Exactly one player session may remain, with the same four topics as before.
  expect(own.map(({ selections }) => selections)).toEqual([topics]);
  setCash(sandbox, 300_000);
  await balance(page, '$3,000.00');
  // Once for the login and once for the gap: the pushes told the rest.
  await expect.poll(() => requests.list(`${vera.playerId}/balance`)).toHaveLength(2);
});
