import { authState } from '@varantis/core-auth';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { createPersistentStorage } from '@varantis/storage';
import { kyc$ } from '@varantis/sign-up-journey/flow';
import { rehydrateWelcomeOffer } from './campaigns';
import { getWelcomeOfferStatus } from './welcomeOfferStatus';

// A player is congratulated once on their verified identity, with their welcome offer.

const storage = createPersistentStorage('verified_success_');
const SEEN = 'seen';

/** For this player on this device, for good. */
export async function markVerifiedSuccessSeen(globalId: string | null | undefined): Promise<void> {
  // At worst the player is congratulated twice.
  if (globalId) await storage.set(`state_${globalId}`, SEEN).catch(() => {});
}

type Decision =
  | { show: 'yes'; offer: { promoCode: string | null; shouldFetch: boolean } | null }
  | { show: 'no' | 'unknown' };

async function decideVerifiedSuccess(): Promise<Decision> {
  const globalId = authState.user.peek()?.globalId;
  if (!globalId) return { show: 'unknown' };
  if ((await storage.get(`state_${globalId}`).catch(() => undefined)) === SEEN) return { show: 'no' };
  if (isCasinoOnly) return { show: 'yes', offer: null };
  const offer = await getWelcomeOfferStatus(globalId);
  // Nobody knows whether the player is new, unless they have just signed up.
  if (!offer.ok) return kyc$.entryContext.peek() === 'registration' ? { show: 'yes', offer: null } : { show: 'no' };
  return offer.hasFtd ? { show: 'no' } : { show: 'yes', offer };
}

/** What the player is owed. The offer that the screen promises is there when this answers "yes". */
export async function prepareVerifiedSuccess(): Promise<Decision['show']> {
  const decision = await decideVerifiedSuccess();
  if (decision.show === 'yes' && decision.offer) await rehydrateWelcomeOffer(decision.offer);
  return decision.show;
}

/** The offer of a player whose success screen was reloaded, while it is still to be had. */
export async function restoreWelcomeOffer(): Promise<void> {
  const globalId = authState.user.peek()?.globalId;
  if (!globalId || isCasinoOnly) return;
  const offer = await getWelcomeOfferStatus(globalId);
  if (offer.ok && !offer.hasFtd) await rehydrateWelcomeOffer(offer);
}

/**
 * Whether the success screen asks for the first deposit by itself. A casino's welcome offer doubles that deposit, so
 * there it waits until the offer is known to be the player's.
 */
export const shouldShowFtqd = (isEligible: boolean, isOfferMissing: boolean | undefined): boolean =>
  isEligible && (!isCasinoOnly || isOfferMissing === false);

/** An undecided question skips nothing. */
export const shouldSkipVerifiedSuccess = async (): Promise<boolean> => (await prepareVerifiedSuccess()) === 'no';

export const verifiedSuccess$ = observable<{
  /** "queued": owed, and waiting until nothing covers the app. */
  phase: 'idle' | 'queued' | 'showing';
  /** Whether the player came verified, so that nothing new has to be said. */
  approvedAtSessionStart: boolean | null;
}>({ phase: 'idle', approvedAtSessionStart: null });

interface ReturnTarget {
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
