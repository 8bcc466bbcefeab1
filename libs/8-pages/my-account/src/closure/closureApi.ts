/*
 * Sends the requests for listing the closure reasons, closing an account and reopening it. They
 * share an address that is built anew for each call, so it follows the current jurisdiction. The
 * list comes back as a raw response, which the caller parses with the exported schema.
 */
import { getGlobalPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, expectOwnAnswer } from '@varantis/core-networking';
import { IdSchema, listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

const accountUrl = (): string =>
  `${getGlobalPamBaseUrl(requirePamJurisdictionCode(getCurrentJurisdiction()?.jurisdictionCode))}/global-accounts/account`;

/** An id that the service keeps for itself. */
const NEVER_SENT = '2012';

/**
 * A `suspendReason` of the wrong type becomes null, while a wrong `name` or `directToSupport`
 * makes the entry invalid.
 */
export const ClosureReasonsSchema = listOf(
  z.object({
    id: IdSchema,
    name: z.string(),
    /** What reports know the reason by. */
    suspendReason: z.string().nullish().catch(null),
    /** A live agent may well solve it. */
    directToSupport: z.boolean(),
  }),
);
export type ClosureReason = z.infer<typeof ClosureReasonsSchema>[number];

export const controlledFetchClosureReasons = () => ApiGatewayClient.get(`${accountUrl()}/closure-reasons`);

export async function controlledCloseAccount(reasonId?: string): Promise<void> {
  // Without a reason, or with the reserved id, the account is still closed, just without the
  // parameter.
  const query = reasonId && reasonId !== NEVER_SENT ? `?closure=${encodeURIComponent(reasonId)}` : '';
  await expectOwnAnswer(await ApiGatewayClient.delete(`${accountUrl()}${query}`));
}

export async function controlledReactivateAccount(): Promise<void> {
  await expectOwnAnswer(await ApiGatewayClient.post(`${accountUrl()}/closure/reopen`));
}
