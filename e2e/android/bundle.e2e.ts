/*
 * Runs the app's bundle on a `Phone` against a sandbox server of the test's own, and checks both
 * what the screen shows and what the server recorded. A typical test calls `launch`, gets through
 * `onboardAndLogIn`, and then navigates, presses and waits for texts. The device belongs to the
 * test and not to the run, so a second `launch` finds what the first one stored. Problems that a
 * test hasn't taken with `takeProblems` make it fail at its end, so one that provokes a failure
 * has to take them. The Hermes test alone starts no phone and only compiles the bundle.
 */
import { execFile } from 'node:child_process';
import { dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { promisify } from 'node:util';
import { test as base, expect } from '@playwright/test';
import type { BrandId } from '@varantis/core-buildtime-config';
import { localSettings } from '../../sandbox/pages/localSettings';
import { startSandbox, type Sandbox } from '../../sandbox/server';
import { mayPlay } from '../../sandbox/world/mayPlay';
import { openAccount, PASSWORD, VERA } from '../support/player';
import { appRoutes } from '../support/routes';
import { EVENTS, sportsbookOf } from '../support/sportsbook';
import { endSession, steer } from '../support/steer';
import { bundlePath, newDevice, Phone } from './Phone';

/**
 * The label that tells a login is complete. A test that spends money has to expect another amount:
 * after a stake of $10.00 it reads $1,224.50.
 */
const BALANCE = 'Deposit, balance $1,234.50';
/** An onboarding step takes an earlier press for the second half of a double tap, and ignores it. */
const DOUBLE_TAP_MS = 450;

/** `launch` starts the app, by a link if it is given one; a second call restarts it on the same device. */
const test = base.extend<{ edition: BrandId; sandbox: Sandbox; launch: (link?: string) => Phone }>({
  edition: ['varantis-mississippi', { option: true }],
  // oxlint-disable-next-line no-empty-pattern -- Playwright reads a fixture's needs from this pattern
  sandbox: async ({}, provide) => {
    // What follows `provide` is the teardown. `launch` depends on this fixture, so Playwright
    // tears `launch` down first, and the last phone stops before its server closes.
    const sandbox = await startSandbox();
    await provide(sandbox);
    await sandbox.close();
  },
  launch: async ({ edition, sandbox }, provide) => {
    // Made once per test and handed to each run, which is what makes a second `launch` a restart
    // and not a new installation.
    const device = newDevice();
    const runs: Phone[] = [];
    await provide((link) => {
      // The earlier run has to end first, or two runs would work on the same device. A `Phone`
      // from an earlier `launch` is therefore of no use after this.
      runs.at(-1)?.stop();
      // `edition` comes after the spread, so it wins over a value of that name in the local
      // settings.
      const phone = new Phone(device, { ...localSettings(sandbox.origin), edition }, link);
      runs.push(phone);
      return phone;
    });
    runs.at(-1)?.stop();
    // Looks at all runs, also those that a restart stopped, so a problem of the first run still
    // fails a test that goes on with the second.
    expect(runs.flatMap((run) => run.takeProblems())).toEqual([]);
  },
});

/**
 * In the order in which the steps appear, since `openLogin` waits for one after the other. Other
 * editions reuse the first two by `slice(0, 2)` and put their own answers after them.
 */
const ONBOARDING = ['Share location', 'Turn on notifications', 'Allow Bluetooth'];

/**
 * Waits for each step to show, lets the double tap time pass and only then presses. Without the
 * pause the press would be ignored, and the wait for the next step would fail.
 */
async function openLogin(phone: Phone, answers = ONBOARDING): Promise<void> {
  for (const answer of answers) {
    await phone.shows(answer);
    await pause(DOUBLE_TAP_MS);
    await phone.press(answer);
  }
  await phone.press('Log In');
}

/**
 * Needs the login form that `openLogin` opened. The same label, "Log In", first opens the form and
 * here sends it.
 */
async function submitLogin(phone: Phone, username = VERA): Promise<void> {
  await phone.type('Email Address', username);
  await phone.type('Password', PASSWORD);
  await phone.press('Log In');
}

/**
 * For the first run on a device; later runs in these tests start without onboarding. Waiting for
 * the balance keeps the caller from navigating while the login is still under way.
 */
async function onboardAndLogIn(phone: Phone, answers = ONBOARDING, username = VERA): Promise<void> {
  await openLogin(phone, answers);
  await submitLogin(phone, username);
  await phone.shows(BALANCE);
}

test('a first start leads through onboarding and login to a verified location and the balance, which a restart keeps', async ({
  launch,
  sandbox,
}) => {
  await onboardAndLogIn(launch());
  const { world } = sandbox.operator;
  // Polled, because the balance can show before the location is verified. The list has one entry,
  // so a second session would fail this too.
  await expect
    .poll(() => [...world.sessions.values()].map((session) => mayPlay(world, session)))
    .toEqual([{ isAllowed: true }]);

  // Nothing is pressed or typed after this restart: the balance has to come from what the device
  // kept.
  const phone = launch();
  await phone.shows(BALANCE);
  await phone.shows('Spread');
  await phone.hasStatusBar('light-content');
  await phone.openLink('/offline-settings');
  await phone.shows('Odds Format');
  await phone.navigate('/support/forgot-password');
  await phone.hasStatusBar('dark-content');
  await phone.navigate('/(tabs)/(home)', 'dismissTo');
  await phone.hasStatusBar('light-content');
});

test('a finger opens the account again, also after a restart', async ({ launch, sandbox }) => {
  const phone = launch();
  await openLogin(phone);
  await phone.press('Log in with Fingerprint');
  await submitLogin(phone);
  await phone.press('Use Fingerprint');
  await phone.shows(BALANCE);
  // Ended on the server, so the restart below can't simply go on with the old session.
  await endSession(sandbox, { underlyingReason: 'inactivity' });
  await phone.shows('Session expired');

  // Types neither address nor password. "Log In" alone leads to the balance, because the faked
  // fingerprint check succeeds.
  const restarted = launch();
  await restarted.press('Log In');
  await restarted.shows(BALANCE);
});

// Only a state's own edition looks for the beacons of its venues; that of many states asks for the state.
for (const { edition, universe, answers } of [
  { edition: 'varantis-mississippi', universe: 'bq-ms', answers: ONBOARDING },
  { edition: 'varantis-sportsbook', universe: 'bq-nj', answers: [...ONBOARDING.slice(0, 2), 'New Jersey', 'Continue'] },
] as const) {
  test.describe(edition, () => {
    // Holds for this `describe` block only; outside it the option keeps its default.
    test.use({ edition });

    test('every route opens for a player who is logged in', async ({ launch, sandbox }) => {
      openAccount(sandbox, universe);
      const routes = appRoutes();
      // Grows with the number of routes: 40 of them give 60,000 + 40 × 3,000 = 180,000 ms.
      test.setTimeout(60_000 + routes.length * 3000);
      const phone = launch();
      // `as const` makes one of the lists a readonly tuple, which a `string[]` parameter doesn't
      // accept, hence the copy.
      await onboardAndLogIn(phone, [...answers]);
      // Settles the problems of the login here, so that they aren't charged to the first route.
      expect(phone.takeProblems()).toEqual([]);

      for (const route of routes) {
        await phone.navigate(route);
        // A soft failure is noted and the loop goes on, so one run names all the broken routes.
        // Taking the problems at each turn keeps them with the route that caused them.
        expect.soft(phone.takeProblems(), route).toEqual([]);
        // Works both ways: `/unknown` must show the text, and any other route must not.
        expect.soft(phone.texts().includes('Page Not Found'), `${route} is not found`).toBe(route === '/unknown');
        await phone.navigate('/(tabs)/(home)', 'dismissTo');
      }
      await phone.shows(BALANCE);
    });
  });
}

test('a link that starts the app opens its page above the home page', async ({ launch }) => {
  await onboardAndLogIn(launch());
  // The session is there from the run before, so the link leads straight to the event. Going back
  // then proves that the home page lies beneath it.
  const phone = launch('/sport/basketball/event/1001');
  await phone.shows('Page 2 of 2');
  await phone.goBack();
  await phone.shows(BALANCE);
  await phone.shows('Featured');
  await launch('https://sportsbook.varantis.example/us/ms/bet/odds/nba').shows('BASKETBALL');
  // A return from the bank's sign-in, during which the system ended the app, and a step of a flow that never began.
  for (const link of ['/checkout/nuvei/oauth_return', '/account-flows/merge-accounts/merge-progress']) {
    await launch(link).shows('Featured');
  }
});

test.describe('with the casino as home screen', () => {
  test.use({ edition: 'varantis-sportsbook' });
  test('a start opens the lobby, and a link its own page', async ({ launch, sandbox }) => {
    const body = { userPreferences: { homeDefault: 'casino' } };
    // Has to be in place before the first launch, so that the app's first request for the
    // preferences already gets the casino as home.
    sandbox.operator.controls.add({ path: '/user-preferences/', status: 200, body });
    const answers = [...ONBOARDING.slice(0, 2), 'New Jersey', 'Continue'];
    await onboardAndLogIn(launch(), answers, 'jersey@sandbox.test');
    // The next `launch` stops this run, so the test first waits until at least two requests for
    // the preferences have arrived.
    await expect.poll(() => sandbox.operator.requests.list('/user-preferences/').length).toBeGreaterThan(1);
    await launch().shows('Game of the Week');
    const phone = launch('/all-sports');
    await phone.shows('ALL SPORTS');
    await phone.shows('Casino');
    // The link has to win over the preference: the lobby's text must not be there, although the
    // casino is the home screen.
    expect(phone.texts()).not.toContain('Game of the Week');
  });
});

test('a page that failed without a network loads by itself when there is one again', async ({ launch, sandbox }) => {
  const phone = launch();
  await onboardAndLogIn(phone);
  // Checked before the failure is provoked, since the call at the end discards what it finds
  // without looking.
  expect(phone.takeProblems()).toEqual([]);
  await steer(sandbox, 'POST', 'rules', { path: '/events/1001', drop: true });
  await phone.navigate('/sport/basketball/event/1001');
  await phone.shows('We couldn’t load this event');
  // The rule goes before the network changes, because the reload which that change sets off must
  // get through. Nothing is pressed in between.
  await steer(sandbox, 'DELETE', 'rules');
  await phone.changeNetwork();
  await phone.shows('Page 2 of 2');
  // The failure was logged.
  phone.takeProblems();
});

test('both kinds of video player open on the event page', async ({ launch, sandbox }) => {
  const phone = launch();
  await onboardAndLogIn(phone);
  for (const [path, request] of [
    ['/sport/football/event/1005', '/streaming/sportradar/'],
    ['/sport/basketball/event/1001', '/streaming/genius/1001/'],
  ] as const) {
    await phone.navigate(path);
    await phone.press('Watch');
    await expect.poll(() => sandbox.operator.requests.list(request)).toHaveLength(1);
    // The message must not show, and a check made at once could pass before a failing player had
    // time to show it.
    await pause(DOUBLE_TAP_MS);
    expect(phone.texts()).not.toContain('We are currently experiencing issues with the stream.');
    await phone.press('Close Stream');
    await phone.navigate('/(tabs)/(home)', 'dismissTo');
  }
});

test('every live sport draws its teams and its score, through to the final', async ({ launch, sandbox }) => {
  test.setTimeout(180_000);
  const sportsbook = sportsbookOf(sandbox);
  const phone = launch();
  await onboardAndLogIn(phone);
  // The abbreviation comes with the teams file.
  await phone.shows(sportsbook.event(EVENTS.liveBasketball).home.team!.abbreviation);

  const { liveBasketball, liveFootball, liveBaseball, liveHockey, liveSoccer, liveTennis } = EVENTS;
  for (const id of [liveBasketball, liveFootball, liveBaseball, liveHockey, liveSoccer, liveTennis]) {
    const event = sportsbook.event(id);
    const [first, second] = event.sides;
    await phone.navigate(`/sport/${event.league.sportId}/event/${id}`);
    await phone.shows(id === liveTennis ? 'Pts' : 'Page 2 of 2');
    // The computed keys widen the object's type, hence the cast. The first side gets 2 and the
    // second 1, and the text below names them in that order.
    sportsbook.end(id, { [first]: 2, [second]: 1 } as Record<typeof first, number>);
    await phone.shows(`Final: ${event[first].name} 2, ${event[second].name} 1. Tap to view event.`);
    await phone.navigate('/(tabs)/(home)', 'dismissTo');
  }
});

test('a price that is pressed becomes a bet, with its stake in the ledger, and the cashier opens', async ({
  launch,
  sandbox,
}) => {
  const { world } = sandbox.operator;
  // A live price could move, or close, between two presses.
  world.clock.freeze();
  // Set before the app starts, as the label pressed below contains the price. At +350 a stake of
  // $10.00 wins 10 × 3.5 = $35.00, and with the stake itself the payout is $45.00.
  sportsbookOf(sandbox).setPrice('1001-moneyline-away', 350);
  const phone = launch();
  await onboardAndLogIn(phone);
  await phone.press('Las Vegas Royals, Money, odds at +350');
  await phone.press('1');
  await phone.press('0');
  await phone.shows('Total: $10.00 | Total Payout: $45.00');
  await phone.press('Place Bet');
  await phone.shows('Bet placed');

  const account = world.accountByUsername(VERA)!;
  const [bet] = world.bets.betsOf(account);
  expect(bet?.legs.map(({ selection }) => selection.id)).toEqual(['1001-moneyline-away']);
  await phone.shows(`Bet ID ${bet?.id}`);
  const stakes = world.ledger.entries(account).filter(({ kind }) => kind === 'stake');
  // `toMatchObject` also compares the length of the array, so a stake that was booked twice would
  // fail. The $10.00 are -1000 cents.
  expect(stakes).toMatchObject([{ reference: `bet:${bet?.id}:stake`, cents: { cash: -1000 } }]);
  await phone.press('Done');
  await phone.shows('Deposit, balance $1,224.50');
  await phone.navigate('/my-bets');
  await phone.shows('Bet Again');
  await phone.press('Deposit, balance $1,224.50');
  await phone.shows('Deposit Funds');
});

test('the system’s back puts the quick bet away first, and then the page', async ({ launch, sandbox }) => {
  sandbox.operator.world.clock.freeze();
  sportsbookOf(sandbox).setPrice('1001-moneyline-away', 350);
  const phone = launch();
  await onboardAndLogIn(phone);
  await phone.navigate('/sport/basketball/event/1001');
  await phone.press('Las Vegas Royals, Money, odds at +350');
  // Without this wait, the first back could come before the quick bet is open and leave the page
  // instead.
  await phone.shows('Close quick bet');
  await phone.goBack();
  // The first back closes the quick bet but keeps its selection in the betslip, and the event page
  // stays; the second one leaves the page.
  await phone.shows('Open betslip, 1 selection');
  await phone.shows('Page 2 of 2');
  await phone.goBack();
  await phone.shows('Featured');
});

test('the system’s back leads a step back in a window that only an answer closes', async ({ launch }) => {
  const phone = launch();
  await onboardAndLogIn(phone, ONBOARDING, 'reese@sandbox.test');
  await phone.press('Edit Legal name');
  await phone.shows('First name');
  await phone.goBack();
  // Can be pressed only if back returned to the step before and left the window open.
  await phone.press('Edit Phone number');
  await phone.shows('Mobile phone number');
});

test('the phone’s engine can compile the bundle', async () => {
  const binaries: Record<string, string> = { darwin: 'osx-bin', win32: 'win64-bin', linux: 'linux64-bin' };
  const compiler = join(dirname(require.resolve('hermes-compiler/package.json')), 'hermesc');
  const bytecode = test.info().outputPath('bundle.hbc');
  const args = ['-emit-binary', '-w', '-out', bytecode, bundlePath()];
  // The await is the check itself: the promise rejects if the compiler can't be started or exits
  // with an error code.
  await promisify(execFile)(join(compiler, binaries[process.platform] ?? '', 'hermesc'), args);
});

test.describe('an app that is a casino alone', () => {
  test.use({ edition: 'varantis-orlenza-online' });
  test('opens on its lobby, also by a link to a match', async ({ launch }) => {
    const phone = launch('https://casino.varantis.example/us/nj/bet/odds/nba');
    // The same steps as in `openLogin`, but without its press on "Log In": here the lobby has to
    // open without a login.
    for (const answer of ONBOARDING.slice(0, 2)) {
      await phone.shows(answer);
      await pause(DOUBLE_TAP_MS);
      await phone.press(answer);
    }
    await phone.shows('Game of the Week');
  });
});
