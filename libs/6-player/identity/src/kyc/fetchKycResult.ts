import { authState } from '@varantis/core-auth';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { dormancyReactivationEnabled, fetchDormancyStatus } from './dormancy';
import { postKYC } from './kycApi';

let running: Promise<KycResult> | undefined;
playerScope.register({ name: 'question for the identity status', reset: () => (running = undefined) });

/** The current result. Documents that a paused account has to show are known by a status of their own. */
export function fetchKycResult(): Promise<KycResult> {
  const own = ask().finally(() => {
    if (running === own) running = undefined;
  });
  running = own;
  return own;
}

/** The same, by a question that is on its way already: a second one would start the service's quiz anew. */
export const joinKycResult = (): Promise<KycResult> => running ?? fetchKycResult();

async function ask(): Promise<KycResult> {
  const result = await postKYC();
  if (result.status !== 'awaiting-docs' || result.docsTethered !== false) return result;
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  const playerId = authState.playerId.peek();
  if (!code || !dormancyReactivationEnabled(code) || !playerId) return result;
  return (await fetchDormancyStatus(code, playerId)) ? { ...result, status: 'awaiting-dormancy-docs' } : result;
}
