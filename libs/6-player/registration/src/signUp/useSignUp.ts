import { invalidateWelcomeOffer } from '@varantis/betslip-data/welcomeOffer';
import { authService, authState, AuthStatus } from '@varantis/core-auth';
import { getCurrentApiUniverse, getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import {
  trackRegistrationFormCompleted,
  trackSignUpPromoClaimed,
  trackSignUpRewards,
} from '@varantis/sign-up-journey/analytics';
import { spendRegistrationAttribution } from '@varantis/sign-up-journey/attribution';
import { dismissToHome, exitAfterRegistrationInPlace } from '@varantis/identity/exits';
import {
  assignCachedDocuments,
  type FieldValues,
  flowActions,
  ID,
  kyc$,
  isForcedLogoutPending,
  isStandAlone,
  PATHS,
  registrationFlowState,
  registrationFormState,
  screenConfigs,
  screens$,
  welcomeOffer$,
  welcomeOfferActions,
} from '@varantis/sign-up-journey/flow';
import { type KycEntry, useKycEntry, verificationPath } from '@varantis/identity/kyc';
import { playerScope, settleWithin } from '@varantis/platform';
import { observable, when } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { useRouter } from 'expo-router';
import { useCallback } from 'react';
import { REQUIRED_FIELDS } from '../fields/profileFields';
import { createAccount } from './createAccount';
import { resolveFirstErroredField } from './resolveFirstErroredField';
import { fireSignUp, getJourneyFacts } from './signUpEvent';
import { claimPromoCode, enrollVarantisRewards, saveMarketingChoice, tellOfLostOffer } from './signUpServices';

/** How long what comes with the account may hold up its player. It goes on by itself after that. */
const EXTRAS_LIMIT_MS = 5000;

type Router = ReturnType<typeof useRouter>;

/** The player has an account, and has left the check of their identity for later. Their journey stays open. */
const hasPutOffCheck$ = observable(false);

/** The success screen tells of a claim that failed. Whoever leaves before that, or has left, is told where they are. */
async function tellWhoLeaves(isCurrent: () => boolean): Promise<void> {
  await when(() => !registrationFlowState.isLoading.get());
  const hasLeft = () => hasPutOffCheck$.get() || kyc$.entryContext.get() !== 'registration';
  await when(() => hasLeft() || !welcomeOffer$.pamClaimError.get());
  if (hasLeft() && isCurrent()) tellOfLostOffer();
}

async function claimOffer(promoCode: string, playerId: string): Promise<void> {
  const player = playerScope.mark();
  const isCurrent = () => playerScope.isCurrent(player);
  welcomeOfferActions.setIsClaimOpen(true);
  try {
    await claimPromoCode({ promoCode, playerId });
    if (isCurrent()) trackSignUpPromoClaimed({ registrationPromo: promoCode });
  } catch (error) {
    if (!isCurrent()) return;
    welcomeOfferActions.setPamClaimError(error);
    welcomeOfferActions.setWelcomeOfferDetails(null);
    void tellWhoLeaves(isCurrent);
  } finally {
    if (isCurrent()) {
      welcomeOfferActions.setIsClaimOpen(false);
      // The page below asked for the offer as soon as the player was logged in, which was before there was one.
      invalidateWelcomeOffer();
    }
  }
}

/** Players who have been given what their sign-up promised: two tries may open one account, in any order. */
const served = new Set<string>();

function claimPromised(values: FieldValues, playerId: string): Promise<void>[] {
  if (served.has(playerId)) return [];
  served.add(playerId);
  const extras: Promise<void>[] = [];
  const promoCode = values[ID.PROMO];
  if (promoCode) extras.push(claimOffer(promoCode, playerId));
  if (values[ID.VARANTIS_REWARDS_OPT_IN] === 'true') {
    extras.push(enrollVarantisRewards({ playerId }).then(() => trackSignUpRewards()));
  }
  return extras;
}

/** Whoever no longer waited for their account finds it by a login, and gets what they were promised then. */
async function claimAtLogin(email: string, universe: string | null, promised: FieldValues): Promise<void> {
  const isIn = () =>
    authState.status.get() === AuthStatus.AUTHENTICATED &&
    authState.user.get()?.email.toLowerCase() === email.trim().toLowerCase() &&
    getCurrentApiUniverse() === universe;
  // Who confirms once more gets it with that.
  await when(() => isIn() && !registrationFlowState.isLoading.get());
  const playerId = authState.playerId.peek();
  if (playerId) await Promise.allSettled(claimPromised(promised, playerId));
}

/** What comes with the account. None of it stops the rest, or the player. */
async function settleExtras(values: FieldValues, jurisdictionCode: string, playerId: string): Promise<void> {
  const extras = claimPromised(values, playerId);
  if (registrationFlowState.context.hasDirectMarketing.peek()) {
    const account = { jurisdictionCode, universe: getCurrentApiUniverse() ?? '', playerId };
    extras.push(saveMarketingChoice(account, values[ID.EMAIL_MARKETING_ACTIVATED] === 'true'));
  }
  await settleWithin(() => Promise.allSettled(extras), EXTRAS_LIMIT_MS, []);
}

async function verify(router: Router, enterVerification: KycEntry, isWaiting: () => boolean): Promise<string | null> {
  const player = playerScope.mark();
  let isLedOn = true;
  const isWanted = () => (isLedOn = isWaiting() && playerScope.isCurrent(player));
  // A failed device check tells of itself, and offers another try.
  const result = await enterVerification('registration', isWanted).catch(() => 'told' as const);
  if (!result && isWanted() && !isForcedLogoutPending()) {
    router.replace(verificationPath('check'));
  }
  // They have left by the system's way back, and no success screen tells them of their offer.
  if (!isLedOn && playerScope.isCurrent(player)) hasPutOffCheck$.set(true);
  return result === 'told' ? null : (result?.status ?? null);
}

/** A browser's history leads to the last step past the others, also after their answers were dropped. */
function findUnfinishedStep(values: FieldValues): string | null {
  const needed = [ID.EMAIL, ID.PASSWORD, ...REQUIRED_FIELDS].filter((id) => !values[id]?.trim());
  const isCanadian = registrationFlowState.context.requiresCanadaScreens.peek();
  const missing = isCanadian ? needed.filter((id) => id !== ID.SSN) : needed;
  if (missing.length === 0) return null;
  const found = resolveFirstErroredField(missing, screens$.peek(), screenConfigs);
  // What no step asks for is looked up by the player's number.
  return flowActions.goToScreen(found?.screenId ?? PATHS.FIND_INFO, 'back');
}

async function signUp(router: Router, enterVerification: KycEntry, isWanted: () => boolean): Promise<void> {
  // Whoever is logged in has their account already, also when the check of their identity failed just now.
  if (authState.status.peek() === AuthStatus.AUTHENTICATED) {
    await verify(router, enterVerification, isWanted);
    return;
  }
  const jurisdictionCode = getCurrentJurisdiction()?.jurisdictionCode ?? '';
  const values: FieldValues = {
    // A switch that was left off is a "no". It goes along with the account, since what is saved after it may fail.
    ...(registrationFlowState.context.hasDirectMarketing.peek() && { [ID.EMAIL_MARKETING_ACTIVATED]: 'false' }),
    ...registrationFormState.values.peek(),
  };
  const unfinished = findUnfinishedStep(values);
  if (unfinished) {
    router.dismissTo(unfinished);
    return;
  }
  const journey = getJourneyFacts();
  const universe = getCurrentApiUniverse();
  const account = await createAccount({
    values,
    goTo: (route) => route && router.push(route),
    isWanted,
    // Nothing else of the form is kept so long.
    onLeftToLogin: () =>
      void claimAtLogin(values[ID.EMAIL] ?? '', universe, {
        [ID.PROMO]: values[ID.PROMO],
        [ID.VARANTIS_REWARDS_OPT_IN]: values[ID.VARANTIS_REWARDS_OPT_IN],
      }),
  });
  if (!account) return;

  const player = playerScope.mark();
  trackRegistrationFormCompleted();
  // The account exists: what opened it is needed no more.
  flowActions.forgetSecrets();
  assignCachedDocuments(account.playerId);
  try {
    await settleExtras(values, jurisdictionCode, account.playerId);
    if (!playerScope.isCurrent(player)) return;
    const status = await verify(router, enterVerification, isWanted);
    // Reports would count it for whoever is logged in by now.
    if (!playerScope.isCurrent(player) && authState.playerId.peek()) return;
    fireSignUp({ ...account, ...journey, jurisdictionCode, values }, status === 'awaiting-review', status);
  } finally {
    // After the event: the affiliate's report has asked the device for the link by then, and is answered first.
    void spendRegistrationAttribution();
  }
}

let running: Promise<void> | null = null;
let letGo = () => {};

function begin(router: Router, enterVerification: KycEntry): Promise<void> {
  hasPutOffCheck$.set(false);
  const isWanted = () => running === own;
  // The step that was sent waits no longer either, and its button works again.
  const stopped = new Promise<void>((resolve) => (letGo = resolve));
  const own: Promise<void> = Promise.race([signUp(router, enterVerification, isWanted), stopped]).finally(() => {
    if (!isWanted()) return;
    running = null;
    flowActions.setLoading(false);
  });
  return own;
}

function stopWaiting(): void {
  running = null;
  letGo();
  flowActions.setLoading(false);
  // A login to the new account would hold back the next try, and log in whoever has gone on.
  const isLoggingIn = authState.status.peek() === AuthStatus.LOADING && !authState.sessionToken.peek();
  if (isLoggingIn) void authService.logout().catch(() => undefined);
}

/** The steps were left while a sign-up was on its way: by the system's way back, or because it has led on. */
export function leaveSignUp(): void {
  if (!running) return;
  stopWaiting();
  if (!authState.sessionToken.peek()) showToast('We can’t see yet whether your account was opened.');
}

/**
 * For whoever gets no answer. With an account they go on to the app, which asks for what is left of the check later.
 * Without one they are back on the step, and hear of the account when it is there.
 */
export function stopWaitingForSignUp(router: Router): void {
  stopWaiting();
  // The journey stays as it is: the affiliate's report and the welcome offer are still to come.
  if (authState.sessionToken.peek()) {
    hasPutOffCheck$.set(true);
    // The sportsbook's site has a login of its own, as after any sign-up.
    if (isStandAlone()) exitAfterRegistrationInPlace(router);
    else dismissToHome(router);
  } else flowActions.showOverlay({ kind: 'unknown-sign-up' });
}

/**
 * Opens the account with what the form holds, and leads on to the check of the player's identity.
 * There is one run at a time, however often it is asked for; after a refusal it may be asked again.
 */
export function useSignUp(): () => Promise<void> {
  const router = useRouter();
  const enterVerification = useKycEntry();
  return useCallback(() => {
    flowActions.setLoading(true);
    running ??= begin(router, enterVerification);
    return running;
  }, [router, enterVerification]);
}
