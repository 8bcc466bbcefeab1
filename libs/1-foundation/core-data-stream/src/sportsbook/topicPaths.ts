/*
 * Builds the topic strings for prices, live scores, player statistics and cash-out. Each built
 * topic starts with a question mark, which has to be stripped before it is compared with the topic
 * a message names. Price topics also carry a region, taken from the options or else from the
 * current jurisdiction and brand.
 */
import { CANADIAN_JURISDICTIONS, getBrand } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { getFlag } from '@varantis/feature-flags';

/** The leading question mark belongs to a subscription; messages name their topic without it. */
export const withoutSelectorMark = (path: string): string => path.replace(/^\?/, '');

export function getApiBrandCode(brandId: string): 'bq' | 'qmk' | 'vrn' {
  // Tested first, so an id with both names, such as "quenmark-brockfield", gives "bq".
  if (brandId.includes('brockfield')) return 'bq';
  return brandId.includes('quenmark') ? 'qmk' : 'vrn';
}

/** "<event>/<market>" */
const isMarketTopic = (path: string): boolean => path.split('/').length === 2;

interface PricingTopicOptions {
  brand?: string;
  region?: string;
  useMLMv2?: boolean;
}

/**
 * "ab" becomes "ca-ab"; "nv" becomes "nv-bq" for a "bq" brand and stays "nv" for the others.
 */
function regionSegment(code: string, brand: string): string {
  if (CANADIAN_JURISDICTIONS.includes(code)) return `ca-${code.toLowerCase()}`;
  return code === 'nv' && getApiBrandCode(brand) === 'bq' ? 'nv-bq' : code;
}

/** The topic of an event, a market, a selection or a market's moving lines. */
export function buildPricingTopic(path: string, options: PricingTopicOptions = {}): string {
  const code = options.region ?? getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const region = regionSegment(code, options.brand ?? getBrand());
  // A function, so that the flag is read only for a two-segment path without an explicit option;
  // an explicit false wins over the flag.
  const isV2 = () => options.useMLMv2 ?? getFlag('ff_mlmFlowV2');
  return `?BE/bq-${region}/${isMarketTopic(path) && isV2() ? 'v2/' : ''}${path}`;
}

export const buildLivescoresTopic = (eventId: string): string => `?livescores/${eventId}`;

export const buildPlayerStatsTopic = (marketId: string): string => `?playerStats/${marketId}`;

export const buildPlayerStatsSelectionTopic = (marketId: string, selectionId: string): string =>
  `?playerStats/${marketId}/${selectionId}`;

export const buildCashoutTopic = (universe: string, accountId: string, betId: string): string =>
  `?cash-out/${universe}/${accountId}/${betId}`;
