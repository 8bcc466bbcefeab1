/*
 * Checks the address rules from the outside: the action for an address, the form of a path, the
 * limits and the indexable pages. The cases run against the real tables, so a change there can
 * change what is expected here. Only the call to monitoring is replaced.
 */
import { monitoring } from '@varantis/core-monitoring';
import { formatPath } from './formatUrl';
import { resolveUrlAction } from './resolveUrlAction';
import { buildFlatSitemapUrls, isIndexablePath } from './sportHubs';
import { evaluateUrlLimits, logUrlViolations } from './urlLimits';

/**
 * Mixed case, to show that a UUID is found however it is written.
 */
const UUID = '0A1b2c3d-0000-4000-8000-0123456789ab';

it.each([
  ['/odds/nfl', '', 'static-map /americanfootball'],
  ['/Odds/NFL/', '', 'static-map /americanfootball'],
  ['/sport/Basketball', '', 'legacy-path /basketball'],
  ['/sport/hockey', '', 'legacy-path /icehockey'],
  ['/sport/curling', '', 'not-found'],
  ['/sport/basketball/nba', '', 'ok'],
  ['/Promotions', '', 'formatting /promotions'],
  ['/promotions', '?tab=live', 'formatting /promotions'],
  ['/promotions', 'table=1&x=tab', 'ok'],
  ['/live_now', '', 'not-found'],
  ['/login', '', 'ok'],
  ['/casino', '', 'ok'],
  ['/kiosk', '', 'ok'],
  ['/', '', 'ok'],
])('%s with "%s" is %s', (path, search, expected) => {
  // "/sport/hockey" becomes "/hockey" and then "/icehockey", and the reason stays "legacy-path".
  // "/live_now" would be rewritten as "/live-now", but no such sport exists, so it is not found.
  // "/kiosk" is spared only by the option given here.
  const action = resolveUrlAction(path, search, { reservedRoutes: ['kiosk'] });
  // Folds an action into one text, so that a row can state reason and destination together.
  expect(action.type === 'redirect' ? `${action.reason} ${action.destination}` : action.type).toBe(expected);
});

it.each([
  ['', {}, '/'],
  ['//Basket_Ball//', {}, '/basket-ball'],
  ['//Basket_Ball//', { trailingSlash: true }, '/basket-ball/'],
  [`/event/${UUID}`, {}, '/event'],
  [`/golf/masters-${UUID}/`, {}, '/golf/masters'],
  [`/${UUID}`, { trailingSlash: true }, '/'],
])('formats "%s" with %j as %s', (path, options, expected) => {
  // A path of nothing but a UUID ends as "/", even when a trailing slash is asked for.
  expect(formatPath(path, options)).toBe(expected);
});

it('limits depth and length, and reports both', () => {
  const report = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation();
  // Three segments are exactly the limit.
  expect(logUrlViolations('/a/b/c')).toBeNull();
  expect(evaluateUrlLimits('/a/b/c/d')?.violations).toEqual(['depth']);
  // One slash and 80 letters make 81 characters, over 75, at a depth of only 1.
  expect(evaluateUrlLimits(`/${'a'.repeat(80)}`)?.violations).toEqual(['length']);
  // Four segments and 7 + 80 = 87 characters break both limits, yet only one event with the value
  // 2 goes out. The calls of evaluateUrlLimits above report nothing.
  logUrlViolations(`/a/b/c/${'d'.repeat(80)}`);
  expect(report).toHaveBeenCalledTimes(1);
  expect(report).toHaveBeenCalledWith(expect.objectContaining({ metric: 'seo.url_violation', value: 2 }));
});

it('lists what may be indexed', () => {
  expect(['/basketball', '/basketball/', '/Basketball', '/basketball/nba'].map(isIndexablePath)).toEqual([
    true,
    true,
    false,
    false,
  ]);
  const urls = buildFlatSitemapUrls('https://site.example/');
  // 9 feature paths and 20 sports, with no path in both lists.
  expect(urls).toHaveLength(29);
  // Sorting puts the home page first, as its address is the beginning of all the others.
  expect(urls[0]).toBe('https://site.example/');
  expect(urls).toEqual(buildFlatSitemapUrls('https://site.example'));
});
