import { DOMAIN, monitoring } from '@varantis/core-monitoring';

/** A failure of the casino, with what is known about it. */
export const reportError = (error: unknown, metric: string, context?: object): void =>
  monitoring.captureError(error, {
    domain: DOMAIN.CASINO,
    metric,
    ...(context && { context: JSON.stringify(context) }),
  });
