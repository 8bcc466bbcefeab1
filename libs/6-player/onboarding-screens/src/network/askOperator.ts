import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { UpdatesManager } from '@varantis/core-updates';
import { settleWithin } from '@varantis/platform';
import { getApiRegion } from '../outage/getApiRegion';
import { checkSplashStatus } from '../outage/outageService';
import { checkForcedUpdate } from '../update/checkForcedUpdate';

const OPERATOR_WITHIN_MS = 4000;

/**
 * Whether this version has to be updated before anything else. Region first, then version: an update page helps
 * nobody while the region is down.
 */
export async function askOperator(): Promise<boolean> {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  if (code) await settleWithin(() => checkSplashStatus(getApiRegion(code)), OPERATOR_WITHIN_MS, undefined);
  return settleWithin(() => checkForcedUpdate(UpdatesManager.shortVersion, code), OPERATOR_WITHIN_MS, false);
}
