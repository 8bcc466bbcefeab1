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

const resolveDiffusionKycAction = (message: unknown): PushedKycAction =>
  ACTIONS.get((message as { type?: unknown } | null | undefined)?.type) ?? IGNORE;

let pushedStatus: KycStatus | null = null;

function markKycStatusFromPush(status: KycStatus): void {
  pushedStatus = status;
}

/** Whether a push brought this status. Only the first to ask is told, since only one screen may act on it. */
export function consumeKycStatusFromPush(status: KycStatus): boolean {
  if (pushedStatus !== status) return false;
  pushedStatus = null;
  return true;
}

function resetKycStatusFromPush(): void {
  pushedStatus = null;
}

playerScope.register({ name: 'pushed identity status', reset: resetKycStatusFromPush });

/**
 * A reconnection repeats the last decision, which may be long out of date: the service has the last word,
 * and the push counts by itself only when the service can't be asked.
 */
async function follow(status: KycStatus): Promise<void> {
  const player = playerScope.mark();
  const before = verification$.result.peek();
  if (before?.status !== status) markKycStatusFromPush(status);
  try {
    await Kyc.refetch('push');
  } catch {
    // The failure has been reported.
    if (playerScope.isCurrent(player)) Kyc.setResult({ ...resultOf(status), ...before, status });
  }
  if (!playerScope.isCurrent(player)) return;
  if (Kyc.getStatus() !== status) resetKycStatusFromPush();
  else if (before && before.status !== 'approved' && status === 'approved') await settleApproval();
}

/** A decision reaches the player while the app is open. Returns the way to stop. */
export const watchKycStatusForDiffusion = (): (() => void) =>
  pamDiffusionState.kyc.onChange(({ value }) => {
    const action = resolveDiffusionKycAction(value?.message);
    if (action.kind === 'ignore') return;
    // An equal message later on is another decision, and a value that stays the same tells nobody.
    pamDiffusionState.kyc.set(null);
    void follow(action.status);
  });
