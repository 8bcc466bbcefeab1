import { ResponseNotOKError } from '@varantis/core-networking';

import type { BonusConflictDetails } from '../records';

export class CasinoPromosError extends Error {
  override name = 'CasinoPromosError';
}

/** The server names the game only inside its message. */
const unfinishedGameIn = (message: string | null | undefined): string =>
  (message ?? '').split(/Unfinished Game=/i)[1]?.trim() ?? '';

/** A bonus can't be cancelled while a round that was begun with it is still open. */
export class PromotionNotCancellableError extends CasinoPromosError {
  override name = 'PromotionNotCancellableError';
  readonly gameName: string;

  constructor(serverMessage?: string | null) {
    super('PROMOTION_NOT_CANCELLABLE');
    this.gameName = unfinishedGameIn(serverMessage);
  }
}

/** Only one deposit bonus may be held at a time. */
export class DepositBonusLimitError extends CasinoPromosError {
  override name = 'DepositBonusLimitError';
  readonly errorCode = 'DEPOSIT_BONUS_LIMIT_REACHED';

  constructor(readonly details: BonusConflictDetails) {
    super('Deposit bonus limit reached');
  }
}

/** Two bonuses may not pay back the losses of one game. */
export class LossbackGameOverlapError extends CasinoPromosError {
  override name = 'LossbackGameOverlapError';
  readonly errorCode = 'LOSSBACK_NOT_ALLOWED_GAME_OVERLAP';

  constructor(readonly details: BonusConflictDetails) {
    super('Lossback not allowed due to game overlap');
  }
}

export class AggregatePromoAndStaticError extends Error {
  override name = 'AggregatePromoAndStaticError';

  constructor(
    readonly errors: readonly unknown[],
    message = 'Failed to fetch promos and static promos',
  ) {
    super(message);
  }
}

const is503 = (error: unknown): boolean => error instanceof ResponseNotOKError && error.response.status === 503;

/** Whether the promotions as a whole are out of service, and not only this request. */
export const isServiceUnavailable = (error: unknown): boolean =>
  is503(error) || (error instanceof AggregatePromoAndStaticError && error.errors.some(is503));
