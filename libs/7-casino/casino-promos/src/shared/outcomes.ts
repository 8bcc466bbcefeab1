import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, routeStateTopic } from '@varantis/core-data-stream';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { createOutcomes, isUnanswered, type Outcome } from '@varantis/core-networking';
import { sayFindingOut } from '@varantis/reward-center-data/growth';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';

import type { PromosHttpService } from '../client';
import { getHistoryStatus, type Promo } from '../records';
import { cancelled, optInClaiming, optInFailed, optInSuccess } from '../topics';
import { refreshBonuses } from './freshness';

const playerNow = (): string | undefined => {
  const session = messageBus.last(sessionStateTopic);
  return session?.status === 'loggedIn' ? session.playerId : undefined;
};

/** Where the player's promotions stand: those they hold, and those that are over. */
export type PromosRecord = Pick<PromosHttpService, 'getPromos' | 'getPromoHistory'>;

let service: PromosRecord | undefined;

/** What the player has opted in to, as the service has it now. */
async function readHeld(): Promise<Promo[]> {
  const playerId = playerNow();
  if (!service || playerId === undefined) throw new Error('There is nobody whose promotions could be read');
  return (await service.getPromos(playerId)).filter(({ bonusInstanceId }) => bonusInstanceId);
}

const instancesOf = (held: readonly Promo[], configurationId: string) =>
  held.filter(({ bonusConfigurationId }) => bonusConfigurationId === configurationId);

const RULES = { owner: playerNow, mayTakeMs: 90_000 };

interface Claim {
  configurationId: string;
  heldBefore: string[];
}

/** Nothing opens over what the player has gone on to: compare it with the page of the press. */
export const pageNow = (): string | undefined => messageBus.last(routeStateTopic)?.pathname;

export const reportSuccess = (metric: string, context: Record<string, string>) =>
  monitoring.captureUserEvent({ domain: DOMAIN.PROMOS, metric, context: JSON.stringify(context) });

/** What "opt-in.failed" says of an error. */
export function failureOf(error: unknown): { reason: string; errorCode?: string } {
  const { errorCode } = Object(error) as { errorCode?: unknown };
  return {
    reason: error instanceof Error ? error.message : String(error),
    ...(typeof errorCode === 'string' && { errorCode }),
  };
}

/** It may have been completed, or have expired, before the request arrived. */
export type Ending = 'cancelled' | 'over';

const ENDING_TEXT: Record<Ending, string> = { cancelled: 'Your bonus is cancelled.', over: 'Your bonus has ended.' };

/** For a player who was told that it takes a while, and has gone on. `earlier`: what became of the bonus in its way. */
export function tellLateClaim(outcome: Outcome<Claim, Promo>, earlier?: Ending): void {
  if (outcome.state === 'left') return;
  const promoId = outcome.request.configurationId;
  if (outcome.state === 'done') {
    messageBus.emit(optInSuccess, { promoId, promo: outcome.result });
    showToast('You’re opted in.');
    reportSuccess('opt_in.success', { bonusConfigurationId: promoId });
  } else {
    messageBus.emit(optInFailed, { promoId, ...failureOf(outcome.error) });
    const what = earlier ? `${ENDING_TEXT[earlier]} You weren’t opted in to the new one.` : 'You weren’t opted in.';
    showToast(`${what} Please try again.`);
  }
  refreshBonuses();
}

const claims = createOutcomes<Claim, Promo>({
  ...RULES,
  name: 'casino-promo-claim',
  request: z.object({ configurationId: z.string(), heldBefore: z.array(z.string()) }),
  async readRecord({ configurationId, heldBefore }) {
    // One offer may be held twice.
    const taken = instancesOf(await readHeld(), configurationId).find(
      ({ bonusInstanceId }) => !heldBefore.includes(bonusInstanceId!),
    );
    return taken && { done: taken };
  },
  onLateOutcome: tellLateClaim,
});

interface Cancellation {
  bonusInstanceId: string;
}

export function tellLateCancellation(outcome: Outcome<Cancellation, Ending>): void {
  if (outcome.state === 'left') return;
  if (outcome.state === 'done') {
    messageBus.emit(cancelled, outcome.request);
    showToast(ENDING_TEXT[outcome.result]);
  } else showToast('Your bonus wasn’t cancelled. Please try again.');
  refreshBonuses();
}

async function readEnding(bonusInstanceId: string): Promise<Ending> {
  const ended = await service!.getPromoHistory(playerNow()!).catch(() => []);
  const own = ended.find((item) => item.bonusInstanceId === bonusInstanceId);
  return own && getHistoryStatus(own) === 'CANCELLED' ? 'cancelled' : 'over';
}

const cancellations = createOutcomes<Cancellation, Ending>({
  ...RULES,
  name: 'casino-promo-cancel',
  request: z.object({ bonusInstanceId: z.string() }),
  async readRecord({ bonusInstanceId }) {
    const held = await readHeld();
    if (held.some((promo) => promo.bonusInstanceId === bonusInstanceId)) return undefined;
    return { done: await readEnding(bonusInstanceId) };
  },
  onLateOutcome: tellLateCancellation,
});

/** From the press until it is known what became of it. */
export const isBeingCancelled = (bonusInstanceId: string): boolean =>
  cancellations.open$[bonusInstanceId]!.get() !== undefined;

sayFindingOut(claims, 'you’re opted in');
sayFindingOut(cancellations, 'your bonus is cancelled');

/** Goes on with what an earlier visit left without an outcome. The newest feature says where the record is read. */
export function resumeOutcomes(from: PromosRecord): void {
  service = from;
  void cancellations.resume();
  void claims.resume().then(() => {
    for (const bonusConfigurationId of Object.keys(claims.open$.peek())) {
      messageBus.emit(optInClaiming, { bonusConfigurationId });
    }
  });
}

const tellIfLost = (onLost: () => void) => (error: unknown) => {
  if (isUnanswered(error)) onLost();
  throw error;
};

/** Claims a promotion once, and tells what became of it, however long that takes: `onLost` says that it will. */
export async function claimOnce(configurationId: string, call: () => Promise<Promo>, onLost = () => {}) {
  const heldBefore = instancesOf(await readHeld(), configurationId).map(({ bonusInstanceId }) => bonusInstanceId!);
  return claims.send(configurationId, { configurationId, heldBefore }, () => call().catch(tellIfLost(onLost)));
}

export const cancelOnce = (bonusInstanceId: string, call: () => Promise<unknown>, onLost = () => {}) =>
  cancellations.send(bonusInstanceId, { bonusInstanceId }, () =>
    call().then(() => 'cancelled' as const, tellIfLost(onLost)),
  );
