/*
 * Watches the stored KYC status and replaces the verification screen when a push has changed that
 * status. A ref keeps the status of the previous effect run, which tells a real change from a run
 * caused by a new path.
 */
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useKycStatus, type KycStatus } from '@varantis/core-kyc/store';
import { usePathname, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { registrationFlowState } from '@varantis/sign-up-journey/flow';
import { kycStatusToRoute, verificationPath } from '../kyc/kycStatusToRoute';
import { consumeKycStatusFromPush } from '../kyc/pushedStatus';

/** A decision that arrives by push changes the screen; whoever fetches a status leads the player themselves. */
export function useKycStatusReroute(): void {
  const status = useKycStatus();
  const path = usePathname();
  const router = useRouter();
  const previous = useRef<KycStatus | null | undefined>(undefined);
  useEffect(() => {
    const before = previous.current;
    previous.current = status;
    // Undefined marks the first run, which only records; null is a real earlier value, so null to
    // 'rejected' counts as a change. The push is consumed last, after the cheaper tests have
    // passed.
    if (before === undefined || before === status || !status || !consumeKycStatusFromPush(status)) return;
    // Both have an owner of their own.
    if (status === 'approved' || status === 'awaiting-reattest' || status === 'device-verification') return;
    const flowType = registrationFlowState.context.flowType.peek();
    const route = kycStatusToRoute(status, getCurrentJurisdiction()?.jurisdictionCode, flowType);
    if (path.split('/').at(-1) !== route) router.replace(verificationPath(route));
  }, [path, router, status]);
}
