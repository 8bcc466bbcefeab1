import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import type { ZodType } from 'zod';

/** The checked body of a call to the player-account service. Rejects with what went wrong. */
export async function getJson<Body>(url: string, schema: ZodType<Body>): Promise<Body> {
  const answer = await fetchChecked(() => ApiGatewayClient.get(url), schema);
  if (answer.kind === 'ok') return answer.data;
  throw answer.error;
}
