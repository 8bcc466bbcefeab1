import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import { z } from 'zod';

/** A request's JSON. What doesn't fit the schema ends the request with a 400 that says why. */
export async function checkedBody<Schema extends z.ZodType>(c: Context, schema: Schema): Promise<z.output<Schema>> {
  const refusal = (error: string) => new HTTPException(400, { res: Response.json({ error }) });
  const body: unknown = await c.req.json().catch(() => {
    throw refusal('the body is not JSON');
  });
  const result = schema.safeParse(body);
  if (!result.success) throw refusal(z.prettifyError(result.error));
  return result.data;
}
