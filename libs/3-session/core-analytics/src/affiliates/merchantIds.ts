import { brandCode, type BrandCode } from '@varantis/core-buildtime-config';

type MerchantIds = Readonly<Record<string, number>>;

const SPORTSBOOK: MerchantIds = {
  AZ: 20,
  CO: 8,
  DC: 71,
  IA: 12,
  IL: 18,
  IN: 4,
  KS: 37,
  KY: 55,
  LA: 22,
  MA: 43,
  MD: 41,
  ME: 57,
  MI: 10,
  NC: 59,
  NJ: 2,
  NY: 27,
  OH: 39,
  ON: 29,
  TN: 14,
  VA: 16,
  WV: 6,
  WY: 32,
};

const BY_BRAND: Readonly<Record<BrandCode, MerchantIds>> = {
  vrn: SPORTSBOOK,
  vog: { MI: 47, NJ: 45, ON: 53, PA: 49, WV: 51 },
  qmk: { MI: 63, NJ: 61, ON: 69, PA: 65, WV: 67 },
  bq: {},
};

/** The affiliate platform's id of the edition's brand in a jurisdiction; 0 where it has none. */
export function getMerchantId(jurisdiction: string): number {
  const ids = BY_BRAND[brandCode];
  const code = jurisdiction.toUpperCase();
  return Object.hasOwn(ids, code) ? (ids[code] ?? 0) : 0;
}
