import { authState } from '@varantis/core-auth';
import { getCurrentApiUniverse, getCurrentJurisdiction } from '@varantis/core-jurisdiction';

/** Whose money a call is about, and where. */
export interface CashierApiContext {
  jurisdictionCode: string;
  /** Empty when the platform has no name for the jurisdiction. */
  universe: string;
  globalId: string;
  playerId: string;
}

/** Null without a jurisdiction or a player who is logged in. */
export function getApiContext(): CashierApiContext | null {
  const jurisdictionCode = getCurrentJurisdiction()?.jurisdictionCode;
  const { id, globalId } = authState.user.peek() ?? {};
  if (!jurisdictionCode || !id || !globalId) return null;
  return { jurisdictionCode, universe: getCurrentApiUniverse() ?? '', globalId, playerId: id };
}

export function getApiContextOrThrow(): CashierApiContext {
  const context = getApiContext();
  if (!context) throw new Error('API context was `null` in `getApiContext()`');
  return context;
}
