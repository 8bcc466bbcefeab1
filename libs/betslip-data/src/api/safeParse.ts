import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import type { z } from 'zod';

/**
 * Checks a response and fills in its defaults. One that breaks its schema is reported and used as it
 * came, since a field that nobody reads must not hide a player's bets: whoever reads the result
 * takes every field for one that may be missing.
 */
export function safeParse<Schema extends z.ZodType>(
  schema: Schema,
  data: unknown,
  schemaName: string,
): z.output<Schema> {
  try {
    const parsed = schema.safeParse(data);
    if (parsed.success) return parsed.data;
    monitoring.captureUserEvent({
      domain: DOMAIN.BETTING,
      metric: 'api_response.parse_failure',
      context: createEventContext({ schemaName, error: parsed.error.message }),
    });
  } catch (error) {
    monitoring.captureError(error, {
      domain: DOMAIN.BETTING,
      metric: 'api_response.parse_error',
      context: createEventContext({ schemaName }),
    });
  }
  return data as z.output<Schema>;
}
