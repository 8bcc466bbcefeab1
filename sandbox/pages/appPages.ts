import { readFile } from 'node:fs/promises';
import { join, normalize } from 'node:path';
import type { BrandId } from '@varantis/core-buildtime-config';
import type { Hono, MiddlewareHandler } from 'hono';
import { homeIn } from '../world/homes';
import { localSettings } from './localSettings';
import { SIGN_UP_HOST } from './siteAddresses';
import { webFile } from './webFiles';

/** What the page tells the app before its code runs: one export serves every edition. */
export interface PageSettings {
  edition?: string;
  runtimeEnv?: string;
  /** Any other setting of the build, by its name. */
  [name: string]: unknown;
}

/** What the web host sends with the app's page: docs/make-a-release.md. */
const PAGE_HEADERS = {
  'content-security-policy': "frame-ancestors 'none'; object-src 'none'; base-uri 'none'",
  'cross-origin-opener-policy': 'same-origin-allow-popups',
};

/** An export has the icon of the edition that it was made for, and the page may open another. */
const iconOf = (edition: string) => join(__dirname, '../../assets', edition.replace(/[^\w-]/g, ''), 'favicon.png');

/** The exports: of the whole app, and of the sign-up as a site of its own. */
export interface WebFolders {
  webFolder?: string;
  registrationSiteFolder?: string;
}

/** The whole app is the sportsbook's site, to which the sign-up's own one leads. */
const siteSettings = ({ protocol, port }: URL) => ({
  isRegistrationSite: true,
  sportsbookWebOrigin: `${protocol}//localhost${port && `:${port}`}`,
});

/** An app that is a casino alone shows offers and boards beside a running game. */
const settingsOf = ({ edition }: PageSettings) => (homeIn(edition).isCasino ? { inGameExperience: 'menu' } : {});

/** Nor has it a light theme, which the page has to know before the app's code is there. */
const schemeOf = ({ edition }: PageSettings) =>
  homeIn(edition).isCasino ? '<meta name="color-scheme" content="dark">' : '';

const OTHER_BRANDS: Partial<Record<BrandId, string>> = {
  'brockfield-nevada': 'Brockfield',
  'quenmark-online-casino': 'Quenmark',
};

/** The operator's sites are written for its main brand. Players of the others come there too. */
export const inBrandsName =
  (page: PageSettings): MiddlewareHandler =>
  async (c, next) => {
    await next();
    const name = OTHER_BRANDS[page.edition as BrandId];
    const isSite = c.req.path.startsWith('/sites/') && c.res.headers.get('content-type')?.startsWith('text/html');
    // The loyalty programme has one name everywhere.
    if (name && isSite) c.res = new Response((await c.res.text()).replace(/Varantis(?! Rewards)/g, name), c.res);
  };

/** Serves an exported app: its files, and its one page for every other address. */
export function appPages(app: Hono, { webFolder, registrationSiteFolder }: WebFolders, page: PageSettings): void {
  app.get('*', async (c, next) => {
    const url = new URL(c.req.url);
    const isSignUp = url.hostname === SIGN_UP_HOST;
    const folder = isSignUp ? registrationSiteFolder : webFolder;
    if (!folder) return next();
    const path = normalize(readable(url.pathname));
    // The page is never served as a plain file: without its settings the app would call production.
    const mayBeFile = path !== '/index.html' && !path.split('/').includes('..');
    const asked = path === '/favicon.ico' && page.edition ? iconOf(page.edition) : join(folder, path);
    const file = mayBeFile && (await webFile(asked, c.req.header('accept-encoding')));
    if (file) return file;
    if (!(c.req.header('accept') ?? '').includes('text/html')) return c.json({ error: 'not found' }, 404);
    const html = await readFile(join(folder, 'index.html'), 'utf8');
    // Each device is told the origin under which it reached the sandbox: "localhost" would be itself.
    const settings = { ...localSettings(url.origin), ...(isSignUp && siteSettings(url)), ...settingsOf(page), ...page };
    const text = JSON.stringify(settings).replaceAll('<', '\\u003c');
    const script = `<script>globalThis.__VARANTIS_SETTINGS__=${text}</script>`;
    return c.html(html.replace('<head>', `<head>${schemeOf(page)}${script}`), 200, PAGE_HEADERS);
  });
}

/** Anybody can type an address with a broken escape: it leads to the app, which answers it. */
function readable(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return '/';
  }
}
