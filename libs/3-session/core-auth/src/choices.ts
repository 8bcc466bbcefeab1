/**
 * What login, recovery, the code screens and the modals agree on, in one place: which failure has
 * which code and where it shows, the texts of the code screens, the pace of the keepalive and the
 * names of what is stored. Stored names must never change: an update would log every player out.
 */

/** How the platform names a refused login: as a key of the answer, or inside one of its texts. */
export const LOGIN_ERROR_BODY_KEYS = {
  REQUIRES_MFA: 'ActionRequiresMfa',
  TOO_MANY_FAILED_LOGINS: 'TooManyFailedLoginAttempts',
  ACCOUNT_LOCKED_POST_MERGE: 'AccountLockedPostMerge',
  PASSWORD_EXPIRED: 'PasswordExpired',
  InvalidCredentials: 'IncorrectUsernameOrPassword',
  ACCOUNT_SUSPENDED: 'AccountSuspended',
  ACCOUNT_DORMANT: 'AccountDormant',
  SELF_EXCLUDED: 'SelfExcluded',
  PLAYER_LOGIN_FORBIDDEN: 'PlayerLoginForbidden',
} as const;

type LoginErrorBodyKey = (typeof LOGIN_ERROR_BODY_KEYS)[keyof typeof LOGIN_ERROR_BODY_KEYS];

/**
 * The one place where a failed login shows, so that no error shows twice: "step" opens the next
 * step of the login (code, new password), "modal" the app-wide login-error modal, "banner" the
 * banner of the login form.
 */
export type LoginErrorPlace = 'step' | 'modal' | 'banner';

interface LoginErrorRule {
  code: string;
  place: LoginErrorPlace;
  displayMessage: string;
  displaySubtext?: string;
}

const key = LOGIN_ERROR_BODY_KEYS;

/** Tried in this order: an answer that names two causes is told by the first. */
export const LOGIN_ERROR_RULES: readonly (LoginErrorRule & { bodyKey: LoginErrorBodyKey })[] = [
  {
    bodyKey: key.REQUIRES_MFA,
    code: 'REQUIRES_MFA',
    place: 'step',
    displayMessage: 'Additional verification required',
    displaySubtext: 'Please complete the verification step to sign in.',
  },
  {
    bodyKey: key.ACCOUNT_LOCKED_POST_MERGE,
    code: 'ACCOUNT_LOCKED_POST_MERGE',
    place: 'step',
    displayMessage: 'Please reset your password',
    displaySubtext: 'Your accounts were merged. Choose a new password to sign in.',
  },
  {
    bodyKey: key.TOO_MANY_FAILED_LOGINS,
    code: 'ACCOUNT_SUSPENDED_FAILED_LOGINS',
    place: 'modal',
    displayMessage: 'Your account is locked',
    displaySubtext: 'Please reset your password to unlock your account.',
  },
  {
    bodyKey: key.PASSWORD_EXPIRED,
    code: 'PASSWORD_EXPIRED',
    place: 'banner',
    displayMessage: 'Your password has expired',
    displaySubtext: 'Please reset your password to sign in.',
  },
  {
    bodyKey: key.SELF_EXCLUDED,
    code: 'SELF_EXCLUDED',
    place: 'modal',
    displayMessage: 'Your account is restricted',
    displaySubtext: 'Please contact support for more information.',
  },
  {
    bodyKey: key.ACCOUNT_SUSPENDED,
    code: 'ACCOUNT_SUSPENDED',
    place: 'modal',
    displayMessage: 'Your account is suspended',
    displaySubtext: 'Please check your email for more information or contact support.',
  },
  {
    bodyKey: key.ACCOUNT_DORMANT,
    code: 'ACCOUNT_DORMANT',
    place: 'modal',
    displayMessage: 'Your account is dormant',
    displaySubtext: 'Please check your email for more information or contact support.',
  },
  {
    // The platform forbids a login by name only when the day's play time is used up.
    bodyKey: key.PLAYER_LOGIN_FORBIDDEN,
    code: 'DAILY_PLAY_TIME_EXCEEDED',
    place: 'modal',
    displayMessage: 'Exceeded your daily time limit',
    displaySubtext: 'Please try again tomorrow.',
  },
  {
    bodyKey: key.InvalidCredentials,
    code: 'CREDENTIALS_INVALID',
    place: 'banner',
    displayMessage: 'Invalid username or password',
    displaySubtext: 'Please check your credentials and try again.',
  },
];

/** For answers that name no cause. */
export const LOGIN_ERROR_BY_STATUS: readonly (LoginErrorRule & { from: number; to: number })[] = [
  {
    from: 401,
    to: 401,
    code: 'CREDENTIALS_INVALID',
    place: 'banner',
    displayMessage: 'Invalid username or password',
    displaySubtext: 'Please check your credentials and try again.',
  },
  {
    from: 429,
    to: 429,
    code: 'RATE_LIMITED',
    place: 'banner',
    displayMessage: 'Too many attempts',
    displaySubtext: 'Please wait a few minutes and try again.',
  },
  {
    from: 500,
    to: 599,
    code: 'UNAVAILABLE',
    place: 'banner',
    displayMessage: 'Login is temporarily unavailable',
    displaySubtext: 'Please try again in a few minutes.',
  },
];

export const LOGIN_FAILED: LoginErrorRule = {
  code: 'UNKNOWN',
  place: 'banner',
  displayMessage: 'Login failed',
  displaySubtext: 'Please try again.',
};

/** Each step of the status check: a silent platform must not keep the app on its first screen. */
export const STATUS_CHECK_TIMEOUT_MS = 15_000;

export const MFA_ERRORS = {
  generic: 'An error occurred. Please try again later.',
  playerNotFound: 'We could not find an account for these details.',
  multipleAccounts: 'More than one account matches these details. Please contact support.',
  expired: 'This code has expired. Resend a new one and try again.',
  incorrect: 'Incorrect authentication code. Please try again.',
  tooManyIncorrect: 'Too many incorrect attempts. Select resend code and try again.',
} as const;

/** A refused code request (429) that names no end is taken to last this long. */
export const MFA_DEFAULT_LOCKOUT_MS = 60_000;

export const KEEPALIVE = {
  /** Activity becomes at most one request in this time; without activity there is none. */
  PING_INTERVAL_MS: 60_000,
  /** As the platform counts it, which ends the session: a change here only moves the warning. */
  SESSION_DURATION_MS: 1_800_000,
  WARNING_LEAD_MS: 60_000,
} as const;

/** The prefix under which the session's entries lie. */
export const PAM_STORAGE_PREFIX = 'pam_';
export const SESSION_TOKEN_KEY = 'pam_session_token';
export const PLAYER_CONTEXT_KEY = 'player_context';
export const SESSION_STARTS_AT_KEY = 'session_starts_at';
export const LAST_LOGIN_DATETIME_KEY = 'last_login_datetime';
export const ACCOUNT_CLOSED_KEY = 'account_closed';
export const DEVICE_ID_KEY = 'device_id';
export const DEVICE_FOOTPRINT_KEY = 'device_footprint';

/** Flags of the time-limit logout, in the app's default storage. */
export const PENDING_TIME_LIMIT_LOGOUT_KEY = 'pendingTimeLimitLogout';
export const SHOW_GAMING_LIMITS_KEY = 'showGamingLimitsModalOnLoad';

/** The push message that tells why a session ended may come a moment after the first refusal of its token. */
export const SESSION_END_REASON_WAIT_MS = 2000;
