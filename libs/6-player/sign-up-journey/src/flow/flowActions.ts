import { HitchHangMonitor } from '@varantis/core-monitoring';
import { platformNow, playerScope } from '@varantis/platform';
import { batch } from '@varantis/state';
import { CAPTURE_SUBFLOW_SCREENS, clearCachedDocuments } from './documents';
import {
  currentIndex$,
  hasMfaCompleted$,
  initializedJurisdiction$,
  initState$,
  newContext,
  newFlowState,
  registrationFlowState,
  registrationStartedAt$,
  screens$,
  type ExistingNationalIdData,
  type FieldErrorNotice,
} from './flowStore';
import { clearTakenCache, ID, rafStatus$, registrationFormState, resetForm } from './form';
import type { FlowContext, FlowType } from './getScreensForFlow';
import { getJurisdictionFlags } from './jurisdictionFlags';
import { kyc$, kycActions } from './kycStore';
import { registrationMfa$, resetRegistrationMfa } from './mfaStore';
import { FORCED_LOGOUT_OVERLAY_KINDS, type RegistrationOverlay } from './overlays';
import { isStandAlone } from './isStandAlone';
import { resetScreenNames, resolveScreenName, setCurrentScreenName } from './screenNames';
import { pathToConfig } from './stepConfigs';
import { PATHS, type StepPath } from './stepNames';
import { welcomeOfferActions } from './welcomeOfferStore';

/** Sheets and dialogs that wait for the one on display. */
let waiting: RegistrationOverlay[] = [];

const { context } = registrationFlowState;
function setContext(fields: Partial<FlowContext>): void {
  context.assign(fields);
}

export function getStepRoute(path: StepPath | undefined): string {
  const config = pathToConfig(path);
  return `/${isStandAlone() ? '' : 'registration/'}${config && config.path !== PATHS.INDEX ? config.path : ''}`;
}

function nameScreen(): void {
  const { currentPath, activeOverlay } = registrationFlowState.peek();
  const screen = pathToConfig(currentPath)?.screen;
  const proveEnabled = context.proveEnabled.peek();
  setCurrentScreenName(resolveScreenName({ screen, overlay: activeOverlay?.kind ?? null, proveEnabled }));
}

/** Past either end the player stays on their step. */
function getNextPath(offset: 1 | -1): string {
  const screens = screens$.peek();
  const index = currentIndex$.peek();
  return getStepRoute(screens[index + offset] ?? screens[index]);
}

function getNeighbour(path: StepPath, offset: 1 | -1): string {
  const screens = screens$.peek();
  const index = screens.indexOf(path);
  return getStepRoute(screens[index < 0 ? 0 : Math.min(Math.max(index + offset, 0), screens.length - 1)]);
}

function newJourney(flowType: FlowType, jurisdiction: string | null, kept: Partial<FlowContext>): void {
  const flags = getJurisdictionFlags(jurisdiction);
  waiting = [];
  registrationFlowState.set({
    ...newFlowState(),
    currentPath: registrationFlowState.currentPath.peek(),
    context: { ...newContext(), flowType, ...flags, ...kept, manualProve: !flags.proveEnabled },
  });
  resetForm();
  clearTakenCache();
  resetRegistrationMfa();
  hasMfaCompleted$.set(false);
}

/** All that changes the journey. An action that moves the player returns the route, and its caller goes there. */
export const flowActions = {
  initialize({
    jurisdiction = null,
    showWelcomeOfferChoice = false,
    useRewardsFlow = false,
  }: { jurisdiction?: string | null; showWelcomeOfferChoice?: boolean; useRewardsFlow?: boolean } = {}): void {
    batch(() => {
      resetScreenNames();
      const rewardsTier = context.rewardsTier.peek();
      newJourney(useRewardsFlow ? 'rewards' : 'prove', jurisdiction, { rewardsTier, showWelcomeOfferChoice });
      clearCachedDocuments();
      initializedJurisdiction$.set(jurisdiction);
    });
  },

  /** An invited member goes on as everybody else. */
  exitRewardsFlow(jurisdiction: string): string {
    newJourney('prove', jurisdiction, {});
    return getStepRoute(screens$.peek()[0]);
  },

  /** The details that were found belong to somebody else. */
  chooseNotMe(): string | null {
    registrationFlowState.existingNationalIdData.set(null);
    for (const field of [
      ID.FIRST_NAME,
      ID.LAST_NAME,
      ID.ADDRESS_LINE_ONE,
      ID.ADDRESS_LINE_TWO,
      ID.CITY,
      ID.STATE,
      ID.ZIP,
      ID.SSN,
    ]) {
      registrationFormState.values[field].delete();
    }
    setContext({
      existingNationalId: false,
      manualProve: true,
      // Elsewhere nobody is looked up by their number, and there is no step for it.
      proveNotMe: context.proveEnabled.peek(),
      manualProveConfirmIdentity: false,
    });
    return flowActions.goToScreen(PATHS.DOC_UPLOAD_CAPTURE) ?? flowActions.goToScreen(PATHS.CONFIRM_IDENTITY);
  },

  /** The details belong to an account already. */
  showExistingNationalId(data: ExistingNationalIdData): string | null {
    registrationFlowState.existingNationalIdData.set(data);
    setContext({ existingNationalId: true });
    return flowActions.goToScreen(PATHS.EXISTING_NATIONAL_ID);
  },

  /** Nothing when the journey has no such step. */
  goToScreen(path: StepPath, direction: 'forward' | 'back' = 'forward'): string | null {
    if (!screens$.peek().includes(path)) return null;
    registrationFlowState.navDirection.set(direction);
    return getStepRoute(path);
  },
  screenAfter: (path: StepPath): string => getNeighbour(path, 1),
  screenBefore: (path: StepPath): string => getNeighbour(path, -1),
  nextScreen(): string {
    registrationFlowState.navDirection.set('forward');
    return getNextPath(1);
  },
  previousScreen(): string {
    registrationFlowState.navDirection.set('back');
    return getNextPath(-1);
  },

  setCurrentPath(path: StepPath): void {
    // Whoever goes back from that page corrects their details, which are then looked up anew.
    if (path !== PATHS.EXISTING_NATIONAL_ID && context.existingNationalId.peek()) {
      setContext({ existingNationalId: false });
    }
    registrationFlowState.currentPath.set(path);
    nameScreen();
    const config = pathToConfig(path);
    const monitor = HitchHangMonitor.getInstance();
    monitor.flushWindow();
    monitor.setScreen(config ? `/registration/${config.path}` : '/registration');
  },
  setNavDirection: (direction: 'forward' | 'back'): void => registrationFlowState.navDirection.set(direction),

  /** One of a kind at a time, on display or waiting. */
  showOverlay(overlay: RegistrationOverlay): void {
    const active = registrationFlowState.activeOverlay.peek();
    if (!active) {
      registrationFlowState.activeOverlay.set(overlay);
      nameScreen();
    } else if (![active, ...waiting].some(({ kind }) => kind === overlay.kind)) {
      waiting.push(overlay);
    }
  },
  closeOverlay(): void {
    registrationFlowState.activeOverlay.set(waiting.shift() ?? null);
    nameScreen();
  },

  setManualProve: (manualProve: boolean): void => setContext({ manualProve }),
  setManualProveConfirmIdentity: (manualProveConfirmIdentity: boolean): void =>
    setContext({ manualProveConfirmIdentity }),
  setManualRewardsConfirmIdentity: (manualRewardsConfirmIdentity: boolean): void =>
    setContext({ manualRewardsConfirmIdentity }),
  setPRResident: (isPRResident: boolean): void => setContext({ isPRResident }),
  setLoading: (isLoading: boolean): void => registrationFlowState.isLoading.set(isLoading),
  showFieldErrorNotice: (notice: FieldErrorNotice): void => registrationFlowState.fieldErrorNotice.set(notice),
  clearFieldErrorNotice: (): void => registrationFlowState.fieldErrorNotice.set(null),
  setInitState: (state: 'hydrating' | 'rewards-validating' | 'ready'): void => initState$.set(state),
  markRegistrationStarted: (): void => registrationStartedAt$.set(platformNow()),
  setPrefilledEmail: (prefilledEmail: string): void => setContext({ prefilledEmail, prefilledEmailLocked: true }),
  unlockPrefilledEmail: (): void => setContext({ prefilledEmailLocked: false }),

  /** What nobody may find on the device later. The rest stays for a player who comes back. */
  forgetSecrets(): void {
    registrationFormState.values[ID.PASSWORD].delete();
    registrationFormState.values[ID.SSN].delete();
    registrationMfa$.found[ID.SSN].delete();
  },

  /** Ends the journey. The next visit begins with an empty form, whoever makes it. */
  resetSession(): void {
    batch(() => {
      waiting = [];
      registrationFlowState.set(newFlowState());
      resetForm();
      clearTakenCache();
      resetRegistrationMfa();
      clearCachedDocuments();
      kycActions.clearCapturedData();
      kycActions.setEntryContext(null);
      kycActions.setCaptureGroup('verification');
      resetScreenNames();
      initializedJurisdiction$.set(null);
      initState$.set('hydrating');
      registrationStartedAt$.set(null);
      hasMfaCompleted$.set(false);
      rafStatus$.set(null);
      welcomeOfferActions.forgetJourney();
    });
  },
};

playerScope.register({
  name: 'registration',
  reset() {
    // A sign-up ends with a login, and the new player's journey goes on.
    if (kyc$.registrationInProgress.peek()) return;
    const overlay = registrationFlowState.activeOverlay.peek();
    flowActions.resetSession();
    // It says why the player was logged out.
    if (overlay && FORCED_LOGOUT_OVERLAY_KINDS.has(overlay.kind)) flowActions.showOverlay(overlay);
  },
});

/** Not a step of the journey: the capture of documents, verification, the login. */
export const isOutsideActiveFlowGuard = (routeName: string): boolean =>
  [...CAPTURE_SUBFLOW_SCREENS, PATHS.REWARDS_SUCCESS, 'login'].includes(routeName) ||
  routeName.startsWith('verification/') ||
  routeName.startsWith('/');
