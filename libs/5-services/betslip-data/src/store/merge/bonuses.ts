import type { BetslipBonus } from '../../api';

type Maybe<T> = T | null | undefined;

/** An applied bonus stays, at the terms of the newest offer: a boost may have grown with the legs. */
export const keepBonus = (
  selected: Maybe<BetslipBonus>,
  { availableBonuses }: { availableBonuses?: BetslipBonus[] | null },
): Maybe<BetslipBonus> =>
  selected && (availableBonuses?.find(({ campaignId }) => campaignId === selected.campaignId) ?? selected);
