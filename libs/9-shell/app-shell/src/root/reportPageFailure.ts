/*
 * Reports an error to monitoring as 'page.failed', with context drawn from the error itself.
 */
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

export function reportPageFailure(error: unknown): void {
  monitoring.captureError(error, {
    domain: DOMAIN.APP_PERFORMANCE,
    metric: 'page.failed',
    context: createErrorContext(error),
  });
}
