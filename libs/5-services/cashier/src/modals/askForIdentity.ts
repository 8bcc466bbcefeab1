import { Kyc, verification$ } from '@varantis/core-kyc/store';
import type { CashierApiError } from '../api/errors';
import { openModal } from '../store/navigation';

/** Where the app has no status, or one that it doesn't know, the payments service decides. */
export function isIdentityUnconfirmed(): boolean {
  const status = Kyc.getStatus();
  return status !== null && status !== 'approved' && status !== 'unknown';
}

/** Leads a player who may not pay in yet to what is missing, if there is anything but to wait. */
export function askForIdentity(refusal?: CashierApiError): void {
  const status = Kyc.getStatus();
  const origin = status === 'awaiting-review' ? 'identity_review' : 'identity';
  openModal({ type: 'CASHIER_ERROR', data: { ...refusal, origin } });
  // Else the verification would congratulate whom the payments service has just refused.
  const known = verification$.result.peek();
  if (refusal && known?.status === 'approved') Kyc.setResult({ ...known, status: 'unknown' });
  // What the app knows may be outdated, and the next press must find the newest. Each time it is asked for, the
  // questions of a quiz begin anew, so there the verification does it.
  if (status !== 'awaiting-kba' && !Kyc.isVerificationOpen()) void Kyc.refetch('deposit').catch(() => {});
}
