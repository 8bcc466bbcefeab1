import { getGlobalPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient } from '@varantis/core-networking';

// The call that creates a player's account. Certified as a unit of its own: keep everything else out of
// this folder. The record goes out as it is given, and the response comes back unread.

export const controlledSubmitRegistration = (
  jurisdictionCode: string,
  payload: object,
  mfaId?: string | null,
): Promise<Response> =>
  ApiGatewayClient.post(
    `${getGlobalPamBaseUrl(jurisdictionCode)}/identity/v2/signup-register`,
    JSON.stringify(payload),
    {
      'Content-Type': 'text/plain;charset=UTF-8',
      ...(mfaId ? { 'Mfa-Id': mfaId } : undefined),
    },
  );
