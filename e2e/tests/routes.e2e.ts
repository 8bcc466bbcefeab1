import { startAudit } from '../support/audit';
import { logIn } from '../support/player';
import { appRoutes } from '../support/routes';
import { expect, test, testWith, type Visit } from '../support/test';

/** The routes of one test share a login and the browser's cache; the tests run side by side. */
const ROUTES_PER_TEST = 8;

const routes = appRoutes();

async function startAuditIn(visit: Visit, state: string) {
  await visit.page.addInitScript((code) => {
    if (window === top) localStorage.setItem('varantis\\jurisdiction_/selected', code);
  }, state);
  return startAudit(visit);
}

// One edition is light and the other dark, which checks the contrast of both at no extra cost.
for (const { edition, state, dark } of [
  { edition: 'varantis-mississippi', state: 'ms', dark: false },
  { edition: 'varantis-sportsbook', state: 'nj', dark: true },
]) {
  for (let first = 0; first < routes.length; first += ROUTES_PER_TEST) {
    const batch = routes.slice(first, first + ROUTES_PER_TEST);
    testWith({ page: { edition }, dark })(`${edition} shows ${batch.join(' ')}`, async ({ visit }) => {
      test.slow();
      const { page, open } = visit;
      const audit = await startAuditIn(visit, state);
      await open('/');
      await logIn(page);
      for (const route of batch) {
        await test.step(route, async () => {
          await open(route);
          expect.soft(await audit(), route).toEqual([]);
        });
      }
      // A lost session would have shown the visitor's pages instead.
      expect(await page.evaluate(() => Object.keys(localStorage))).toContainEqual(
        expect.stringMatching(/session_token$/),
      );
    });
  }

  // A player who is logged in is led past it.
  testWith({ page: { edition }, dark })(`${edition} shows /login to a visitor`, async ({ visit }) => {
    const audit = await startAuditIn(visit, state);
    await visit.open('/login');
    await expect(visit.page.getByLabel('Email Address')).toBeVisible();
    expect(await audit()).toEqual([]);
  });
}

/** What lies between the header and the tab bar. */
const findScreen = `
  let screen = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (!screen.parentElement.querySelector('[data-testid="tab-home"]')) screen = screen.parentElement;`;

test('the audit notices each kind of fault', async ({ visit }) => {
  const { page, open } = visit;
  const audit = await startAudit(visit);
  for (const [damage, finding] of [
    [`console.error('broken')`, /^console error: broken/],
    [`screen.style.display = 'none'`, /^blank page/],
    [`screen.style.minWidth = '500px'`, /^overflow/],
    [`screen.insertAdjacentHTML('beforeend', '<button>&nbsp;</button>')`, /^button-name/],
  ] as const) {
    await open('/');
    expect(await audit()).toEqual([]);
    await page.evaluate(`{ ${findScreen} ${damage} }`);
    expect(await audit({ timeout: 1000 })).toEqual([expect.stringMatching(finding)]);
  }
});
