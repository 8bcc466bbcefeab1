/*
 * Runs one promotion's page for as long as the machine lives: a single invoked listener creates
 * the loader, subscribes to the bus and returns what has to be undone at the end. The loader
 * writes promotions into the store, from which the page renders. Button presses carry no page of
 * their own, so only the newest page acts on them. Results of claims and cancellations are matched
 * by id instead, so an older page below that shows the same bonus is updated too.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { analyticsEventTopic, analyticsScreenViewTopic, walletDepositOpenTopic } from '@varantis/casino-bridge/topics';
import { GameLaunchedFrom, launchRequestedTopic, messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { createMachine } from 'xstate';

import type { PromosHttpService } from '../client';
import type { PromosNavigationService } from '../navigation';
import type { PromoDetail } from '../records';
import { isPwtSportsbookPromo } from '../rules';
import { followPlayer, onPlayed } from '../shared/freshness';
import {
  cancelled,
  detailsCtaClicked,
  detailsViewed,
  optInClaiming,
  optInClicked,
  optInFailed,
  optInRequested,
  optInSuccess,
} from '../topics';
import { createDetailLoader, type DetailPlace } from './detailLoader';
import type { DetailsStore } from './store';

/** A page that was left for another one may still be there below it. */
const newestOnly = createNewestOnly();

/**
 * Starts a game for real money. The prefix and the clock form the correlation id, so "gl" at 1000
 * gives "gl-1000"; the target key is left out entirely when none is given.
 */
const launch = (gameId: string, prefix: string, target?: 'vozizuz') =>
  messageBus.emit(launchRequestedTopic, {
    gameId,
    mode: 'real',
    source: 'promo-detail',
    correlationId: `${prefix}-${platformNow()}`,
    game_launched_from: GameLaunchedFrom.PROMOTIONS,
    ...(target && { target }),
  });

/**
 * The bonus type is checked before the link, so such a promotion starts its game even if it has a
 * link as well. With neither, the button leads back.
 */
function followStaticCta(detail: PromoDetail, navigation: PromosNavigationService): void {
  if (detail.bonusType === 'VOZIZUZ') launch(detail.uid, 'paw', 'vozizuz');
  else if (detail.cta) navigation.navigateToLink(detail.cta.link);
  else navigation.navigateBack();
}

/**
 * Acts on the bonus's status: a missing deposit opens the wallet, a running bonus leads to where
 * it can be played. Any other status, null included, does nothing.
 */
function followBonusCta(detail: PromoDetail, navigation: PromosNavigationService): void {
  switch (detail.status) {
    case 'WAITING_DEPOSIT':
      messageBus.emit(walletDepositOpenTopic, {});
      return;
    case 'ACTIVATED':
    case 'CLAIMED':
    case 'WAITING_FREESPINS':
    case 'WAITING_TRACKING':
    case 'WAITING_STAKE':
      // The order matters: a sportsbook promotion goes to the cross-sell even if it names a game,
      // and the casino is the fallback when no game is named.
      if (isPwtSportsbookPromo(detail)) navigation.navigateToCrossSell();
      else if (detail.playCTA) launch(detail.playCTA.gameId, 'gl');
      else navigation.navigateToCasino();
      return;
    default:
  }
}

interface DetailsMachineOptions extends DetailPlace {
  service: PromosHttpService;
  store: DetailsStore;
  navigationService: PromosNavigationService;
}

/** Keeps one promotion's page up to date, and does what its buttons ask for. */
export function createDetailsMachine({ service, store, navigationService, ...place }: DetailsMachineOptions) {
  // Peeks at the store at the moment of the message without subscribing, so handlers see the
  // current promotion and not the one from when they were set up.
  const shown = () => store.promoDetail$.peek();
  const isShown = (configurationId: string) => shown()?.bonusConfigurationId === configurationId;

  // The loader calls this after storing the first detail, and not after reloads, so one view isn't
  // counted again with every refresh.
  function tellShown(): void {
    const detail = shown();
    if (!detail) return;
    const { bonusConfigurationId, title } = detail;
    messageBus.emit(detailsViewed, { promoId: bonusConfigurationId, bonusConfigurationId, title });
    messageBus.emit(analyticsScreenViewTopic, {
      screen: 'Casino Promotion Detail',
      screenClass: 'PromoDetails.Igaming',
      custom: {
        varantis_screen_name: 'Casino Promotion Detail',
        type: 'Casino',
        sub_type: 'Promotion Detail',
        quick_name: 'casino_promotion_detail.viewed',
      },
    });
  }

  // Records the press and passes it on; the claim isn't made here. Its course comes back as the
  // claiming, success and failed messages handled below. It works without a loaded detail too,
  // with an empty title and the promoId in place of the uid.
  function requestOptIn({ promoId, bonusConfigurationId }: TopicPayload<typeof optInRequested>): void {
    const detail = shown();
    const title = detail?.title ?? '';
    store.setClickedPromoId(promoId);
    messageBus.emit(analyticsEventTopic, {
      name: 'select_promotion',
      event: {
        event: 'select_promotion',
        promotion_id: detail?.uid ?? promoId,
        promotion_name: title,
        creative_name: 'Opt In',
        creative_slot: 'rewards_center',
        location_id: 'promotion detail',
        type: detail?.bonusType ? 'CasinoBonus' : '',
        component: 'Opt In Button',
        varantis_screen_name: 'Promotion Details View',
      },
    });
    messageBus.emit(optInClicked, { bonusConfigurationId, title });
  }

  // The analytics event goes out before the action, which may leave the page. A detail without a
  // status is recorded as "static".
  function followCta(): void {
    const detail = shown();
    if (!detail) return;
    messageBus.emit(analyticsEventTopic, {
      name: 'cta_click',
      event: {
        event: 'cta_click',
        cta_text: detail.status ?? 'static',
        location: detail.title.toLowerCase(),
        component: 'promotion detail',
      },
    });
    (detail.isStatic ? followStaticCta : followBonusCta)(detail, navigationService);
  }

  return createMachine({
    id: 'casino-promos-details',
    invoke: {
      src: listen(() => {
        const turn = newestOnly.enter();
        const loader = createDetailLoader({ ...place, service, store, onShown: tellShown });
        const reload = () => void loader.load();
        // Set ahead of the first load, which begins when loadFor is called with the player.
        store.setLoading(true);
        return [
          ...followPlayer({
            onSession: (playerId) => store.setAuthenticated(playerId !== null),
            loadFor: loader.loadFor,
          }),
          messageBus.on(optInRequested, (request) => turn.isNewest() && requestOptIn(request)),
          messageBus.on(optInClaiming, ({ bonusConfigurationId }) => {
            if (isShown(bonusConfigurationId)) store.setOptInStatus('pending');
          }),
          messageBus.on(optInSuccess, ({ promoId }) => {
            if (!isShown(promoId)) return;
            // The status changes at once, while the reload fetches the claimed bonus with its
            // instance behind the button.
            store.setOptInStatus('completed');
            reload();
          }),
          messageBus.on(optInFailed, ({ promoId }) => {
            if (isShown(promoId)) store.setOptInStatus('alert');
          }),
          messageBus.on(cancelled, ({ bonusInstanceId }) => {
            const detail = shown();
            if (!detail || detail.bonusInstanceId !== bonusInstanceId) return;
            // Must come before the reload, which would otherwise ask for the cancelled instance by
            // its id again.
            loader.forgetInstance();
            // Clears the instance and status right away, so the cancel button disappears without
            // waiting for the answer.
            store.setPromoDetail({ ...detail, bonusInstanceId: null, status: null });
            reload();
          }),
          messageBus.on(detailsCtaClicked, () => turn.isNewest() && followCta()),
          ...onPlayed(reload),
          turn.leave,
          loader.stop,
        ];
      }),
    },
  });
}
