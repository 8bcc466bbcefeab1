import { DOMAIN } from '@varantis/core-monitoring';
import { RequestFailedError, safeParse } from '@varantis/core-networking';
import type { z } from 'zod';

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
  const answer = safeParse(schema, data, schemaName, DOMAIN.BETTING);
  if (typeof answer === 'object' && answer !== null && isUsable(answer as Partial<z.output<Schema>>)) return answer;
  throw new RequestFailedError(new SyntaxError(`Unreadable ${schemaName}`));
}
