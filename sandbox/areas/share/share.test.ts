/*
 * Checks the app's share link builder against the sandbox's share area, with no server between
 * them. The mocked fetch feeds the app's requests into a Hono instance that holds the area's
 * routes, and the test then reads the stored bet back from it.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { buildShareLink } from '@varantis/core-deeplinking';
import { resetJurisdictionForTests } from '@varantis/core-jurisdiction';
import { Hono } from 'hono';
import type { Operator } from '../../operator';
import { area } from './index';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));

const app = new Hono();
const emit = jest.fn();

beforeAll(() => {
  jest.spyOn(console, 'info').mockImplementation();
  // The area uses just on and emit of the operator, so a stub with those two is enough; its reset
  // handler is dropped.
  area.routes(app, { on: () => undefined, emit } as unknown as Operator);
  resetJurisdictionForTests();
  setSettingsForTests({ gatewayOrigin: 'http://localhost' });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const { hostname, pathname } = new URL(String(url));
    // Requests to any other host get a token made up here, so nothing leaves the test.
    if (hostname !== 'localhost') return Response.json({ token: 'bot-control', expiresInMs: 1e9 });
    return app.request(pathname, init);
  });
});
afterAll(() => setSettingsForTests());

it('keeps what the app shares under its code', async () => {
  const bet = { deepLinkUrl: 'app://betslip?shortCode=AB12', playerId: 'p1', requestedLines: { s1: '2.5' } };
  expect(await buildShareLink({ ...bet, selectionIds: ['s1', 's2'] })).not.toBeNull();
  const kept = { shortCode: 'AB12', selectionIds: ['s1', 's2'], requestedLines: { s1: '2.5' }, playerId: 'p1' };
  // The code AB12 was given just inside the deep link, so finding the bet under it shows that the
  // builder took it from there.
  expect(await (await app.request('/sandbox/share/AB12')).json()).toEqual(kept);
  expect(emit).toHaveBeenCalledWith('bet.shared', kept);
  expect((await app.request('/sandbox/share/other')).status).toBe(404);
});
