/*
 * Builds the base address of a single jurisdiction's APIs in two steps: the environment selects a
 * template, then country, state and API brand fill its placeholders. Callers with only a state
 * code use `getRegionPamBaseUrl`, which derives the country; those holding a `PamRegion` use
 * `regionPamBaseUrl`.
 */
import { createContext, getBrand, getRuntimeEnv } from '../edition/context';
import { countryOf } from '../edition/jurisdictionCodes';
import { getSportsbookApiBrand } from '../endpoints/apiBrand';
import { PAM_ORIGINS } from './pamOrigins';
import { type PamLookupContext, type PamUrlMap, resolvePamUrlFromEnvMap } from './resolvePamUrl';

export interface PamRegion {
  country: 'us' | 'ca';
  state: string;
}

/**
 * Each placeholder may stand here only once, since `replace` with a string pattern changes just
 * the first match.
 */
const PATH = '/regions/{country}/locations/{state}/brands/{brand}/pam';

function regionUrls(): PamUrlMap {
  const { test, cert, prod } = PAM_ORIGINS;
  const production = { default: `${prod}${PATH}` };
  return {
    test: { default: `${test}${PATH}` },
    cert: { default: `${cert}${PATH}` },
    internalprod: production,
    uat: production,
    prod: production,
  };
}

const getApiBrand = getSportsbookApiBrand;

/**
 * Replacer functions insert values literally; in a plain replacement string, sequences such as
 * "$&" would have a special meaning.
 */
const interpolateRegionPamUrl = (url: string, region: PamRegion): string =>
  url
    .replace('{country}', () => region.country)
    .replace('{state}', () => region.state)
    .replace('{brand}', () => getApiBrand());

const resolveRegionByEnv = (context: PamLookupContext & { country: PamRegion['country'] }): string =>
  resolvePamUrlFromEnvMap(regionUrls(), context, {
    scope: 'region',
    sourceFile: 'src/pam-api/pamRegion',
    // An absent address passes through unchanged, so the resolver can still raise its error naming
    // the combination.
    refine: (url) => url && interpolateRegionPamUrl(url, context),
  });

/** Base of the APIs of one jurisdiction. */
export const regionPamBaseUrl = ({ country, state }: PamRegion): string =>
  resolveRegionByEnv({ runtimeEnv: getRuntimeEnv(), brand: getBrand(), country, state });

export const getRegionPamBaseUrl = (state: string): string => regionPamBaseUrl({ country: countryOf(state), state });

/**
 * Only null and undefined lead to the edition's default jurisdiction; an empty code stays empty.
 * Without a default the state is empty as well.
 */
export function getPamRegionCountryState(code?: string | null): PamRegion {
  const state = code ?? createContext().defaultJurisdiction ?? '';
  return { country: countryOf(state), state };
}
