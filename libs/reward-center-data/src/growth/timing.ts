/*
 * Times growth operations and reports each as a success or failure, passing the result through
 * unchanged. Clicks on a promotion go to the same monitoring under the same domain, but without a
 * duration.
 */
import { createErrorContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { platformNow } from '@varantis/platform';

import { GROWTH_METRICS } from './constants';

export async function trackGrowthTiming<T>(metric: string, screen: string, operation: () => Promise<T>): Promise<T> {
  const startedAt = platformNow();
  const report = { domain: DOMAIN.GROWTH, metric, screen };
  try {
    const result = await operation();
    monitoring.captureUserEvent({ ...report, value: platformNow() - startedAt, result: 'Success' });
    return result;
  } catch (error) {
    const context = createErrorContext(error);
    monitoring.captureUserEvent({ ...report, value: platformNow() - startedAt, result: 'Failure', context });
    // Rethrown so that a caller such as the opt-in mutation still fails and skips what it does
    // after a success.
    throw error;
  }
}

export const PromoPerformanceMonitoring = {
  promoClicked(screen: string): void {
    monitoring.captureUserEvent({ domain: DOMAIN.GROWTH, metric: GROWTH_METRICS.PROMO_CLICKED, screen });
  },
};
