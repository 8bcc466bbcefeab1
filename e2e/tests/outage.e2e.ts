/*
 * Takes regions down and brings them back through the sandbox, and checks that the app gives way
 * to an outage page and returns. `takeDown` and `bringUp` change the server alone. An app that is
 * already open learns of it at its next call, which `callGateway` provokes, or when "Check again"
 * is pressed. That is why a test during use pairs `takeDown` with `callGateway`, while a test of
 * the start takes the region down before it opens the app.
 */
import type { Page } from '@playwright/test';
import { expect, testWith, type Visit } from '../support/test';
import { heading, seen, submitLogin } from '../support/player';
import { steer } from '../support/steer';

/**
 * `kind` decides what the page says: "MAINTENANCE" leads to "Scheduled maintenance", "OUTAGE" to
 * "Service outage".
 */
const takeDown = ({ sandbox }: Visit, kind: string) => steer(sandbox, 'PUT', 'outage/regions/ms', { kind });
const bringUp = ({ sandbox }: Visit) => steer(sandbox, 'DELETE', 'outage/regions/ms');

/** The flags are asked for again when the app comes back to the front: a call of the gateway at our command. */
const callGateway = (page: Page) =>
  page.evaluate(() => {
    // Only the event is sent. The page was never hidden, so a listener that reads the visibility
    // finds it visible.
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  });

testWith({ permissions: ['notifications'] })(
  'a region that is down at the start: the open question first, then the outage',
  async ({ visit }) => {
    const { page } = visit;
    await takeDown(visit, 'MAINTENANCE');
    await visit.open('/');
    await expect(heading(page, 'Where are you playing?')).toBeVisible();
    // The question has to be answered first; the outage page is expected only after it.
    await page.getByRole('button', { name: 'Not now' }).click();
    await expect(heading(page, 'Scheduled maintenance')).toBeVisible();
    const message = page.getByText('We’re offline for scheduled maintenance.');
    // A search by text ignores case, so it would not notice missing capitals. The style is asked
    // for them instead.
    await expect(message).toHaveCSS('text-transform', 'uppercase');
    await expect(page.getByRole('link', { name: 'help.varantis.example', exact: true })).toBeVisible();

    await bringUp(visit);
    await page.getByRole('button', { name: 'Check again' }).click();
    await expect(heading(page, 'Home')).toBeVisible();
  },
);

testWith({ expectedErrors: [/status of 503/] })(
  'an outage during use takes the app away and gives it back where it was',
  async ({ visit }) => {
    const { page, sandbox } = visit;
    const { controls, requests } = sandbox.operator;
    await visit.open('/promos/refer');
    await expect(heading(page, 'Refer a friend')).toBeVisible();

    // One service that is out of order is no outage.
    requests.clear();
    // `times: 1` uses the fault up in one answer, so the later calls don't meet it. The list was
    // emptied just before, so a look at the region that is found below can't stem from the start.
    controls.add({ path: '/evaluate/flags', status: 503, times: 1 });
    await callGateway(page);
    await expect
      .poll(() => requests.list('/outage/status/ms').some(({ status }) => status === 200), 'a look at the region')
      .toBe(true);
    // The region answered that it is up, so the page must stay although the flags failed.
    await expect(heading(page, 'Refer a friend')).toBeVisible();

    await takeDown(visit, 'OUTAGE');
    await callGateway(page);
    await expect(heading(page, 'Service outage')).toBeVisible();
    await bringUp(visit);
    await page.getByRole('button', { name: 'Check again' }).click();
    // The page from before the outage is back, not the home page.
    await expect(heading(page, 'Refer a friend')).toBeVisible();
  },
);

testWith({ address: '/', expectedErrors: [/status of 401/] })(
  'nothing that was open stays over the outage page',
  async ({ visit }) => {
    const { page, sandbox } = visit;
    await seen(page, 'button', 'Log In').click();
    // The rule must stand before the login is sent, as its refusal is what opens the notice.
    sandbox.operator.controls.add({
      path: '/identity/v2/login',
      status: 401,
      body: { TooManyFailedLoginAttempts: {} },
    });
    await submitLogin(page);
    const notice = page.getByTestId('login-error-modal');
    // `toBeHidden` also passes for an element that never existed, so the notice must be seen
    // before the outage comes.
    await expect(notice).toBeVisible();
    await takeDown(visit, 'OUTAGE');
    await callGateway(page);
    await expect(heading(page, 'Service outage')).toBeVisible();
    await expect(notice).toBeHidden();
  },
);

testWith({ page: { edition: 'varantis-sportsbook' } })(
  'whom a link leads to a state that is down can choose another one, and signs up there',
  async ({ page, sandbox, open }) => {
    await steer(sandbox, 'PUT', 'outage/regions/nj', { kind: 'OUTAGE' });
    await open('/registration?region=nj');
    await page.getByRole('button', { name: 'Choose another state' }).click();
    await page.getByRole('radio', { name: 'Pennsylvania' }).click();
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(heading(page, 'Create your account')).toBeVisible();
    // The form carries the newly chosen state, although the address asked for New Jersey.
    await expect(page.getByRole('button', { name: 'Pennsylvania' })).toBeVisible();
  },
);
