import { authService, authState, isSessionHandoff, type CsaInfo } from '@varantis/core-auth';
import {
  availableJurisdictions,
  getApiUniverse,
  getCurrentJurisdiction,
  isCrossStateActivationEnabled,
  setCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import {
  beginCsaAnalyticsJourney,
  csaAnalyticsOnStepChange,
  endCsaAnalyticsJourney,
  trackCsaEligibilityChecked,
} from './csaAnalytics';
import {
  forgetIneligibleStates,
  keepIneligibleStates,
  readIneligibleStates,
  recallIneligibleStates,
} from './ineligibleStates';
import { getCsaStepPath, type CsaEntryPoint, type CsaErrorKind, type CsaFlowType, type CsaStep } from './journeySteps';
import type { CsaKycPrompt } from './kycPrompt';

interface CsaState {
  visible: boolean;
  /** The account is being opened, or the player logged in to it. */
  isLoading: boolean;
  step: CsaStep | null;
  flowType: CsaFlowType;
  entryPoint: CsaEntryPoint;
  /** Null for a player who is logged in nowhere. */
  sourceJurisdiction: string | null;
  targetJurisdiction: string | null;
  gender: string | null;
  prResidency: string | null;
  prMaritalStatus: string | null;
  kycPrompt: CsaKycPrompt | null;
  errorKind: CsaErrorKind | null;
  /** The failure has cost the player their session. */
  isLoggedOut: boolean;
  /** Where the player has accounts, and where they may not have one. */
  registeredUniverses: string[];
  ineligibleUniverses: string[];
}

const newJourney = () => ({
  visible: false,
  step: null,
  flowType: 'activation' as const,
  entryPoint: 'select_location' as const,
  sourceJurisdiction: null,
  targetJurisdiction: null,
  gender: null,
  prResidency: null,
  prMaritalStatus: null,
  kycPrompt: null,
  errorKind: null,
  isLoggedOut: false,
});

const newState = (): CsaState => ({
  ...newJourney(),
  isLoading: false,
  registeredUniverses: [],
  ineligibleUniverses: [],
});

/** The way of a player into an account in another state. */
export const csa$ = observable<CsaState>(newState());

const normalize = (universe: string) => universe.trim().toLowerCase();

/** Both lists come from outside: what is no name of a state counts for nothing. */
export const readRegistrations = ({ registrations }: CsaInfo): string[] =>
  registrations.flatMap((entry) => {
    const universe = (entry as { universe?: unknown } | null)?.universe;
    return typeof universe === 'string' ? [normalize(universe)] : [];
  });
const readIneligible = ({ ineligibleUniverses }: CsaInfo): string[] =>
  ineligibleUniverses.filter((universe) => typeof universe === 'string');

export const isRegisteredInJurisdiction = (registeredUniverses: readonly string[], jurisdiction: string): boolean =>
  registeredUniverses.some((universe) => normalize(universe) === normalize(getApiUniverse(jurisdiction)));

/** False also for a player who may not have an account here. */
export const requiresOfflineCsaActivation = (csaInfo: CsaInfo, jurisdiction: string): boolean =>
  !readIneligible(csaInfo).includes(getApiUniverse(jurisdiction)) &&
  !isRegisteredInJurisdiction(readRegistrations(csaInfo), jurisdiction);

function refusalOf(target: string, entryPoint: CsaEntryPoint): string | undefined {
  const { ineligibleUniverses } = csa$.peek();
  if (!availableJurisdictions.includes(target) || !isCrossStateActivationEnabled(target)) return 'not_offered';
  if (ineligibleUniverses.includes(getApiUniverse(target))) return 'ineligible';
  if (entryPoint !== 'login' && target === getCurrentJurisdiction()?.jurisdictionCode) return 'current_state';
  return undefined;
}

/** Grows with everybody who leaves a move that is under way. */
let left = 0;

export const csaActions = {
  /** False when the player can't go there by this way, and nothing opened. */
  open(target: string, { entryPoint }: { entryPoint: CsaEntryPoint }): boolean {
    const { visible, isLoading, registeredUniverses } = csa$.peek();
    if (visible || isLoading) return false;
    const flowType = isRegisteredInJurisdiction(registeredUniverses, target) ? 'return' : 'activation';
    const sourceJurisdiction = entryPoint === 'login' ? null : (getCurrentJurisdiction()?.jurisdictionCode ?? null);
    const route = { flowType, entryPoint, sourceJurisdiction, targetJurisdiction: target } as const;
    const rejectionReason = refusalOf(target, entryPoint);
    trackCsaEligibilityChecked({ ...route, rejectionReason });
    if (rejectionReason) return false;
    const step = getCsaStepPath(flowType, target)[0]!;
    beginCsaAnalyticsJourney({ ...route, step });
    csa$.assign({ ...newJourney(), ...route, step, visible: true });
    return true;
  },
  close(): void {
    endCsaAnalyticsJourney();
    csa$.assign(newJourney());
  },
  setStep(step: CsaStep): void {
    csaAnalyticsOnStepChange(step);
    csa$.step.set(step);
  },
  showPrompt(kycPrompt: CsaKycPrompt): void {
    csa$.kycPrompt.set(kycPrompt);
    csaActions.setStep('success');
  },
  setErrorKind: (errorKind: CsaErrorKind): void => csa$.errorKind.set(errorKind),
  applyTargetJurisdiction(): void {
    const { targetJurisdiction } = csa$.peek();
    if (targetJurisdiction !== getCurrentJurisdiction()?.jurisdictionCode) setCurrentJurisdiction(targetJurisdiction);
  },
  /** What a login told of a player who has no session. */
  updateCsaInfo(csaInfo: CsaInfo): void {
    csa$.assign({ registeredUniverses: readRegistrations(csaInfo), ineligibleUniverses: readIneligible(csaInfo) });
  },
  /** The next login may be somebody else's, who has other accounts. */
  forgetPendingLogin(): void {
    authService.clearPendingCsaLogin();
    csaActions.updateCsaInfo({ registrations: [], ineligibleUniverses: [] });
  },
  /** A player who is logged in has the list of their accounts in their record, which also grows. */
  syncCsaInfoFromAuth(): void {
    const { user, csaInfo } = authState.peek();
    if (csaInfo) csaActions.updateCsaInfo(csaInfo);
    else if (user) csa$.ineligibleUniverses.set((held) => recallIneligibleStates(user.id) ?? held);
    const ineligible = csa$.ineligibleUniverses.peek();
    // An empty list counts only when a login told it: the stored one may not have been read yet.
    if (user && (csaInfo || ineligible.length > 0)) keepIneligibleStates(user.id, ineligible);
    const own = user?.multiverse.map(({ universe }) => normalize(universe)) ?? [];
    csa$.registeredUniverses.set([...new Set([...csa$.registeredUniverses.peek(), ...own])]);
  },
  /** False while one is running. */
  tryBeginCompletion(): boolean {
    if (csa$.isLoading.peek()) return false;
    csa$.isLoading.set(true);
    return true;
  },
  endCompletion: (): void => csa$.isLoading.set(false),
  /** Asked after each wait: whether the player still waits for the move that is under way now. */
  markMove(): () => boolean {
    const own = left;
    return () => own === left;
  },
  leaveMove(): void {
    left += 1;
    csaActions.endCompletion();
    csaActions.close();
  },
};

/** Before the location check may offer anything: what the last login told of this player. */
export async function restoreCsaInfo(): Promise<void> {
  await readIneligibleStates();
  csaActions.syncCsaInfoFromAuth();
}

/** Shows the step after the first one. */
export const csaAdvanceFromWelcome = (target: string): void =>
  csaActions.setStep(getCsaStepPath('activation', target)[1]!);

playerScope.register({
  name: 'account in another state',
  reset() {
    if (isSessionHandoff()) return;
    forgetIneligibleStates();
    const { errorKind, isLoading } = csa$.peek();
    // A failed activation logs the player out, and its message has to outlast that.
    if (!errorKind) endCsaAnalyticsJourney();
    csa$.set({ ...newState(), isLoading, errorKind, visible: errorKind !== null });
  },
});
