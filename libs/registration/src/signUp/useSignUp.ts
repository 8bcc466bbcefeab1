import { authState, AuthStatus } from '@varantis/core-auth';
import { getCurrentApiUniverse, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { playerScope, settleWithin } from '@varantis/platform';
import { useRouter } from 'expo-router';
import { useCallback } from 'react';
import {
  trackRegistrationFormCompleted,
  trackSignUpPromoClaimed,
  trackSignUpRewards,
} from '../analytics/registrationEvents';
import { flowActions } from '../flow/flowActions';
import { registrationFlowState } from '../flow/flowStore';
import { ID, registrationFormState, type FieldValues } from '../flow/form';
import { assignCachedDocuments } from '../kyc/documents';
import { isForcedLogoutPending } from '../kyc/isForcedLogoutPending';
import { verificationPath } from '../kyc/kycStatusToRoute';
import { useKycEntry, type KycEntry } from '../kyc/useKycEntry';
import { welcomeOfferActions } from '../offers/welcomeOfferStore';
import { createAccount } from './createAccount';
import { fireSignUp, getJourneyFacts } from './signUpEvent';
import { claimPromoCode, enrollVarantisRewards, saveMarketingChoice } from './signUpServices';

/** How long what comes with the account may hold up its player. It goes on by itself after that. */
const EXTRAS_LIMIT_MS = 5000;

type Router = ReturnType<typeof useRouter>;

async function claimOffer(promoCode: string, playerId: string): Promise<void> {
  const player = playerScope.mark();
  try {
    await claimPromoCode({ promoCode, playerId });
    trackSignUpPromoClaimed({ registrationPromo: promoCode });
  } catch (error) {
    if (playerScope.isCurrent(player)) welcomeOfferActions.setPamClaimError(error);
  }
}

/** What comes with the account. None of it stops the rest, or the player. */
async function settleExtras(values: FieldValues, jurisdictionCode: string, playerId: string): Promise<void> {
  const extras: Promise<void>[] = [];
  const promoCode = values[ID.PROMO];
  if (promoCode) extras.push(claimOffer(promoCode, playerId));
  if (values[ID.VARANTIS_REWARDS_OPT_IN] === 'true') {
    extras.push(enrollVarantisRewards({ playerId }).then(() => trackSignUpRewards()));
  }
  if (registrationFlowState.context.hasDirectMarketing.peek()) {
    const account = { jurisdictionCode, universe: getCurrentApiUniverse() ?? '', playerId };
    extras.push(saveMarketingChoice(account, values[ID.EMAIL_MARKETING_ACTIVATED] === 'true'));
  }
  await settleWithin(() => Promise.allSettled(extras), EXTRAS_LIMIT_MS, []);
}

/** The account exists: what opened it is needed no more. */
function forgetSecrets(): void {
  registrationFormState.values[ID.PASSWORD].delete();
  registrationFormState.values[ID.SSN].delete();
}

async function verify(router: Router, enterVerification: KycEntry): Promise<string | null> {
  const player = playerScope.mark();
  // A failed device check tells of itself, and offers another try.
  const result = await enterVerification('registration').catch(() => 'told' as const);
  if (result === 'told') return null;
  if (!result && playerScope.isCurrent(player) && !isForcedLogoutPending()) {
    router.replace(verificationPath('check') as never);
  }
  return result?.status ?? null;
}

async function signUp(router: Router, enterVerification: KycEntry): Promise<void> {
  // Whoever is logged in has their account already, also when the check of their identity failed just now.
  if (authState.status.peek() === AuthStatus.AUTHENTICATED) {
    await verify(router, enterVerification);
    return;
  }
  const jurisdictionCode = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const values: FieldValues = { ...registrationFormState.values.peek() };
  const journey = getJourneyFacts();
  const account = await createAccount({ values, goTo: (route) => route && router.push(route as never) });
  if (!account) return;

  const player = playerScope.mark();
  trackRegistrationFormCompleted();
  forgetSecrets();
  assignCachedDocuments(account.playerId);
  await settleExtras(values, jurisdictionCode, account.playerId);
  if (!playerScope.isCurrent(player)) return;
  const status = await verify(router, enterVerification);
  fireSignUp({ ...account, ...journey, jurisdictionCode, values }, status === 'awaiting-review', status);
}

let running: Promise<void> | null = null;

/**
 * Opens the account with what the form holds, and leads on to the check of the player's identity.
 * There is one run at a time, however often it is asked for; after a refusal it may be asked again.
 */
export function useSignUp(): () => Promise<void> {
  const router = useRouter();
  const enterVerification = useKycEntry();
  return useCallback(() => {
    flowActions.setLoading(true);
    running ??= signUp(router, enterVerification).finally(() => {
      running = null;
      flowActions.setLoading(false);
    });
    return running;
  }, [router, enterVerification]);
}
