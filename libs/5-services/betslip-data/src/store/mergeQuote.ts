import { replaceEqualDeep } from '@tanstack/react-query';
import { userPreferences$ } from '@varantis/sportsbook-shared';
import { batch } from '@varantis/state';

import { trackBetslipChanges } from '../analytics';
import type { ResponseParlay, ResponseRoundRobin, ResponseStraight, ResponseTeaser } from '../api';
import { betBuildingService } from '../quotes';
import type { BetBuildingResult, BetBuildingTrigger, BetslipStoreReader, ParsedBetslipResponse } from '../quotes';
import { betslipStore$, peekBets, setBetDetailsHasError, setErrors, setMultiLineAvailable } from './betslipStore';
import { onReceivedFlex, refuseFlex, removeFlexIfActive } from './flex';
import { syncAllLegsFromStraights } from './legs';
import { dropLostOffers } from './lostOffers';
import { processParlayErrors } from './merge/errors';
import { mergeParlaysFromResponse, mergeRoundRobinsFromResponse, mergeTeaserFromResponse } from './merge/parlays';
import { mergeStraightsFromResponse } from './merge/straights';
import type { ParlayModel } from './models';
import { isTypingWinOf, setParlays } from './parlays';
import { notePriceOrLineChange } from './pendingChange';
import { reportFailedQuote, reportFlexQuote, reportQuote } from './quoteReports';
import { failToQuote } from './requestQuote';
import { TEASER_ID, withdrawTeaser } from './teaser';

export { trackPayoutInputChange } from '../analytics';

/** Each moved line makes one more request. A market that moves faster than that has to settle first. */
const MAX_REBUILDS = 3;
let rebuilds = 0;

const storeReader: BetslipStoreReader = {
  getSnapshot: () => ({ ...peekBets(), fullBetslipSegment: betslipStore$.fullBetslipSegment.peek() }),
  getSelectionIds: () => betslipStore$.straights.peek().map(({ selectionId }) => selectionId),
};

export const askForQuote = (trigger: BetBuildingTrigger): void =>
  betBuildingService.initiateBetBuildingRequest(trigger, storeReader, onBetBuildingResult, onBetBuildingError);

export const cancelQuotes = (): void => betBuildingService.cancelBetBuilding();

/** A quote for other bets knows nothing of what the player put on the straights, and prices them as paid in cash. */
const withoutReturns = (quotes: readonly ResponseStraight[]): ResponseStraight[] =>
  quotes.map((quote) => ({ ...quote, potentialReturns: undefined }));

function mergeStraights(responses: readonly ResponseStraight[]): boolean {
  const quotes = betslipStore$.fullBetslipSegment.peek() === 'straight' ? responses : withoutReturns(responses);
  const before = betslipStore$.straights.peek();
  const { straights, needsRebuild, changes } = mergeStraightsFromResponse(before, quotes);
  betslipStore$.straights.set(straights);
  before.forEach(notePriceOrLineChange);
  changes.forEach(trackBetslipChanges);
  return needsRebuild;
}

const withErrorView = <B extends Parameters<typeof processParlayErrors>[0]>(bet: B): B => ({
  ...bet,
  ...processParlayErrors(bet, betslipStore$.straights.peek(), userPreferences$.oddsFormat.peek()),
});

function mergeParlays(quotes: readonly ResponseParlay[]): void {
  const current = betslipStore$.parlays.peek();
  if (quotes.length === 0) {
    // Parlays that are no longer on offer stay while their selections do, so that the player sees why.
    const onBetslip = new Set(storeReader.getSelectionIds());
    const kept = current.filter(({ legs }) => legs?.some(({ selectionId }) => onBetslip.has(selectionId)));
    setParlays(kept.map((parlay): ParlayModel => withErrorView({ ...parlay, bettable: false, isSuspended: true })));
    return;
  }
  setParlays(mergeParlaysFromResponse(quotes, current, isTypingWinOf).map(withErrorView));
}

const mergeRoundRobins = (quotes: readonly ResponseRoundRobin[]): void =>
  betslipStore$.roundRobins.set(mergeRoundRobinsFromResponse(betslipStore$.roundRobins.peek(), quotes, isTypingWinOf));

const mergeTeaser = (quote: ResponseTeaser): void =>
  betslipStore$.teaser.set(
    withErrorView(mergeTeaserFromResponse(betslipStore$.teaser.peek(), quote, isTypingWinOf(TEASER_ID))),
  );

/** Returns whether a line has moved, so that the betslip has to be priced again. */
function mergeResponse(response: ParsedBetslipResponse, hasError: boolean): boolean {
  const before = peekBets();
  let needsRebuild = false;
  batch(() => {
    setBetDetailsHasError(hasError);
    needsRebuild = mergeStraights(response.straights);
    const former = response.flexParlay ? undefined : removeFlexIfActive();
    // By a later offer the player may have staked the ordinary parlay.
    if (!response.flexParlay && !needsRebuild) betslipStore$.pendingFlexAutoEnable.set(false);
    mergeParlays(response.parlays);
    mergeRoundRobins(response.roundRobins);
    if (response.teasers) mergeTeaser(response.teasers);
    else withdrawTeaser();
    syncAllLegsFromStraights(betslipStore$.straights.peek());
    // Also without the key: an error that the app itself wrote would stay for good.
    setErrors(response.errors ?? undefined);
    if (response.multiLineAvailable != null) setMultiLineAvailable(response.multiLineAvailable);
    if (response.bettable != null) betslipStore$.bettable.set(response.bettable);
    if (response.flexParlay) {
      onReceivedFlex(response.flexParlay, response.correlationId ?? null);
      reportFlexQuote(response.flexParlay, response.correlationId);
    }
    if (former) refuseFlex(former);
    // The old records where the new ones say the same, so that a quote redraws only what it changed.
    betslipStore$.assign(replaceEqualDeep(before, peekBets()));
  });
  return needsRebuild;
}

export function onBetBuildingResult(result: BetBuildingResult): void {
  const { response, hasError } = result;
  if (response.parseError) {
    // Its lists are empty for that reason alone: merged, they would take bets away and leave old prices open.
    onBetBuildingError();
    return;
  }
  if (dropLostOffers(response)) {
    betslipStore$.lostOffer.set('unavailable');
    // These prices are for bets with it.
    betslipStore$.isBetBuildingLoading.set(true);
    askForQuote('immediate');
    return;
  }
  let isAskedAgain = false;
  // Whoever waits for the quote finds its bets there as soon as the wait ends.
  batch(() => {
    isAskedAgain = mergeResponse(response, hasError) && rebuilds < MAX_REBUILDS;
    // At its new line a bet has no price yet, so it can't be placed meanwhile.
    betslipStore$.assign({ isBetBuildingLoading: isAskedAgain, pendingTaxRecalculation: false });
  });
  if (isAskedAgain) {
    rebuilds += 1;
    askForQuote('immediate');
    return;
  }
  rebuilds = 0;
  reportQuote(result);
}

export function onBetBuildingError(message?: string, isNetworkError = false): void {
  // Only the back-end's own words are for the player; a status line is for the log.
  failToQuote(isNetworkError || message?.startsWith('HTTP ') ? undefined : message);
  reportFailedQuote(message ?? 'Unreadable response');
}
