/*
 * Turns topics on the message bus into store changes, loads, analytics events and navigation. The
 * machine has no states of its own: one invoked listener runs from start to stop, and what it
 * knows lives in the store and the loader. A change of session sets whose list the store holds,
 * and claims and cancellations change the shown list before a new load confirms them. Several
 * machines may write the same outcome into the one store, so those changes must bear being
 * repeated.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { GameLaunchedFrom, launchRequestedTopic, messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { createMachine } from 'xstate';

import type { PromosHttpService } from '../client';
import { type PromosNavigationService, resolvePromoDetailTarget } from '../navigation';
import { isClaimRunning } from '../optin/store';
import { isPwtSportsbookPromo } from '../rules';
import { followPlayer, onPlayed } from '../shared/freshness';
import {
  cancelled,
  listCtaClicked,
  listHistoryToggled,
  listPromoSelected,
  listViewAllClicked,
  optInClaiming,
  optInClicked,
  optInFailed,
  optInRequested,
  optInSuccess,
} from '../topics';
import { createListLoader } from './listLoader';
import type { ListStore } from './store';

/** A carousel and a list may run at once. All follow what happens; the newest alone acts on presses. */
const newestOnly = createNewestOnly();

interface ListMachineOptions {
  service: PromosHttpService;
  store: ListStore;
  navigationService: PromosNavigationService;
}

/** Keeps the list of promotions up to date, and does what its cards ask for. */
export function createListMachine({ service, store, navigationService }: ListMachineOptions) {
  const loader = createListLoader({ service, store });
  // Peeking reads the list without subscribing to it. Of an offer held twice, this gives the first
  // entry.
  const find = (configurationId: string) =>
    store.promos$.peek().find(({ bonusConfigurationId }) => bonusConfigurationId === configurationId);

  // Does not claim anything itself: it records the press and passes it on as a click. A promotion
  // that is no longer in the list still goes through, with an empty title and the id from the
  // card.
  function requestOptIn({ promoId, bonusConfigurationId }: TopicPayload<typeof optInRequested>): void {
    const promo = find(bonusConfigurationId);
    const title = promo?.title ?? '';
    store.setClickedPromoId(promoId);
    messageBus.emit(analyticsEventTopic, {
      name: 'select_promotion',
      event: {
        event: 'select_promotion',
        promotion_id: promo?.uid ?? promoId,
        promotion_name: title,
        creative_name: 'opt in',
        creative_slot: 'my promos',
        location_id: 'promotions list',
        component: 'Opt In Button',
        varantis_screen_name: 'Casino Promotions',
      },
    });
    messageBus.emit(optInClicked, { bonusConfigurationId, title });
  }

  function followCta({ promoId, promoTitle }: TopicPayload<typeof listCtaClicked>): void {
    const promo = find(promoId);
    // Without its record there is no telling where the button leads, so nothing is sent or opened.
    if (!promo) return;
    messageBus.emit(analyticsEventTopic, {
      name: 'cta_click',
      event: {
        event: 'cta_click',
        cta_text: promo.playCTA ? 'play' : promo.isStatic ? 'link' : 'info',
        location: promoTitle.toLowerCase(),
        component: 'promo list',
      },
    });
    // The order decides. A banner with a link follows that link, and a sportsbook promotion goes
    // to the cross-sell even if it also names a game. What matches none of the cases ends in the
    // casino.
    if (promo.isStatic && promo.cta) navigationService.navigateToLink(promo.cta.link);
    else if (isPwtSportsbookPromo(promo)) navigationService.navigateToCrossSell();
    else if (promo.playCTA) {
      messageBus.emit(launchRequestedTopic, {
        gameId: promo.playCTA.gameId,
        mode: 'real',
        source: 'promo-list',
        correlationId: `gl-${platformNow()}`,
        game_launched_from: GameLaunchedFrom.PROMOTIONS,
      });
    } else navigationService.navigateToCasino();
  }

  function openPromo(selected: TopicPayload<typeof listPromoSelected>): void {
    const promo = find(selected.bonusConfigurationId);
    // Checked first, because this banner leads to a page of its own instead of a detail page.
    if (promo?.isStatic && promo.bonusType === 'LEADERBOARD') {
      navigationService.navigateToLeaderboards();
      return;
    }
    // A promotion missing from the list is still opened, as a bonus with the id from the card.
    // Banners are opened without an instance.
    navigationService.navigateToDetail(
      promo ? resolvePromoDetailTarget(promo, store.promos$.peek()) : { kind: 'bonus', param: selected.promoId },
      promo?.isStatic ? null : selected.bonusInstanceId,
    );
  }

  const isHeldTwice = (configurationId: string) =>
    store.promos$.peek().filter(({ bonusConfigurationId }) => bonusConfigurationId === configurationId).length > 1;

  // With a held as i1 and i2, cancelling i1 removes that card. With b held only as i3, its card
  // stays as an offer without an instance. Either way i1 or i3 is gone afterwards, so a second
  // machine that hears the same topic finds nothing and returns.
  function showCancelled(bonusInstanceId: string): void {
    const promo = store.promos$.peek().find((each) => each.bonusInstanceId === bonusInstanceId);
    if (!promo) return;
    // Its offer stands in the list already when it was held twice.
    if (isHeldTwice(promo.bonusConfigurationId)) store.removePromo(bonusInstanceId);
    else store.revertPromoAfterCancel(bonusInstanceId);
  }

  return createMachine({
    id: 'casino-promos-list',
    invoke: {
      src: listen(() => {
        const turn = newestOnly.enter();
        /** For presses, which one machine answers for all. */
        const whenNewest =
          <T>(act: (payload: T) => void) =>
          (payload: T) => {
            // Asked at each press and not once at the start, since a newer list may have come or
            // gone in the meantime.
            if (turn.isNewest()) act(payload);
          };
        // All machines hear the same events, but one load is enough for the store they share.
        const reload = () => {
          if (turn.isNewest()) void loader.load();
        };
        // Left by cards that are gone. If their claim ended with no list open, a button would wait for ever.
        if (!isClaimRunning()) store.forgetOptInStatuses();
        // Nothing is known yet, which is not the same as nothing being offered.
        if (!store.hasLoaded()) store.setLoading(true);
        return [
          ...followPlayer({
            onSession(playerId) {
              // The store is cleared here when the player changes, so a load that fails afterwards
              // leaves nothing of the previous one.
              store.setAuthenticated(playerId !== null);
              store.keepOnlyFor(playerId);
            },
            loadFor: loader.loadFor,
          }),
          messageBus.on(
            listHistoryToggled,
            whenNewest(({ showHistory }) => {
              store.setShowHistory(showHistory);
              // Each opening of the history asks for it again, while closing it sends no request.
              if (showHistory) void loader.loadHistory();
            }),
          ),
          messageBus.on(optInRequested, whenNewest(requestOptIn)),
          messageBus.on(optInClaiming, ({ bonusConfigurationId }) =>
            store.setOptInStatus(bonusConfigurationId, 'pending'),
          ),
          messageBus.on(optInSuccess, ({ promoId, promo }) => {
            store.setOptInStatus(promoId, 'completed');
            // The answer doesn't say which of the two it is.
            const isKnown = !isHeldTwice(promo.bonusConfigurationId);
            // Replacing by offer id is only sound with a single entry. With two, the wrong card
            // could be overwritten.
            if (isKnown) store.updatePromoAfterOptIn(promo);
            // If askAnew returns false, a load is started only when the list could not be updated
            // above. Otherwise it already shows the claimed bonus.
            if (!loader.askAnew() && !isKnown) reload();
          }),
          messageBus.on(optInFailed, ({ promoId }) => store.setOptInStatus(promoId, 'alert')),
          messageBus.on(cancelled, ({ bonusInstanceId }) => {
            showCancelled(bonusInstanceId);
            // Here a load follows in either case if askAnew returns false, because the entry left
            // in the list is just the old one without its instance.
            if (!loader.askAnew()) reload();
          }),
          messageBus.on(listCtaClicked, whenNewest(followCta)),
          messageBus.on(listPromoSelected, whenNewest(openPromo)),
          messageBus.on(
            listViewAllClicked,
            whenNewest(() => navigationService.navigateToList()),
          ),
          ...onPlayed(reload),
          turn.leave,
          loader.stop,
        ];
      }),
    },
  });
}
