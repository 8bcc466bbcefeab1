import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';

/** A bet is cashed out in the state in which it was placed, and one from a counter at a counter. */
export function isCashoutEligible(universe: string | null | undefined, retailVenueName?: string | null): boolean {
  if (retailVenueName) return false;
  return !universe || universe.toLowerCase() === getCurrentApiUniverse()?.toLowerCase();
}
