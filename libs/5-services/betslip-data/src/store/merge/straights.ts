import { platformNow } from '@varantis/platform';
import { getPriceMove } from '@varantis/ui/sbk/Odds';

import type { BetslipError, ResponseStraight } from '../../api';
import { getLineError } from '../../bets/display/lines';
import { amountsForQuote, checkMaxWager, readQuotedPrice } from '../amounts';
import type { FreebetTokens, ModelChangeReason, StraightModel, Suspension } from '../models';
import { keepBonus } from './bonuses';
import { mapTaxInfo } from './taxes';

type Maybe<T> = T | null | undefined;

interface StraightErrorOutcome {
  isSuspended: boolean;
  suspensions: Suspension[];
  /** The line that the market has now. */
  line?: number;
  /** The bet was quoted at a line that is gone. */
  triggerRebuild: boolean;
}

/** Pushes see to their own suspensions; one of a quote lasts until the next quote. */
function processStraightErrors(straight: StraightModel, errors: Maybe<BetslipError[]>): StraightErrorOutcome {
  const details = errors?.map((error) => error.details) ?? [];
  const suspensions: Suspension[] = straight.suspensions.filter((suspension) => suspension !== 'api');
  if (details.some((detail) => detail?.code === 'suspended' || detail?.code === 'inactive')) suspensions.push('api');
  const line = details
    .flatMap((detail) => (detail && getLineError(detail)) || [])
    .map(Number)
    .findLast(Number.isFinite);
  return { isSuspended: suspensions.length > 0, suspensions, line, triggerRebuild: line !== undefined };
}

/** Changes add up until the player has accepted them. */
export function computeModelChangeReason(previous: Maybe<ModelChangeReason>, kind: 'odds' | 'line'): ModelChangeReason {
  const reason = kind === 'odds' ? 'oddsChanged' : 'lineChange';
  return !previous || previous === reason ? reason : 'lineAndOddsChanged';
}

/** A campaign or token that one straight uses is no longer on offer for the others. */
function crossFilterAppliedBonuses(straights: StraightModel[]): StraightModel[] {
  const campaigns = new Set(straights.flatMap(({ selectedBonus }) => selectedBonus?.campaignId || []));
  const tokens = new Set(straights.flatMap(({ selectedToken }) => selectedToken?.id || []));
  if (campaigns.size + tokens.size === 0) return straights;
  return straights.map((straight) => {
    const { availableBonuses, freebetTokens } = straight;
    if (straight.selectedBonus || straight.selectedToken || !(availableBonuses || freebetTokens)) return straight;
    return {
      ...straight,
      availableBonuses: availableBonuses?.filter(({ campaignId }) => !campaigns.has(campaignId)),
      freebetTokens: freebetTokens && {
        ...freebetTokens,
        activeTokens: freebetTokens.activeTokens?.filter(({ id }) => !tokens.has(id)),
      },
    };
  });
}

/** What a quote changed about a straight. */
interface BetslipChangeEvent {
  changeType: ModelChangeReason;
  timeToEventStart?: number;
  sportName?: string;
  competitionName?: string;
  marketName?: string;
  isLive: boolean;
}

const toEvent = (straight: StraightModel, changeType: ModelChangeReason): BetslipChangeEvent => ({
  changeType,
  timeToEventStart: straight.eventStartTime ? Date.parse(straight.eventStartTime) - platformNow() : undefined,
  sportName: straight.sportId,
  competitionName: straight.competitionName,
  marketName: straight.marketName,
  isLive: straight.eventStarted === true,
});

/** The token that pays for a straight is beside the offered ones. */
const offeredTokens = (tokens: Maybe<FreebetTokens>): FreebetTokens | undefined =>
  tokens ? { activeTokens: tokens.activeTokens } : undefined;

/** What keeps the bet from being taken, where its state or line doesn't say it already. */
function refusalOf({
  bettable,
  errors,
}: ResponseStraight): Pick<StraightModel, 'hasError' | 'errorMessage'> | undefined {
  if (bettable !== false) return undefined;
  const error = errors?.find(({ errorStatus, details }) => errorStatus === 'ERROR' && !details?.code);
  return error && { hasError: true, errorMessage: error.message ?? error.details?.message ?? null };
}

interface Merged {
  straight: StraightModel;
  needsRebuild: boolean;
  change?: BetslipChangeEvent;
}

function mergeStraight(straight: StraightModel, quote: ResponseStraight | undefined): Merged {
  // Kept, so that the player can see what can no longer be bet on.
  if (!quote) return { straight: { ...straight, bettable: false, potentialReturns: undefined }, needsRebuild: false };

  const errors = processStraightErrors(straight, quote.errors);
  const isOnOtherLine = straight.requestedLine != null;
  const line = errors.line ?? quote.line ?? straight.line;
  const isLineChange = !isOnOtherLine && straight.line !== undefined && line !== straight.line;
  // Nobody is moved away from a line that they chose: when it has gone, the way back is theirs.
  const isChosenLineGone = isOnOtherLine && errors.triggerRebuild;
  const suspensions = isChosenLineGone
    ? [...new Set([...errors.suspensions, 'movingLine' as const])]
    : errors.suspensions;

  // Without its line the market has only the main one's price and returns to give.
  const isOwnPrice = !isOnOtherLine || suspensions.length === 0;
  const odds = (isOwnPrice ? readQuotedPrice(quote.price) : undefined) ?? straight.odds;
  const direction = odds ? getPriceMove(odds, straight.odds) : 'none';
  const kinds = [...(isLineChange ? ['line' as const] : []), ...(direction === 'none' ? [] : ['odds' as const])];
  const changeType = kinds.reduce<ModelChangeReason | null>(computeModelChangeReason, null);
  const now = platformNow();

  const bet = { ...straight, selectedBonus: keepBonus(straight.selectedBonus, quote) };
  const amounts = amountsForQuote(bet, odds, isOwnPrice ? quote : {}, {
    isTypingWin: straight.activeField === 'toWin',
    isFreebet: !!straight.selectedToken,
  });
  const merged: StraightModel = {
    ...bet,
    ...checkMaxWager({ wager: bet.wager, ...amounts }),
    ...refusalOf(quote),
    suspensions,
    isSuspended: suspensions.length > 0,
    line,
    requestedLinePrice: isOnOtherLine ? odds : undefined,
    bettable: quote.bettable ?? true,
    injuryProtectionEligible: quote.legs?.[0]?.injuryProtectionEligible ?? undefined,
    availableBonuses: quote.availableBonuses,
    freebetTokens: offeredTokens(quote.freebetTokens),
    betWithRewardCreditsAllowed: quote.betWithRewardCreditsAllowed ?? false,
    appliedTaxes: mapTaxInfo(quote.taxInfo, quote.betTax, quote.taxPassthroughs),
    ...(isLineChange && { lastLineChanged: now }),
    ...(direction !== 'none' && {
      priceChangeDirection: direction,
      previousOdds: straight.odds,
      lastOddsChanged: now,
    }),
    modelChangeReason: kinds.reduce(computeModelChangeReason, straight.modelChangeReason),
  };
  return {
    straight: merged,
    needsRebuild: errors.triggerRebuild && isLineChange,
    change: changeType ? toEvent(merged, changeType) : undefined,
  };
}

interface StraightsMerge {
  straights: StraightModel[];
  /** A bet's line has moved: at the new one it has no price yet. */
  needsRebuild: boolean;
  changes: BetslipChangeEvent[];
}

/** The straights as a quote has them, in their order, with all that the player entered and chose. */
export function mergeStraightsFromResponse(
  current: readonly StraightModel[],
  quotes: readonly ResponseStraight[],
): StraightsMerge {
  const bySelection = new Map(quotes.map((quote) => [quote.selectionId, quote]));
  const merged = current.map((straight) => mergeStraight(straight, bySelection.get(straight.selectionId)));
  return {
    straights: crossFilterAppliedBonuses(merged.map(({ straight }) => straight)),
    needsRebuild: merged.some(({ needsRebuild }) => needsRebuild),
    changes: merged.flatMap(({ change }) => change ?? []),
  };
}
