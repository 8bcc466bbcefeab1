import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { z } from 'zod';

/**
 * The checked value, or what came when it doesn't fit: one odd field of an editor's entry is not to
 * empty a page. So whoever reads the result bears missing fields.
 */
export function safeParse<T>(schema: z.ZodType<T>, data: unknown, schemaName: string): T {
  try {
    const result = schema.safeParse(data);
    if (result.success) return result.data;
    monitoring.captureUserEvent({
      domain: DOMAIN.REWARDS,
      metric: 'zod.parse_failure',
      value: 1,
      context: createEventContext({
        schemaName,
        error: result.error.message,
        errorPrettified: z.prettifyError(result.error),
      }),
    });
  } catch (error) {
    monitoring.captureError(error, {
      domain: DOMAIN.REWARDS,
      metric: 'zod.parse_error',
      context: JSON.stringify({ schemaName }),
    });
  }
  return data as T;
}
