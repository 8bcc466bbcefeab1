import assert from 'node:assert/strict';
import { test, testWith } from '../support/test';
import { balance, logIn, VERA } from '../support/player';
import { pushOf } from '../support/push';
import { until } from '../support/until';

const PRICES = '/regions/us/locations/ms/brands/vrn';

testWith({ address: '/' })('a first start opens the three streams of the sportsbook', async ({ sandbox }) => {
  const push = pushOf(sandbox);
  await until('three push sessions', async () => (await push.sessions()).length >= 3);
  const paths = (await push.sessions()).map(({ path }) => path).sort();
  assert.deepEqual(paths, [PRICES, `${PRICES}/livescores`, `${PRICES}/microbetting`]);
});

test('prices move again after their line went dead', async ({ page, open, sandbox }) => {
  const push = pushOf(sandbox);
  const cell = (name: string) => page.getByRole('cell', { name, exact: true });
  await page.clock.install();
  await open('/dev/live-event');
  await cell('Home wins').getByText('-135').waitFor();
  await cell('Score').getByText('48 : 45').waitFor();
  // The event, its moving lines and two selections.
  const before = await push.session(PRICES, 4);

  await push.silence(before);
  // The next ping, then its time-out.
  await page.clock.fastForward(10_000);
  await page.clock.fastForward(5_000);
  const after = await push.session(PRICES, 4, before);
  assert.deepEqual(after.asked, before.asked);
  assert.ok(Object.values(after.asked).every((times) => times === 1));

  const [event] = sandbox.operator.world.events;
  event!.markets[0]!.selections[0]!.decimalPrice = 3;
  event!.score.home = 51;
  sandbox.operator.emit('event.changed', event);
  await cell('Home wins').getByText('+200').waitFor();
  await cell('Score').getByText('51 : 45').waitFor();
});

test("the balance follows the player's pushes, also after a lost line", async ({ page, open, sandbox }) => {
  const push = pushOf(sandbox);
  const { world, requests, emit } = sandbox.operator;
  await page.clock.install();
  await open('/');
  await logIn(page);
  const vera = world.playerByUsername(VERA)!;
  const topics = ['Session', 'Wallet', 'KYC', 'Payment'].map((name) => `PAM/v3/bq-ms/${vera.playerId}/${name}`);
  const before = await push.session('/pam', 4);
  assert.equal(before.principal, `bq-ms/${vera.playerId}`);
  assert.deepEqual(before.selections, topics);

  await push.cut(before);
  await until('the lost session', async () => (await push.sessions()).every(({ id }) => id !== before.id));
  vera.wallet.playableBalance = 200_000;
  emit('player.changed', vera);
  await page.clock.fastForward(2_000);
  await balance(page, '$2,000.00');
  const own = (await push.sessions()).filter(({ path }) => path === '/pam');
  assert.deepEqual(
    own.map(({ selections }) => selections),
    [topics],
  );
  // The pushes told it all.
  assert.equal(requests.list(`${vera.playerId}/balance`).length, 1);
});
