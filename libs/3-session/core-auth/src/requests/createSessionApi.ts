/*
 * Builds the keepalive and logout requests on the shared gateway client, resolving the base URL
 * anew at each call. Both reject when their post does; only an unreadable logout body is forgiven.
 */
import { ApiGatewayClient } from '@varantis/core-networking';
import { resolvePamApiBaseUrl } from '../identity/mfaWire';

interface SessionApiOptions {
  baseUrl: string | (() => string);
}

export function createSessionApi({ baseUrl }: SessionApiOptions) {
  return {
    keepAlive: async (): Promise<void> => {
      await ApiGatewayClient.post(`${resolvePamApiBaseUrl(baseUrl)}/v2/session-limits/keepalive`);
    },

    /** Ends the given token's session, which need not be the one the client holds by now. */
    logout: async (sessionToken: string, options: { handoff?: boolean } = {}): Promise<Record<string, unknown>> => {
      const query = options.handoff ? '?handoff=true' : '';
      const url = `${resolvePamApiBaseUrl(baseUrl)}/players/v1/logout${query}`;
      const headers = { Authorization: `Bearer ${sessionToken}` };
      const response = await ApiGatewayClient.post(url, undefined, headers);
      try {
        return (await response.json()) as Record<string, unknown>;
      } catch {
        // The logout has been answered by now, so a body that is not JSON counts as no details.
        return {};
      }
    },
  };
}

export type SessionApi = ReturnType<typeof createSessionApi>;
