import {
  captureDeeplinkParams,
  clearPersistedDeeplinkParams,
  forgetPersistedDeeplinkParam,
  getPersistedDeeplinkParams,
} from '@varantis/core-deeplinking';
import { playerScope } from '@varantis/platform';
import {
  attributionParams as params,
  getGlobalParams,
  GLOBAL_PARAMS,
  MARKETING_PARAMS,
  type GlobalParam,
  type MarketingParam,
} from './attributionParams';

/** As the router gives them. */
export type RouteParams = Readonly<Record<string, string | string[] | undefined>>;

/** The same thing by the name of the links and by that of the vendor who counts installs. */
const MIRRORED: readonly [MarketingParam, MarketingParam][] = [
  ['utm_source', 'pid'],
  ['utm_medium', 'af_adset'],
  ['utm_campaign', 'c'],
];

/** After a registration, until the next one begins: its link is spent. */
let closed = false;
/** Raised by every clearing, so that what was being read for an earlier registration is dropped. */
let generation = 0;

const firstOf = (value: string | string[] | undefined) => (Array.isArray(value) ? value[0] : value) || undefined;

/** The names of campaigns come in any letter case. */
function readParam(given: RouteParams, name: string): string | undefined {
  const found = Object.keys(given).find((key) => key.toLowerCase() === name.toLowerCase());
  return found === undefined ? undefined : firstOf(given[found]);
}

export function captureGlobalParams(given: RouteParams): Promise<void> | undefined {
  if (closed) return undefined;
  const found: Partial<Record<GlobalParam, string>> = {};
  for (const name of GLOBAL_PARAMS) {
    const value = firstOf(given[name]);
    if (value) found[name] = value;
  }
  if (Object.keys(found).length === 0) return undefined;
  for (const [name, value] of Object.entries(found) as [GlobalParam, string][]) params.set(name, value);
  // Laid over what is kept: a link that names only some of them leaves the rest.
  return captureDeeplinkParams(found, 'registration');
}

/** The latest link wins. */
export function captureMarketingParams(given: RouteParams): void {
  for (const name of MARKETING_PARAMS) {
    const value = readParam(given, name);
    if (value) params.set(name, value);
  }
  for (const [one, other] of MIRRORED) {
    const value = params.get(one) ?? params.get(other);
    if (!value) continue;
    if (!params.has(one)) params.set(one, value);
    if (!params.has(other)) params.set(other, value);
  }
}

/**
 * An earlier link counts where the present one says nothing. Every link is kept as it arrives, also one that
 * opened another page, so what is kept is never older than what a registration has read.
 */
export async function hydrateGlobalParams(): Promise<void> {
  const mark = generation;
  const kept = await getPersistedDeeplinkParams();
  if (mark !== generation || closed || !kept) return;
  const { promoCode, ar, invite, tier } = kept;
  for (const [name, value] of Object.entries({ bc: promoCode, ar, invite, tier }) as [GlobalParam, string?][]) {
    if (value) params.set(name, value);
  }
}

/** A registration begins: its link counts again. */
export function beginAttributionCapture(): void {
  closed = false;
}

/** Of a code that turned out to be useless, or is used up: the next visit neither checks it again nor tells of it. */
export function forgetLinkCode(name: GlobalParam, code: string): void {
  if (params.get(name) === code) params.delete(name);
  void forgetPersistedDeeplinkParam(name === 'bc' ? 'promoCode' : name, code).catch(() => {});
}

function empty(): void {
  generation += 1;
  params.clear();
}

/** The next registration on this device is not credited to this one's link. */
export async function clearRegistrationAttribution(): Promise<void> {
  closed = true;
  empty();
  await clearPersistedDeeplinkParams().catch(() => {});
}

/** Whose link it was has their account, and is still here: reports name the link until they leave. */
let spent: ReturnType<typeof getGlobalParams> | null = null;

/** The account is open. Nothing of its link stays on the device, however its player leaves the screens that follow. */
export async function spendRegistrationAttribution(): Promise<void> {
  closed = true;
  spent = getGlobalParams();
  await clearPersistedDeeplinkParams().catch(() => {});
}

playerScope.register({
  name: 'registration attribution',
  reset() {
    if (!spent) return;
    // The message with the link is also a way to open the app again, which has kept it anew.
    for (const [name, code] of Object.entries(spent) as [GlobalParam, string][]) forgetLinkCode(name, code);
    empty();
    spent = null;
  },
});

export function clearGlobalParams(): void {
  closed = false;
  empty();
}

export function appendGlobalParams(url: string): string {
  if (params.size === 0) return url;
  const query = [...params].map(([name, value]) => `${name}=${encodeURIComponent(value)}`).join('&');
  const hash = url.indexOf('#');
  const [page, fragment] = hash < 0 ? [url, ''] : [url.slice(0, hash), url.slice(hash)];
  return `${page}${page.includes('?') ? '&' : '?'}${query}${fragment}`;
}
