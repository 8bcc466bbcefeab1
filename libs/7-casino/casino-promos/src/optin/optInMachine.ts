import { isCoolingOff$ } from '@varantis/cashier/open';
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import {
  kycCheckRequiredTopic,
  kycStatusUpdatedTopic,
  sessionLoginRequiredTopic,
  sessionStateTopic,
  walletDepositOpenTopic,
} from '@varantis/casino-bridge/topics';
import { messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { playerScope } from '@varantis/platform';
import { createMachine } from 'xstate';

import {
  DepositBonusLimitError,
  LossbackGameOverlapError,
  PromotionNotCancellableError,
  type PromosHttpService,
} from '../client';
import { BonusType, type Promo } from '../records';
import { refreshBonuses } from '../shared/freshness';
import {
  cancelOnce,
  claimOnce,
  failureOf,
  pageNow,
  reportSuccess,
  resumeOutcomes,
  tellLateClaim,
  type Ending,
} from '../shared/outcomes';
import {
  cancelled,
  optInCancelAndReplace,
  optInCancelConfirmed,
  optInClaiming,
  optInClicked,
  optInDismissed,
  optInFailed,
  optInSuccess,
} from '../topics';
import type { OptInStore } from './store';

/** A carousel, a list and a page each have such a machine. One press is one claim. */
const newestOnly = createNewestOnly();
let machines = 0;
/** Between a press and what follows from it. A list and a page may both pass the same press on. */
let isChecking = false;
/** What the player was asked to confirm. */
let replacement: TopicPayload<typeof optInCancelAndReplace> | undefined;

function askForDeposit({ bonusType }: Promo): void {
  if (bonusType === BonusType.DEPOSIT) messageBus.emit(walletDepositOpenTopic, {});
}

/** The player's id, if they may claim. If not, the app asks for what is missing. */
function findClaimant(): string | undefined {
  if (isCoolingOff$.peek()) return undefined;
  const session = messageBus.last(sessionStateTopic);
  if (session?.status !== 'loggedIn') {
    messageBus.emit(sessionLoginRequiredTopic, {});
    return undefined;
  }
  const { status: identity = 'unknown' } = messageBus.last(kycStatusUpdatedTopic) ?? {};
  if (identity !== 'verified' && identity !== 'unknown') {
    messageBus.emit(kycCheckRequiredTopic, {});
    return undefined;
  }
  return session.playerId;
}

interface OptInMachineOptions {
  service: PromosHttpService;
  store: OptInStore;
}

/** Claims a promotion, and lets the player give up a bonus that stands in its way. */
export function createOptInMachine({ service, store }: OptInMachineOptions) {
  /** An open question would come back with the next page, and nobody would hear its answer. */
  function leaveNoQuestion(): void {
    if (machines === 0 && !store.peekIsOptingIn()) store.reset();
  }

  function succeed(configurationId: string, promo: Promo): void {
    store.reset();
    messageBus.emit(optInSuccess, { promoId: configurationId, promo });
    refreshBonuses();
    askForDeposit(promo);
    reportSuccess('opt_in.success', { bonusConfigurationId: configurationId });
  }

  function refuse(configurationId: string, error: unknown): void {
    store.setOptingIn(false);
    if (error instanceof DepositBonusLimitError) store.showDepositLimit(error.details);
    else if (error instanceof LossbackGameOverlapError) store.showLossbackOverlap(error.details);
    else if (error instanceof PromotionNotCancellableError) {
      store.showNotCancellable(error.gameName);
      messageBus.emit(optInFailed, {
        promoId: configurationId,
        reason: `Unfinished game: ${error.gameName}`,
        errorCode: 'PROMOTION_NOT_CANCELLABLE',
      });
      return;
    } else {
      monitoring.captureError(error, { domain: DOMAIN.PROMOS, metric: 'opt_in.claim_error' });
      store.showCancelOptinError();
    }
    // Whoever shows the promotion waits for an outcome, also where a dialog follows.
    messageBus.emit(optInFailed, { promoId: configurationId, ...failureOf(error) });
  }

  async function claim(configurationId: string): Promise<void> {
    if (isChecking || store.peekIsOptingIn()) return;
    isChecking = true;
    // The same press may come twice, one after the other.
    await Promise.resolve();
    isChecking = false;
    const playerId = findClaimant();
    if (playerId === undefined) {
      messageBus.emit(optInFailed, { promoId: configurationId, reason: 'Login or KYC required' });
      return;
    }
    const player = playerScope.mark();
    store.setOptingIn(true);
    messageBus.emit(optInClaiming, { bonusConfigurationId: configurationId });
    let isLate = false;
    const pressedAt = pageNow();
    /** Other promotions can be claimed meanwhile. */
    const goOn = () => {
      if (!playerScope.isCurrent(player)) return;
      isLate = true;
      store.reset();
    };
    try {
      const outcome = await claimOnce(configurationId, () => service.claim(playerId, configurationId), goOn);
      const isElsewhere = pageNow() !== pressedAt;
      if (isLate || (isElsewhere && outcome.state !== 'left')) {
        if (!isLate) store.reset();
        tellLateClaim(outcome);
        // Nothing opens over a game that the player has gone on to.
        if (outcome.state === 'done' && !isElsewhere) askForDeposit(outcome.result);
      } else if (outcome.state === 'done') succeed(configurationId, outcome.result);
      else if (outcome.state === 'failed') refuse(configurationId, outcome.error);
      // In another state than the one in which they pressed.
      else if (playerScope.isCurrent(player)) store.reset();
    } catch (error) {
      // Nothing was sent.
      if (playerScope.isCurrent(player)) refuse(configurationId, error);
    }
    leaveNoQuestion();
  }

  async function replace({
    oldBonusInstanceId,
    newBonusConfigurationId,
  }: TopicPayload<typeof optInCancelAndReplace>): Promise<void> {
    const playerId = findClaimant();
    if (playerId === undefined) return store.reset();
    const player = playerScope.mark();
    store.setOptingIn(true);
    reportSuccess('opt_in.cancel_and_replace', { oldBonusInstanceId, newBonusConfigurationId });
    let earlier: Ending | undefined;
    let isLate = false;
    const pressedAt = pageNow();
    /** Other promotions can be claimed meanwhile, and this one waits. */
    const goOn = () => {
      if (isLate || !playerScope.isCurrent(player)) return;
      isLate = true;
      store.reset();
      messageBus.emit(optInClaiming, { bonusConfigurationId: newBonusConfigurationId });
    };
    try {
      const given = await cancelOnce(oldBonusInstanceId, () => service.cancel(playerId, oldBonusInstanceId), goOn);
      if (given.state === 'left') return playerScope.isCurrent(player) && !isLate ? store.reset() : undefined;
      if (given.state === 'failed') throw given.error;
      // It is gone, however the claim ends.
      messageBus.emit(cancelled, { bonusInstanceId: oldBonusInstanceId });
      refreshBonuses();
      earlier = given.result;
      messageBus.emit(optInClaiming, { bonusConfigurationId: newBonusConfigurationId });
      const claimNew = () => service.claim(playerId, newBonusConfigurationId);
      const taken = await claimOnce(newBonusConfigurationId, claimNew, goOn);
      if (pageNow() !== pressedAt) goOn();
      if (isLate) return tellLateClaim(taken, earlier);
      if (taken.state === 'failed') throw taken.error;
      if (taken.state === 'done') succeed(newBonusConfigurationId, taken.result);
      else if (playerScope.isCurrent(player)) store.reset();
    } catch (error) {
      if (!playerScope.isCurrent(player)) return undefined;
      if (pageNow() !== pressedAt) goOn();
      if (isLate) {
        // Nothing opens over what the player has gone on to.
        const request = { configurationId: newBonusConfigurationId, heldBefore: [] };
        return tellLateClaim({ state: 'failed', request, error }, earlier);
      }
      store.setOptingIn(false);
      if (!earlier && error instanceof PromotionNotCancellableError) store.showNotCancellable(error.gameName);
      else {
        store.showCancelOptinError();
        const metric = earlier ? 'opt_in.claim_new_error' : 'opt_in.cancel_old_error';
        monitoring.captureError(error, { domain: DOMAIN.PROMOS, metric });
      }
      messageBus.emit(optInFailed, { promoId: newBonusConfigurationId, reason: failureOf(error).reason });
    }
    return leaveNoQuestion();
  }

  return createMachine({
    id: 'casino-promos-opt-in',
    invoke: {
      src: listen(() => {
        const turn = newestOnly.enter();
        machines += 1;
        resumeOutcomes(service);
        const whenNewest =
          <T>(act: (payload: T) => void) =>
          (payload: T) => {
            if (turn.isNewest()) act(payload);
          };
        return [
          messageBus.on(
            optInClicked,
            whenNewest(({ bonusConfigurationId }) => void claim(bonusConfigurationId)),
          ),
          messageBus.on(
            optInCancelAndReplace,
            whenNewest((asked) => {
              replacement = asked;
              store.showCancelConfirm();
            }),
          ),
          messageBus.on(
            optInCancelConfirmed,
            whenNewest(() => {
              if (replacement && !store.peekIsOptingIn()) void replace(replacement);
            }),
          ),
          // What has begun goes on at the server. Its outcome is told when it is known.
          messageBus.on(optInDismissed, () => (store.peekIsOptingIn() ? store.hideCancelConfirm() : store.reset())),
          turn.leave,
          () => {
            machines -= 1;
            leaveNoQuestion();
          },
        ];
      }),
    },
  });
}
