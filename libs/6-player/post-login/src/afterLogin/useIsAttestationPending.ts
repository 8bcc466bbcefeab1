import { useAuthState } from '@varantis/core-auth';
import { useKycStatus } from '@varantis/core-kyc/store';
import { getAttestedDetails } from './attestation';

/** The player is asked to confirm their details, and by nothing else until they have. */
export function useIsAttestationPending(): boolean {
  const { user } = useAuthState();
  return useKycStatus() === 'awaiting-reattest' && getAttestedDetails(user) !== null;
}
