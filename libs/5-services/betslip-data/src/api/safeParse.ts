import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';
import { RequestFailedError } from '@varantis/core-networking';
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

/**
 * As `safeParse`, but an answer without what it was asked for is none: the request has failed, and is made again as
 * after a lost connection. An empty body would otherwise stand for "no bets" until the next visit.
 */
export function parseAnswer<Schema extends z.ZodType>(
  schema: Schema,
  data: unknown,
  schemaName: string,
  isUsable: (answer: Partial<z.output<Schema>>) => boolean = () => true,
): z.output<Schema> {
  const answer = safeParse(schema, data, schemaName);
  if (typeof answer === 'object' && answer !== null && isUsable(answer as Partial<z.output<Schema>>)) return answer;
  throw new RequestFailedError(new SyntaxError(`Unreadable ${schemaName}`));
}
