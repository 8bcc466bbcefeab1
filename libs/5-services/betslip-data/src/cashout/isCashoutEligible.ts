import { getCurrentApiUniverse } from '@varantis/core-jurisdiction';

/** A bet is cashed out in the state in which it was placed, and one from a counter at a counter. */
export function isCashoutEligible(universe: string | null | undefined, retailVenueName?: string | null): boolean {
  if (retailVenueName) return false;
  // A bet is used as it came, and the whole list asks this: a universe that is no text is just another place.
  return !universe || String(universe).toLowerCase() === getCurrentApiUniverse()?.toLowerCase();
}
