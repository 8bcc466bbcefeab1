import type { FreebetTokens, ResponseLeg, ResponseParlay, ResponseRoundRobin, ResponseTeaser } from '../../api';
import { amountsForQuote, readQuotedPrice } from '../amounts';
import type { Bet, BetModelLeg, ParlayModel, RoundRobinModel, TeaserModel } from '../models';
import { keepBonus } from './bonuses';
import { mapTaxInfo } from './taxes';

// The bets of several legs come from the back-end with each quote. What the player entered and chose on
// one of the same id (round robins: the same type) is carried over.

type Maybe<T> = T | null | undefined;
type Quote = ResponseParlay | ResponseRoundRobin | ResponseTeaser;

const NEW_BET = {
  wager: 0,
  payout: 0,
  userEnteredWagerString: '',
  userEnteredWinString: '',
  rewardCreditsStakePerLine: 0,
} satisfies Bet;

/** A quote need not say of each leg that it counts: only those that it names as left out do not. */
const toLegs = (legs: Maybe<readonly ResponseLeg[]>): BetModelLeg[] | undefined =>
  legs?.map(({ selectionId, included, eventId, marketId }) => ({
    selectionId,
    included: included !== false,
    eventId,
    marketId,
    isSuspended: included === false,
  }));

const withChosenToken = (offered: Maybe<FreebetTokens>, previous: Maybe<FreebetTokens>): FreebetTokens | null => {
  const activeTokens = offered?.activeTokens ?? null;
  const selectedToken = previous?.selectedToken ?? null;
  return activeTokens || selectedToken ? { activeTokens, selectedToken } : null;
};

function mergeBet(previous: Maybe<Bet>, quote: Quote, isTypingWin: boolean): Bet {
  const bet: Bet = {
    ...NEW_BET,
    ...previous,
    numOfLines: quote.numOfLines ?? 1,
    selectedBonus: keepBonus(previous?.selectedBonus, quote),
  };
  const freebetTokens = withChosenToken(quote.freebetTokens, previous?.freebetTokens);
  return {
    ...bet,
    ...amountsForQuote(bet, readQuotedPrice(quote.price), quote, {
      isTypingWin,
      isFreebet: !!freebetTokens?.selectedToken,
    }),
    bettable: quote.bettable ?? true,
    availableBonuses: quote.availableBonuses ?? null,
    freebetTokens,
    appliedTaxes: mapTaxInfo(quote.taxInfo, quote.betTax, quote.taxPassthroughs),
  };
}

type IsTypingWin = (betId: string) => boolean;

export function mergeParlaysFromResponse(
  quotes: readonly ResponseParlay[],
  current: readonly ParlayModel[],
  isTypingWinOf: IsTypingWin,
): ParlayModel[] {
  return quotes.flatMap((quote) => {
    // A stake hangs on the id: without one, the bet could not be told from another.
    if (!quote.id) return [];
    const previous = current.find(({ id }) => id === quote.id);
    const hasGroups = !!quote.betLegs?.length;
    return {
      ...previous,
      ...mergeBet(previous, quote, isTypingWinOf(quote.id)),
      id: quote.id,
      type: quote.type ?? undefined,
      typeName: quote.typeName ?? undefined,
      externalBetType: quote.externalBetType ?? undefined,
      parlayType: hasGroups ? 'superParlay' : quote.type === 'BYO' ? 'BYO' : undefined,
      legs: toLegs(quote.legs),
      betLegs: quote.betLegs,
      errors: quote.errors,
      isSuspended: false,
      betWithRewardCreditsAllowed: quote.betWithRewardCreditsAllowed ?? false,
    };
  });
}

/** The selections make combinations of that size. Suspended ones count: they may open again. */
const hasEnoughLegs = ({ type, legs = [] }: RoundRobinModel): boolean => !(legs.length <= Number(type));

/**
 * They are quoted only while their segment shows, and may lack legs for a moment. A stake is kept for the next
 * offer, and is no bet until then.
 */
export function mergeRoundRobinsFromResponse(
  current: readonly RoundRobinModel[],
  quotes: readonly ResponseRoundRobin[],
  isTypingWinOf: IsTypingWin,
): RoundRobinModel[] {
  const withdrawn = current
    .filter((bet) => bet.wager > 0 && hasEnoughLegs(bet) && !quotes.some(({ type }) => type === bet.type))
    .map((roundRobin) => ({ ...roundRobin, bettable: false, isSuspended: false }));
  const offered = quotes.flatMap((quote) => {
    if (!quote.type) return [];
    const previous = current.find(({ type }) => type === quote.type);
    const bet = mergeBet(previous, quote, isTypingWinOf(quote.type));
    return {
      ...bet,
      type: quote.type,
      typeName: quote.typeName ?? undefined,
      isSuspended: !bet.bettable,
      legs: toLegs(quote.legs),
    };
  });
  return [...offered, ...withdrawn];
}

/** The level is the player's choice: without one the field stays away, since it makes every request a larger one. */
export function mergeTeaserFromResponse(
  current: Maybe<TeaserModel>,
  quote: ResponseTeaser,
  isTypingWin: boolean,
): TeaserModel {
  return {
    ...current,
    ...mergeBet(current, quote, isTypingWin),
    id: quote.id ?? undefined,
    typeName: quote.typeName ?? undefined,
    teaserType: quote.teaserType ?? undefined,
    levels: quote.levels,
    legs: toLegs(quote.legs),
    errors: quote.errors,
    betWithRewardCreditsAllowed: quote.betWithRewardCreditsAllowed ?? false,
  };
}
