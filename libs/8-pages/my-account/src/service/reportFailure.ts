import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ResponseNotOKError } from '@varantis/core-networking';

export function reportFailure(metric: string, thrown: unknown): void {
  // A session that has ended is no failure of this call, and is told to the player elsewhere.
  if (thrown instanceof ResponseNotOKError && thrown.response.status === 401) return;
  const error = thrown instanceof Error ? thrown : new Error(String(thrown));
  monitoring.captureError(error, { domain: DOMAIN.ACCOUNT, metric });
}

/** For the `catch` of a query: its screen still has to tell the player. */
export function reportAndRethrow(metric: string) {
  return (thrown: unknown): never => {
    reportFailure(metric, thrown);
    throw thrown;
  };
}
