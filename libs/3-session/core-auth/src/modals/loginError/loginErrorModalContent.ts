/**
 * Holds the texts of the login error modal by error code, and with them the list of codes that the
 * modal can show: a code without an entry here gives no modal. The modal renders details and
 * details2 as two paragraphs, and turns the words "contact support" in either into a chat link.
 * primaryButton chooses between closing and going on to the password reset. The restriction set at
 * the end adds the house rules paragraph to some codes.
 */
interface LoginErrorModalContent {
  header: string;
  details: string;
  details2: string;
  primaryButton: 'gotIt' | 'resetPassword';
}

const CHECK_EMAIL = 'Please check your email for more information or contact support.';
const STILL_BROWSE =
  'You can continue to browse the app but you cannot log in, deposit, wager, or make changes to your account at this time.';

/** Every code whose place is the modal has its content here. */
export const LOGIN_ERROR_MODAL_CONTENT = {
  DAILY_PLAY_TIME_EXCEEDED: {
    header: 'Exceeded your daily time limit',
    details: 'You have exceeded the daily play time limit as per responsible gaming limits.',
    details2: 'Please try again tomorrow.',
    primaryButton: 'gotIt',
  },
  ACCOUNT_SUSPENDED_FAILED_LOGINS: {
    header: 'Your Account is Locked',
    details: 'Please reset your password to unlock your account.',
    details2: STILL_BROWSE,
    primaryButton: 'resetPassword',
  },
  ACCOUNT_SUSPENDED: {
    header: 'Your Account is Suspended',
    details: CHECK_EMAIL,
    details2: STILL_BROWSE,
    primaryButton: 'gotIt',
  },
  ACCOUNT_DORMANT: {
    header: 'Your Account is Dormant',
    details: CHECK_EMAIL,
    details2: STILL_BROWSE,
    primaryButton: 'gotIt',
  },
  SELF_EXCLUDED: {
    header: 'Your Account is Restricted',
    details: 'You are currently self excluded and restricted from placing wagers.',
    details2: 'Please contact support for more information.',
    primaryButton: 'gotIt',
  },
} as const satisfies Record<string, LoginErrorModalContent>;

/**
 * Follows the keys of the table, so a new entry is a valid code at once; the restriction set has
 * to be extended by hand.
 */
export type LoginErrorModalCode = keyof typeof LOGIN_ERROR_MODAL_CONTENT;

/** What the player can't lift alone. In Massachusetts such a notice says how to dispute it. */
export const ACCOUNT_RESTRICTION_CODES: ReadonlySet<string> = new Set<LoginErrorModalCode>([
  'ACCOUNT_SUSPENDED',
  'SELF_EXCLUDED',
  'ACCOUNT_DORMANT',
  'DAILY_PLAY_TIME_EXCEEDED',
]);
