import { DOMAIN, monitoring } from '@varantis/core-monitoring';

/** A failure of the casino, with what is known about it. */
export const reportError = (error: unknown, metric: string, context?: object): void =>
  monitoring.captureError(error, {
    domain: DOMAIN.CASINO,
    metric,
    ...(context && { context: JSON.stringify(context) }),
  });

/** A service of the casino that could not be reached, or gave no answer that can be used. */
export class ServiceError extends Error {
  constructor(
    message: string,
    readonly code: 'NETWORK_ERROR' | 'VALIDATION_ERROR' | 'NOT_FOUND',
    cause?: unknown,
  ) {
    super(message, { cause });
  }
}
