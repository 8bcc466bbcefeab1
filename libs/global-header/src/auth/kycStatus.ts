import { useValue } from '@varantis/state';

type ReadKycStatus = () => string | null | undefined;

let readKycStatus: ReadKycStatus = () => undefined;

/**
 * Start-up hands over where the identity check keeps its result. The function reads it from a
 * store, so that the header follows it; until then the result counts as not there yet.
 */
export function registerKycStatus(read: ReadKycStatus): void {
  readKycStatus = read;
}

export const useIsKycVerified = (): boolean => useValue(() => readKycStatus() === 'approved');
export const useIsKycLoading = (): boolean => useValue(() => !readKycStatus());
