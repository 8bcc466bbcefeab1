/*
 * Reports a player's way to an account in another state as a series of events that share one id. A
 * single journey is held in module state: it is begun with its route, told of each change of step,
 * and ended by completion or cancellation. Most events take their step number and screen from that
 * state, so a step change has to be recorded before the event that belongs to it. Calls that find
 * no suitable journey send nothing. The check of eligibility stands apart, since it comes before a
 * journey exists.
 */
import { logEvent } from '@varantis/core-analytics';
import { getApiUniverse } from '@varantis/core-jurisdiction';
import { requiresGender } from '@varantis/sign-up-journey/flow';
import { generateUUID, platformNow } from '@varantis/platform';
import type { CsaKycPrompt } from './kycPrompt';
import { getCsaStepPath, type CsaEntryPoint, type CsaErrorKind, type CsaFlowType, type CsaStep } from './journeySteps';

const CsaAnalyticsEvents = {
  ELIGIBILITY_CHECKED: 'csa_eligibility_checked',
  JOURNEY_STARTED: 'csa_journey_started',
  FORM_CONTINUED: 'csa_form_continued',
  JOURNEY_COMPLETED: 'csa_journey_completed',
  JOURNEY_CANCELED: 'csa_journey_canceled',
  ERROR: 'csa_error',
  MANUAL_REVIEW_STARTED: 'csa_manual_review_started',
} as const;

type Parameters = Record<string, string | number | boolean>;

interface Route {
  flowType: CsaFlowType;
  targetJurisdiction: string;
  sourceJurisdiction?: string | null;
  entryPoint?: CsaEntryPoint;
}

interface Journey extends Route {
  id: string;
  step: CsaStep | null;
  startedAt: number;
  stepEnteredAt: number;
  stepsCompleted: number;
  /**
   * Names of the answered fields, without duplicates and without the answers themselves.
   */
  collected: string[];
  isStarted: boolean;
  /** Completed or cancelled: errors are still told under its id. */
  isOver: boolean;
}

/** One at a time. It is only ever reported, so nothing here may fail its caller. */
let journey: Journey | null = null;

/**
 * Anything but the two named entry points, a missing one included, is reported as
 * "state_selector".
 */
const mapCsaEntryPoint = (entryPoint?: CsaEntryPoint): string =>
  entryPoint === 'geocomply' ? 'geolocation' : entryPoint === 'login' ? 'login' : 'state_selector';

function getStateFieldsRequired(target: string, flowType: CsaFlowType): string[] {
  // A returning player has an account there already, so no fields are required, whatever the
  // state.
  if (flowType === 'return') return [];
  if (target.toLowerCase() === 'pr') return ['pr_residency', 'pr_marital'];
  return requiresGender(target.toLowerCase()) ? ['gender'] : [];
}

const list = (names: readonly string[]) => names.join('|');
/**
 * Rounded to whole seconds, so 1,400 ms give 1 and 1,600 ms give 2. A clock that was set back
 * would give a negative span, which is reported as 0.
 */
const seconds = (since: number) => Math.max(0, Math.round((platformNow() - since) / 1000));

function stepNumberOf({ step, flowType, targetJurisdiction }: Journey): number {
  if (!step) return 1;
  const path = getCsaStepPath(flowType, targetJurisdiction);
  // A step outside the path has index -1, which plus 1 is 0 and therefore falls through to the
  // place after the last: in a path of four steps it counts as 5. Found steps count from 1.
  return path.indexOf(step) + 1 || path.length + 1;
}

const routeParameters = ({ flowType, targetJurisdiction, sourceJurisdiction, entryPoint }: Route) => ({
  origin_jurisdiction: sourceJurisdiction ? getApiUniverse(sourceJurisdiction) : '',
  target_jurisdiction: getApiUniverse(targetJurisdiction),
  cross_state_type: flowType,
  entry_point: mapCsaEntryPoint(entryPoint),
  total_steps: getCsaStepPath(flowType, targetJurisdiction).length,
});

const send = (name: string, parameters: Parameters) => logEvent({ name, parameters });

/**
 * The caller's parameters are spread last, so they win over the common ones of the same name.
 */
function sendOf(current: Journey, name: string, parameters: Parameters): void {
  send(name, {
    journey_id: current.id,
    ...routeParameters(current),
    step_number: stepNumberOf(current),
    screen_name: `csa_${current.step ?? 'unknown'}`,
    ...parameters,
  });
}

/**
 * For events that make sense only until the journey is over. Those that may follow its end read
 * the variable itself.
 */
const openJourney = () => (journey && !journey.isOver ? journey : null);

export function beginCsaAnalyticsJourney(route: Route & { step: CsaStep }): void {
  // A journey still open would be lost without an end once the variable is overwritten, so it is
  // closed first. When the last one is over already, or there is none, this sends nothing.
  trackCsaJourneyCanceled({ cancelMethod: 'session_ended' });
  const now = platformNow();
  journey = {
    ...route,
    id: generateUUID(),
    startedAt: now,
    stepEnteredAt: now,
    stepsCompleted: 0,
    collected: [],
    isStarted: false,
    isOver: false,
  };
}

export function endCsaAnalyticsJourney(): void {
  // Must come before the variable is cleared, as the cancellation takes its id, route and step
  // from it.
  trackCsaJourneyCanceled({ cancelMethod: 'session_ended' });
  journey = null;
}

export function csaAnalyticsOnStepChange(step: CsaStep): void {
  // Restarts the clock of the step, from which the time on a step is measured, while the start of
  // the whole journey stays untouched.
  if (journey) Object.assign(journey, { step, stepEnteredAt: platformNow() });
}

/** Whether the player may go there, before there is a journey. */
export function trackCsaEligibilityChecked(check: Route & { rejectionReason?: string }): void {
  // The id is made for this event alone and isn't handed on to a journey that may follow.
  // Eligibility is derived from the reason: without one, the player may go.
  send(CsaAnalyticsEvents.ELIGIBILITY_CHECKED, {
    journey_id: generateUUID(),
    ...routeParameters(check),
    screen_name: 'csa_eligibility',
    step_number: 0,
    eligible: !check.rejectionReason,
    ...(check.rejectionReason && { rejection_reason: check.rejectionReason }),
  });
}

export function trackCsaJourneyStarted(ctaText: string): void {
  // The flag lets the start be told once per journey, even when the player comes back to the first
  // step and presses again.
  if (!journey || journey.isStarted) return;
  journey.isStarted = true;
  sendOf(journey, CsaAnalyticsEvents.JOURNEY_STARTED, {
    state_fields_required: list(getStateFieldsRequired(journey.targetJurisdiction, journey.flowType)),
    kyc_step_up_required: false,
    cta_text: ctaText,
  });
}

/** `fields` are the answers that the step asked for, by their names. */
export function trackCsaFormContinued(step: { stepName: string; ctaText: string; fields?: Record<string, string> }) {
  const current = openJourney();
  if (!current) return;
  const { stepName, ctaText, fields = {} } = step;
  const names = Object.keys(fields);
  // Counts each continuation, also of a step that is done twice, whereas the collected names are
  // merged as a set. Sending "gender" twice gives two completed steps but one collected field.
  current.stepsCompleted += 1;
  current.collected = [...new Set([...current.collected, ...names])];
  sendOf(current, CsaAnalyticsEvents.FORM_CONTINUED, {
    step_name: stepName,
    form_status: 'valid',
    fields_shown: list(names),
    fields_completed: list(names),
    field_values: list(Object.entries(fields).map(([name, value]) => `${name}:${value}`)),
    time_on_step_ms: Math.max(0, platformNow() - current.stepEnteredAt),
    cta_text: ctaText,
  });
}

const KYC_METHODS: Record<CsaKycPrompt['variant'], string> = {
  docs: 'document_verification',
  kba: 'kba',
  tethered: 'tethered',
  'pending-review': 'manual_review',
};
/**
 * Partial on purpose: a variant that isn't listed, such as "docs" or "kba", is reported with the
 * outcome "success", and so is a journey without any prompt.
 */
const OUTCOMES: Partial<Record<CsaKycPrompt['variant'], string>> = {
  tethered: 'tethered_pending',
  'pending-review': 'manual_review_pending',
};

/** With what is left to do for the player's identity, if anything. */
export function trackCsaJourneyCompleted(variant: CsaKycPrompt['variant'] | undefined, isKycRequired: boolean): void {
  const current = openJourney();
  if (!current) return;
  // The event reads step number and screen from the journey, so the step is moved on first if the
  // caller hasn't done so. A step that is "success" already keeps its time of entry.
  if (current.step !== 'success') csaAnalyticsOnStepChange('success');
  // From here on a cancellation finds no open journey. Closing the window after success therefore
  // isn't reported as giving up, and a second completion is ignored.
  current.isOver = true;
  sendOf(current, CsaAnalyticsEvents.JOURNEY_COMPLETED, {
    time_to_complete_s: seconds(current.startedAt),
    steps_completed: current.stepsCompleted,
    state_fields_collected: list(current.collected),
    post_csa_kyc_required: isKycRequired,
    post_csa_kyc_completed: false,
    outcome: (variant && OUTCOMES[variant]) ?? 'success',
    ...(variant && { kyc_method_sequence: KYC_METHODS[variant] }),
  });
}

export function trackCsaJourneyCanceled({ cancelMethod }: { cancelMethod: string }): void {
  const current = openJourney();
  if (!current) return;
  // Set before sending, so that the several ways out, such as leaving a move and then ending the
  // journey, yield one cancellation between them.
  current.isOver = true;
  const { step } = current;
  // The forms that ask for what a single state needs are reported under one name. Other steps keep
  // their own, and a journey without a step counts as cancelled at "welcome".
  const isStateForm = step === 'gender' || step === 'pr_residency' || step === 'pr_marital';
  sendOf(current, CsaAnalyticsEvents.JOURNEY_CANCELED, {
    cancel_step: isStateForm ? 'state_form' : (step ?? 'welcome'),
    cancel_method: cancelMethod,
    time_in_flow_s: seconds(current.startedAt),
  });
}

const ERRORS: Record<CsaErrorKind, [type: string, code: string]> = {
  register: ['registration', 'CSA_REGISTRATION_FAILED'],
  login: ['registration', 'CSA_LOGIN_FAILED'],
  logout: ['network', 'CSA_LOGOUT_FAILED'],
};

export function trackCsaError(kind: CsaErrorKind, errorStep: string): void {
  if (!journey) return;
  const [errorType, errorCode] = ERRORS[kind];
  sendOf(journey, CsaAnalyticsEvents.ERROR, {
    error_type: errorType,
    error_code: errorCode,
    error_message: 'Unable to complete activation',
    error_step: errorStep,
  });
}

export function trackCsaManualReviewStarted(): void {
  // Asks for a journey, not for an open one, because a review can begin after the completion has
  // been told.
  if (!journey) return;
  sendOf(journey, CsaAnalyticsEvents.MANUAL_REVIEW_STARTED, {
    review_reason: 'kyc_failed_auto',
    kyc_method_sequence: 'manual_review',
  });
}
