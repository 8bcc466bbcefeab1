/*
 * Drives the app in a browser against a sandbox server and checks how a player's location is
 * verified, explained when it fails, renewed when it expires, and used by the racebook. A test
 * usually steers the sandbox first, by setting whereabouts or by holding or failing a path, then
 * acts in the page. What the page shows is compared with two things on the server side: the list
 * of requests it received and its own verdict on whether the newest session may play. The request
 * list grows through a test, so expected counts include the calls of earlier steps.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { mayPlay } from '../../sandbox/world/mayPlay';
import { catchUp, stopTime } from '../support/device';
import { LISA, logIn, seen, submitLogin } from '../support/player';
import { endSession, setFlag, steer } from '../support/steer';
import { desktop, expect, testWith } from '../support/test';

const CHECKING = 'Checking your location.';
const VERIFIED = 'Location verified.';
const TRANSACTION = '/geocomply/transaction';
const LOCATE = '/geolocation/locate';

/**
 * The patterns allow for failures that the tests cause themselves, such as the status 500 rule,
 * the offline switch and the ended session.
 */
const test = testWith({
  address: '/',
  movesTime: true,
  expectedErrors: [
    /status of (401|409|500)/,
    /ERR_INTERNET_DISCONNECTED/,
    /Network request failed/,
    /WebSocket connection/,
  ],
});

/**
 * The exact match keeps a longer sentence that contains the same words from counting, and the
 * visibility filter drops copies on screens that lie hidden.
 */
const text = (page: Page, words: string) => page.getByText(words, { exact: true }).locator('visible=true');
const modal = (page: Page, title: string) => page.getByRole('dialog', { name: title });
/**
 * Gives the vertical position of the home content, so that two readings show whether a message
 * pushed the prices down or up.
 */
const pageTop = async (page: Page) => (await page.getByTestId('home-scroll').boundingBox())?.y;
const failureBar = (page: Page) => seen(page, 'button', 'Tap to view location check details');
const racebook = (page: Page) => page.frameLocator('iframe[title="Racebook"]');

const sent = ({ operator }: Sandbox, path: string) => operator.requests.list(path);
/**
 * A request that is being held is already listed but has no status yet. So `sent` tells that the
 * app has asked, and this count tells that it also got a reply.
 */
const answered = (sandbox: Sandbox, path: string) => sent(sandbox, path).filter(({ status }) => status).length;
const locate = (sandbox: Sandbox, whereabouts: object) => steer(sandbox, 'PUT', 'location/whereabouts', whereabouts);
/**
 * Asks the server's own rule, not the page. Sessions come out of the map in the order they were
 * added, so the last one belongs to the latest login; a session must exist before this is called.
 */
const verdict = ({ operator: { world } }: Sandbox) => mayPlay(world, [...world.sessions.values()].at(-1)!);

/** Lets requests to a path wait; the function that it returns lets them through. */
function hold({ operator }: Sandbox, path: string) {
  const id = operator.controls.add({ path, hold: true });
  return () => operator.controls.remove(id);
}

test('a login verifies the location and moves no price, a reload reuses the packet, and an expired one is renewed', async ({
  page,
  sandbox,
  advance,
}) => {
  // Held before the login, because a quick answer could replace the checking message before it is
  // seen. It also freezes the moment in which the session exists without a location.
  const release = hold(sandbox, TRANSACTION);
  await logIn(page);
  await expect(text(page, CHECKING)).toBeVisible();
  // Measured while the checking message is on screen, and compared below after the last message
  // has gone.
  const top = await pageTop(page);
  expect(verdict(sandbox)).toEqual({ isAllowed: false, reason: 'location-missing' });
  // The message lasts a second, which a busy machine could miss.
  await stopTime(page);
  release();
  await expect(text(page, VERIFIED)).toBeVisible();
  // The message goes away by a timer in the page, so the clock has to run again before it can be
  // seen to disappear.
  await page.clock.resume();
  await expect(text(page, VERIFIED)).toBeHidden();
  expect(await pageTop(page)).toBe(top);
  expect(verdict(sandbox)).toEqual({ isAllowed: true });

  // With the answer held back, the reloaded page is surely in the middle of its check when the
  // test looks for the message and finds none.
  const releaseAgain = hold(sandbox, TRANSACTION);
  await page.reload();
  await expect.poll(() => sent(sandbox, TRANSACTION).length).toBe(2);
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  await expect(text(page, CHECKING)).toBeHidden();
  releaseAgain();
  // Equal bodies mean that the packet from before the reload was sent again. The licence and
  // locate counts below agree: both stay at 1 although there are two transactions.
  const [first, second] = sent(sandbox, TRANSACTION);
  expect(second?.body).toBe(first?.body);
  expect([sent(sandbox, '/geocomply/license').length, sent(sandbox, LOCATE).length]).toEqual([1, 1]);

  // The reload's check has to be over before the validity changes, or the later counts would mix
  // two checks.
  await expect.poll(() => answered(sandbox, TRANSACTION)).toBe(2);
  // Packets taken from here on last 60 seconds. The one that the IP change brings is the first of
  // them, and the jump of 61 seconds below takes it just past its end.
  await locate(sandbox, { validityMs: 60_000 });
  await catchUp(page, sandbox);
  await expect.poll(() => sent(sandbox, '/geolocation/events').length).toBe(2);
  await steer(sandbox, 'POST', 'location/events', { event: 'ip-change' });
  await expect.poll(() => answered(sandbox, TRANSACTION)).toBe(3);
  await advance(61_000);
  // The reload adds no entry, since it located nobody. The three reasons stand for the login, the
  // posted event and the expiry, in that order.
  await expect
    .poll(() => sent(sandbox, LOCATE).map(({ body }) => JSON.parse(body).reason))
    .toEqual(['Login', 'IP change', 'Interval']);
  // Polled, because the locate request is listed before the transaction that follows it has been
  // answered.
  await expect.poll(() => verdict(sandbox)).toEqual({ isAllowed: true });
});

test('a rejected location is explained, and each Retry takes a new one', async ({ page, sandbox }) => {
  // Set before the login, so that the very first check already meets the rejection.
  await locate(sandbox, { detectedState: 'nj', hints: ['Turn off your VPN.'] });
  await seen(page, 'button', 'Log In').click();
  await submitLogin(page);
  const notice = modal(page, 'You are located out of state.');
  await expect(notice).toContainText('Turn off your VPN.');
  // The reason differs from the `location-missing` of a session that was never checked: here a
  // check took place and was turned down.
  expect(verdict(sandbox)).toEqual({ isAllowed: false, reason: 'location-rejected' });
  // Closing the notice does not drop the failure; the bar takes over the same words and is the way
  // back to the details.
  await seen(page, 'button', 'Close').click();
  await expect(failureBar(page)).toContainText('You are located out of state.');

  await locate(sandbox, { isOutsideFence: true });
  await failureBar(page).click();
  await seen(page, 'button', 'Retry').click();
  await expect(text(page, 'You are located out of bounds.')).toBeVisible();

  // An empty object takes back the earlier whereabouts, so the next check passes.
  await locate(sandbox, {});
  await seen(page, 'button', 'Retry').click();
  await expect(page).toHaveURL(`${sandbox.origin}/`);
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(verdict(sandbox)).toEqual({ isAllowed: true });
  // One for the login and one for each of the two presses on Retry. A Retry that sent the old
  // packet again would leave the count lower.
  expect(sent(sandbox, LOCATE)).toHaveLength(3);
});

test('a Retry that still finds no place ends in the error modal, which closes for good', async ({ page, sandbox }) => {
  await locate(sandbox, { detectedState: '' });
  await seen(page, 'button', 'Log In').click();
  await submitLogin(page);
  // The whereabouts have not changed since the login, so this second attempt meets the same answer
  // and leads on to the error modal.
  await seen(page, 'button', 'Retry').click();
  await expect(modal(page, 'Location Error')).toBeVisible();
  await seen(page, 'button', 'OK').click();
  await expect(page).toHaveURL(`${sandbox.origin}/`);
  await expect(page.getByRole('dialog')).toBeHidden();
  // The modal is gone for good, but the bar still leads back to a screen with Retry, so the player
  // is not stuck.
  await failureBar(page).click();
  await expect(seen(page, 'button', 'Retry')).toBeVisible();
});

test('a permission for this visit is enough, though the browser goes on reporting none', async ({
  page,
  context,
  sandbox,
}) => {
  await context.setGeolocation({ latitude: 32.3, longitude: -90.2 });
  await seen(page, 'button', 'Log In').click();
  // From here on the page is told `prompt` whatever the player has granted, so the app cannot
  // learn of the grant by asking again. The replacement lives in the current document, and a page
  // load would undo it; the login therefore has to happen without one.
  await page.evaluate(() => {
    navigator.permissions.query = async () => ({ state: 'prompt' }) as PermissionStatus;
  });
  await submitLogin(page);
  await expect(modal(page, 'Please allow Precise Location')).toBeVisible();
  // Nothing may be located before the player has agreed in the app's own modal.
  expect(sent(sandbox, LOCATE)).toEqual([]);
  await seen(page, 'button', 'Allow Precise Location').click();
  await expect.poll(() => verdict(sandbox)).toEqual({ isAllowed: true });
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a failure is told once, and heals by itself', async ({ page, sandbox, advance }) => {
  // Without a `times` limit the rule goes on answering 500 until it is removed near the end of the
  // test, so the retries fail as well.
  const rule = sandbox.operator.controls.add({ path: TRANSACTION, status: 500 });
  await seen(page, 'button', 'Log In').click();
  await submitLogin(page);
  const notice = modal(page, 'We can not verify your location.');
  await expect(notice).toContainText('Check your connection and try again.');
  // Taken once the notice is up. If 2 requests were answered by then, the poll below waits for at
  // least 4, which is one full check of two attempts.
  const count = answered(sandbox, TRANSACTION);
  await seen(page, 'button', 'Retry').click();
  // Each check asks twice before it says that it failed.
  await expect.poll(() => answered(sandbox, TRANSACTION)).toBeGreaterThan(count + 1);
  // The button is enabled again once the retried check has ended; closing earlier would leave that
  // check running behind the closed notice.
  await expect(seen(page, 'button', 'Retry')).toBeEnabled();
  await seen(page, 'button', 'Close').click();

  // The second one starts only after the app has dealt with the first one's failure.
  const checkAgain = () => advance(10_000).then(() => answered(sandbox, TRANSACTION));
  // The right-hand count is read once, when this line is reached, while each poll moves the time
  // on by 10 seconds and counts afresh. Starting from 4 answers, it passes at 6.
  await expect.poll(checkAgain).toBeGreaterThan(answered(sandbox, TRANSACTION) + 1);
  await expect(failureBar(page)).toContainText('Can not verify your location.');
  // The later failures appear in the bar alone. The modal that the player has closed does not come
  // back for them.
  await expect(notice).toBeHidden();

  sandbox.operator.controls.remove(rule);
  // No button is pressed here: moving the time on is enough for the app to check again and
  // recover.
  await expect.poll(() => advance(20_000).then(() => verdict(sandbox))).toEqual({ isAllowed: true });
  await expect(failureBar(page)).toBeHidden();
});

test('a silent SDK ends in a notice, and the next try works', async ({ page, sandbox, advance }) => {
  // Only the first locate request is held, so the Retry further down gets its answer without the
  // rule being removed.
  sandbox.operator.controls.add({ path: LOCATE, hold: true, times: 1 });
  await logIn(page);
  // The request has to be on its way before time jumps, or the wait for its answer would begin
  // after the jump and never run out.
  await expect.poll(() => sent(sandbox, LOCATE).length).toBe(1);
  await advance(31_000);
  await expect(modal(page, "We're having trouble verifying your location")).toBeVisible();
  await seen(page, 'button', 'Retry').click();
  await expect.poll(() => verdict(sandbox)).toEqual({ isAllowed: true });
});

test('a check that fails offline can still show its modal', async ({ page, context, sandbox, advance }) => {
  // Set before the login, so that the packet taken there expires within the jump of 61 seconds
  // below.
  await locate(sandbox, { validityMs: 60_000 });
  await catchUp(page, sandbox);
  await logIn(page);
  // The first check must have ended well before the connection goes. Otherwise the modal could
  // come from the login's check and not from the renewal.
  await expect.poll(() => answered(sandbox, TRANSACTION)).toBe(1);
  await expect(text(page, CHECKING)).toBeHidden();
  await context.setOffline(true);
  // The packet runs out while there is no network, so the renewal fails, and whatever the modal
  // needs must already be in the page.
  await advance(61_000);
  await expect(modal(page, 'We can not verify your location.')).toBeVisible();
});

test('a phone reaches the racebook through All Sports', async ({ page }) => {
  await logIn(page);
  await page.getByTestId('tab-all-sports').click();
  await seen(page, 'button', 'Racebook').click();
  // The name and the balance stand inside the frame, which shows that the player's session has
  // reached the racebook and not just its public page.
  await expect(racebook(page).getByText('Vera · $1,234.50')).toBeVisible();
});

testWith({ window: desktop })(
  'the side menu opens the racebook’s site where the app does not host it',
  async ({ page, context, sandbox, open }) => {
    // Set before the page opens, so that the app starts with the flag already off.
    await setFlag(sandbox, 'ff_enableRacebookExtension', false);
    await open('/');
    await seen(page, 'button', 'Racebook').click();
    // The wait for the new page starts before the click. Started afterwards, it could miss a page
    // that opens at once.
    const [site] = await Promise.all([context.waitForEvent('page'), seen(page, 'button', 'Continue').click()]);
    await expect(site.getByText('Copper Lantern')).toBeVisible();
  },
);

test('a racebook check without coordinates can be tried again', async ({ page, sandbox, open }) => {
  // The player can log in, but the check has no coordinates to hand to the racebook, so signing in
  // there fails.
  await locate(sandbox, { coordinates: null });
  await logIn(page);
  await open('/racebook');
  await expect(text(page, 'We couldn’t sign you in to the racebook.')).toBeVisible();
  await locate(sandbox, {});
  await seen(page, 'button', 'Try Again').click();
  await expect(racebook(page).getByText('Vera · $1,234.50')).toBeVisible();
});

test('the racebook page is heard only from its own origin', async ({ page, sandbox, open, advance }) => {
  // The message goes to any parent, so the browser delivers it whatever the origin is, and the app
  // itself has to turn it down. The written word tells the test that the script has run.
  const announce = "<script>parent.postMessage({ type: 'ready' }, '*'); document.write('announced')</script>";
  const elsewhere = sandbox.origin.replace('//', '//poker.');
  const serve = (path: string, body: string) =>
    sandbox.operator.controls.add({ path, status: 200, body, headers: { 'content-type': 'text/html' } });
  // The frame starts at the racebook's own address and then moves itself to the other origin,
  // where the announcing page is served.
  serve('/sites/racebook/app', `<script>location = '${elsewhere}'</script>`);
  serve('/sites/poker', announce);
  await open('/racebook');
  // The message has been posted by now, so the failure after the jump in time means that it was
  // ignored, not that it was late.
  await expect(racebook(page).getByText('announced')).toBeAttached();
  await advance(21_000);
  await expect(text(page, 'We couldn’t load the racebook.')).toBeVisible();

  // Called without an id this drops both rules, and the real racebook page is served again.
  sandbox.operator.controls.remove();
  await seen(page, 'button', 'Try Again').click();
  await expect(racebook(page).getByText('Copper Lantern')).toBeVisible();
});

test('the racebook has a check of its own, and hands no player the token of another', async ({
  page,
  sandbox,
  open,
}) => {
  await logIn(page);
  // Holds the app's own transaction. The racebook's path has `/geocomply-racebook/` in it and is
  // not held, so its absence below shows that it waits for the app's check.
  const release = hold(sandbox, TRANSACTION);
  await open('/racebook');
  await expect(racebook(page).getByText('Copper Lantern')).toBeVisible();
  expect(sent(sandbox, '/geocomply-racebook')).toEqual([]);
  release();
  await expect(racebook(page).getByText('Vera · $1,234.50')).toBeVisible();
  // The search word also finds the requests of the framed site, such as its session call. What
  // remains are the calls under `/pam/`, and their order counts: licence, transaction, then the
  // racebook session.
  const calls = sent(sandbox, 'racebook').filter(({ path }) => path.includes('/pam/'));
  expect(calls.map(({ path }) => path.split('/pam')[1])).toEqual([
    '/geocomply-racebook/license',
    '/geocomply-racebook/transaction',
    '/v2/racebook-sessions/',
  ]);
  expect(calls.at(-1)?.body).toBe('{"location":{"latitude":32.3,"longitude":-90.2}}');

  await endSession(sandbox);
  // Holds the second player's racebook session, so that the page has to show what it does before
  // the new token is there: viewing only, and nothing of Vera.
  const releaseLogin = hold(sandbox, '/racebook-sessions');
  await seen(page, 'button', 'Log back in').click();
  await submitLogin(page, LISA);
  await expect(seen(page, 'button', 'Account')).toBeVisible();
  // The app must have left the login by itself before the address is changed by hand, or its own
  // navigation could come second.
  await expect(page).not.toHaveURL(/\/login/);
  // Without a page load, which would forget the first player by itself.
  await page.evaluate(() => {
    // `pushState` fires no `popstate` event, so one is dispatched by hand to make the app notice
    // the new address.
    history.pushState(null, '', '/racebook');
    dispatchEvent(new PopStateEvent('popstate'));
  });
  await expect.poll(() => sent(sandbox, '/racebook-sessions').length).toBe(2);
  await expect(racebook(page).getByText('Viewing only')).toBeVisible();
  releaseLogin();
  await expect(racebook(page).getByText('Lisa · $1,234.50')).toBeVisible();
  const tokens = sent(sandbox, '/sites/racebook/session').map(({ body }) => body);
  // A set drops duplicates, so equal sizes mean that no token reached the racebook twice, neither
  // for one player nor across the two.
  expect(new Set(tokens).size).toBe(tokens.length);
});
