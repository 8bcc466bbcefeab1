/*
 * Turns a jurisdiction code into the region used in outage addresses.
 */
import { type BrandId, CANADIAN_JURISDICTIONS, getBrand } from '@varantis/core-buildtime-config';

/** The key of a jurisdiction's outage state. */
export function getApiRegion(code: string, brand: BrandId = getBrand()): string {
  // Only the Canadian check uses the shortened code: `ab-pam` becomes `ca-ab`, while others keep
  // their ending.
  const canadian = code.replace(/-pam$/, '');
  if ((CANADIAN_JURISDICTIONS as readonly string[]).includes(canadian)) return `ca-${canadian}`;
  if (brand === 'brockfield-nevada' && code === 'nv') return 'nv-bq';
  if (brand === 'quenmark-online-casino' && code === 'mi') return 'mi-qmk';
  return code;
}
