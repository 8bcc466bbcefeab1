/*
 * Sends the analytics events for forms, one-time codes and changes to a player's details. Form
 * events are built by step, which fixes the event name and puts the journey beside the given
 * fields. Profile events carry the shared ChangedField plus what is particular to the outcome, and
 * verification events put the channel into their name. Nothing is stored between calls.
 */
import { logEvent } from '@varantis/core-analytics';
import { trackFormFlow } from './accountAnalytics';

type Values = Record<string, string | number | boolean | null | undefined>;

/** Leaves out what is not known. */
const known = (values: Values) => Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));

/**
 * Builds a sender for one event name. Fields that are undefined are left out, while null, false, 0
 * and empty text are sent. The types written on the senders below narrow the loose Values to the
 * fields of each event.
 */
const step = (name: string) => (journey: string, fields: Values) =>
  logEvent({ name, parameters: { journey, ...known(fields) } });

export { trackFormFlow };
export const trackCtaClick: (journey: string, fields: { cta_text: string; screen_name: string }) => void =
  step('cta_click');
export const trackFormNext: (
  journey: string,
  fields: { location: string; cta_text: string; form_status: 'passed' | 'failed' },
) => void = step('form_next');
export const trackFlowErrorEvent: (
  journey: string,
  fields: {
    error_location: string;
    error_message: string;
    error_type: 'validation' | 'server' | 'network';
    /**
     * May be absent or undefined, and is then missing from the event instead of being sent as
     * null.
     */
    error_code?: string;
  },
) => void = step('error_event');
export const trackFormStepField: (
  journey: string,
  fields: {
    screen_name: string;
    step_field_name: string;
    step_field_status: 'empty' | 'invalid' | 'valid';
    step_field_message?: string;
  },
) => void = step('form_step_field');
export const trackOneTimePasscode: (journey: string, fields: { otp_status: string; screen_name: string }) => void =
  step('one_time_passcode');

/** Which of the player's details changes, and on which screen. */
export interface ChangedField {
  field_type: 'email' | 'phone' | 'address' | 'password';
  screen_name: string;
}

export const trackAccountProfileChangeStarted = (change: ChangedField) =>
  logEvent({ name: 'account_profile_change_started', parameters: { ...change } });

export const trackAccountProfileChangeCanceled = (change: ChangedField) =>
  logEvent({ name: 'account_profile_change_canceled', parameters: { ...change } });

/**
 * Unlike the form events, a missing code or message is sent as null, so both parameters are
 * present in every failure. The cast on the code only satisfies the compiler and converts nothing.
 */
export const trackAccountProfileChangeFailed = (
  change: ChangedField,
  failure: { failure_reason: string; error_code?: unknown; error_message?: string | null },
) =>
  logEvent({
    name: 'account_profile_change_failed',
    parameters: {
      ...change,
      failure_reason: failure.failure_reason,
      error_code: (failure.error_code ?? null) as string | number | null,
      error_message: failure.error_message ?? null,
    },
  });

export const trackAccountProfileChangeCompleted = (
  change: ChangedField,
  result: { verification_method: string; time_to_complete_s: number; address_state_changed?: boolean },
) => logEvent({ name: 'account_profile_change_completed', parameters: { ...change, ...known(result) } });

const CODE_SCREEN = 'account_verify_device';

export const trackVerificationCodeSent = (fields: {
  channel: 'phone' | 'email';
  entry_point: string;
  resend_count: number;
  /**
   * Passed on as given, so the caller must mask the number first. It is required for the email
   * channel too.
   */
  phone_number_masked: string;
}) => {
  // The channel goes into the event name and not into the parameters: "phone" gives
  // verification_phone_code_sent.
  const { channel, ...parameters } = fields;
  logEvent({ name: `verification_${channel}_code_sent`, parameters: { ...parameters, screen_name: CODE_SCREEN } });
};

export const trackVerificationCompleted = (fields: {
  channel: 'phone' | 'email';
  entry_point: string;
  /**
   * A false value is still sent under the "completed" name, so this field alone tells success from
   * failure.
   */
  verification_success: boolean;
  resend_count: number;
}) => {
  const { channel, ...parameters } = fields;
  logEvent({ name: `verification_${channel}_completed`, parameters: { ...parameters, screen_name: CODE_SCREEN } });
};
