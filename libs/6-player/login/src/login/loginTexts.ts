/** The labels of the login's buttons; analytics sends the same texts. */
export const LOGIN_CTA = 'Log In';
export const MFA_CTA = 'Verify';
export const CHANGE_CHANNEL_CTA = { sms: 'Send code by text instead', email: 'Send code by email instead' } as const;
/** Of a login that failed after its screen had closed. */
export const LATE_FAILURE_CODE = 'LOGIN_FAILED';
