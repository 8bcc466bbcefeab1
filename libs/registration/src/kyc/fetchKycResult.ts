import { authState } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { dormancyReactivationEnabled, fetchDormancyStatus } from './dormancy';
import { postKYC } from './kycApi';

/** The current result. Documents that a paused account has to show are known by a status of their own. */
export async function fetchKycResult(): Promise<KycResult> {
  const result = await postKYC();
  if (result.status !== 'awaiting-docs' || result.docsTethered !== false) return result;
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  const playerId = authState.playerId.peek();
  if (!code || !dormancyReactivationEnabled(code) || !playerId) return result;
  return (await fetchDormancyStatus(code, playerId)) ? { ...result, status: 'awaiting-dormancy-docs' } : result;
}
