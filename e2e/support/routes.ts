import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Visit } from './test';

const appFolder = join(__dirname, '..', '..', 'app');

/**
 * Values for the dynamic segments of routes, by the segment's name. Give a new screen the id of something that
 * the sandbox has; a segment without an entry opens the screen's "not found" state, which has to stand as well.
 * Where a name is used twice, the folder above it tells them apart.
 */
const samples: Record<string, string> = {
  sportId: 'basketball',
  eventId: '1001',
  categoryId: 'slots',
  gameId: '101',
  promoId: 'bc-4103',
  slug: 'game-of-the-month',
  uid: 'game-of-the-month',
  'leaderboard/slug': '11',
};

function segmentOf(name: string, folder = ''): string[] {
  if (name === 'index' || name.startsWith('(')) return [];
  const parameter = /^\[(?:\.\.\.)?(\w+)\]$/.exec(name)?.[1];
  return [parameter ? (samples[`${folder}/${parameter}`] ?? samples[parameter] ?? 'unknown') : name];
}

/** One URL path for every route file in `app/`, so that a new screen is opened without anyone listing it. */
export function appRoutes(): string[] {
  const paths = readdirSync(appFolder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.tsx'))
    .map((file) => file.replace(/(\.(web|native|android|ios))?\.tsx$/, '').split(/[\\/]/))
    .filter((names) => !names.some((name) => name === '_layout' || name.startsWith('+')))
    .map((names) => `/${names.flatMap((name, index) => segmentOf(name, names[index - 1])).join('/')}`);
  return [...new Set(paths)].sort();
}

/** The tabs of an app that is a casino alone, at its own addresses. The other routes are the same in every app. */
export const casinoAppRoutes = (): string[] => [
  '/',
  ...appRoutes()
    .filter((path) => /^\/(casino|promos)\/(?!games$|(bonus|promo)\/)/.test(path) || path === '/promos')
    .map((path) => path.replace('/promos/leaderboard/', '/casino/leaderboard/').replace('/promos', '/rewards')),
];

/** The pages of the account menu, read from the table behind the links to them. */
export function accountRoutes(): string[] {
  const table = join(appFolder, '..', 'libs', '4-frame', 'account-flow', 'src', 'menu', 'accountPaths.ts');
  const paths = [...readFileSync(table, 'utf8').matchAll(/: '(.+)'/g)].map(([, path]) => path!);
  // Of the last ones, most open the site of the help, and one logs out.
  const isPage = (path: string) => path === 'support.live-chat' || !/^(support\.|logout)/.test(path);
  return paths.filter(isPage).map((path) => `/account?path=${path}`);
}

/** Replaces the pages of the running app, as the browser's history does: a third of the time of a page load. */
export const navigate = ({ page }: Pick<Visit, 'page'>, route: string) =>
  page.evaluate((path) => {
    history.pushState(null, '', path);
    dispatchEvent(new PopStateEvent('popstate'));
  }, route);

/** The URL of a component in the gallery: all its rows, or one, whose props `props` overrides. */
export function gallery(component: string, row?: string, props?: object): string {
  const query = Object.entries({ component, theme: 'vrn-light', row, props: JSON.stringify(props) });
  return `/dev/gallery?${query.flatMap(([name, value]) => (value ? `${name}=${encodeURIComponent(value)}` : [])).join('&')}`;
}
