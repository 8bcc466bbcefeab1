import type { LoginCredentials } from '@varantis/core-auth';

export const isLoginJurisdictionRequired = (offered: number, selected: string | null | undefined): boolean =>
  offered > 1 && !selected;

interface LeaveConditions {
  isAuthenticated: boolean;
  savePromptDecisionPending: boolean;
  holdLoginNavigateAway: boolean;
}

export const shouldNavigateAwayAfterLogin = (conditions: LeaveConditions): boolean =>
  conditions.isAuthenticated && !conditions.savePromptDecisionPending && !conditions.holdLoginNavigateAway;

/** A password may begin with a blank; one at its end comes from a keyboard's suggestion or a paste. */
export const buildCredentials = (username: string, password: string): LoginCredentials => ({
  username: username.trim(),
  password: password.trimEnd(),
});
