/*
 * Spoils the answers that one part of the app depends on, then checks that the rest still stands
 * and that the part recovers. Each entry of FLOWS becomes a test, which signs in once and takes
 * the damages one after another in the same session. A round adds its rules, runs ask, lets time
 * pass, checks meanwhile and the page's frame, removes the rules, and waits for back before
 * running use. Bets and balances carry over from round to round, so expected balances are read
 * from the sandbox at the moment of the check.
 */
import type { Locator, Page } from '@playwright/test';
import type { Rule } from '../../sandbox/controls/controls';
import { bettingOf } from '../support/betting';
import { betCard, cashOut, placeBet, pressKeys, pressPrice, receipt } from '../support/betslip';
import { cashier } from '../support/cashier';
import { JERSEY, withCasino } from '../support/casino';
import { rememberState } from '../support/device';
import { dollars, seen, submitLogin, VERA } from '../support/player';
import { navigate } from '../support/routes';
import { EVENTS, linesOf, priceButtonId, sportsbookOf } from '../support/sportsbook';
import { expect, test, testWith, type Visit } from '../support/test';

/** What may come in place of an answer. */
const DAMAGES: [string, Partial<Rule>][] = [
  ['a 500', { status: 500, body: {} }],
  ['an empty answer', { status: 204 }],
  ['a text', { status: 200, body: 'We will be back soon.' }],
  ['other fields', { status: 200, body: { state: 'resting' } }],
  ['a cut line', { drop: true }],
];

interface Round extends Visit {
  /** With each damage something new, which no cache knows. */
  eventId: string;
  /**
   * Id of the home side's moneyline price. The same id sets a price, places a bet in the sandbox
   * and finds the button on the page.
   */
  home: string;
}

/**
 * One object serves all rounds of its test, so its functions must take what changes from the
 * round. They must also leave the app in a state from which ask can run again.
 */
interface Flow {
  username?: string;
  /**
   * Adds the casino's options to the test and has the page remember New Jersey before it first
   * opens.
   */
  hasCasino?: true;
  /** The requests whose answers decide. */
  paths: string[];
  /** The balance itself is what the app can't know. */
  isBalanceLate?: true;
  /** Has the app send them. */
  ask: (round: Round) => Promise<unknown>;
  /** What the player must see or not see until an answer is sound. */
  meanwhile?: (round: Round) => Promise<unknown>;
  /** Shows that it is back. */
  back: (round: Round) => Locator;
  /** What the player then does with it. */
  use?: (round: Round) => Promise<unknown>;
}

/**
 * Waits until the sheet is gone, because the next round's ask starts from the page that lies under
 * it.
 */
const closeCashier = async ({ page }: Round) => {
  await cashier(page).getByRole('button', { name: 'Close', exact: true }).click();
  await expect(cashier(page)).toBeHidden();
};

/** Also while a sheet lies over it. */
const header = (page: Page, balanceCents: number) =>
  page
    .getByRole('button', { name: `Deposit, balance ${dollars(balanceCents)}`, includeHidden: true })
    .locator('visible=true')
    .first();

/**
 * A disabled button doesn't match, so a count of 0 means that there is no button or that it can't
 * be pressed yet.
 */
const readyToBet = (page: Page) =>
  page.getByRole('button', { name: /Place Bet/, disabled: false }).locator('visible=true');

const openEvent = ({ page, sandbox, eventId }: Round) =>
  navigate({ page }, `/sport/${sportsbookOf(sandbox).event(eventId).league.sportId}/event/${eventId}`);

/**
 * Leaves a $10 stake in the slip without placing it, so that callers can decide what happens to
 * the bet.
 */
async function quickBet(round: Round): Promise<void> {
  await openEvent(round);
  await pressPrice(round.page, round.home);
  await pressKeys(round.page, '10');
}

/**
 * Reads the cash from the sandbox's books, not from the page, so it is what the page ought to
 * show.
 */
const cents = ({ sandbox }: Visit, username = VERA) => bettingOf(sandbox).balanceCents(username).cash;

/**
 * The key becomes the start of the test's title, and the loop at the end fills in VERA where no
 * username is given.
 */
const FLOWS: Record<string, Flow> = {
  'settled bets': {
    paths: ['/bets/history'],
    async ask({ page, open, sandbox, eventId, home }) {
      bettingOf(sandbox).placeStraight(home, 1000);
      // The bet has to be placed before the event ends. A score of 9 to 0 then settles the home
      // moneyline as won, before the page asks for the history.
      sportsbookOf(sandbox).end(eventId, { home: 9, away: 0 });
      await open('/my-bets');
      await page.getByTestId('bets-tab-settled').locator('visible=true').click();
    },
    meanwhile: ({ page }) => expect(seen(page, 'heading', 'Your bets could not be loaded')).toBeVisible(),
    back: ({ page, sandbox }) => betCard(page, bettingOf(sandbox).bets()[0]!.id),
  },
  'the registration for cash-out': {
    paths: ['/cashout-registration'],
    async ask({ open, sandbox, home }) {
      // The value follows the price, which sways with the time that passes until the bet is sold.
      sportsbookOf(sandbox).setPrice(home, -200);
      bettingOf(sandbox).placeStraight(home, 1000);
      await open('/my-bets');
    },
    // The bet itself must stay on show with its stake, 1000 cents or $10.00, though cashing it out
    // isn't possible yet.
    meanwhile: ({ page, sandbox }) => expect(betCard(page, bettingOf(sandbox).bets()[0]!.id)).toContainText('$10.00'),
    back: ({ page }) => seen(page, 'button', /^Cash Out \$/),
    async use(round) {
      const before = cents(round);
      const [bet] = bettingOf(round.sandbox).bets();
      const value = await cashOut(round.page, bet!.id);
      // Adds up in cents what the books held before the sale and the value that cashOut returned.
      await expect.poll(() => cents(round)).toBe(before + value);
    },
  },
  'the price of the slip': {
    paths: ['/v2/bets/details'],
    ask(round) {
      // Prices sway with the time that passes until the bet is placed.
      sportsbookOf(round.sandbox).setPrice(round.home, -200);
      return quickBet(round);
    },
    meanwhile: ({ page }) => expect(readyToBet(page)).toHaveCount(0),
    back: ({ page }) => readyToBet(page),
    async use(round) {
      const before = cents(round);
      await (await placeBet(round.page)).getByRole('button', { name: 'Done' }).click();
      // The stake of 10 typed by quickBet is 1000 cents, so a balance of 50000 would have to be
      // 49000 now.
      expect(cents(round)).toBe(before - 1000);
    },
  },
  'placing a bet': {
    paths: ['/v2/bets$/'],
    async ask(round) {
      // It must still hold when the book looks at the bet.
      sportsbookOf(round.sandbox).setPrice(round.home, -200);
      await quickBet(round);
      // Presses the button without waiting for a receipt, since none may come while the rules
      // stand.
      await readyToBet(round.page).click();
    },
    // A 200 with a text or with other fields must not pass for a placed bet either.
    meanwhile: ({ page }) => expect(receipt(page)).toBeHidden(),
    back: ({ page }) => receipt(page),
    use: ({ page }) => seen(page, 'button', 'Done').click(),
  },
  'the wallet after a bet': {
    paths: ['/wallets/'],
    isBalanceLate: true,
    async ask(round) {
      await quickBet(round);
      await (await placeBet(round.page)).getByRole('button', { name: 'Done' }).click();
    },
    // The balance is read when this is called, after the bet, so a header still showing the old
    // amount doesn't match.
    back: (round) => header(round.page, cents(round)),
  },
  'opening a deposit': {
    paths: ['/permissions$/'],
    ask: ({ page }) => seen(page, 'button', /^Deposit, balance/).click(),
    meanwhile: ({ page }) => expect(seen(page, 'heading', "The cashier didn't open")).toBeVisible(),
    back: ({ page }) => cashier(page).getByRole('heading', { name: 'Deposit Funds' }),
    use: closeCashier,
  },
  'opening a withdrawal': {
    paths: ['/permissions$/'],
    ask: ({ page }) => navigate({ page }, '/withdraw'),
    meanwhile: ({ page }) => expect(seen(page, 'heading', "The cashier didn't open")).toBeVisible(),
    back: ({ page }) => cashier(page).getByRole('button', { name: 'Visa ending in 4242', exact: true }),
    use: closeCashier,
  },
  'the home page': {
    paths: ['/v4/home'],
    ask: ({ open }) => open('/'),
    back: ({ page }) => page.getByTestId('event-display-group-featured'),
  },
  'the page of an event': {
    paths: ['/v4/events/'],
    ask: openEvent,
    back: ({ page, home }) => page.getByTestId('event-screen').getByTestId(priceButtonId(home)).first(),
  },
  'the credit shop': {
    username: 'gloria@sandbox.test',
    hasCasino: true,
    paths: ['/credit-shop/api/v1/shop'],
    ask: ({ open }) => open('/promos/varantis-rewards'),
    back: ({ page }) => seen(page, 'button', 'Bonus Spins'),
  },
  'the casino’s promotions': {
    username: JERSEY,
    hasCasino: true,
    paths: ['/bonus-engine', '/static-banners'],
    async ask({ page, open }) {
      await open('/us/nj/promos');
      await seen(page, 'menuitem', 'Promotions').click();
      await page.getByTestId('promotions-filter').getByText('Casino').click();
    },
    // Either wording will do, and both may be there at once. Without first() two matches would
    // fail the check, as Playwright wants a single element here.
    meanwhile: ({ page }) =>
      expect(
        page
          .getByText(/couldn’t load|taking a short break/)
          .locator('visible=true')
          .first(),
      ).toBeVisible(),
    back: ({ page }) => seen(page, 'button', 'Opt In: 20 Bonus Spins on Lucky Reef'),
  },
};

/** What the app writes down of them. */
const FAILURES = [
  /Failed to load resource/,
  /HTTP 500|Network request failed/,
  /JSON/,
  /Malformed .* response|event without an id/,
  /CasinoShopError/,
];

/** Before their start, when nothing is suspended for a moment. */
const { showcase, in23Hours, in25Hours, baseball, soccer } = EVENTS;
/**
 * Paired with DAMAGES by position: the first damage gets showcase, the fifth soccer. Another
 * damage needs another event here, or its eventId would be undefined.
 */
const events = [showcase, in23Hours, in25Hours, baseball, soccer];

for (const [name, { username = VERA, hasCasino, ...flow }] of Object.entries(FLOWS)) {
  testWith({ ...(hasCasino && withCasino), movesTime: true, expectedErrors: FAILURES })(
    `${name}: a bad answer costs this alone, and for a moment`,
    async ({ page, sandbox, advance, visit }) => {
      // Each flow is gone through once for each damage.
      test.setTimeout(300_000);
      const { controls } = sandbox.operator;
      if (hasCasino) await rememberState(page, 'nj');
      // Closes the balance's socket as soon as it opens, so no push can bring the new balance past
      // the damaged request. The route has to be set before the page opens, as it doesn't touch
      // sockets that exist already.
      if (flow.isBalanceLate) await page.routeWebSocket(/\/pam$/, (socket) => void socket.close());
      await visit.open('/login');
      await submitLogin(page, username);
      await expect(seen(page, 'button', 'Account')).toBeVisible();
      await expect(page).not.toHaveURL(/\/login/);

      for (const [index, [damage, rule]] of DAMAGES.entries()) {
        await test.step(damage, async () => {
          const eventId = events[index]!;
          const round = { ...visit, eventId, home: linesOf(eventId).moneyline.home };
          // Added before ask, so that the first request meets them already. They carry no limit on
          // their number of uses, so repeated requests are damaged too until the ids are removed.
          const rules = flow.paths.map((path) => controls.add({ path, ...rule }));
          await flow.ask(round);
          // Nine seconds in three steps with the rules still in place, which gives the app time to
          // repeat a request and fail again.
          for (let waited = 0; waited < 3; waited += 1) await advance(3000);
          await flow.meanwhile?.(round);
          await expect(page.getByTestId('tab-bar')).toBeVisible();
          // Left out where the wallet's own answer is damaged. The check at the end of the round
          // covers that case.
          if (!flow.isBalanceLate) await expect(header(page, cents(visit, username))).toBeVisible();
          // Nothing visible may claim success, or show the word disabled, on the strength of a
          // damaged answer. The search also finds longer words such as "successfully".
          await expect(page.getByText(/\bdisabled\b|success/i).locator('visible=true')).toHaveCount(0);
          for (const id of rules) controls.remove(id);

          // By itself, or by the button that offers it.
          const tryAgain = seen(page, 'button', /^Try again$/i);
          // Each turn either presses the button or moves the clock on by three seconds, then gives
          // the part one second to appear. A press that comes too early is thus made good by the
          // next turn, for up to 30 seconds.
          await expect(async () => {
            if (await tryAgain.isVisible()) await tryAgain.click();
            else await advance(3000);
            await expect(flow.back(round)).toBeVisible({ timeout: 1000 });
          }).toPass({ timeout: 30_000 });
          await flow.use?.(round);
          // Checked after use, so bets, sales and the late wallet must all have reached the header
          // by now.
          await expect(header(page, cents(visit, username))).toBeVisible();
        });
      }
    },
  );
}
