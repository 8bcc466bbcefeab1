/*
 * Hands a failure to monitoring under one fixed metric, wrapped in an Error if it is something
 * else.
 */
import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

const asError = (failure: unknown) => (failure instanceof Error ? failure : new Error(String(failure)));

/**
 * A null or empty globalId is left out of the context.
 */
export const reportMergeDiscoveryError = (failure: unknown, { globalId }: { globalId?: string | null } = {}) =>
  monitoring.captureError(asError(failure), {
    domain: DOMAIN.ACCOUNT,
    metric: 'merge_accounts.discovery_error',
    result: 'Failed-UnexpectedError',
    context: createEventContext(globalId ? { globalId } : {}),
  });
