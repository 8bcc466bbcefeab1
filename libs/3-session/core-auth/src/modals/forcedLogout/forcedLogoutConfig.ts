/*
 * Holds the texts and choices of the forced logout notice, one entry per logout reason. The rules
 * module picks an entry by reason and decides from its hotline map whether the helpline shows; the
 * notice reads the rest.
 */
import type { PamLogoutReason } from '../../state/types';

/**
 * Rendered as before, the link "contact support", then after. The spaces around the link must be
 * part of these two strings.
 */
export interface SupportLinked {
  before: string;
  after: string;
  chatSource: string;
}

/**
 * In hotline, a jurisdiction's own key wins over "default", and a missing key means no. With { nj:
 * true }, "nj" shows the helpline and any other code does not; with { default: true } it shows for
 * all of them.
 */
export interface ForcedLogoutEntry {
  title: string;
  /**
   * Not shown when supportLinked is set.
   */
  body?: string;
  /** Where the helpline sentence follows the body: by jurisdiction, or "default". */
  hotline?: Readonly<Record<string, boolean>>;
  primaryLabel: string;
  /**
   * True leads to the login page, false closes the notice and leads to the lobby.
   */
  primaryNavigatesToLogin: boolean;
  /**
   * When set, a second button appears, which closes without going to login.
   */
  secondaryLabel?: string;
  /** The body with a link to support inside it. */
  supportLinked?: SupportLinked;
  showMaHouseRules?: boolean;
}

const SESSION_ENDED: ForcedLogoutEntry = {
  title: 'Session ended',
  body: 'Your session has ended. Please log in again.',
  primaryLabel: 'Log back in',
  primaryNavigatesToLogin: true,
};

const after = ' for more information.';

/** The time limit has no entry: responsible gaming tells about it. */
export const FORCED_LOGOUT_CONFIG: Readonly<Partial<Record<PamLogoutReason, ForcedLogoutEntry>>> & {
  /**
   * Required while the other reasons are optional, because the lookup falls back to it without a
   * further check.
   */
  readonly unknown: ForcedLogoutEntry;
} = {
  'terminated-concurrent-session': {
    title: 'You were logged out',
    body: 'It seems that you are already logged into this account on another device. Log back in here to continue on this device.',
    hotline: { nj: true },
    primaryLabel: 'Log back in',
    primaryNavigatesToLogin: true,
    secondaryLabel: 'Close',
  },
  'self-excluded': {
    title: 'Self Excluded',
    supportLinked: {
      before: 'Your account has been self-excluded. Please ',
      after,
      chatSource: 'forced-logout-self-excluded',
    },
    primaryLabel: 'Ok',
    primaryNavigatesToLogin: false,
  },
  suspended: {
    title: 'Account Suspended',
    supportLinked: {
      before: 'Your account has been suspended. Please ',
      after,
      chatSource: 'forced-logout-suspended',
    },
    showMaHouseRules: true,
    primaryLabel: 'Ok',
    primaryNavigatesToLogin: false,
  },
  prohibited: {
    title: 'Account not permitted',
    body: 'You are not permitted to register or access the platform. Please contact support for more information.',
    primaryLabel: 'Ok',
    primaryNavigatesToLogin: false,
  },
  inactivity: {
    title: 'Session expired',
    body: 'You have been logged out due to inactivity. Log back in to continue.',
    hotline: { default: true },
    primaryLabel: 'Log back in',
    primaryNavigatesToLogin: true,
    secondaryLabel: 'Close',
  },
  'null-payload': SESSION_ENDED,
  unknown: SESSION_ENDED,
};
