import { useValue } from '@varantis/state';

import { Kyc } from './Kyc';
import type { KycStatus } from './verification';

export const useKycStatus = (): KycStatus | null => useValue(Kyc.getStatus);
export const useIsKycVerified = (): boolean => useValue(Kyc.isVerified);
export const useIsKycLoading = (): boolean => useValue(Kyc.isLoading);
