import { type BrandCode, brandCode, type StateCode } from '@varantis/core-buildtime-config';

type MerchantIds = Readonly<Partial<Record<StateCode, number>>>;

/** 0 where the sportsbook pays no affiliates. */
const SPORTSBOOK: Readonly<Record<StateCode, number>> = {
  ab: 0,
  az: 20,
  co: 8,
  dc: 71,
  il: 18,
  in: 4,
  ia: 12,
  ks: 37,
  ky: 55,
  la: 22,
  me: 57,
  md: 41,
  ma: 43,
  mi: 10,
  ms: 0,
  mo: 0,
  nv: 0,
  nj: 2,
  ny: 27,
  nc: 59,
  oh: 39,
  on: 29,
  pa: 0,
  pr: 0,
  tn: 14,
  va: 16,
  'wa-ov': 0,
  wv: 6,
  wy: 32,
};

const BY_BRAND: Readonly<Record<BrandCode, MerchantIds>> = {
  vrn: SPORTSBOOK,
  vog: { mi: 47, nj: 45, on: 53, pa: 49, wv: 51 },
  qmk: { mi: 63, nj: 61, on: 69, pa: 65, wv: 67 },
  bq: {},
};

/** The affiliate platform's id of the edition's brand in a jurisdiction; 0 where it has none. */
export function getMerchantId(jurisdiction: string): number {
  const ids = BY_BRAND[brandCode];
  const code = jurisdiction.toLowerCase();
  return Object.hasOwn(ids, code) ? (ids[code as StateCode] ?? 0) : 0;
}
