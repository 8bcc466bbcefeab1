/*
 * Supplies a brand's display name and its marker icon: the name for a brand passed in, the icon
 * for the brand of this build. Both fall back to a general Varantis sign when the brand isn't
 * listed.
 */
import { BRANDS, getBrand } from '@varantis/core-buildtime-config';

const NAMES = new Map<string, string>([
  [BRANDS.VARANTIS_CASINO, 'Varantis Orlenza'],
  [BRANDS.QUENMARK, 'Quenmark'],
  [BRANDS.BQ, 'Brockfield'],
  ['varantis-poker', 'Varantis Poker'],
]);

export const getTetheredBrandDisplayName = (brand: string): string => NAMES.get(brand) ?? 'Varantis';

export function getBrandMarkerIconName(isOnDark = false): string {
  const brand = getBrand();
  // isOnDark matters for this brand alone.
  if (brand === BRANDS.BQ) return `brand_brockfield_monogram_color_${isOnDark ? 'onDark' : 'onLight'}`;
  if (brand === BRANDS.VARANTIS_CASINO) return 'brand_varantis_orlenza';
  return brand === BRANDS.QUENMARK ? 'brand_quenmark_quenmark' : 'brand_vrn_goblet';
}
