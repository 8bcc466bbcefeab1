/*
 * Runs the benchmarks in a browser and prints what they find, mostly as a ratio to a yardstick: an
 * empty app, a plain list, a bare box, a fixed aim or a smaller amount of the same. Each bench
 * awaits its numbers from a measuring module and passes them on to be printed. `main` starts one
 * sandbox and one browser, runs the chosen benches one after another and closes both. Some benches
 * work on that shared sandbox, others get only the path of the built web folder.
 */
import { join } from 'node:path';
import type { Browser } from '@playwright/test';
import { openBrowser } from '../e2e/support/browser';
import { startSandbox, type Sandbox } from '../sandbox/server';
import { settledBetsTimer } from './measureBets';
import { measureButtons, measurePrices } from './measureButtons';
import { type HeldByGames, measureGames, measureLeaderboard, measureLobby } from './measureCasino';
import { eventPageTimer } from './measureEventPage';
import { measureGateway } from './measureGateway';
import { measureHistory } from './measureHistory';
import { measureLists } from './measureLists';
import { measureSearch } from './measureSearch';
import { measureSheets } from './measureSheets';
import { measureSlip } from './measureSlip';
import { measureStart, type Start } from './measureStart';
import { measureStreams } from './measureStreams';
import { type Held, measureVisits } from './measureVisits';

/**
 * An odd number, so that the median is the middle one of the values measured: the fourth of seven.
 */
const ROUNDS = 7;
/** The bar alone is no usable screen: the page above it has to show its first prices. */
const HOME = ['[data-testid=tab-home]', '[data-testid=home-screen] [data-testid^=MarketButton_]'];
const dist = (name: string) => join(__dirname, '..', 'dist', name);
/**
 * `toSorted` leaves the caller's list in its order. [5, 1, 3] gives 3, an even count gives the
 * upper of the two middle values ([1, 2, 3, 4] gives 3), and an empty list gives 0.
 */
const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

/**
 * The ratio is `own / beside`, worked out before rounding: 300 ms beside 200 ms is 1.50. For times
 * and memory a lower ratio is better, for frames a second a higher one.
 */
function line(what: string, own: number, unit: string, other: string, beside: number): void {
  // One decimal below 100 and none from there on, at a fixed width, so that the columns line up:
  // 42.25 ms keeps a decimal, 250.4 ms becomes 250.
  const number = (value: number) => value.toFixed(value < 100 ? 1 : 0).padStart(7);
  console.log(
    `${what.padEnd(44)}${number(own)} ${unit.padEnd(4)} ${other.padEnd(18)}${number(beside)}   ratio ${(own / beside).toFixed(2)}`,
  );
}

/**
 * The empty app needs a server of its own, which this function starts and closes. The two apps are
 * measured in the same browser, and their difference is what the app adds to a bare start.
 */
async function start(browser: Browser, app: Sandbox): Promise<void> {
  const emptyApp = await startSandbox({ webFolder: dist('empty-web') });
  const own: Start[] = [];
  const empty: Start[] = [];
  // Turn about, so that whatever else the machine does meets both alike.
  for (let round = 0; round < ROUNDS; round += 1) {
    empty.push(
      await measureStart(browser, { address: emptyApp.origin, usable: ['[data-testid=usable]'], intendedMs: 0 }),
    );
    own.push(await measureStart(browser, { address: app.origin, usable: HOME, intendedMs: 1000 }));
  }
  await emptyApp.close();
  // Takes the median of each figure by itself, so the time and the memory that are printed may
  // stem from different rounds.
  const compare = (what: string, unit: string, pick: (start: Start) => number) =>
    line(what, median(own.map(pick)), unit, 'empty app', median(empty.map(pick)));
  compare('first usable screen, slow phone', 'ms', (one) => one.usableMs);
  // Printed without a yardstick, as it is counted from the opening of the address and not like the
  // usable time above.
  console.log(`  from opening the address, splash included: ${median(own.map((one) => one.openedMs)).toFixed(0)} ms`);
  compare('first visit, compressed', 'KB', (one) => one.transferredKb);
  compare('JavaScript loaded for it', 'KB', (one) => one.scriptKb);
  compare('memory after it', 'MB', (one) => one.memoryMb);
}

async function buttons(browser: Browser, app: Sandbox): Promise<void> {
  const { buttonsMs, pressablesMs, themeMs, replacedByTheme } = await measureButtons(browser, app.origin);
  line('300 buttons mounted', buttonsMs, 'ms', 'plain pressables', pressablesMs);
  console.log(`another theme for them: ${themeMs.toFixed(0)} ms, ${replacedByTheme} elements mounted anew`);
}

/**
 * Two of the 300 buttons show the pushed price, so 2 is the number to hold the redrawn count
 * against.
 */
async function prices(browser: Browser, app: Sandbox): Promise<void> {
  const { pricesMs, pressablesMs, redrawnByPush, movedByPush } = await measurePrices(browser, app.origin);
  line('300 market buttons mounted (aim: ratio 3)', pricesMs, 'ms', 'plain pressables', pressablesMs);
  console.log(`a pushed price that 2 of them show: ${redrawnByPush} redrawn, ${movedByPush} moved`);
}

/**
 * The first line compares ten times as many events: a ratio of 1.5 means that 500 of them take
 * half as long again as 50.
 */
async function lists(browser: Browser): Promise<void> {
  const { open50Ms, open500Ms, events, plainList, swipes, pressMs } = await measureLists(browser, dist('sandbox-web'));
  line('500 events opened (aim: ratio 1.5)', open500Ms, 'ms', '50 events', open50Ms);
  line(
    'frames a second while they scroll',
    events.framesWithoutPushes,
    '',
    'a plain list',
    plainList.framesWithoutPushes,
  );
  // The plain list is scrolled under the same load, so the ratio shows what the event list costs
  // and not what the pushes cost.
  line(
    'the same at 480 prices a second (aim: 0.9)',
    events.framesUnderLoad,
    '',
    'a plain list',
    plainList.framesUnderLoad,
  );
  console.log(`  prices drawn meanwhile: ${events.pricesDrawnPerSecond.toFixed(0)} a second`);
  for (const { pointsPerSecond, percent, percentUnderLoad } of swipes) {
    console.log(
      `swiped at ${pointsPerSecond} points a second, a row is blank for ${percent.toFixed(1)} % of the time, at 480 prices a second for ${percentUnderLoad.toFixed(1)} %`,
    );
  }
  // The yardstick is a fixed 100 ms here and nothing measured: a median of 80 ms prints a ratio of
  // 0.80.
  line('a pressed price is marked', pressMs.median, 'ms', 'the aim', 100);
  console.log(`  the first press: ${pressMs.first.toFixed(0)} ms, the slowest: ${pressMs.slowest.toFixed(0)} ms`);
}

/** What the app holds after twenty of something, beside what it holds after two. */
function compareHeld(twenty: string, { afterTwo, afterTwenty }: { afterTwo: Held; afterTwenty: Held }): void {
  // A ratio near 1 means that nothing piles up from one round to the next: 40 MB after two and 44
  // MB after twenty give 1.10.
  const compare = (what: string, unit: string, pick: (held: Held) => number) =>
    line(`${what} after twenty ${twenty}`, pick(afterTwenty), unit, 'after two', pick(afterTwo));
  compare('subscriptions', '', (held) => held.subscriptions);
  compare('memory', 'MB', (held) => held.memoryMb);
  // Code that the engine compiles along the way counts as memory too. Without it, growth in what
  // the app itself holds is easier to see.
  compare('  without compiled code', 'MB', (held) => held.memoryMb - held.codeMb);
  compare('DOM nodes', '', (held) => held.nodes);
  compare('event listeners', '', (held) => held.listeners);
}

async function visits(browser: Browser, app: Sandbox): Promise<void> {
  compareHeld('visits', await measureVisits(browser, app));
}

/**
 * Machines and handlers are counted for games alone. The rest of the same result goes to the
 * comparison that the visits use.
 */
async function games(browser: Browser): Promise<void> {
  const held = await measureGames(browser, dist('sandbox-web'));
  const compare = (what: string, pick: (held: HeldByGames) => number) =>
    line(`${what} after twenty games`, pick(held.afterTwenty), '', 'after two', pick(held.afterTwo));
  compare('running machines', ({ machines }) => machines);
  compare('message bus handlers', ({ handlers }) => handlers);
  compareHeld('games', held);
}

/**
 * The lobby and the list of all games are held against one and the same run of the plain list.
 */
async function lobby(browser: Browser): Promise<void> {
  const frames = await measureLobby(browser, dist('sandbox-web'));
  line('frames a second, lobby, 540 games (aim: 0.9)', frames.lobby, '', 'a plain list', frames.plainList);
  console.log(`  jackpot amounts drawn meanwhile: ${frames.amountsPerSecond.toFixed(0)} a second`);
  line('the same of the list of all games', frames.allGames, '', 'a plain list', frames.plainList);
}

/**
 * Here the larger case has fifty times as many ranks, 10,000 against 200.
 */
async function leaderboard(browser: Browser): Promise<void> {
  const { fewMs, manyMs } = await measureLeaderboard(browser, dist('sandbox-web'));
  line('own rank among 10,000 (aim: ratio 1.5)', manyMs, 'ms', 'among 200', fewMs);
}

/**
 * One measurement of the bare box serves as the yardstick for both the sheet and the drawer.
 */
async function sheets(browser: Browser, app: Sandbox): Promise<void> {
  const { box, sheet, drawer } = await measureSheets(browser, app.origin);
  line('frames a second while a sheet is dragged', sheet.framesPerSecond, '', 'a bare box', box.framesPerSecond);
  line('frames a second while a drawer is dragged', drawer.framesPerSecond, '', 'a bare box', box.framesPerSecond);
}

/**
 * The keystroke is held against a fixed 100 ms, the drag against a bare box moved in the same
 * measurement.
 */
async function slip(browser: Browser, app: Sandbox): Promise<void> {
  const { keyMs, drawer, box } = await measureSlip(browser, app);
  line('a digit of a stake, full slip, 480 prices/s', keyMs.median, 'ms', 'the aim', 100);
  console.log(`  the slowest: ${keyMs.slowest.toFixed(0)} ms`);
  line('frames a second of a dragged slip (aim: 0.9)', drawer.framesPerSecond, '', 'a bare box', box.framesPerSecond);
}

/**
 * Ten times as many messages should leave the memory about as it was. A ratio well above 1 would
 * mean that messages are being kept.
 */
async function streams(browser: Browser, app: Sandbox): Promise<void> {
  const found = await measureStreams(browser, app.origin);
  line('frames a second at 480 messages a second', found.framesUnderLoad, '', 'page at rest', found.framesAtRest);
  line('memory after 100,000 messages', found.memoryMbAfter100000, 'MB', 'after 10,000', found.memoryMbAfter10000);
}

async function event(browser: Browser, app: Sandbox): Promise<void> {
  // Each timer is made once and then called in every round, so what it sets up isn't repeated.
  const [timeSmall, timeBig] = [eventPageTimer(browser, app, 30), eventPageTimer(browser, app, 300)];
  const small: number[] = [];
  const big: number[] = [];
  // The first round makes the sandbox write its markets, and doesn't count.
  for (let round = 0; round <= ROUNDS; round += 1) {
    // Small and big take turns within a round, so that a slow spell of the machine touches both.
    small.push(await timeSmall());
    big.push(await timeBig());
  }
  // Rounds 0 to 7 make eight values, and `slice(1)` leaves the seven that count.
  line('first prices of 300 markets (aim: ratio 1.5)', median(big.slice(1)), 'ms', 'of 30', median(small.slice(1)));
}

async function search(browser: Browser, app: Sandbox): Promise<void> {
  const { atRest, withResults } = await measureSearch(browser, app);
  line('a keystroke while results arrive, slow phone', withResults.medianMs, 'ms', 'with none', atRest.medianMs);
  line('  the slowest in twenty', withResults.slowMs, 'ms', 'with none', atRest.slowMs);
}

/**
 * Each timer gets the build folder and has to be closed here, after the last round.
 */
async function bets(browser: Browser): Promise<void> {
  const few = await settledBetsTimer(browser, dist('sandbox-web'), 20);
  const many = await settledBetsTimer(browser, dist('sandbox-web'), 1000);
  // One pair for each round, the 20 bets first and the 1,000 second. The line that prints them
  // relies on this order.
  const times: [number, number][] = [];
  // The first round fetches the pictures, and doesn't count.
  for (let round = 0; round <= ROUNDS; round += 1) times.push([await few.time(), await many.time()]);
  await Promise.all([few.close(), many.close()]);
  // Splits the pairs into two columns and takes the median of each. After the first pair is
  // dropped, [10, 14], [12, 15] and [11, 13] give 11 and 14.
  const [ofFew, ofMany] = [0, 1].map((which) => median(times.slice(1).map((pair) => pair[which]!)));
  line('1,000 settled bets opened (aim: ratio 1.5)', ofMany!, 'ms', '20 bets', ofFew!);
}

async function history(browser: Browser): Promise<void> {
  const frames = await measureHistory(browser, dist('sandbox-web'));
  line('frames a second, 5,000 transactions (aim: 0.9)', frames.history, '', 'a plain list', frames.plainList);
}

/**
 * Needs neither browser nor sandbox. The measurement is already a ratio, so there are no two
 * numbers to pass to `line`.
 */
async function gateway(): Promise<void> {
  console.log(`${'a call through the gateway client'.padEnd(82)}ratio ${(await measureGateway()).toFixed(2)}`);
}

/**
 * The keys are the names accepted on the command line, and their order is the order of a full run.
 * Every entry is called with browser and sandbox, and those that declare fewer parameters ignore
 * the rest.
 */
const benches = {
  start,
  gateway,
  buttons,
  prices,
  lists,
  visits,
  sheets,
  slip,
  streams,
  event,
  search,
  bets,
  history,
  lobby,
  games,
  leaderboard,
};

/** `npm run bench -- start` runs one of them. Ratios, never a pass mark: machines differ. */
async function main() {
  // The first argument after the script's own path. Without it, all benches run.
  const wanted = process.argv[2];
  // Checked before anything is started, so a mistyped name fails at once and leaves no server or
  // browser behind. Inherited names such as "toString" are refused as well.
  if (wanted && !Object.hasOwn(benches, wanted)) {
    throw new Error(`There is no benchmark "${wanted}". Choose one of ${Object.keys(benches).join(', ')}.`);
  }
  const app = await startSandbox({ webFolder: dist('sandbox-web') });
  const browser = await openBrowser();
  // Each bench is awaited before the next begins, since two at once would take time from each
  // other and spoil both results.
  for (const [name, bench] of Object.entries(benches)) if (!wanted || name === wanted) await bench(browser, app);
  // The browser goes first, so that no open page is left talking to a server that has gone.
  await browser.close();
  await app.close();
}

// Exits explicitly, so that a handle left open can't keep the process alive. This also ends a run
// in which a bench threw and the closing lines of `main` were never reached.
main().then(
  () => process.exit(0),
  (error: Error) => {
    // Prints the message without the stack, which suits the hint about unknown names, and the exit
    // code of 1 tells the caller that the run failed.
    console.error(error.message);
    process.exit(1);
  },
);
