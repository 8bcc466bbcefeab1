import { biometricState } from '@varantis/core-auth';

/**
 * While set, a login counts as under way: this screen stays, and prompts elsewhere wait. Whoever sets
 * it has to release it on every way out, or the app waits for ever.
 */
export const holdLoginLock = (): void => biometricState.savePromptDecisionPending.set(true);
export const releaseLoginLock = (): void => biometricState.savePromptDecisionPending.set(false);

/** Holds the lock while the work runs, and after it when the work says that it handed the lock over. */
export async function underLoginLock(work: () => Promise<'handed-over' | void>): Promise<void> {
  holdLoginLock();
  let end: 'handed-over' | void = undefined;
  try {
    end = await work();
  } finally {
    if (end !== 'handed-over') releaseLoginLock();
  }
}
