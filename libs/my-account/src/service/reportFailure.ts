import { DOMAIN, monitoring } from '@varantis/core-monitoring';

/** Passes the failure on to the caller, whose screen tells the player. */
export function reportAndRethrow(metric: string) {
  return (thrown: unknown): never => {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    monitoring.captureError(error, { domain: DOMAIN.ACCOUNT, metric });
    throw error;
  };
}
