import type { Browser, CDPSession, Page } from '@playwright/test';
import { gamePage, gameTile, JERSEY, openCasino, withCasino } from '../e2e/support/casino';
import { heading, seen } from '../e2e/support/player';
import { steer } from '../e2e/support/steer';
import { startSandbox, type Sandbox } from '../sandbox/server';
import { scrollFrames, SCROLL } from './measureLists';
import { type Held, heldBy } from './measureVisits';

const median = (numbers: number[]) => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)] ?? 0;

/** A player's phone in New Jersey. `slowDown(4)` makes it a quarter as fast as this machine. */
async function openPhone(browser: Browser, sandbox: Sandbox, address: string) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    permissions: ['geolocation', 'notifications'],
    geolocation: { latitude: 32.3, longitude: -90.2 },
  });
  const client = await page.context().newCDPSession(page);
  const slowDown = (rate: number) => client.send('Emulation.setCPUThrottlingRate', { rate });
  const open = async (path: string) => {
    await slowDown(1);
    await page.goto(sandbox.origin + path);
  };
  await openCasino({ page, open }, address, JERSEY);
  return { page, client, open, slowDown };
}

const LOBBY_ROUNDS = 3;

/** Runs in the page. */
function scrollerOf(element: Element): Element {
  let each = element;
  while (each.parentElement && getComputedStyle(each).overflowY !== 'auto') each = each.parentElement;
  return each;
}

/** Runs in the page. A jackpot is read out as it stands, so each of its steps changes a label. */
function countAmounts(list: Element) {
  const count = { drawn: 0 };
  new MutationObserver((changes) => {
    count.drawn += changes.length;
  }).observe(list, { subtree: true, attributeFilter: ['aria-label'] });
  return count;
}

/** Frames a second of a casino with 540 games on a slow phone, and of a list of bare text. */
export async function measureLobby(browser: Browser, webFolder: string) {
  const sandbox = await startSandbox({ webFolder, ...withCasino });
  await steer(sandbox, 'PUT', 'casino/copies', { copies: 9 });
  const { page, open, slowDown } = await openPhone(browser, sandbox, '/casino');
  const scroll = async (address: string, shown: string) => {
    await open(address);
    const list = await page.getByTestId(shown).locator('visible=true').first().evaluateHandle(scrollerOf);
    await page.waitForTimeout(2000);
    await slowDown(4);
    const length = await list.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
    const amounts = await list.evaluateHandle(countAmounts);
    const frames = await list.evaluate(scrollFrames, { ...SCROLL, length });
    return { frames, amounts: (await amounts.jsonValue()).drawn / SCROLL.seconds };
  };
  type Scrolled = Awaited<ReturnType<typeof scroll>>;
  const rounds: Record<'lobby' | 'allGames' | 'plainList', Scrolled>[] = [];
  // Turn about, so that whatever else the machine does meets all alike.
  for (let round = 0; round < LOBBY_ROUNDS; round += 1) {
    rounds.push({
      // The lobby draws its rows one after the other, and this link stands over the last.
      lobby: await scroll('/casino', 'view-all-all-slots'),
      plainList: await scroll('/dev/bench-list', 'plain-list'),
      allGames: await scroll('/casino/category/all', 'game-tile-101'),
    });
  }
  await page.close();
  await sandbox.close();
  return {
    lobby: median(rounds.map(({ lobby }) => lobby.frames)),
    allGames: median(rounds.map(({ allGames }) => allGames.frames)),
    plainList: median(rounds.map(({ plainList }) => plainList.frames)),
    amountsPerSecond: median(rounds.map(({ lobby }) => lobby.amounts)),
  };
}

export interface HeldByGames extends Held {
  machines: number;
  /** Handlers on the app's message bus. */
  handlers: number;
}

interface Kept {
  registrations?: unknown;
  _processingStatus?: number;
  getSnapshot?: () => object;
}

/** Runs in the page, on every map there is: the bus and the machines' systems keep in maps what runs. */
function countRunning(this: Map<unknown, Kept | undefined>[]) {
  const count = { machines: 0, handlers: 0 };
  for (const map of this) {
    for (const kept of map.values()) {
      if (kept?.registrations instanceof Set) count.handlers += kept.registrations.size;
      if (kept?._processingStatus === 1 && 'machine' in kept.getSnapshot!()) count.machines += 1;
    }
  }
  return count;
}

async function runningIn(client: CDPSession): Promise<Pick<HeldByGames, 'machines' | 'handlers'>> {
  const { result: prototype } = await client.send('Runtime.evaluate', { expression: 'Map.prototype' });
  const { objects } = await client.send('Runtime.queryObjects', { prototypeObjectId: prototype.objectId! });
  const { result } = await client.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: String(countRunning),
    returnByValue: true,
  });
  const count = result.value as ReturnType<typeof countRunning>;
  if (!count?.machines || !count.handlers) throw new Error('The casino’s machines and handlers were not found');
  return count;
}

const GAME = 'Gem Cartel';

/** From the lobby into a game for money, and back. */
async function playGame(page: Page): Promise<void> {
  await gameTile(page, GAME).click();
  await page.getByTestId('play-button').click();
  await gamePage(page, GAME).getByRole('button', { name: 'Spin' }).waitFor();
  await seen(page, 'button', 'Back').click();
  await seen(page, 'button', 'Close').click();
  await heading(page, GAME).waitFor({ state: 'hidden' });
}

/** What the app holds in the lobby after two games were opened and closed, and after twenty. */
export async function measureGames(browser: Browser, webFolder: string) {
  const sandbox = await startSandbox({ webFolder, ...withCasino });
  const { page, client } = await openPhone(browser, sandbox, '/casino');
  const heldAfter = async (games: number): Promise<HeldByGames> => {
    for (let count = 0; count < games; count += 1) await playGame(page);
    return { ...(await heldBy(page, sandbox)), ...(await runningIn(client)) };
  };
  const afterTwo = await heldAfter(2);
  const afterTwenty = await heldAfter(18);
  await page.close();
  await sandbox.close();
  return { afterTwo, afterTwenty };
}

const BOARD_ROUNDS = 7;
/** So many points stand in the middle of so many rivals. */
const FEW = { rivals: 200, points: 95 };
const MANY = { rivals: 10_000, points: 6 };

/**
 * Runs in the page. A row without its entry has a rank only. While the list shows other ranks, the
 * player's row stands under it, beside a button that leads to them: that is not yet the list's own.
 */
async function timeToOwnRank(address: string): Promise<number> {
  const since = performance.now();
  history.pushState(null, '', address);
  dispatchEvent(new PopStateEvent('popstate'));
  while (performance.now() - since < 60_000) {
    await new Promise(requestAnimationFrame);
    const row = document.querySelector('[data-testid=leaderboard-own-row]');
    if (!row || !/\D/.test(row.textContent) || document.body.textContent.includes('Jump to Me')) continue;
    const { left, top, height } = row.getBoundingClientRect();
    if (!row.contains(document.elementFromPoint(left + 20, top + height / 2))) continue;
    await new Promise(requestAnimationFrame);
    return performance.now() - since;
  }
  throw new Error('The leaderboard never showed the player’s rank');
}

/** From the link to a leaderboard to the player's own rank in its middle, inside the running app on a slow phone. */
export async function measureLeaderboard(browser: Browser, webFolder: string) {
  const sandbox = await startSandbox({ webFolder, ...withCasino });
  const { page, open, slowDown } = await openPhone(browser, sandbox, '/promos/leaderboards');
  const timeOf = async (board: typeof FEW) => {
    await steer(sandbox, 'PUT', 'leaderboards/12', { ...board, username: JERSEY });
    // Another board has loaded the code.
    await open('/promos/leaderboard/11');
    await page.getByTestId('leaderboard-podium').waitFor();
    await page.waitForTimeout(1000);
    await slowDown(4);
    return page.evaluate(timeToOwnRank, '/promos/leaderboard/12');
  };
  const rounds: [number, number][] = [];
  for (let round = 0; round < BOARD_ROUNDS; round += 1) rounds.push([await timeOf(FEW), await timeOf(MANY)]);
  await page.close();
  await sandbox.close();
  return { fewMs: median(rounds.map(([few]) => few)), manyMs: median(rounds.map(([, many]) => many)) };
}
