/*
 * Reports the steps and outcomes of a login to two places: analytics events, and monitoring for
 * errors and successes. Small senders at the top fix the event names and shared fields, and the
 * exported functions choose the fields for each case. Failures usually go to both places, with
 * more detail in monitoring. Nothing here waits for an analytics event to be sent, and no state is
 * kept between calls.
 */
import { logEvent } from '@varantis/core-analytics';
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { platformNow } from '@varantis/platform';

const JOURNEY = 'login';
const FORM_VERSION = '1.0';
/** The events named "login" and "form_open" count another version than the form's steps. */
const LOGIN_VERSION = 'v2';

export const LoginScreens = { CREDENTIALS: 'credentials', MFA: 'mfa' } as const;
export type LoginScreenName = (typeof LoginScreens)[keyof typeof LoginScreens];
export type LoginMethod = 'manual' | 'biometric';

type Fields = Record<string, unknown>;

/** An empty value is left out, never sent as such. */
const given = (fields: Fields): Fields =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined && value !== null && value !== ''),
  );

/**
 * Its result goes back to the callers, which discard it with void: a login never waits for its
 * report.
 */
const send = (name: string, parameters: Fields) => logEvent({ name, parameters });
const sendLogin = (parameters: Fields) => send('login', parameters);
/**
 * The order of the spread matters: given fields can replace the three defaults before it, but not
 * the version after it.
 */
const sendFailure = (status: string, fields: Fields) =>
  sendLogin({
    login_status: status,
    form_status: 'failed',
    current_step: 'login',
    ...fields,
    form_version: LOGIN_VERSION,
  });

/**
 * The screen is 'credentials' unless the caller names another, as the passcode and the refused
 * login do.
 */
const reportError = (message: string, metric: string, context: Fields, screen: string = LoginScreens.CREDENTIALS) =>
  monitoring.captureError(new Error(message), {
    domain: DOMAIN.AUTH,
    metric,
    screen,
    context: createEventContext(context),
  });

const reportSuccess = (metric: string, context: Fields) =>
  monitoring.captureUserEvent({
    domain: DOMAIN.AUTH,
    metric,
    result: 'Success',
    screen: LoginScreens.CREDENTIALS,
    context: createEventContext(context),
  });

export const trackFormFlow = (screenName: string): void =>
  void send('form_flow', { screen_name: screenName, form_version: FORM_VERSION, journey: JOURNEY });

export const trackCtaClick = (ctaText: string, screenName: string): void =>
  void send('cta_click', { cta_text: ctaText, screen_name: screenName, journey: JOURNEY });

interface FormNext {
  screenName: string;
  ctaText: string;
  formStatus: 'passed' | 'failed';
}

/**
 * The journey's name goes out as the component here, while form_flow and cta_click send it as the
 * journey.
 */
export const trackFormNext = ({ screenName, ctaText, formStatus }: FormNext): void =>
  void send('form_next', {
    screen_name: screenName,
    cta_text: ctaText,
    form_status: formStatus,
    component: JOURNEY,
    form_version: FORM_VERSION,
  });

/**
 * An attempt is told to monitoring only; analytics gets no event until there is an outcome.
 */
export const trackLoginAttempted = (loginMethod: LoginMethod): void =>
  reportSuccess('login.attempted', { login_method: loginMethod });

interface LoginSuccess {
  playerId: string;
  pamSessionId?: string | null;
  lastLogin?: string | null;
  loginMethod: LoginMethod;
}

/**
 * The session id goes into the analytics event but not to monitoring. The player's id is named PID
 * in the one and playerId in the other.
 */
export function trackLoginSuccess({ playerId, pamSessionId, lastLogin, loginMethod }: LoginSuccess): void {
  void sendLogin({
    login_status: 'success',
    form_status: 'passed',
    current_step: 'login',
    login_time: new Date(platformNow()).toISOString(),
    login_method: loginMethod,
    PID: playerId,
    form_version: LOGIN_VERSION,
    ...given({ pam_session_id: pamSessionId, last_login: lastLogin }),
  });
  reportSuccess('login.completed', {
    login_status: 'success',
    playerId,
    login_method: loginMethod,
    ...given({ last_login: lastLogin }),
  });
}

interface OneTimePasscode {
  otpStatus: string;
  screenName: string;
  errorMessage?: string | null;
  httpStatus?: number | string | null;
}

export function trackOneTimePasscode({ otpStatus, screenName, errorMessage, httpStatus }: OneTimePasscode): void {
  void send('one_time_passcode', { otp_status: otpStatus, screen_name: screenName, journey: JOURNEY });
  // Every status is sent as an event, without error text or HTTP status; those go to monitoring,
  // and only for a failure.
  if (otpStatus !== 'failed') return;
  // Only undefined, null and an empty string are dropped, so a status of 0 would stay.
  const context = { otp_status: otpStatus, ...given({ httpStatus, error_message: errorMessage }) };
  // An empty text falls back too, as it would make an error without a message.
  reportError(errorMessage || 'OTP validation failed', 'login.otp_failure', context, screenName);
}

interface LoginFailure {
  errorLocation: string;
  errorMessage: string;
  errorType: string;
  errorCode?: string | null;
  httpStatus?: number | string | null;
  backendError?: string | null;
}

/**
 * The analytics event carries the text given by the caller, while monitoring also learns the
 * backend's own text.
 */
export function trackErrorEvent(failure: LoginFailure): void {
  const { errorLocation, errorMessage, errorType, errorCode, httpStatus, backendError } = failure;
  // Only a finite number counts as a status: 401 gives 'HTTP 401', but the string '401' and NaN
  // give no label and no field.
  const hasStatus = typeof httpStatus === 'number' && Number.isFinite(httpStatus);
  const label = hasStatus ? `HTTP ${httpStatus}` : '';
  const status = hasStatus ? { http_status: String(httpStatus) } : {};
  void sendFailure('login failed', {
    error_type: errorType,
    error_message: errorMessage,
    login_error: errorMessage,
    ...given({ error_code: errorCode }),
    ...status,
  });
  // Empty parts vanish together with their separator. 401, 'CREDENTIALS_INVALID' and 'Invalid'
  // give 'HTTP 401 · CREDENTIALS_INVALID · Invalid'; without status and code only 'Invalid' is
  // left.
  const message = [label, errorCode, backendError || errorMessage].filter(Boolean).join(' · ');
  // The status is kept twice when there is one: as a number under httpStatus and as text under
  // http_status.
  const context = {
    error_type: errorType,
    error_message: errorMessage,
    ...given({ error_code: errorCode }),
    ...(hasStatus ? { httpStatus, ...status } : {}),
    ...given({ backend_error: backendError }),
  };
  reportError(message, 'login.failure', context, errorLocation);
}

/**
 * The order is part of the contract: "login" goes out before "form_open".
 */
export function trackLoginFormOpened(): void {
  void sendLogin({ login_status: 'form opened' });
  void send('form_open', { component: JOURNEY, form_version: LOGIN_VERSION });
}

export const trackLoginCancel = (): void => void sendLogin({ login_status: 'canceled' });

export function trackLoginPasswordExpired(): void {
  const code = { error_code: 'PASSWORD_EXPIRED' };
  void sendFailure('password expired', code);
  reportError('Password expired', 'login.password_expired', code);
}

export function trackLoginAccountBlocked({
  errorCode,
  errorMessage,
}: {
  errorCode: string;
  errorMessage: string;
}): void {
  // The same fields serve both reports, and the text is also the error's message in monitoring.
  const fields = { error_code: errorCode, error_message: errorMessage };
  void sendFailure('account blocked', fields);
  reportError(errorMessage, 'login.account_blocked', fields);
}

export const trackForgotPasswordRequest = (): void => void sendLogin({ login_status: 'forgotten password' });
export const trackForgotEmailRequest = (): void => void sendLogin({ login_status: 'forgotten email' });

/**
 * The text is called login_error in the event but error_message in monitoring. It uses the plain
 * sender, so the event has no form status or version.
 */
function trackRecoveryError(status: string, metric: string, text: string): void {
  void sendLogin({ login_status: status, login_error: text });
  reportError(text, metric, { login_status: status, error_message: text });
}

export const trackForgotPasswordError = (text: string): void =>
  trackRecoveryError('forgotten password error', 'login.forgot_password_error', text);
export const trackForgotEmailError = (text: string): void =>
  trackRecoveryError('forgotten email error', 'login.forgot_email_error', text);

export function trackLoginBlockedNoJurisdiction(): void {
  // These two fields are shared; the text is added to the event alone, since monitoring has its
  // own wording as the error's message.
  const fields = { error_type: 'validation', error_code: 'NO_JURISDICTION' };
  void sendFailure('blocked', { ...fields, error_message: 'No jurisdiction selected' });
  reportError('Login blocked: no jurisdiction selected', 'login.blocked_no_jurisdiction', fields);
}
