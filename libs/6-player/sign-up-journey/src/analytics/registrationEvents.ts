/*
 * Puts together the parameters of the registration events and hands them to `report` under the
 * event's name. A payload is built from small parts: shared helpers for state, promo, entry point,
 * version and component, and fields of the event's own. What the caller leaves out may be filled
 * from the attribution helpers, the flow store or a fixed default, which differs by event.
 * `trackFormFlow` and `trackRegistrationFormCanceled` send two events for one call, the others
 * one.
 */
import { getCurrentScreen } from '@varantis/core-analytics';
import { platformNow } from '@varantis/platform';
import { getGlobalParams } from '../attribution/attributionParams';
import { registrationStartedAt$ } from '../flow/flowStore';
import { ScreenNames } from '../flow/screenNames';
import { getProductCode } from '../offerContent/brands';
import { getEntryPoint } from './entryPoint';
import {
  defaultComponent,
  ifSet,
  lower,
  orNull,
  registrationAttribution,
  report,
  schemaAttribution,
  toSnake,
  version,
  type Parameters,
} from './reportContext';
import { COMPONENT, Events, Locations, Params as P, TETHERED_COMPONENT } from './vocabulary';

type Text = string | null;

/** What most milestones tell. What is left out is taken from the journey. */
interface Milestone {
  registeredState?: Text;
  registrationPromo?: Text;
  component?: string;
}

/**
 * The state passes through `lower` here. Events that set REGISTERED_STATE themselves, such as the
 * welcome offer choice, pass it on as the caller wrote it.
 */
const state = ({ registeredState }: Milestone): Parameters => ifSet({ [P.REGISTERED_STATE]: lower(registeredState) });
const promo = ({ registrationPromo }: Milestone): Parameters => ifSet({ [P.REGISTRATION_PROMO]: registrationPromo });
const entry = (): Parameters => ({ [P.ENTRY_POINT]: getEntryPoint() });
/**
 * Asks `defaultComponent` at each report, so the fallback is not fixed when the module loads. An
 * empty string counts as given, because `??` replaces only null and undefined.
 */
const component = (given?: string): Parameters => ({ [P.COMPONENT]: given ?? defaultComponent() });
/**
 * Differs from `component` only in the fallback, which is the constant here. Swapping the two
 * changes what an event reports whenever its caller names no component.
 */
const ownComponent = (given?: string): Parameters => ({ [P.COMPONENT]: given ?? COMPONENT });
/**
 * Form events carry the same value as `version()`, but under the FORM_VERSION key.
 */
const formVersion = (): Parameters => ({ [P.FORM_VERSION]: version()[P.REGISTRATION_VERSION] });

// Presses, steps and codes

export const trackCTAClick = (press: { ctaText: string; location: string; component?: string }): void =>
  report(Events.CTA_CLICK, { [P.CTA_TEXT]: press.ctaText, [P.LOCATION]: press.location }, component(press.component));

/**
 * Each step goes out as two events, so a caller needs just one call. The first keeps the step's
 * type and the second turns it into text: step 3 is sent as 3 and then as '3'. Only the second
 * carries the attribution.
 */
export function trackFormFlow(flow: { currentStep: string | number; component?: string }): void {
  report(Events.FORM_FLOW, { [P.CURRENT_STEP]: flow.currentStep }, formVersion(), component(flow.component));
  report(
    Events.REGISTRATION_FLOW,
    { [P.CURRENT_STEP]: String(flow.currentStep) },
    registrationAttribution(),
    version(),
    component(flow.component),
  );
}

/**
 * The promo is not asked of the caller: it is the one field picked from the registration
 * attribution, and the rest of that attribution stays out of this event.
 */
export const trackFormNext = (step: {
  currentStep: string;
  formStatus: string;
  ctaText?: string;
  component?: string;
}): void =>
  report(
    Events.FORM_NEXT,
    { [P.CURRENT_STEP]: step.currentStep, [P.FORM_STATUS]: step.formStatus },
    ifSet({
      [P.CTA_TEXT]: step.ctaText,
      [P.REGISTRATION_PROMO]: registrationAttribution()[P.REGISTRATION_PROMO],
    }),
    formVersion(),
    ownComponent(step.component),
  );

/**
 * Only the message passes through `lower`; the field's name and status are sent exactly as given,
 * so callers must keep their spelling consistent.
 */
export const trackFormStepField = (field: {
  fieldName: string;
  fieldStatus: string;
  fieldMessage?: string;
  currentStep?: string;
  component?: string;
}): void =>
  report(
    Events.FORM_STEP_FIELD,
    { [P.FIELD_NAME]: field.fieldName, [P.FIELD_STATUS]: field.fieldStatus },
    ifSet({ [P.FIELD_MESSAGE]: lower(field.fieldMessage), [P.CURRENT_STEP]: field.currentStep }),
    formVersion(),
    ownComponent(field.component),
  );

export const trackPiiLookup = (lookup: { location: string; component?: string }): void =>
  report(
    Events.REG_PII_LOOKUP,
    { [P.LOCATION]: lookup.location },
    registrationAttribution(),
    version(),
    ownComponent(lookup.component),
  );

export const trackPiiAutofilled = ({ status }: { status: string }): void =>
  report(Events.REG_PII_AUTOFILLED, { [P.STATUS]: status }, registrationAttribution(), version(), ownComponent());

/**
 * Covers both ends of a code's way, told apart by `status`. No attribution is sent, and the
 * component falls back to `defaultComponent`, unlike in the lookup events above.
 */
export const trackOneTimePasscode = (code: {
  status: 'requested' | 'received';
  location: string;
  component?: string;
}): void =>
  report(
    Events.ONE_TIME_PASSCODE,
    { [P.STATUS]: code.status, [P.LOCATION]: code.location },
    version(),
    component(code.component),
  );

// Offers

export const trackPromoAdded = (added: {
  /**
   * Comes from the caller and not from `getEntryPoint`, so it is not bound to that function's list
   * of places.
   */
  entryPoint: string;
  location: string;
  promotionId: string;
  promotionName?: string;
}): void =>
  report(
    Events.PROMO_ADDED,
    { [P.ENTRY_POINT]: added.entryPoint, [P.LOCATION]: added.location, [P.PROMOTION_ID]: added.promotionId },
    ifSet({ [P.PROMOTION_NAME]: added.promotionName }),
    ownComponent(),
  );

/**
 * The type leaves out `component`, since this event reports the constant one whatever screen it
 * comes from.
 */
export const trackWelcomeOfferChoice = (
  choice: Omit<Milestone, 'component'> & { arCode?: Text; referAFriend: string },
): void =>
  report(
    Events.WELCOME_OFFER_CHOICE,
    ifSet({ [P.AR_CODE]: choice.arCode }),
    { [P.REFER_A_FRIEND]: choice.referAFriend },
    ifSet({ [P.REGISTRATION_PROMO]: choice.registrationPromo, [P.REGISTERED_STATE]: choice.registeredState }),
    ownComponent(),
  );

/**
 * May be called with nothing: the screen name is fixed, and a missing list of offers is sent as an
 * empty list.
 */
export const trackRegistrationOfferViewed = (
  viewed: Milestone & { offersShown?: string[]; defaultOfferId?: Text } = {},
): void =>
  report(
    Events.REGISTRATION_OFFER_VIEWED,
    entry(),
    state(viewed),
    promo(viewed),
    registrationAttribution(),
    schemaAttribution(),
    {
      [P.SCREEN_NAME]: ScreenNames.OFFER_CHOICE,
      [P.OFFERS_SHOWN]: viewed.offersShown ?? [],
      [P.DEFAULT_OFFER_ID]: orNull(viewed.defaultOfferId),
    },
    version(),
    component(viewed.component),
  );

/**
 * One `arCode` fills two parameters, AR_CODE and AFFILIATE_CODE, so a change to how it is obtained
 * affects both.
 */
export const trackRegistrationOfferSelected = (
  selected: Milestone & { arCode?: Text; offerId?: Text; offerName?: Text; selectionPosition?: number | null } = {},
): void =>
  report(
    Events.REGISTRATION_OFFER_SELECTED,
    entry(),
    state(selected),
    promo(selected),
    ifSet({ [P.AR_CODE]: selected.arCode }),
    {
      [P.OFFER_ID]: orNull(selected.offerId),
      [P.OFFER_NAME]: orNull(selected.offerName),
      [P.SELECTION_POSITION]: orNull(selected.selectionPosition),
      [P.AFFILIATE_CODE]: orNull(selected.arCode),
    },
    registrationAttribution(),
    version(),
    component(selected.component),
  );

// Milestones of a registration

export const trackRegStart = (start: Omit<Milestone, 'component'> & { currentStep?: string } = {}): void =>
  report(
    Events.REG_START,
    entry(),
    { [P.AR_CODE]: orNull(getGlobalParams().ar), [P.CURRENT_STEP]: start.currentStep ?? 'email' },
    state(start),
    promo(start),
    version(),
    ownComponent(),
  );

/**
 * Takes its attribution from `schemaAttribution` alone, with refer-a-friend and UTM switched on,
 * and does not add `registrationAttribution` as the completed event does.
 */
export const trackRegistrationFormStarted = (start: Milestone = {}): void =>
  report(
    Events.REGISTRATION_FORM_STARTED,
    entry(),
    state(start),
    promo(start),
    schemaAttribution({ referAFriend: true, utm: true }),
    version(),
    component(start.component),
  );

/**
 * The position, button and status fields are listed even when the caller omits them, each through
 * `orNull`. The state is sent without the `lower` that `state` applies.
 */
export const trackRegistrationFormContinued = (step: {
  currentStep: string;
  registeredState?: Text;
  component?: string;
  screenName?: Text;
  stepNumber?: number;
  totalSteps?: number;
  ctaId?: Text;
  ctaText?: Text;
  formStatus?: Text;
}): void =>
  report(
    Events.REGISTRATION_FORM_CONTINUED,
    { [P.CURRENT_STEP]: step.currentStep },
    registrationAttribution(),
    ifSet({ [P.REGISTERED_STATE]: step.registeredState }),
    component(step.component),
    {
      [P.SCREEN_NAME]: orNull(step.screenName),
      [P.STEP_NUMBER]: orNull(step.stepNumber),
      [P.TOTAL_STEPS]: orNull(step.totalSteps),
      [P.CTA_ID]: orNull(step.ctaId),
      [P.CTA_TEXT]: orNull(step.ctaText),
      [P.FORM_STATUS]: orNull(step.formStatus),
    },
  );

export function trackRegistrationFormCompleted(completed: Milestone = {}): void {
  // Null means that no start was recorded, and the time is then reported as null rather than as a
  // number. Otherwise milliseconds are rounded to whole seconds: a start at 1000 and an end at
  // 96400 give 95.
  const startedAt = registrationStartedAt$.peek();
  report(
    Events.REGISTRATION_FORM_COMPLETED,
    entry(),
    state(completed),
    promo(completed),
    registrationAttribution(),
    schemaAttribution({ referAFriend: true }),
    { [P.TIME_TO_COMPLETE_S]: startedAt === null ? null : Math.round((platformNow() - startedAt) / 1000) },
    version(),
    component(completed.component),
  );
}

/**
 * Makes a reporter for one event name, for the milestones that share the same payload. The
 * milestone is optional, so the reporter can be called with no argument.
 */
const trackMilestone =
  (event: string) =>
  (milestone: Milestone = {}): void =>
    report(
      event,
      state(milestone),
      promo(milestone),
      registrationAttribution(),
      version(),
      component(milestone.component),
    );

export const trackSignUpAttempt = trackMilestone(Events.SIGN_UP_ATTEMPT);
export const trackSignUpPromoClaimed = trackMilestone(Events.SIGN_UP_PROMO_CLAIMED);
/**
 * The narrower type only stops callers from passing a promo. The function behind it is the same,
 * and its `promo` part then works on undefined.
 */
export const trackRegistrationTosViewed: (viewed?: Omit<Milestone, 'registrationPromo'>) => void = trackMilestone(
  Events.REGISTRATION_TOS_VIEWED,
);
export const trackSignUpRewards: (joined?: Omit<Milestone, 'registrationPromo'>) => void = trackMilestone(
  Events.SIGN_UP_REWARDS,
);
export const trackRegEmailValidated: (validated?: Omit<Milestone, 'registrationPromo'>) => void = trackMilestone(
  Events.REG_EMAIL_VALIDATED,
);

export const trackRegistrationDuplicateAccount = (
  duplicate: Omit<Milestone, 'registrationPromo'> & {
    /**
     * Tells which detail turned out to be taken, under the same ENTRY_POINT key that other events
     * fill from `getEntryPoint`.
     */
    entryPoint: 'email' | 'phone';
    errorCode?: string;
    errorMessage?: string;
  },
): void =>
  report(
    Events.REGISTRATION_DUPLICATE_ACCOUNT,
    {
      [P.ENTRY_POINT]: duplicate.entryPoint,
      [P.ERROR_CODE]: duplicate.errorCode ?? 'none',
      [P.ERROR_MESSAGE]: duplicate.errorMessage ?? 'none',
    },
    state(duplicate),
    registrationAttribution(),
    version(),
    component(duplicate.component),
  );

/**
 * REWARD_DISPLAY_SHOWN is true on every call, so the call itself states that the reward was
 * displayed.
 */
export const trackRegistrationRewardGranted = (granted: Milestone & { userId?: Text } = {}): void =>
  report(
    Events.REGISTRATION_REWARD_GRANTED,
    state(granted),
    promo(granted),
    registrationAttribution(),
    { [P.USER_ID]: orNull(granted.userId), [P.REWARD_DISPLAY_SHOWN]: true },
    version(),
    component(granted.component),
  );

// Leaving

interface ExitContext extends Omit<Milestone, 'component'> {
  screenName: string;
  stepNumber: number;
  /**
   * Sent only from what the caller passes: `exitContext` does not fall back to `getEntryPoint`.
   */
  entryPoint?: Text;
  arCode?: Text;
}

/**
 * Shared by the events for showing the exit and for leaving, so that both describe the place in
 * the same terms.
 */
const exitContext = (exit: ExitContext): Parameters => ({
  [P.SCREEN_NAME]: exit.screenName,
  [P.STEP_NUMBER]: exit.stepNumber,
  ...ifSet({ [P.ENTRY_POINT]: exit.entryPoint }),
  ...state(exit),
  ...promo(exit),
  ...ifSet({ [P.AR_CODE]: exit.arCode }),
});

export const trackRegistrationExitShown = (exit: ExitContext): void =>
  report(Events.REGISTRATION_EXIT_SHOWN, exitContext(exit), { [P.REGISTRATION_PRODUCT]: getProductCode() });

export const trackRegistrationCancel = (cancel: { currentStep: string; registrationPromo?: Text }): void =>
  report(Events.REG_CANCEL, { [P.CURRENT_STEP]: cancel.currentStep }, promo(cancel), ownComponent());

/**
 * Reports the exit in detail and then sends the plain cancel event as well. A caller that also
 * calls `trackRegistrationCancel` would report one exit twice.
 */
export function trackRegistrationFormCanceled(
  exit: ExitContext & {
    exitAction: 'finish_later_tap' | 'login_tap';
    timeInRegSeconds?: number | null;
    stepsCompleted?: number | null;
  },
): void {
  const { exitAction, timeInRegSeconds, stepsCompleted, registrationPromo } = exit;
  // The two counts are tested by type, so 0 seconds or 0 completed steps are still reported, while
  // null and undefined leave the key out.
  report(
    Events.REGISTRATION_FORM_CANCELED,
    { [P.EXIT_ACTION]: exitAction },
    exitContext(exit),
    typeof timeInRegSeconds === 'number' ? { [P.TIME_IN_REG_SECONDS]: timeInRegSeconds } : {},
    typeof stepsCompleted === 'number' ? { [P.STEPS_COMPLETED]: stepsCompleted } : {},
    { [P.REGISTRATION_PRODUCT]: getProductCode() },
  );
  // The step is a fixed location here, not the screen the player left; that screen is found only
  // in the detailed event.
  trackRegistrationCancel({ currentStep: Locations.EXIT_REGISTRATION, registrationPromo });
}

// Failures. Most are reported twice, since older reports know only the second form.

export function trackRegistrationError(failure: {
  errorCategory: 'system_failure' | 'user_validation';
  /** "none" when it was no field. */
  errorField: string;
  errorType: 'system_error' | 'timeout' | 'exclusion_list' | 'mfa' | 'invalid_phone' | 'unmapped_error';
  errorCode: string;
  errorMessage: string;
  /**
   * Passes through `toSnake`, as the current screen's name does, whereas the legacy form sends its
   * location unchanged.
   */
  errorLocation: string;
}): void {
  report(
    Events.REGISTRATION_ERROR,
    {
      [P.ERROR_CATEGORY]: failure.errorCategory,
      [P.ERROR_FIELD]: failure.errorField,
      [P.ERROR_TYPE]: failure.errorType,
      [P.ERROR_CODE]: failure.errorCode,
      [P.ERROR_MESSAGE]: failure.errorMessage,
      [P.ERROR_LOCATION]: toSnake(failure.errorLocation),
    },
    ifSet({ [P.SCREEN_NAME]: toSnake(getCurrentScreen() ?? '') }),
    version(),
    component(),
  );
}

/**
 * Only the location is required. It shares its event name with `trackError`, but adds the version
 * and takes its component from `defaultComponent`.
 */
export const trackRegistrationErrorLegacy = (failure: {
  errorLocation: string;
  errorCode?: string | number;
  errorMessage?: string;
  errorType?: 'backend' | 'system';
  fieldName?: string;
}): void =>
  report(
    Events.ERROR_EVENT,
    { [P.ERROR_LOCATION]: failure.errorLocation },
    ifSet({
      [P.ERROR_CODE]: failure.errorCode,
      [P.ERROR_MESSAGE]: failure.errorMessage,
      [P.ERROR_TYPE]: failure.errorType,
      [P.FIELD_NAME]: failure.fieldName,
    }),
    version(),
    component(),
  );

/**
 * Sends four parameters and no version. Without a component the error is filed under the tethered
 * one, so a caller from elsewhere has to name its own.
 */
export const trackError = (failure: {
  errorMessage: string;
  errorLocation: string;
  errorType?: string;
  component?: string;
}): void =>
  report(Events.ERROR_EVENT, {
    [P.ERROR_MESSAGE]: failure.errorMessage,
    [P.ERROR_LOCATION]: failure.errorLocation,
    [P.ERROR_TYPE]: failure.errorType ?? 'system',
    [P.COMPONENT]: failure.component ?? TETHERED_COMPONENT,
  });
