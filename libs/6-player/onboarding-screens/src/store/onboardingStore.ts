import { batch, observable, type Observable } from '@varantis/state';
import { DRAWS_HOME_AHEAD } from '../gate/drawsHomeAhead';

export type OnboardingStep =
  | 'splash'
  | 'network'
  | 'location'
  | 'locationAccess'
  | 'notifications'
  | 'bluetooth'
  | 'forcedUpdate'
  | 'stateSelector'
  | 'ready';

export type JurisdictionResolution = 'idle' | 'pending' | 'resolved' | 'unresolved';

interface OnboardingState {
  /** Shows the splash whatever the index says. */
  isManuallySplashed: boolean;
  locationScreenShown: boolean;
  jurisdictionResolution: JurisdictionResolution;
  /** The steps of this start. The start-up check replaces the list. */
  onboardingSteps: OnboardingStep[];
  stepIndex: number;
  /** Computed; undefined past the end of the list. */
  readonly activeStep: OnboardingStep | undefined;
}

const initialState = () => ({
  isManuallySplashed: false,
  locationScreenShown: false,
  jurisdictionResolution: 'idle' as JurisdictionResolution,
  onboardingSteps: ['splash', 'location', 'locationAccess', 'notifications', 'ready'] as OnboardingStep[],
  stepIndex: 0,
});

export const onboardingStore$: Observable<OnboardingState> = observable({
  ...initialState(),
  activeStep: (): OnboardingStep | undefined =>
    onboardingStore$.isManuallySplashed.get()
      ? 'splash'
      : onboardingStore$.onboardingSteps.get()[onboardingStore$.stepIndex.get()],
}) as unknown as Observable<OnboardingState>;

/** True once the start-up check has written the list: only then may the splash move on. */
export const appStartupChecksComplete$ = observable(false);

/** Whether the home page stands behind the splash, where it is drawn ahead. */
export const isHomeDrawn$ = observable(!DRAWS_HOME_AHEAD);

export const DOUBLE_TAP_MS = 400;
/** By the clock that nobody can set: the platform's corrects itself with the first answer, by hours perhaps. */
let stepLeftAt = -Infinity;

/** The next step has its buttons where the last one had them: a press this soon was meant for that one. */
export const isSecondTap = (): boolean => performance.now() - stepLeftAt < DOUBLE_TAP_MS;

/** For the buttons by which a step is left. */
export const onFirstTap = (act: () => void) => () => {
  if (!isSecondTap()) act();
};

/**
 * Moves on by one, if the step is still the one at hand. A second press, or an answer that comes
 * after the player has gone on, would otherwise skip the next step. `next` is put in between first.
 */
export function finishStep(step: OnboardingStep, next?: OnboardingStep): void {
  const index = onboardingStore$.stepIndex.peek();
  const steps = onboardingStore$.onboardingSteps.peek();
  if (steps[index] !== step) return;
  if (step !== 'splash') stepLeftAt = performance.now();
  batch(() => {
    if (next && steps[index + 1] !== next) {
      onboardingStore$.onboardingSteps.set([...steps.slice(0, index + 1), next, ...steps.slice(index + 1)]);
    }
    onboardingStore$.stepIndex.set(index + 1);
  });
}

/** For a player whose state is down: the question stands before the outage page, which is back after it. */
export function askForAnotherState(): void {
  stepLeftAt = performance.now();
  onboardingStore$.assign({ onboardingSteps: ['stateSelector', 'ready'], stepIndex: 0 });
}

export function resetOnboardingForTests(): void {
  stepLeftAt = -Infinity;
  batch(() => {
    onboardingStore$.assign(initialState());
    appStartupChecksComplete$.set(false);
    isHomeDrawn$.set(!DRAWS_HOME_AHEAD);
  });
}
