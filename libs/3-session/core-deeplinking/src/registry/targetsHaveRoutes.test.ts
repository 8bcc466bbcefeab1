import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { mapRoute } from '../mapper/mapRoute';
import { getRouteMappings } from '../mapper/routeMappings';
import { hasRoute } from '../testing/hasRoute';
import { SUPPORT_WEBVIEW_ROUTE } from '../webView/supportWebviewConfig';
import { registeredTargets } from './registry';
import { resolveDeeplinkPath, resolveRoute } from './resolveRoute';

test('a route is found as the router finds it', () => {
  const files = [
    '(tabs)/(home,my-bets)/sport/[id]/index.tsx',
    '(tabs)/_layout.tsx',
    '[...unmatched].tsx',
    'index.web.tsx',
    'steps/[...step].tsx',
  ];
  const found = ['/', '/sport/7?x=1', '/(my-bets)/sport/7', '/steps/a/b'];
  const missing = ['/sport', '/(other)/sport/7', '/x', '/steps'];
  expect(found.filter((route) => !hasRoute(files, route))).toEqual([]);
  expect(missing.filter((route) => hasRoute(files, route))).toEqual([]);
});

// An address without a screen reaches the catch-all route, which would redirect it for ever.
test('every target and every mapping leads to a screen', () => {
  const app = join(__dirname, '../../../../../app');
  const files = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));

  /** The catch-all maps an address that has no screen once more. */
  const hasScreen = (route: string): boolean => {
    if (hasRoute(files, route)) return true;
    const mapping = mapRoute(route, getRouteMappings());
    return mapping.wasMapped && hasRoute(files, resolveRoute(mapping));
  };
  const routes = registeredTargets().flatMap(({ target, params }) => [
    resolveDeeplinkPath(target),
    ...params.map(({ canonical }) => resolveDeeplinkPath(target, `${canonical}=x`)),
  ]);
  // A help page that may not open in the app leads elsewhere, so this one would go unseen.
  routes.push(`/${SUPPORT_WEBVIEW_ROUTE}`);
  for (const { target } of getRouteMappings()) routes.push(resolveDeeplinkPath(target, 'id=x'));

  const missing = routes.map((route) => route.split('?', 1)[0] ?? '').filter((route) => !hasScreen(route));
  expect([...new Set(missing)].sort()).toEqual([]);
});
