import type { Page } from '@playwright/test';
import { startAudit } from '../support/audit';
import { cashier } from '../support/cashier';
import { heading, logIn, openAccount } from '../support/player';
import { appRoutes, casinoAppRoutes, navigate } from '../support/routes';
import { expect, test, testWith, type Visit } from '../support/test';
import { rememberState } from '../support/device';

/** The routes of one test share a login and the browser's cache; the tests run side by side. */
const ROUTES_PER_TEST = 12;

const allRoutes = appRoutes();

async function startAuditIn(visit: Visit, state: string) {
  await rememberState(visit.page, state);
  return startAudit(visit);
}

async function closeCashier(page: Page) {
  await cashier(page).getByRole('button', { name: 'Close', exact: true }).click();
  await expect(cashier(page)).toBeHidden();
}

/** Starts the app on the route, as a link does: no earlier page has fetched its code or its data. */
const load = ({ open }: Visit, route: string) => open(route);

/** They differ in brand, theme and the state's texts, hardly in code: each route is opened in one of them. */
const APPS_OF_ONE_STATE = [
  { edition: 'varantis-mississippi', state: 'ms' },
  { edition: 'brockfield-nevada', state: 'nv' },
  { edition: 'varantis-washington-orvanic', state: 'wa-ov' },
] as const;

// The editions differ in appearance and in the way to a route, which checks both of each at no extra cost.
for (const { apps, dark, goTo, routes = allRoutes } of [
  { apps: APPS_OF_ONE_STATE, dark: false, goTo: navigate },
  { apps: [{ edition: 'varantis-sportsbook', state: 'nj' }], dark: true, goTo: load },
  // Without sports, and with colours of its own.
  {
    apps: [{ edition: 'varantis-orlenza-online', state: 'nj' }],
    dark: true,
    goTo: navigate,
    routes: casinoAppRoutes(),
  },
]) {
  for (let first = 0; first < routes.length; first += ROUTES_PER_TEST) {
    const { edition, state } = apps[(first / ROUTES_PER_TEST) % apps.length]!;
    const batch = routes.slice(first, first + ROUTES_PER_TEST);
    testWith({ page: { edition }, dark })(`${edition} shows ${batch.join(' ')}`, async ({ visit }) => {
      test.slow();
      const { page, open, sandbox } = visit;
      openAccount(sandbox, `bq-${state}`);
      const audit = await startAuditIn(visit, state);
      await open('/');
      await logIn(page);
      for (const route of batch) {
        await test.step(route, async () => {
          await goTo(visit, route);
          const opensCashier = /^\/(deposit|withdraw)$/.test(route);
          if (opensCashier) await expect(cashier(page)).toBeVisible();
          expect.soft(await audit({ resize: true }), route).toEqual([]);
          // It would lie over all routes that follow.
          if (opensCashier) await closeCashier(page);
        });
      }
      // A lost session would have shown the visitor's pages instead.
      expect(await page.evaluate(() => Object.keys(localStorage))).toContainEqual(
        expect.stringMatching(/session_token$/),
      );
    });
  }

  // A player who is logged in is led past it.
  const { edition, state } = apps[0]!;
  testWith({ page: { edition }, dark })(`${edition} shows /login to a visitor`, async ({ visit }) => {
    const audit = await startAuditIn(visit, state);
    await visit.open('/login');
    await expect(visit.page.getByLabel('Email Address')).toBeVisible();
    expect(await audit()).toEqual([]);
  });
}

// Or a router that ignored it would have the home page checked in place of every route.
testWith({ address: '/' })('navigate replaces the open page', async ({ page, visit }) => {
  await expect(heading(page, 'Home')).toBeVisible();
  await navigate(visit, '/all-sports');
  await expect(heading(page, 'ALL SPORTS')).toBeVisible();
  await expect(heading(page, 'Home')).toBeHidden();
});

/** What lies between the header and the tab bar. */
const findScreen = `
  let screen = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (!screen.parentElement.querySelector('[data-testid="tab-home"]')) screen = screen.parentElement;`;

/** Of 390 points it gets 39, and of 320 only 32: enough for "Eve…", and for "E…". */
const CUT_NAME =
  '<p style="width: 10vw; overflow: hidden; white-space: nowrap; text-overflow: ellipsis; font: 16px monospace">Evergreens</p>';

test('the audit notices each kind of fault', async ({ visit }) => {
  const { page, open } = visit;
  const audit = await startAudit(visit);
  for (const [damage, finding] of [
    [`console.error('broken')`, /^console error: broken/],
    [`screen.style.display = 'none'`, /^blank page/],
    [`screen.style.minWidth = '500px'`, /^overflow/],
    [`screen.insertAdjacentHTML('beforeend', '<button>&nbsp;</button>')`, /^button-name/],
    [`screen.style.minWidth = '360px'`, /^overflow.*\(320 wide\)$/],
    [`screen.insertAdjacentHTML('beforeend', '${CUT_NAME}')`, /^cut text: "Evergreens".*\(320 wide\)$/],
  ] as const) {
    await open('/');
    expect(await audit()).toEqual([]);
    await page.evaluate(`{ ${findScreen} ${damage} }`);
    expect(await audit({ timeout: 1000, resize: true })).toEqual([expect.stringMatching(finding)]);
  }
});
