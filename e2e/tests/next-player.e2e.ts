import type { Page } from '@playwright/test';
import { followRequests } from '../support/audit';
import { rememberState } from '../support/device';
import { logIn, openAccount, seen } from '../support/player';
import { pushOf } from '../support/push';
import { accountRoutes, appRoutes, navigate } from '../support/routes';
import { told } from '../support/steer';
import { expect, test, testWith } from '../support/test';
import { addZephyrine, tracesIn, ZEPHYRINE } from '../support/traces';

const routes = [...accountRoutes(), ...appRoutes()];

/** They lead a player home or to the first step, or know none. */
const holdsNothing = /^\/(dev|login|registration|support|verification|account-flows\/.+\/)/;

const ACCOUNT = /^\/(account|deposit|withdraw)/;
const REWARDS = /^\/(promo|casino|dominara)/;

/** Each group has a test of its own, and shows these traces to the player whose they are. */
const groups: { name: string; has: (route: string) => boolean; shows: (keyof ReturnType<typeof addZephyrine>)[] }[] = [
  {
    name: 'account and cashier',
    has: (route) => ACCOUNT.test(route),
    shows: ['name', 'phone', 'address', 'ids', 'card', 'balance', 'limits', 'withdrawal', 'game round'],
  },
  { name: 'rewards and casino', has: (route) => REWARDS.test(route), shows: ['balance', 'free bets'] },
  {
    name: 'sports and all others',
    has: (route) => !ACCOUNT.test(route) && !REWARDS.test(route),
    shows: ['balance', 'bet'],
  },
];

/** Per player, what this device has shown them or still has to finish. It says nothing else of them. */
const DEVICE_NOTES = /verified_success_|kyc_journey_|unconfirmed_deposit_|credit_shop_purchase_|remember_device_/;

/** Runs in the page: notes each trace that comes into the document, be it for a moment or below other pages. */
function watch(search: typeof tracesIn, traces: string[]) {
  const found = new Set<string>();
  const look = (markup: string | null) => {
    for (const text of search(markup ?? '', traces)) found.add(`${location.pathname}${location.search}: ${text}`);
  };
  look(document.documentElement.outerHTML);
  const observer = new MutationObserver((changes) => {
    for (const { type, target, attributeName, addedNodes } of changes) {
      if (type === 'characterData') look((target as Text).data);
      else if (type === 'attributes') look((target as Element).getAttribute(attributeName!));
      else for (const node of addedNodes) look(node instanceof Element ? node.outerHTML : node.textContent);
    }
  });
  observer.observe(document, { subtree: true, childList: true, characterData: true, attributes: true });
  return () => {
    observer.disconnect();
    return [...found];
  };
}

/** Returns the way to end it, which tells what was found. */
async function watchFor(page: Page, traces: string[]) {
  const end = await page.evaluateHandle<() => string[]>(`(${watch})(${tracesIn}, ${JSON.stringify(traces)})`);
  return () => end.evaluate((stop) => stop());
}

/**
 * From now on requests are carried out and their answers kept back. The sandbox's own `hold` would carry them out
 * too late, for a session that has ended, and keep the browser's few connections busy.
 */
async function holdAnswers(page: Page) {
  let isHolding = true;
  let letGo = () => {};
  const released = new Promise<void>((resolve) => (letGo = resolve));
  const held: string[] = [];
  await page.route('**', async (route) => {
    if (!isHolding || !['fetch', 'xhr'].includes(route.request().resourceType())) return route.fallback();
    try {
      const response = await route.fetch();
      held.push(await response.text());
      await released;
      await route.fulfill({ response });
    } catch {
      // The app has given it up.
    }
    return undefined;
  });
  return {
    stop: () => void (isHolding = false),
    /** Tells what was held. */
    release: () => {
      letGo();
      return held.join('\n');
    },
  };
}

for (const { edition, state } of [
  { edition: 'varantis-mississippi', state: 'ms' },
  { edition: 'varantis-sportsbook', state: 'nj' },
]) {
  for (const { name, has, shows } of groups) {
    // Held long enough, requests fail in many ways. The console of each route is the concern of routes.e2e.ts.
    testWith({ page: { edition }, expectedErrors: [/./] })(
      `${edition}: ${name} hold nothing of the last player for the next one`,
      async ({ visit }) => {
        test.slow();
        const { page, open, sandbox } = visit;
        const { requests, recorder } = sandbox.operator;
        openAccount(sandbox, `bq-${state}`);
        const zephyrine = addZephyrine(sandbox, `bq-${state}`);
        const traces = Object.values(zephyrine).flat();
        const group = routes.filter(has);
        const own = group.filter((route) => !holdsNothing.test(route));
        const settle = followRequests(page, sandbox);
        /** Until it is drawn and has sent its requests. */
        const glimpse = async (route: string) => {
          await navigate(visit, route);
          await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)));
        };
        const show = async (route: string) => {
          await glimpse(route);
          await settle();
        };

        await rememberState(page, state);
        await page.addInitScript(() => {
          if (window === top) localStorage.setItem('varantis\\/sportsbook_recent_searches', '["Quillfeather"]');
        });
        await open('/');
        await logIn(page, ZEPHYRINE);
        let first = '';
        // A page whose code came late may have been left before it was drawn: then the tour is made again.
        await expect(async () => {
          const end = await watchFor(page, traces);
          for (const route of own) await show(route);
          first += (await end()).join('\n');
          expect(shows.filter((kind) => !zephyrine[kind].some((trace) => first.includes(trace)))).toEqual([]);
        }).toPass();

        const late = await holdAnswers(page);
        for (const route of own) await glimpse(route);
        late.stop();
        // It opens over the next page, or says there that it could not.
        const cashier = page.getByTestId(/^cashier-(drawer|modal)$/).locator('visible=true');
        const close = cashier.getByRole('button', { name: 'Close' }).first();
        await page.addLocatorHandler(cashier.first(), () => close.click());
        await navigate(visit, '/account');
        await expect(page.getByTestId('cashier-preload-overlay')).toBeHidden({ timeout: 60_000 });
        await seen(page, 'button', 'Log Out').click();
        await seen(page, 'button', 'Close logout confirmation').click();
        await told(sandbox, 'firebase', 'logout');
        requests.clear();
        recorder.clear();

        const endNext = await watchFor(page, traces);
        const kept = await page.evaluate(() => Object.entries({ ...localStorage, ...sessionStorage }));
        await navigate(visit, '/');
        await logIn(page);
        expect(tracesIn(late.release(), traces), 'in late answers').not.toEqual([]);
        await settle();
        for (const route of group) await (own.includes(route) ? show : glimpse)(route);

        expect.soft(await endNext(), 'shown').toEqual([]);
        const notes = kept.filter(([key]) => !DEVICE_NOTES.test(key));
        expect.soft(tracesIn(JSON.stringify(notes), traces), 'kept on the device').toEqual([]);
        const sent = [
          ...requests.list(),
          // Monitoring hears of a request that failed when it has failed, be that after the logout.
          ...recorder.list().filter(({ channel }) => channel !== 'monitoring'),
          ...(await pushOf(sandbox).sessions()),
        ];
        expect.soft(tracesIn(JSON.stringify(sent), traces), 'sent').toEqual([]);
      },
    );
  }
}
