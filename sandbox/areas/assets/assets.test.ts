/*
 * Requests pictures from the asset routes and checks the status and a telling piece of the SVG.
 * The cases cover drawn icons in several formats, a lettered logo, a promotion picture, an unknown
 * icon and a path without a picture's extension.
 */
import { Hono } from 'hono';
import { area } from './index';

const app = new Hono();
// The routes use only `app`, so an empty operator is enough.
area.routes(app, {} as never);

it.each([
  ['/us/build/vrn/assets/vui/icons/ui-icons/icon_ui_chevron-down.svg', 200, '<path d="M5 8.5'],
  ['/us/build/vrn/assets/vui/icons/sports-icons/icon_sports_tennis__md.png', 200, '<path'],
  ['/us/build/vrn/assets/vui/icons/sports-icons/webp/icon_sports_tennis__lg.webp', 200, '<path'],
  ['/us/build/vrn/assets/vui/icons/brand-icons/brand_vrn_responsible_gaming_color.svg', 200, 'RESPONSIBLE GAMING'],
  ['/us/build/vrn/assets/vui/icons/ui-icons/icon_ui_no_such.svg', 404, ''],
  ['/sites/sportsbook/promotions/boost.webp', 200, 'linearGradient'],
  ['/sites/sportsbook/promotions', 404, ''],
])('%s answers %i', async (path, status, part) => {
  const answer = await app.request(path);
  expect(answer.status).toBe(status);
  expect(await answer.text()).toContain(part);
});
