/*
 * Requests a one-time code for a rewards invitation, checks the code the player enters, and turns
 * the answer into the next route. Both calls read the invite token from the flow's context, run
 * under the same time limit and write their progress to one status store, which the hook exposes
 * to a screen. A correct code either opens the overlay for an existing national id or fills the
 * registration form with what the answer carried. How complete the form then is decides between
 * the two confirmation routes.
 */
import {
  Locations,
  reportRegistrationJourney,
  startRegistrationJourney,
  trackOneTimePasscode,
} from '@varantis/sign-up-journey/analytics';
import {
  type FieldValues,
  flowActions,
  hasMfaCompleted$,
  ID,
  PATHS,
  registrationFlowState,
  registrationFormState,
} from '@varantis/sign-up-journey/flow';
import { withTimeout } from '@varantis/platform';
import { observable, useValue } from '@varantis/state';
import { classifyProfile } from '../fields/profileFields';
import { getOtpErrorMessage } from '../prove/otpMessages';
import { toFormValues } from '../prove/prefill';
import { requestRewardsOtp, validateRewardsOtp } from '../prove/proveApi';
import { refusalOf, reportNoAnswer, reportRefusal } from '../prove/useProveOtp';
import { CHECK_LIMIT_MS } from '../validation/checkUniqueness';
import { runValidators } from '../validation/runValidators';
import { validatorsOf } from '../validation/stepValidators';

interface RewardsStatus {
  status: 'idle' | 'requesting-otp' | 'validating-otp' | 'error';
  error: string | null;
  otpSent: boolean;
}

/**
 * A function and not a constant, so that the store's start and each reset get an object of their
 * own.
 */
const newStatus = (): RewardsStatus => ({ status: 'idle', error: null, otpSent: false });

/** The code that proves an invitation to be the member's own. */
export const rewardsStatus$ = observable<RewardsStatus>(newStatus());
export const resetRewardsStatus = (): void => rewardsStatus$.set(newStatus());

type RewardsOutcome =
  | {
      outcome: 'success';
      route: typeof PATHS.REWARDS_CONFIRM_IDENTITY | typeof PATHS.REWARDS_MANUAL_CONFIRM_IDENTITY;
    }
  | { outcome: 'duplicate' | 'failure' };

const location = Locations.REWARDS_OTP;
const REQUEST = 'prove_request_mfa';
const VALIDATION = 'rewards_otp_validate';

/**
 * Peeked, so reading the token subscribes nobody to it. It is read again after a wait, to see
 * whether the journey is still the same one.
 */
const getToken = () => registrationFlowState.context.rewardsInviteToken.peek();
/**
 * Leaves otpSent as it is: a refused code doesn't undo that one was sent.
 */
const fail = (code?: string | number | null) =>
  rewardsStatus$.assign({ status: 'error', error: getOtpErrorMessage(code) });

/** True when a code is on its way. */
export async function requestVarantisRewardsOtp(): Promise<boolean> {
  const token = getToken();
  // Without an invitation the status stays untouched, so the caller has only the false to go by.
  if (!token) return false;
  const startedAt = startRegistrationJourney();
  rewardsStatus$.assign({ status: 'requesting-otp', error: null });
  trackOneTimePasscode({ status: 'requested', location });
  try {
    // A refusal comes as an ordinary answer and is handled here; whatever is thrown lands in the
    // catch and is reported as no answer.
    const refusal = refusalOf(await withTimeout(requestRewardsOtp({ token }), CHECK_LIMIT_MS));
    if (refusal) {
      fail(refusal.code);
      // With || an empty message is replaced as well. This text goes to the report; the one in the
      // store comes from the code, through fail.
      const message = refusal.message || 'Error requesting varantis rewards otp';
      reportRefusal(REQUEST, startedAt, { ...refusal, message }, { isExpected: true, errorLocation: location });
      return false;
    }
    rewardsStatus$.assign({ status: 'idle', otpSent: true });
    trackOneTimePasscode({ status: 'received', location });
    reportRegistrationJourney(REQUEST, 'Success', startedAt);
    return true;
  } catch (error) {
    fail();
    reportNoAnswer(REQUEST, startedAt, error, location);
    return false;
  }
}

/** Takes over what the programme knows of its member. What it lacks is marked, for the step that asks for it. */
async function fillForm(found: FieldValues): Promise<RewardsOutcome> {
  // Merges into the form, so fields that found lacks keep what they held. The classification below
  // therefore judges the merged values and not found alone.
  registrationFormState.values.assign(found);
  const values = { ...registrationFormState.values.peek() };
  if (classifyProfile(values).completeness === 'complete') {
    return { outcome: 'success', route: PATHS.REWARDS_CONFIRM_IDENTITY };
  }
  // Uses the manual step's own validators, and stores their errors before the route is returned,
  // so the gaps are already marked when that step opens.
  const { errors } = await runValidators(validatorsOf(PATHS.REWARDS_MANUAL_CONFIRM_IDENTITY), values);
  registrationFormState.errors.set(errors);
  return { outcome: 'success', route: PATHS.REWARDS_MANUAL_CONFIRM_IDENTITY };
}

export async function validateVarantisRewardsOtp(otp: string): Promise<RewardsOutcome> {
  const token = getToken();
  if (!token) return { outcome: 'failure' };
  const startedAt = startRegistrationJourney();
  rewardsStatus$.assign({ status: 'validating-otp', error: null });
  try {
    const answer = await withTimeout(validateRewardsOtp({ token, otp }), CHECK_LIMIT_MS);
    // The journey may have ended meanwhile: nobody else's form is filled in.
    if (getToken() !== token) return { outcome: 'failure' };
    const refusal = refusalOf(answer);
    if (refusal) {
      fail(refusal.code);
      reportRefusal(VALIDATION, startedAt, refusal, { isExpected: true, errorLocation: location });
      return { outcome: 'failure' };
    }
    rewardsStatus$.status.set('idle');
    reportRegistrationJourney(VALIDATION, 'Success', startedAt);
    // Set before the check for a duplicate, so a member who already has an account counts as
    // proven too.
    hasMfaCompleted$.set(true);
    const { profile, isDuplicate, email, phone } = answer;
    if (isDuplicate) {
      flowActions.showExistingNationalId({ maskedEmail: email, maskedPhone: phone ?? undefined });
      return { outcome: 'duplicate' };
    }
    // A missing or empty value adds no key and so can't overwrite a field of the form. With an
    // email but no phone, contact has the single key ID.EMAIL.
    const contact = { ...(email && { [ID.EMAIL]: email }), ...(phone && { [ID.MOBILE]: phone }) };
    // The profile is spread last and wins over contact where both have a field. The await keeps a
    // rejection of fillForm inside this try; a bare return would let it pass the catch.
    return await fillForm({ ...contact, ...(profile && toFormValues(profile)) });
  } catch (error) {
    fail();
    reportNoAnswer(VALIDATION, startedAt, error, location);
    return { outcome: 'failure' };
  }
}

export function useVarantisRewardsOtp() {
  const state = useValue(() => rewardsStatus$.get());
  return {
    ...state,
    isLoading: state.status === 'requesting-otp' || state.status === 'validating-otp',
    requestVarantisRewardsOtp,
    validateVarantisRewardsOtp,
    reset: resetRewardsStatus,
  };
}
