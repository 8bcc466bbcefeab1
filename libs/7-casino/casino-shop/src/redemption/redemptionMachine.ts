/*
 * Runs a purchase from loading the listing to launching the game. Presses arrive on the message
 * bus, are checked against the current step and change redemption$, from which the screens render;
 * the XState machine has no states of its own and holds the listeners while it runs. The step goes
 * from selection to confirmation, with a detour to the terms, and then to success, failed or
 * multipleFailed. The store is shared between pages, so writes go through `update`, which drops
 * them once a newer page has taken over.
 */
import { listen, type Turn } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import {
  GameLaunchedFrom,
  launchRequestedTopic,
  messageBus,
  rewardsTierStateTopic,
  varantisRewardsFetchRequestedTopic,
  varantisRewardsStateTopic,
} from '@varantis/core-data-stream';
import { isUnanswered } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';
import {
  announceSpending,
  isSpendingSent,
  resumeSpending,
  spendCredits,
} from '@varantis/reward-center-data/creditSpending';
import { opaqueObject } from '@varantis/state';
import { createMachine } from 'xstate';

import type { ShopNavigationService } from '../navigation/shopNavigation';
import {
  type BonusType,
  shopRedemptionAcceptTermsPressed,
  shopRedemptionBackToSelectionPressed,
  shopRedemptionCompleted,
  shopRedemptionConfirmPressed,
  shopRedemptionContinuePressed,
  shopRedemptionDenominationSelected,
  shopRedemptionPicksOfferSelected,
  shopRedemptionPlayNowPressed,
  shopRedemptionRetryPressed,
  shopRedemptionReturnPressed,
  shopRedemptionReturnToShopPressed,
  shopRedemptionSpinsOfferSelected,
  shopRedemptionViewTermsPressed,
} from '../topics';
import { leaveAtLogout } from '../shared/leaveAtLogout';
import { createStoreOwner } from '../shared/ownStore';
import type { RedemptionService } from './redemptionService';
import {
  chosenOffer$,
  isInsufficient$,
  NO_TERMS,
  playable$,
  type PurchaseResult,
  redemption$,
  redemptionAtRest,
  type RedemptionStep,
  type ShopOffer,
} from './redemptionStore';

/**
 * One for the whole module, as the store is: with an owner for each machine, two pages couldn't
 * tell which of them came last.
 */
const ownStore = createStoreOwner(() => redemption$.set(redemptionAtRest()));

interface RedemptionOptions {
  service: RedemptionService;
  navigation: Pick<
    ShopNavigationService,
    'isShown' | 'navigateBack' | 'navigateBackAndThen' | 'navigateToForYou' | 'navigateToLanding'
  >;
  bonusType: BonusType;
  bonusId: string;
}

/** After so many failures of one purchase the player is asked to come back later. */
const MOST_ATTEMPTS = 3;

/** From choosing an offer to playing it. Credits are spent by a press on "Confirm Redemption", and once. */
export function createRedemptionMachine({ service, navigation, bonusType, bonusId }: RedemptionOptions) {
  // Set at the first login and kept from then on. Loading starts after that, which is why the
  // service calls below can rely on it.
  let playerId: string | undefined;
  let turn: Turn | undefined;
  /** What "Try Again" repeats. */
  let purchase: { offer: ShopOffer; attempts: number; timestamp?: string } | undefined;

  // False until the listener has taken its turn, so nothing is written before that.
  const isNewest = () => turn?.isNewest() ?? false;
  // Also false on a page that has been replaced, so its buttons can't act on the newer page's
  // step.
  const isAt = (...steps: RedemptionStep[]) => isNewest() && steps.includes(redemption$.step.peek());
  const update = (change: Partial<ReturnType<typeof redemptionAtRest>>) => {
    if (isNewest()) redemption$.assign(change);
  };

  // Clears isError first, so a retry shows the loading state instead of the old failure. Errors
  // end in the store, and callers needn't await or catch.
  async function loadListing(): Promise<void> {
    update({ isLoading: true, isError: false });
    try {
      const sale = await service.getListing(playerId!);
      update({ sale: opaqueObject(sale), isLoading: false });
    } catch {
      update({ isLoading: false, isError: true });
    }
  }

  async function loadTerms(): Promise<void> {
    const offer = chosenOffer$.peek();
    if (!offer) return;
    // The player may go back and choose another offer while the text loads. Terms that arrive late
    // are then dropped, since they'd be shown for the wrong package.
    const isWanted = () => chosenOffer$.peek() === offer;
    // Starts from NO_TERMS so that no text or error of an earlier offer remains.
    update({ terms: { ...NO_TERMS, isLoading: true } });
    try {
      const html = await service.getTerms(playerId!, offer);
      if (isWanted()) update({ terms: { ...NO_TERMS, html } });
    } catch {
      if (isWanted()) update({ terms: { ...NO_TERMS, isError: true } });
    }
  }

  // Sends the current purchase and sorts out what became of it. Confirm calls it with a fresh
  // purchase and "Try Again" with the failed one, so attempts and timestamp carry over only
  // between retries.
  async function redeem(): Promise<void> {
    // isRedeeming is set before the first await, so a second press right after the first stops
    // here.
    if (!purchase || redemption$.isRedeeming.peek()) return;
    // A later confirmation can replace `purchase` while this one waits; attempts and timestamp
    // must still be counted on the one that was sent.
    const own = purchase;
    const { offer } = own;
    update({ isRedeeming: true });
    // After a refusal the next try is another purchase; while nobody knows, it is still the same one.
    own.timestamp ??= new Date(platformNow()).toISOString();
    const { timestamp } = own;
    // spendCredits is given the remaining balance alone. The full answer is kept here for
    // showSuccess, which also needs the remaining picks.
    let answer: PurchaseResult | undefined;
    const wish = { on: 'shop', credits: offer.creditAmount, wishedAt: timestamp } as const;
    // If spendCredits itself throws, the outcome is undefined. That counts as a failure below and
    // keeps the timestamp, so the retry repeats the same purchase.
    const outcome = await spendCredits(wish, async () => {
      answer = await service.redeem(playerId!, offer, timestamp);
      return { remaining: answer.newRewardsBalance };
    }).catch(() => undefined);
    update({ isRedeeming: false });
    // Whatever came of it, and whether or not the player is still here: the credits may be gone.
    messageBus.emit(varantisRewardsFetchRequestedTopic, {});
    if (outcome?.state === 'left') return;
    // The outcome can be that of an earlier purchase that was still open, recognised by its
    // different timestamp.
    const isOwn = outcome?.request.wishedAt === timestamp;
    // While nobody knew, the player may have gone back and chosen something else.
    const isHere = isAt('confirmation', 'failed') && chosenOffer$.peek() === offer;
    // An outcome that doesn't fit what is on the screen is announced and leaves the step alone.
    // When a purchase is done but no answer arrived, only the balance is known, and the success is
    // shown with that.
    if (outcome && !(isOwn && isHere)) announceSpending(outcome);
    else if (outcome?.state === 'done') showSuccess(answer ?? { newRewardsBalance: outcome.result.remaining });
    else if (isHere) {
      // The first and second failure give 1 and 2, below MOST_ATTEMPTS, and lead to failed; the
      // third gives 3 and leads to multipleFailed.
      own.attempts += 1;
      if (outcome && !isUnanswered(outcome.error)) own.timestamp = undefined;
      update({ step: own.attempts < MOST_ATTEMPTS ? 'failed' : 'multipleFailed' });
    }
  }

  function showSuccess(result: PurchaseResult): void {
    const { newRewardsBalance } = result;
    update({ result: opaqueObject(result), rewardCreditBalance: newRewardsBalance, step: 'success' });
    // After a pick purchase the listing gets the new count, or the offers would still show the old
    // one. The check is for undefined because 0, after the last pick, is a count that must be
    // shown.
    const { sale } = redemption$.peek();
    if ('remainingPicks' in result && result.remainingPicks !== undefined && sale?.type === 'PICK_AND_WIN') {
      const listing = { ...sale.listing, remainingPicks: result.remainingPicks };
      update({ sale: opaqueObject({ type: sale.type, listing }) });
    }
    messageBus.emit(shopRedemptionCompleted, { bonusType, bonusId, newBalance: newRewardsBalance });
  }

  // A game is launched by its gameId; a promotion has none and goes by its banner and slug.
  // Without something playable the press does nothing.
  function playNow(): void {
    const playing = playable$.peek();
    if (!playing) return;
    const launch = {
      mode: 'real' as const,
      source: 'shop-redemption',
      correlationId: `shop-${platformNow()}`,
      game_launched_from: GameLaunchedFrom.LOBBY_REWARDS_CENTER,
    };
    // The launch waits until the page has changed, since a page opened during the way back could
    // be lost. `launch` is made before that, so its correlationId carries the time of the press.
    navigation.navigateBackAndThen(() =>
      messageBus.emit(
        launchRequestedTopic,
        'gameId' in playing
          ? { ...launch, gameId: playing.gameId }
          : { ...launch, gameId: playing.bannerId, target: 'vozizuz', collection_name: playing.slug },
      ),
    );
  }

  return createMachine({
    id: 'shopRedemption',
    invoke: {
      src: listen(() => {
        // The turn is taken before subscribing: topics tell their latest state at once, and
        // without a turn `update` would drop it.
        turn = ownStore();
        return [
          messageBus.on(sessionStateTopic, (session) => {
            // Only the first login loads anything. A later one may be another player, and
            // leaveAtLogout deals with that.
            if (session.status !== 'loggedIn' || playerId !== undefined) return;
            playerId = session.playerId;
            resumeSpending();
            void loadListing();
          }),
          ...leaveAtLogout(navigation),
          messageBus.on(varantisRewardsStateTopic, (state) => {
            // A refetch passes through "unknown" without the balance having changed.
            if (state.status === 'ready') update({ rewardCreditBalance: state.rewardCreditBalance });
            else if (state.status === 'unavailable') update({ rewardCreditBalance: null });
          }),
          messageBus.on(rewardsTierStateTopic, (state) => {
            if (state.status === 'ready') update({ tierName: state.tierName });
          }),

          messageBus.on(shopRedemptionDenominationSelected, ({ value }) => {
            // Choices count in the selection step alone, so the offer can't change beneath an open
            // confirmation.
            if (isAt('selection')) update({ denominationValue: value });
          }),
          messageBus.on(shopRedemptionSpinsOfferSelected, ({ spinsValue }) => {
            if (isAt('selection')) update({ spinsValue });
          }),
          messageBus.on(shopRedemptionPicksOfferSelected, ({ index }) => {
            if (isAt('selection')) update({ picksIndex: index });
          }),
          messageBus.on(shopRedemptionContinuePressed, () => {
            if (isAt('selection') && chosenOffer$.peek()) update({ step: 'confirmation' });
          }),

          messageBus.on(shopRedemptionViewTermsPressed, () => {
            // The terms stay shut while a request is out: a result is shown only at confirmation
            // or failed, and on the terms it would merely be announced.
            if (!isAt('confirmation') || isSpendingSent()) return;
            update({ step: 'termsAndConditions' });
            void loadTerms();
          }),
          messageBus.on(shopRedemptionAcceptTermsPressed, () => {
            if (isAt('termsAndConditions')) update({ step: 'confirmation' });
          }),
          messageBus.on(shopRedemptionBackToSelectionPressed, () => {
            if (isAt('confirmation', 'termsAndConditions') && !isSpendingSent()) {
              update({ step: 'selection' });
            }
          }),

          messageBus.on(shopRedemptionConfirmPressed, () => {
            // Checked again although the screen has its own checks, because the balance can change
            // while the drawer is open.
            const offer = chosenOffer$.peek();
            if (!isAt('confirmation') || redemption$.isRedeeming.peek() || !offer || isInsufficient$.peek()) return;
            // Each confirmation starts at no attempts and without a timestamp, which makes it a
            // new purchase even for the same offer.
            purchase = { offer, attempts: 0 };
            void redeem();
          }),
          messageBus.on(shopRedemptionRetryPressed, () => {
            // A listing that failed to load comes first, as there is nothing to buy without it.
            // Otherwise only the failed step allows another try.
            if (isNewest() && redemption$.isError.peek()) void loadListing();
            else if (isAt('failed')) void redeem();
          }),
          messageBus.on(shopRedemptionPlayNowPressed, () => {
            if (isAt('success')) playNow();
          }),
          messageBus.on(shopRedemptionReturnToShopPressed, () => {
            // Refused while a request is out, so that the player is still here to see how it ends.
            if (isNewest() && !isSpendingSent()) navigation.navigateToLanding();
          }),
          messageBus.on(shopRedemptionReturnPressed, () => isNewest() && navigation.navigateBack()),
          turn.leave,
        ];
      }),
    },
  });
}
