import { expect, test, testWith } from '../support/test';
import { balance, logIn, setCash, VERA } from '../support/player';
import { pushOf } from '../support/push';
import { EVENTS, linesOf, sportsbookOf } from '../support/sportsbook';

const PRICES = '/regions/us/locations/ms/brands/vrn';

testWith({ address: '/' })('a first start opens the three streams of the sportsbook', async ({ sandbox }) => {
  const push = pushOf(sandbox);
  await expect.poll(async () => (await push.sessions()).length, 'three push sessions').toBeGreaterThanOrEqual(3);
  const paths = (await push.sessions()).map(({ path }) => path).sort();
  expect(paths).toEqual([PRICES, `${PRICES}/livescores`, `${PRICES}/microbetting`]);
});

test('prices move again after their line went dead', async ({ page, open, sandbox }) => {
  const push = pushOf(sandbox);
  const cell = (name: string) => page.getByRole('cell', { name, exact: true });
  const sportsbook = sportsbookOf(sandbox);
  const homeWins = linesOf(EVENTS.liveBasketball).moneyline.home;
  sportsbook.setPrice(homeWins, -135);
  sportsbook.setScore(EVENTS.liveBasketball, { home: 48, away: 45 });
  await page.clock.install();
  await open('/dev/live-event');
  await expect(cell('Home wins').getByText('-135')).toBeVisible();
  await expect(cell('Score').getByText('48 : 45')).toBeVisible();
  // The event, its moving lines and two selections.
  const before = await push.session(PRICES, 4);

  await push.silence(before);
  // The next ping, then its time-out.
  await page.clock.fastForward(10_000);
  await page.clock.fastForward(5_000);
  const after = await push.session(PRICES, 4, before);
  expect(after.asked).toEqual(before.asked);
  expect(Object.values(after.asked).every((times) => times === 1)).toBeTruthy();

  sportsbook.setPrice(homeWins, 200);
  sportsbook.setScore(EVENTS.liveBasketball, { home: 51, away: 45 });
  await expect(cell('Home wins').getByText('+200')).toBeVisible();
  await expect(cell('Score').getByText('51 : 45')).toBeVisible();
});

test("the balance follows the player's pushes, also after a lost line", async ({ page, open, sandbox }) => {
  const push = pushOf(sandbox);
  const { world, requests } = sandbox.operator;
  await page.clock.install();
  await open('/');
  await logIn(page);
  const vera = world.accountByUsername(VERA)!;
  const topics = ['Session', 'Wallet', 'KYC', 'Payment'].map((name) => `PAM/v3/bq-ms/${vera.playerId}/${name}`);
  const before = await push.session('/pam', 4);
  expect(before.principal).toBe(`bq-ms/${vera.playerId}`);
  expect(before.selections).toEqual(topics);

  await push.cut(before);
  await expect
    .poll(async () => (await push.sessions()).every(({ id }) => id !== before.id), 'the lost session')
    .toBe(true);
  setCash(sandbox, 200_000);
  await page.clock.fastForward(2_000);
  await balance(page, '$2,000.00');
  await push.session('/pam', 4, before);
  const own = (await push.sessions()).filter(({ path }) => path === '/pam');
  expect(own.map(({ selections }) => selections)).toEqual([topics]);
  setCash(sandbox, 300_000);
  await balance(page, '$3,000.00');
  // Once for the login and once for the gap: the pushes told the rest.
  await expect.poll(() => requests.list(`${vera.playerId}/balance`)).toHaveLength(2);
});
