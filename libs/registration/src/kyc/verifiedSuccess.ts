import { authState } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { createPersistentStorage } from '@varantis/storage';
import { getWelcomeOfferStatus } from '../offers/welcomeOfferStatus';
import { kyc$ } from './kycStore';
import type { VerificationRoute } from './kycStatusToRoute';

// A player is congratulated once on their verified identity, with their welcome offer.

export const isVerifiedSuccessRoute = (route: VerificationRoute): boolean =>
  route === 'success' || route === 'rewards-success';

const storage = createPersistentStorage('verified_success_');

export type VerifiedSuccessState = 'owed' | 'seen' | 'none';

export async function getVerifiedSuccessState(globalId: string | null | undefined): Promise<VerifiedSuccessState> {
  if (!globalId) return 'none';
  const stored = await storage.get(`state_${globalId}`).catch(() => undefined);
  return stored === 'owed' || stored === 'seen' ? stored : 'none';
}

async function write(globalId: string | null | undefined, state: 'owed' | 'seen'): Promise<void> {
  // At worst the player is congratulated twice.
  if (globalId) await storage.set(`state_${globalId}`, state).catch(() => {});
}
export const markVerifiedSuccessOwed = (globalId: string | null | undefined): Promise<void> => write(globalId, 'owed');
export const markVerifiedSuccessSeen = (globalId: string | null | undefined): Promise<void> => write(globalId, 'seen');

export type VerifiedSuccessDecision =
  | { show: 'yes'; offer: { promoCode: string | null; shouldFetch: boolean } | null }
  | { show: 'no' | 'unknown' };

export async function decideVerifiedSuccess(): Promise<VerifiedSuccessDecision> {
  const globalId = authState.user.peek()?.globalId;
  if (!globalId) return { show: 'unknown' };
  if ((await getVerifiedSuccessState(globalId)) === 'seen') return { show: 'no' };
  if (isCasinoOnly) return { show: 'yes', offer: null };
  const status = await getWelcomeOfferStatus(globalId);
  if (!status.ok) {
    return kyc$.entryContext.peek() === 'registration' ? { show: 'yes', offer: null } : { show: 'no' };
  }
  // Whoever has paid in needs no invitation to do so.
  if (status.hasFtd) return { show: 'no' };
  return { show: 'yes', offer: { promoCode: status.promoCode, shouldFetch: status.shouldFetch } };
}

/** An undecided question skips nothing. */
export const shouldSkipVerifiedSuccess = async (): Promise<boolean> => (await decideVerifiedSuccess()).show === 'no';

export const verifiedSuccess$ = observable<{
  /** "queued": owed, and waiting until nothing covers the app. */
  phase: 'idle' | 'queued' | 'showing';
  /** Whether the player came verified, so that nothing new has to be said. */
  approvedAtSessionStart: boolean | null;
}>({ phase: 'idle', approvedAtSessionStart: null });

export interface ReturnTarget {
  /** Null: the home page. */
  path: string | null;
}

let returnTarget: ReturnTarget | null = null;

/** Where the player was when the success screen opened. */
export const returnToActions = {
  save(target: ReturnTarget): void {
    returnTarget = target;
  },
  take(): ReturnTarget | null {
    const target = returnTarget;
    returnTarget = null;
    return target;
  },
};

const { phase, approvedAtSessionStart } = verifiedSuccess$;

export const verifiedSuccessActions = {
  queue: (): void => void (phase.peek() === 'idle' && phase.set('queued')),
  markShowing: (): void => phase.set('showing'),
  /** The first word after a login counts. */
  setApprovedAtSessionStart(isApproved: boolean): void {
    if (approvedAtSessionStart.peek() === null) approvedAtSessionStart.set(isApproved);
  },
  markCsaCompleted: (): void => approvedAtSessionStart.set(true),
  clearSessionStart: (): void => approvedAtSessionStart.set(null),
  reset(): void {
    phase.set('idle');
    returnTarget = null;
  },
};

playerScope.register({
  name: 'verified success',
  reset() {
    verifiedSuccessActions.reset();
    verifiedSuccessActions.clearSessionStart();
  },
});
