/*
 * React hooks that render again when the player's identity status or the verification flow
 * changes.
 */
import { useValue } from '@varantis/state';

import { Kyc } from './Kyc';
import { verification$, type AdhocDocRequest, type KycStatus } from './verification';

export const useKycStatus = (): KycStatus | null => useValue(Kyc.getStatus);
export const useKycAdhocDocRequests = (): AdhocDocRequest[] => useValue(Kyc.getAdhocDocRequests);
export const useIsKycVerified = (): boolean => useValue(Kyc.isVerified);
export const useIsKycRejected = (): boolean => useValue(Kyc.isRejected);
export const useIsKycLoading = (): boolean => useValue(Kyc.isLoading);
/**
 * Takes the observable itself, because `Kyc.isVerificationOpen` only peeks and so wouldn't be
 * followed.
 */
export const useIsKycVerificationOpen = (): boolean => useValue(verification$.flowOpen);
