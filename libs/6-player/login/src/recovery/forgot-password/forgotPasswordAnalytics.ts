/*
 * Shapes the analytics events of the password recovery flow and hands each to `logEvent`. Each
 * event carries the journey value, under `journey` or, for the passcode event, under `component`.
 * Helpers that take a screen accept only values of `ForgotPasswordScreens`, so a mistyped name
 * doesn't compile. Optional texts pass through `filled`, so an absent one leaves no key behind.
 */
import { logEvent } from '@varantis/core-analytics';

export const ForgotPasswordScreens = {
  REQUEST_SECURITY_CODE: 'request_security_code',
  VERIFY_MFA: 'verify_mfa',
  NEW_PASSWORD: 'new_password',
  SUCCESS: 'success',
} as const;
/**
 * The union of the four strings above, derived from the object, so a screen added there is
 * accepted here at once.
 */
type ForgotPasswordScreen = (typeof ForgotPasswordScreens)[keyof typeof ForgotPasswordScreens];

const journey = 'forgot_password';
const form_version = '1.0';

/** Empty optional parameters are left out. */
const filled = (parameters: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(parameters).filter(([, value]) => value));

export const trackFormFlow = (screen: ForgotPasswordScreen) =>
  logEvent({ name: 'form_flow', parameters: { screen_name: screen, form_version, journey } });

export const trackOneTimePasscode = (status: string) =>
  logEvent({
    name: 'one_time_passcode',
    parameters: { component: journey, location: ForgotPasswordScreens.VERIFY_MFA, otp_status: status },
  });

export const trackCtaClick = (ctaText: string, screen: ForgotPasswordScreen) =>
  logEvent({ name: 'cta_click', parameters: { cta_text: ctaText, screen_name: screen, journey } });

export const trackFormNext = (location: ForgotPasswordScreen, ctaText: string, status: 'passed' | 'failed') =>
  logEvent({
    name: 'form_next',
    parameters: { location, cta_text: ctaText, form_status: status, form_version, journey },
  });

/**
 * The error fields are spread in only when they hold text: `trackPasswordChanged('success')` sends
 * just `password_status` and `journey`.
 */
export const trackPasswordChanged = (status: 'success' | 'error', errorCode?: string, errorMessage?: string) =>
  logEvent({
    name: 'password_changed',
    parameters: {
      password_status: status,
      ...filled({ error_code: errorCode, error_message: errorMessage }),
      journey,
    },
  });

/**
 * An empty `fieldMessage` counts as none, so callers may pass on a rule check's empty string as it
 * is.
 */
export const trackFormStepField = (
  screen: ForgotPasswordScreen,
  fieldName: string,
  fieldStatus: 'empty' | 'valid' | 'invalid',
  fieldMessage?: string,
) =>
  logEvent({
    name: 'form_step_field',
    parameters: {
      screen_name: screen,
      step_field_name: fieldName,
      step_field_status: fieldStatus,
      ...filled({ step_field_message: fieldMessage }),
      form_version,
      journey,
    },
  });

/**
 * Only the code is optional. The message is sent even when empty, and the form version goes out
 * under `registration_version` here.
 */
export const trackErrorEvent = (
  errorCode: string | undefined,
  location: ForgotPasswordScreen,
  message: string,
  type: 'validation' | 'server',
) =>
  logEvent({
    name: 'error_event',
    parameters: {
      ...filled({ error_code: errorCode }),
      error_location: location,
      error_message: message,
      error_type: type,
      registration_version: form_version,
      journey,
    },
  });
