/** Callers recognise the missing jurisdiction by it and ask the player to select a state. */
export const PAM_JURISDICTION_REQUIRED_ERROR_PREFIX = '[core-buildtime-config/pam-api]';

export function requirePamJurisdictionCode(code: string | null | undefined): string {
  if (code !== null && code !== undefined) return code;
  throw new Error(
    `${PAM_JURISDICTION_REQUIRED_ERROR_PREFIX} Jurisdiction code is required for PAM base URL resolution. Ensure a jurisdiction is selected (e.g. getCurrentJurisdiction()?.jurisdictionCode) before calling PAM APIs.`,
  );
}
