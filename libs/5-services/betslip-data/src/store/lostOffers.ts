import { batch } from '@varantis/state';

import type { BetslipBonus, BetslipError, FreebetTokens } from '../api';
import { clearParlayBonuses, clearStraightBonuses, clearTeaserBonuses } from '../bonuses/operations';
import type { ParsedBetslipResponse } from '../quotes';
import { betslipStore$ } from './betslipStore';
import type { Bet, StraightModel } from './models';

type Maybe<T> = T | null | undefined;

/** What a quote says about the offers for a bet. */
interface Quote {
  bettable?: Maybe<boolean>;
  errors?: Maybe<BetslipError[]>;
  legs?: Maybe<unknown[]>;
  availableBonuses?: Maybe<BetslipBonus[]>;
  selectedBonus?: Maybe<Partial<BetslipBonus>>;
  freebetTokens?: Maybe<FreebetTokens>;
}

/**
 * The player has used it elsewhere, or it has run out: the bet is refused, and the offer no longer named. Either
 * alone proves nothing, and a bonus for more legs than there are waits for them.
 */
function hasLostOffer(bet: Bet, quote: Maybe<Quote>): boolean {
  const isRefused = quote?.errors?.some(({ errorStatus, details }) => errorStatus === 'ERROR' && !details?.code);
  if (!quote || quote.bettable !== false || !isRefused) return false;
  const bonus = bet.selectedBonus;
  if (bonus) {
    const named = [quote.selectedBonus, ...(quote.availableBonuses ?? [])];
    const hasLegs = (quote.legs?.length ?? 1) >= (bonus.minLegs ?? 1);
    return hasLegs && !named.some((offer) => offer?.campaignId === bonus.campaignId);
  }
  const token = (bet as Partial<StraightModel>).selectedToken ?? bet.freebetTokens?.selectedToken;
  const { activeTokens, selectedToken } = quote.freebetTokens ?? {};
  return !!token && ![selectedToken, ...(activeTokens ?? [])].some((offer) => offer?.id === token.id);
}

/** Takes bonuses and free bets that are gone off their bets. True when there were any. */
export function dropLostOffers({ straights, parlays, flexParlay, teasers }: ParsedBetslipResponse): boolean {
  const lostStraights = betslipStore$.straights.peek().filter((bet) =>
    hasLostOffer(
      bet,
      straights.find(({ selectionId }) => selectionId === bet.selectionId),
    ),
  );
  const lostParlays = betslipStore$.parlays
    .peek()
    .filter((bet) => hasLostOffer(bet, bet.flex?.enabled ? flexParlay : parlays.find(({ id }) => id === bet.id)));
  const teaser = betslipStore$.teaser.peek();
  const isTeaserLost = !!teaser && hasLostOffer(teaser, teasers);
  batch(() => {
    for (const { selectionId } of lostStraights) clearStraightBonuses(selectionId, { forceClear: true });
    for (const { id } of lostParlays) clearParlayBonuses(id, { forceClear: true });
    if (isTeaserLost) clearTeaserBonuses();
  });
  return lostStraights.length + lostParlays.length > 0 || isTeaserLost;
}
