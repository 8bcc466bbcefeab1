/*
 * Casino brands show the casino whatever the flag says; the listed brands need the flag as well,
 * and for other brands it stays hidden.
 */
import { getBrand, isCasinoBrand, type BrandId } from '@varantis/core-buildtime-config';
import { useCasinoFlag } from '@varantis/feature-flags';

const BRANDS_WITH_CASINO: readonly BrandId[] = ['varantis-sportsbook', 'brockfield-nevada'];

/** Whether the header offers the casino. */
export function useCasinoNavVisibility(): boolean {
  const isCasinoOn = useCasinoFlag();
  const brand = getBrand();
  return isCasinoBrand(brand) || (BRANDS_WITH_CASINO.includes(brand) && isCasinoOn);
}
