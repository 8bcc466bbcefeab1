import { getBrand, isCasinoBrand } from '@varantis/core-buildtime-config';
import { useCasinoFlag } from '@varantis/feature-flags';

/** Whether the header offers the casino. */
export function useCasinoNavVisibility(): boolean {
  const isCasinoOn = useCasinoFlag();
  return isCasinoBrand(getBrand()) || isCasinoOn;
}
