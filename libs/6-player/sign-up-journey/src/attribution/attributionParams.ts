/** Whom a registration is credited to, as the link that brought the player said. */
export const GLOBAL_PARAMS = ['bc', 'ar', 'invite', 'tier'] as const;

export const MARKETING_PARAMS = [
  'region',
  'entry',
  'considerationId',
  'utm_campaign',
  'utm_source',
  'utm_medium',
  'utm_content',
  'utm_term',
  'gclid',
  'fbclid',
  'utm_referral',
  'utm_offer',
  'clickid',
  'af_c_id',
  'sport',
  'dclid',
  'pid',
  'af_adset',
  'c',
] as const;

export type GlobalParam = (typeof GLOBAL_PARAMS)[number];
export type MarketingParam = (typeof MARKETING_PARAMS)[number];

/** In the order in which each was first stored. Reports read it, so nothing is imported here. */
export const attributionParams = new Map<GlobalParam | MarketingParam, string>();

const pick = <Name extends GlobalParam | MarketingParam>(names: readonly Name[]) =>
  Object.fromEntries(
    names.flatMap((name) => (attributionParams.get(name) ? [[name, attributionParams.get(name)]] : [])),
  ) as Partial<Record<Name, string>>;

export const getGlobalParams = (): Partial<Record<GlobalParam, string>> => pick(GLOBAL_PARAMS);
export const getMarketingParams = (): Partial<Record<MarketingParam, string>> => pick(MARKETING_PARAMS);
