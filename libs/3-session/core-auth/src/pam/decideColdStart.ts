import {
  consumeUserFinishedFlag,
  createEventContext,
  DOMAIN,
  getStartupType,
  monitoring,
} from '@varantis/core-monitoring';
import type { AuthFlowDebugLog } from '../state/debugLog';

/**
 * Whether a stored session is wiped: only after the player closed the app by hand. A process that
 * the system ended keeps its session, and the first status check finds out whether it still holds.
 */
export function decideColdStart(clearSessionOnInit: boolean, log: AuthFlowDebugLog): boolean {
  const userFinished = clearSessionOnInit && consumeUserFinishedFlag();
  const startupType = getStartupType();
  const decision = userFinished ? 'hard_close_wipe' : 'restore';
  log('cold-start session decision', {
    clearSessionOnInit,
    platform: 'android',
    userFinished,
    decision,
    startupType,
  });
  if (clearSessionOnInit) {
    monitoring.captureUserEvent({
      domain: DOMAIN.AUTH,
      metric: 'session.cold_start_decision',
      result: 'Success',
      context: createEventContext({ decision, startupType }),
    });
  }
  return userFinished;
}
