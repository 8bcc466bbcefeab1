import type { KycStatus } from '@varantis/core-kyc/store';
import type { FlowType } from '@varantis/sign-up-journey/flow';
import { kycStatusToRoute, type VerificationRoute } from '../kyc/kycStatusToRoute';

type BackClass = 'block' | 'home' | 'confirm' | 'allow';

const CLASSES: Partial<Record<string, BackClass>> = {
  submitting: 'block',
  check: 'block',
  success: 'home',
  'rewards-success': 'home',
  rejected: 'home',
  reviewing: 'home',
  ssn: 'confirm',
  kba: 'confirm',
  'kba-questions': 'confirm',
  'doc-upload': 'confirm',
  'adhoc-intro': 'confirm',
  tethered: 'confirm',
  'dormancy-reactivation': 'confirm',
};

/** What going back means on a screen: nothing, the way home, a question first, or the screen before. */
export const kycBackAction = (routeName: string): BackClass => CLASSES[routeName] ?? 'allow';

interface WebBack {
  status: KycStatus | null;
  routeName: string;
  jurisdiction: string | null | undefined;
  flowType: FlowType;
  captureInProgress: boolean;
}

/** The browser's own back can bring up a screen that is over. The status says what to do then. */
export function webKycBackAction({
  status,
  routeName,
  jurisdiction,
  flowType,
  captureInProgress,
}: WebBack): { type: 'none' | 'exit' } | { type: 'redirect'; route: VerificationRoute } {
  if (!status || status === 'device-verification' || status === 'awaiting-reattest') return { type: 'none' };
  const expected = kycStatusToRoute(status, jurisdiction, flowType);
  if (routeName === expected || (routeName === 'kba-questions' && expected === 'kba')) return { type: 'none' };
  if (expected === 'player-rights') return { type: 'redirect', route: 'success' };
  if (kycBackAction(expected) === 'home') return { type: 'exit' };
  return { type: kycBackAction(routeName) === 'block' || captureInProgress ? 'none' : 'exit' };
}
