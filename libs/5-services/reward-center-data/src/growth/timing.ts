/*
 * Reports to monitoring how long an operation of the rewards pages took, and which screen a
 * promotion was clicked on. The timing wraps the operation: it sends the duration with success or
 * failure, then hands on the result or the error.
 */
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { millisecondsSince } from '@varantis/platform';

import { GROWTH_METRICS } from './constants';

export async function trackGrowthTiming<T>(metric: string, screen: string, operation: () => Promise<T>): Promise<T> {
  const startedAt = performance.now();
  const report = { domain: DOMAIN.GROWTH, metric, screen };
  try {
    const result = await operation();
    monitoring.captureUserEvent({ ...report, value: millisecondsSince(startedAt), result: 'Success' });
    return result;
  } catch (error) {
    const context = createErrorContext(error);
    monitoring.captureUserEvent({
      ...report,
      value: millisecondsSince(startedAt),
      result: 'Failure',
      context,
    });
    // Thrown again, so that measuring doesn't hide a failure from the caller.
    throw error;
  }
}

export const PromoPerformanceMonitoring = {
  promoClicked(screen: string): void {
    monitoring.captureUserEvent({ domain: DOMAIN.GROWTH, metric: GROWTH_METRICS.PROMO_CLICKED, screen });
  },
};
