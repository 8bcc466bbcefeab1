import type { ParlayModel } from '@varantis/betslip-data/store';

/** All legs are of one event. */
export const isSameGame = ({ parlayType, sgpCorrelationId }: ParlayModel): boolean =>
  parlayType === 'BYO' || Boolean(sgpCorrelationId);

/** Its legs stand in groups, some of which are same-game parlays. */
export const isSuperParlay = ({ betLegs }: ParlayModel): boolean => Boolean(betLegs?.length);

export const includedIds = ({ legs }: Pick<ParlayModel, 'legs'>): string[] =>
  (legs ?? []).filter(({ included }) => included !== false).map(({ selectionId }) => selectionId);

export function parlayTitle(parlay: ParlayModel): string {
  const count = includedIds(parlay).length;
  const kind = isSuperParlay(parlay) ? 'Super Parlay' : isSameGame(parlay) ? 'Same Game Parlay' : 'Parlay';
  return `${count}-Leg ${kind}`;
}
