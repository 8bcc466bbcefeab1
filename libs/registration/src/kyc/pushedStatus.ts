import { pamDiffusionState } from '@varantis/core-auth';
import { Kyc, verification$, type KycStatus } from '@varantis/core-kyc/store';
import { playerScope } from '@varantis/platform';
import { resultOf } from './resultOf';
import { settleApproval } from './settleApproval';

type PushedKycAction = { kind: 'apply'; status: KycStatus } | { kind: 'ignore' };

const IGNORE: PushedKycAction = { kind: 'ignore' };
const ACTIONS = new Map<unknown, PushedKycAction>([
  ['KycComplete', { kind: 'apply', status: 'approved' }],
  ['KycFailed', { kind: 'apply', status: 'rejected' }],
  ['KycManualReview', { kind: 'apply', status: 'awaiting-review' }],
]);

export const resolveDiffusionKycAction = (message: unknown): PushedKycAction =>
  ACTIONS.get((message as { type?: unknown } | null | undefined)?.type) ?? IGNORE;

let pushedStatus: KycStatus | null = null;

export function markKycStatusFromPush(status: KycStatus): void {
  pushedStatus = status;
}

/** Whether a push brought this status. Only the first to ask is told, since only one screen may act on it. */
export function consumeKycStatusFromPush(status: KycStatus): boolean {
  if (pushedStatus !== status) return false;
  pushedStatus = null;
  return true;
}

export function resetKycStatusFromPush(): void {
  pushedStatus = null;
}

playerScope.register({ name: 'pushed identity status', reset: resetKycStatusFromPush });

/** A decision reaches the player while the app is open. Returns the way to stop. */
export const watchKycStatusForDiffusion = (): (() => void) =>
  pamDiffusionState.kyc.onChange(({ value }) => {
    const action = resolveDiffusionKycAction(value?.message);
    if (action.kind === 'ignore') return;
    // An equal message later on is another decision, and a value that stays the same tells nobody.
    pamDiffusionState.kyc.set(null);
    const before = verification$.result.peek();
    markKycStatusFromPush(action.status);
    Kyc.setResult({ ...resultOf(action.status), ...before, status: action.status });
    // The push names the decision alone, and a reconnection may repeat an old one. A failure is reported there.
    const confirmed = Kyc.refetch('push').catch(() => {});
    if (before && before.status !== 'approved' && action.status === 'approved') void confirmed.then(settleApproval);
  });
