import { createEventContext, monitoring } from '@varantis/core-monitoring';
import { z } from 'zod';
import { withoutNulls } from '../answers';

/**
 * Checks an answer and fills in its defaults. One that breaks its schema is reported and used as it came, since a
 * field that nobody reads must not hide a player's bets or empty a page: whoever reads the result takes every field
 * for one that may be missing, and none for null.
 */
export function safeParse<Schema extends z.ZodType>(
  schema: Schema,
  answer: unknown,
  schemaName: string,
  domain: string,
): z.output<Schema> {
  const data = withoutNulls(answer);
  try {
    const { success, data: parsed, error } = schema.safeParse(data);
    if (success) return parsed;
    monitoring.captureUserEvent({
      domain,
      metric: 'zod.parse_failure',
      value: 1,
      context: createEventContext({ schemaName, error: error.message, errorPrettified: z.prettifyError(error) }),
    });
  } catch (error) {
    monitoring.captureError(error, { domain, metric: 'zod.parse_error', context: createEventContext({ schemaName }) });
  }
  return data as z.output<Schema>;
}
