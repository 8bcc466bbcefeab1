/**
 * Holds one log function for the whole module; setting another replaces it, and `null` clears it.
 */
export type MfaHttpDebugLog = (label: 'http request' | 'http response', record: Record<string, unknown>) => void;

let current: MfaHttpDebugLog | undefined;

export const setMfaHttpDebugLog = (log: MfaHttpDebugLog | null | undefined): void => {
  current = log ?? undefined;
};

export const getMfaHttpDebugLog = (): MfaHttpDebugLog | undefined => current;
