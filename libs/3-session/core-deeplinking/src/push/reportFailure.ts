/*
 * Hands failures of the push code to monitoring under one domain. The message is used only when
 * something other than an Error was thrown.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

export function reportFailure(metric: string, thrown: unknown, message = String(thrown)): void {
  const error = thrown instanceof Error ? thrown : new Error(message);
  monitoring.captureError(error, { domain: DOMAIN.NOTIFICATIONS, metric });
}
