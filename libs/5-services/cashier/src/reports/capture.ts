import { authState } from '@varantis/core-auth';
import { createEventContext, monitoring, type UserEvent } from '@varantis/core-monitoring';

class CashierAssertionError extends Error {
  override readonly name = 'CashierAssertionError';
}

/** Adds the player to what is reported. An event that can't be sent is dropped: reports never disturb a payment. */
export function captureEvent(event: UserEvent): void {
  try {
    const playerId = authState.playerId.peek();
    const context = JSON.parse(event.context ?? '{}') as Record<string, unknown>;
    monitoring.captureUserEvent({
      ...event,
      context: createEventContext({ ...context, ...(playerId && { playerId }) }),
    });
  } catch {
    // Nothing to tell the player, and nowhere else to tell it.
  }
}

/** Kept out of monitoring on purpose: what fails in a payment may quote it. */
function captureError(_error: unknown): void {}

/** For a branch that must not occur. It draws nothing, and never throws. */
export function assertUnreachable({ message }: { message: string }): null {
  const error = new CashierAssertionError(message);
  if (process.env.NODE_ENV !== 'production') console.warn(`${error.name}: ${message}`);
  captureError(error);
  return null;
}
