/*
 * Builds the path and query with which the back-end is asked for the provider's page, and reads
 * such a text back into parameters. The deposit and withdrawal builders fix the last part of the
 * path and leave the rest to `buildNuveiCashierUrl`, which drops what is off or empty. The parser
 * is its counterpart, so a key that is added or renamed in one has to change in the other. The
 * theme and brand tables give values by jurisdiction and by edition.
 */
import { type BrandCode, brandCode } from '@varantis/core-buildtime-config';
import { z } from 'zod';

const NUVEI_OAUTH_RETURN_PATH = 'checkout/nuvei/oauth_return';

/** The app's own link that brings a player back from a page outside. */
export const createNuveiDeepLink = (scheme: string, path = NUVEI_OAUTH_RETURN_PATH): string => `${scheme}://${path}`;

/** The page's themes without PayPal, by environment and jurisdiction. */
const PAYPAL_EXCLUSION_THEME_MAP: Record<string, Partial<Record<string, number>>> = {
  prod: { wy: 239266 },
  internalprod: { wy: 239266 },
  cert: { dc: 426348, il: 426358, lb: 426368, tn: 426378, va: 426388, wy: 426398 },
  test: { lb: 426418, wy: 426428 },
  dev: { lb: 426408 },
};

/**
 * The table's keys are in lower case, so `WY` is found as `wy` and gives 239266 in `prod`. An
 * unknown environment or a region without an entry gives undefined.
 */
const getPayPalExclusionThemeId = (regionCode: string, environment = 'prod'): number | undefined =>
  PAYPAL_EXCLUSION_THEME_MAP[environment]?.[regionCode.toLowerCase()];

/** Empty for the sportsbook editions, whose look is the page's own. */
const PAGE_BRANDS: Readonly<Record<BrandCode, string>> = { vrn: '', bq: '', vog: 'vog', qmk: 'qmk' };

export const resolveNuveiBrand = (): string => PAGE_BRANDS[brandCode];

const NuveiUrlParamsSchema = z.object({
  regionCode: z.string().min(2).max(3),
  accountId: z.string().min(1),
  universe: z.string().min(1),
  isNative: z.boolean().default(false),
  appScheme: z.string().optional(),
  theme: z.enum(['light', 'dark']).optional(),
  disablePayPal: z.boolean().default(false),
  showOnlyPayPal: z.boolean().default(false),
  exclusivePath: z.enum(['deposit', 'withdrawal']).nullable().default(null),
  deeplink: z.string().optional(),
  brand: z.string().optional(),
  paypalInAppBrowser: z.boolean().default(false),
  payPalExclusionThemeId: z.number().optional(),
  /** The hosted cashier stands in for the native one. */
  vrnCashierFallback: z.boolean().default(false),
});

/**
 * The input type, so fields with a default can be left out. The builder below reads the parameters
 * as they come, without parsing them, and a missing flag counts as off.
 */
export type NuveiUrlParams = z.input<typeof NuveiUrlParamsSchema>;

/** The path and query by which the page's address is asked for. */
export function buildNuveiCashierUrl(params: NuveiUrlParams): string {
  const { regionCode, accountId, universe, exclusivePath, isNative, appScheme } = params;
  // An id from the caller goes before the table's. Without `disablePayPal` neither is used, and in
  // a region without a theme the query gets no `themeId`.
  const themeId = params.disablePayPal
    ? (params.payPalExclusionThemeId ?? getPayPalExclusionThemeId(regionCode))
    : undefined;
  const query = new URLSearchParams();
  // False, undefined and the empty string add no key, so the empty brand of a sportsbook edition
  // isn't sent.
  const add = (key: string, value: string | false | undefined) => value && query.append(key, value);
  add('isNative', isNative && 'true');
  add('uiTheme', params.theme);
  add('isPayPalOnly', params.showOnlyPayPal && 'true');
  // Undefined has to stay undefined here: `String` would make it a text, and the key would be
  // sent.
  add('themeId', themeId === undefined ? undefined : String(themeId));
  add('brand', params.brand);
  add('deeplink', params.deeplink);
  add('paypalInAppBrowser', params.paypalInAppBrowser && 'true');
  add('vrnCashierFallback', params.vrnCashierFallback && 'true');
  // An empty query is filtered out, so that a path with nothing to add ends without a `?`.
  const all = [String(query)].filter(Boolean);
  // The service reads the return link as it stands, so it isn't encoded.
  if (isNative && appScheme) all.push(`appReturnLink=${createNuveiDeepLink(appScheme)}&nativeAppFlow=true`);
  // Each part is encoded before the join, so a slash inside an id can't add a step to the path.
  const path = [universe, accountId].map(encodeURIComponent).join('/');
  const page = `/payments/v1/${path}/cashier-urls${exclusivePath ? `/${exclusivePath}` : ''}`;
  return all.length > 0 ? `${page}?${all.join('&')}` : page;
}

/**
 * The page is left out of the type because the two builders below set it themselves.
 */
type OfOnePage = Omit<NuveiUrlParams, 'exclusivePath'>;

export const buildNuveiDepositUrl = (params: OfOnePage) =>
  buildNuveiCashierUrl({ ...params, exclusivePath: 'deposit' });
export const buildNuveiWithdrawalUrl = (params: OfOnePage) =>
  buildNuveiCashierUrl({ ...params, exclusivePath: 'withdrawal' });

/** Reads back what such a path and query carry; the region isn't in them. */
export function parseNuveiCashierUrl(text: string): Partial<Omit<NuveiUrlParams, 'regionCode'>> {
  // With no match the fallback to an empty list leaves both ids undefined, and `page` is then
  // empty. A path that ends at `cashier-urls` gives null for `exclusivePath`.
  const [, universe, accountId, exclusivePath = null] =
    /\/payments\/v1\/([^/]+)\/([^/]+)\/cashier-urls(?:\/(deposit|withdrawal))?/.exec(text) ?? [];
  const page = universe && accountId ? { universe, accountId, exclusivePath: exclusivePath as 'deposit' | null } : {};
  const start = text.indexOf('?');
  if (start < 0) return page;
  const query = new URLSearchParams(text.slice(start + 1));
  // A key that is there gives true or false, and a missing one gives no field at all, so a caller
  // can tell "off" from "not said".
  const flag = (key: string, name: keyof NuveiUrlParams) =>
    query.has(key) ? { [name]: query.get(key) === 'true' } : {};
  const value = (key: string, name: keyof NuveiUrlParams) => (query.get(key) ? { [name]: query.get(key) } : {});
  const appScheme = /^([^:]+):\/\//.exec(query.get('appReturnLink') ?? '')?.[1];
  const theme = query.get('uiTheme');
  // The builder sends a theme id only with PayPal off, so its presence is read as `disablePayPal`.
  // The id itself is given back too, and building again then yields the same one without the
  // table.
  const themeId = query.get('themeId');
  return {
    ...page,
    ...flag('isNative', 'isNative'),
    ...(appScheme && { appScheme }),
    ...((theme === 'light' || theme === 'dark') && { theme }),
    ...flag('isPayPalOnly', 'showOnlyPayPal'),
    ...(themeId && { disablePayPal: true, payPalExclusionThemeId: Number.parseInt(themeId, 10) }),
    ...value('brand', 'brand'),
    ...value('deeplink', 'deeplink'),
    ...flag('paypalInAppBrowser', 'paypalInAppBrowser'),
    ...flag('vrnCashierFallback', 'vrnCashierFallback'),
  };
}
