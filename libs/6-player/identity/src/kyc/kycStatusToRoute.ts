import type { KycStatus } from '@varantis/core-kyc/store';
import { type FlowType, isPlayerRightsEnabled } from '@varantis/sign-up-journey/flow';

/** The screens of verification, by the last segment of their address. */
const VERIFICATION_ROUTES = [
  'check',
  'ssn',
  'kba',
  'kba-questions',
  'consent',
  'document',
  'capture',
  'review',
  'submitting',
  'doc-upload',
  'adhoc-intro',
  'tethered',
  'dormancy-reactivation',
  'reviewing',
  'rejected',
  'success',
  'rewards-success',
  'player-rights',
] as const;
export type VerificationRoute = (typeof VERIFICATION_ROUTES)[number];

const ROUTES: Record<
  Exclude<KycStatus, 'approved' | 'awaiting-reattest' | 'device-verification'>,
  VerificationRoute
> = {
  rejected: 'rejected',
  'awaiting-ssn': 'ssn',
  'awaiting-kba': 'kba',
  'awaiting-docs': 'doc-upload',
  'awaiting-dormancy-docs': 'dormancy-reactivation',
  'awaiting-adhoc-docs': 'adhoc-intro',
  'awaiting-review': 'reviewing',
  tethered: 'tethered',
  // It says so, and asks again.
  unknown: 'check',
};

/** Throws for the two statuses that have no screen here: the details to confirm, and the device check. */
export function kycStatusToRoute(
  status: KycStatus,
  jurisdictionCode: string | null | undefined,
  flowType?: FlowType,
): VerificationRoute {
  if (status === 'approved') {
    if (flowType === 'rewards') return 'rewards-success';
    return isPlayerRightsEnabled(jurisdictionCode) ? 'player-rights' : 'success';
  }
  if (status === 'awaiting-reattest' || status === 'device-verification') {
    throw new Error(`The status "${status}" has no screen of verification`);
  }
  return ROUTES[status];
}

export const verificationPath = (route: VerificationRoute): string => `/verification/${route}`;
