/**
 * The header's texts for logging in and joining, in three sets that differ in wording.
 */
export interface AuthLabels {
  loginLabel: string;
  joinLabel: string;
}

export const VRN_AUTH_LABELS: AuthLabels = { loginLabel: 'Log In', joinLabel: 'Join' };
export const BQ_AUTH_LABELS: AuthLabels = { loginLabel: 'Sign In', joinLabel: 'Join' };
export const VOG_AUTH_LABELS: AuthLabels = { loginLabel: 'Log In', joinLabel: 'Sign Up' };
