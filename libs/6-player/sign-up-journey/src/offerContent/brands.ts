import { BRANDS, getBrand } from '@varantis/core-buildtime-config';

/** Each service has a name of its own for an edition. */
function named<Name extends string>(
  names: { casino: Name; quenmark: Name; bq: Name; other: Name },
  brand: string = getBrand(),
): Name {
  if (brand === BRANDS.VARANTIS_CASINO) return names.casino;
  if (brand === BRANDS.QUENMARK) return names.quenmark;
  return brand === BRANDS.BQ ? names.bq : names.other;
}

const PRODUCT = { casino: 'casino', quenmark: 'quenmark', bq: 'sportsbook', other: 'sportsbook' } as const;
const PRODUCT_CODE = { casino: 'vog', quenmark: 'qmk', bq: 'bq', other: 'sbk' } as const;
const CONTENT_BRAND = { casino: 'vrn-casino', quenmark: 'quenmark', bq: 'bq', other: 'vrn' } as const;
const REFERRAL_BRAND = { casino: 'vrn-casino', quenmark: 'qmk', bq: 'bq', other: 'vrn' } as const;

/** As the services of promo codes know it. */
export const getProduct = (brand?: string) => named(PRODUCT, brand);
/** As reports know it. */
export const getProductCode = (brand?: string) => named(PRODUCT_CODE, brand);
/** As the content service knows it. */
export const cmsBrand = (brand?: string) => named(CONTENT_BRAND, brand);
/** As the referral service knows it. */
export const getRafBrandKey = (brand?: string) => named(REFERRAL_BRAND, brand);
