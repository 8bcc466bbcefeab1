/*
 * Small pure helpers that keep the leg count in the title in step with the legs shown, since both
 * rest on the `included` flag.
 */
import { isSGP, isSuperParlay } from '@varantis/betslip-data';
import type { ParlayModel } from '@varantis/betslip-data/store';

export const includedIds = ({ legs }: Pick<ParlayModel, 'legs'>): string[] =>
  (legs ?? []).filter(({ included }) => included).map(({ selectionId }) => selectionId);

export function parlayTitle(parlay: ParlayModel): string {
  // Left-out legs don't count: four legs with one left out make a "3-Leg Parlay".
  const count = includedIds(parlay).length;
  const kind = isSuperParlay(parlay) ? 'Super Parlay' : isSGP(parlay) ? 'Same Game Parlay' : 'Parlay';
  return `${count}-Leg ${kind}`;
}
