/*
 * Sends events through the real analytics code and checks what reaches the pixels area. Each test
 * starts with a fresh Hono app, and a mocked fetch hands requests to that app instead of the
 * network. Tests log an event, let the fake clock run, then read the accepted events and postbacks
 * back through the area's own /sandbox routes.
 */
import { logEvent, registerAttributionSource } from '@varantis/core-analytics';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { Hono } from 'hono';
import type { Operator } from '../../operator';
import { area } from './index';

const SANDBOX = 'http://localhost';
let app: Hono;
/**
 * The affiliate that the stubbed /regions route reports for the account, or null for none. It is
 * read at each request, so a test can change it between two events.
 */
let alternateReference: string | null;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
  setSettingsForTests({
    edition: 'varantis-sportsbook',
    pixelServiceApiRoot: `${SANDBOX}/pixels`,
    affiliatePostbackEndpoint: `${SANDBOX}/affiliates/postback`,
  });
  setCurrentJurisdiction('nj');
  alternateReference = null;
  app = new Hono();
  // The area uses nothing of the operator but on, so this stub is enough. It never fires
  // world.reset; the lists start empty because routes runs anew for each test.
  area.routes(app, { on: () => undefined } as unknown as Operator);
  app.get('/regions/*', (c) => c.json({ alternateReference }));
  // Only path and query are passed on, so the app answers whatever the host is. Hosts that start
  // with "waf." are the exception: they get a token that lasts 1e9 ms, about eleven and a half
  // days, so it doesn't run out during a test.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const { hostname, pathname, search } = new URL(String(url));
    if (hostname.startsWith('waf.')) return Response.json({ token: 'bot-control', expiresInMs: 1e9 });
    return app.request(pathname + search, init);
  });
});
// These three are set through module functions and would otherwise carry over into the next test.
afterEach(() => {
  registerAttributionSource(null);
  setSettingsForTests();
  resetJurisdictionForTests();
});

/**
 * Logs one event and then moves the clock by 40 steps of 100 ms, 4 seconds in all. Small steps let
 * requests that depend on earlier answers follow one another before the test looks at the result.
 */
async function log(name: string, parameters: Record<string, unknown>) {
  logEvent({ name, parameters });
  // The answers come through real streams, which fake timers don't move.
  for (let turn = 0; turn < 40; turn += 1) await jest.advanceTimersByTimeAsync(100);
}
const accepted = async (what: string) => (await app.request(`/sandbox/pixels/${what}`)).json();

const signUp = {
  playerId: 7,
  email: 'vera@sandbox.test',
  jurisdiction: 'nj',
  bonusCode: 'WELCOME',
  arCode: 'AR1',
  globalId: '',
  eventId: 'e1',
};

it('tells partners and the affiliate of a registration', async () => {
  registerAttributionSource({
    getClickIds: () => ({ fbclid: 'fb', scCid: 'sc' }),
    getPersistedDeeplinkParams: async () => null,
  });
  await log('sign_up', signUp);
  // The number 7 arrives as the string '7', and the event's jurisdiction appears a second time as
  // state.
  expect(await accepted('events')).toEqual([
    {
      eventType: 'registration_success',
      jurisdiction: 'nj',
      body: expect.objectContaining({
        playerId: '7',
        state: 'nj',
        meta: { eventId: 'e1', clickId: 'fb' },
        snap: { eventId: 'e1', clickId: 'sc', scIdCookie: '' },
      }),
    },
  ]);
  // Comparing the whole query string fixes the order of the parameters as well as their values.
  const [postback] = await accepted('postbacks');
  expect(new URLSearchParams(postback).toString()).toBe(
    'player_id=7&merchant_id=2&type=registration&platform=android&b_tag=AR1&brand=vrn&promo=WELCOME',
  );
});

it('credits a first deposit to the affiliate of the account, else of the link', async () => {
  const deposit = { playerId: '7', jurisdiction: 'NJ', amount: '25', currencyCode: 'USD', firstTimeDeposit: true };
  registerAttributionSource({
    getClickIds: () => ({ fbclid: '', scCid: '' }),
    getPersistedDeeplinkParams: async () => ({ ar: 'LINK' }),
  });
  await log('deposit_success', deposit);
  alternateReference = 'ACCOUNT';
  await log('deposit_success', deposit);
  await log('deposit_success', { ...deposit, firstTimeDeposit: false });
  // Only the two first-time deposits lead to a postback: the first falls back on the link's code,
  // the second finds one on the account. The third deposit still counts among the events.
  expect(await accepted('postbacks')).toMatchObject([
    { b_tag: 'LINK', type: 'ftd', dpst: '25' },
    { b_tag: 'ACCOUNT', type: 'ftd', dpst: '25' },
  ]);
  expect(await accepted('events')).toHaveLength(3);
});

// Each of the three sign-ups lacks one thing: the affiliate code, then a merchant for the
// jurisdiction, then the endpoint in the settings.
it('sends no postback without an affiliate, a merchant or a production endpoint', async () => {
  await log('sign_up', { ...signUp, arCode: '' });
  await log('sign_up', { ...signUp, jurisdiction: 'ms' });
  setSettingsForTests({ pixelServiceApiRoot: `${SANDBOX}/pixels` });
  await log('sign_up', signUp);
  expect(await accepted('postbacks')).toEqual([]);
});

it('reports a refused event once for each service and keeps no one waiting', async () => {
  const report = jest.spyOn(monitoring, 'captureError').mockImplementation();
  setSettingsForTests({
    edition: 'varantis-sportsbook',
    pixelServiceApiRoot: `${SANDBOX}/gone`,
    affiliatePostbackEndpoint: `${SANDBOX}/gone`,
  });
  await log('sign_up', signUp);
  // Sorted, so that it doesn't matter which service reports first.
  expect(report.mock.calls.map(([, { metric }]) => metric).sort()).toEqual([
    'affiliate_postback.event_error',
    'affiliate_postback.send_error',
    'pixel_analytics.event_error',
  ]);
});
