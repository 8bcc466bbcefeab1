import { getState } from '@varantis/core-jurisdiction/states';
import type { Position } from './tetheredReg';

/** The middle of the country, for whoever has chosen no state. */
const COUNTRY: readonly [number, number] = [39.83, -98.58];

export function getCoordinatesForRegion(jurisdictionCode: string | null | undefined): Position {
  const [lat, lng] = getState(jurisdictionCode)?.center ?? COUNTRY;
  return { lat, lng };
}
