/*
 * Fetches the signed identity of the player for the chat from the back-end of the current
 * jurisdiction. Each obstacle rejects the promise: no jurisdiction, a response that is not ok, or
 * a body that fails the schema. The caller in observeAuthForLiveChat swallows the rejection, which
 * leaves the signature null.
 */
import { getGlobalPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { z } from 'zod';

/** The identity that the player-account back-end vouches for. Fields beyond these are dropped. */
const preAuthSignatureSchema = z.object({
  id: z.string(),
  firstName: z.string(),
  lastName: z.string(),
  email: z.string(),
  phoneNo: z.string(),
  hash: z.string(),
  hashCreationTime: z.number().nullish(),
});

export type PreAuthSignature = z.infer<typeof preAuthSignatureSchema>;

export async function fetchPreAuthSignature(appId: string): Promise<PreAuthSignature> {
  const code = getCurrentJurisdiction()?.jurisdictionCode;
  if (!code) throw new Error('Cannot fetch pre-auth signature: jurisdiction not set');
  // Drops one trailing slash, so that a base ending in "/v1/" joins as "/v1/global-accounts", not
  // "/v1//global-accounts".
  const base = getGlobalPamBaseUrl(requirePamJurisdictionCode(code)).replace(/\/$/, '');
  const response = await ApiGatewayClient.get(`${base}/global-accounts/integrations/sprinklr/signature`, {
    'X-Sprinklr-App-Id': appId,
  });
  if (!response.ok) throw new ResponseNotOKError(response);
  return preAuthSignatureSchema.parse(await response.json());
}
