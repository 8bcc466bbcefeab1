/*
 * Gathers the figures that go with a report of leaving. Everything is read once with no
 * subscription, so a caller that needs current values has to call again.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { getEntryPoint } from '@varantis/sign-up-journey/analytics';
import { currentScreenConfig$, registrationStartedAt$, welcomeOffer$ } from '@varantis/sign-up-journey/flow';
import { platformNow } from '@varantis/platform';
import { computeExitStepPosition } from './computeExitStepPosition';

/** What both reports of leaving say, as things stand now. */
export function getExitReport(path: string) {
  const { stepNumber } = computeExitStepPosition(path);
  const startedAt = registrationStartedAt$.peek();
  // Nulls become undefined, and so does the time when no start was recorded. A stepNumber of 3
  // means 2 completed steps, and 90,400 ms are given as 90 seconds.
  return {
    screenName: currentScreenConfig$.peek()?.id ?? 'unknown',
    stepNumber,
    entryPoint: getEntryPoint(),
    registeredState: getCurrentJurisdiction()?.jurisdictionCode,
    registrationPromo: welcomeOffer$.lastValidatedPromo.peek() ?? undefined,
    arCode: welcomeOffer$.rawArParam.peek() ?? undefined,
    timeInRegSeconds: startedAt === null ? undefined : Math.round((platformNow() - startedAt) / 1000),
    stepsCompleted: stepNumber - 1,
  };
}
