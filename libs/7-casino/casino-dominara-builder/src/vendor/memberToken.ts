/*
 * Asks the operator's endpoint for the JWT with which a player's socket to the vendor opens. The
 * settings give the address, the key and part of the body, and the answer is checked before its
 * token is handed out. A failure inside the request is reported once and thrown on as a
 * ZiqniMemberTokenError.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { z } from 'zod';

import { ZiqniMemberTokenError } from './errors';

export interface VendorSettings {
  wsUrl: string;
  apiKey: string;
  memberTokenUrl: string;
  universe: string;
  brand: string;
}

export const MemberTokenResponseSchema = z.object({ data: z.object({ jwtToken: z.string().min(1) }) });

/** The operator vouches for its player: the vendor's socket opens with this token. */
export async function requestMemberToken(member: string, settings: VendorSettings): Promise<string> {
  const { apiKey, memberTokenUrl, universe, brand } = settings;
  const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
  const body = {
    member,
    apiKey,
    isReferenceId: true,
    expires: 360_000_000,
    resource: 'ziqni-gapi',
    languageKey: 'en',
    currencyKey: 'USD',
    universe,
    brand,
  };
  try {
    const response = await ApiGatewayClient.post(memberTokenUrl, JSON.stringify(body), headers);
    const answer = MemberTokenResponseSchema.safeParse(await response.json());
    // Thrown inside the try, so it passes through the same report as a failed request.
    if (!answer.success) throw new ZiqniMemberTokenError('No jwtToken in Ziqni member-token response');
    return answer.data.data.jwtToken;
  } catch (cause) {
    // An error of this kind goes on as it is. Anything else, such as a body that isn't JSON, is
    // wrapped and kept as the cause.
    const error =
      cause instanceof ZiqniMemberTokenError
        ? cause
        : new ZiqniMemberTokenError('Ziqni member-token request failed', { cause });
    monitoring.captureError(error, {
      domain: DOMAIN.CASINO,
      metric: 'core_ziqni.fetch_member_token_failed',
      context: 'StompAdapter.fetchMemberToken',
    });
    throw error;
  }
}
