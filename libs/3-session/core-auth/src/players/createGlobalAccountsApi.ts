/*
 * Builds the client for the calls that concern a player's accounts as a group: checking an
 * identifier, syncing or merging profiles, and finding matching accounts. Each call builds its
 * URL, goes through the shared gateway client and, apart from the uniqueness check, has its answer
 * parsed by a schema, so an unexpected shape fails here and not in a screen.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { formEncode } from '../identity/formEncode';
import { resolvePamApiBaseUrl } from '../identity/mfaWire';
import {
  AccountMatchResponseSchema,
  ProfileMergeResponseSchema,
  ProfileSyncResponseSchema,
  type AccountMatchResponse,
  type ProfileMergeResponse,
  type ProfileSyncResponse,
} from './globalAccountsSchemas';

interface GlobalAccountsApiConfig {
  baseUrl: string | (() => string);
}

/** Works on the player's identity across all states. */
export function createGlobalAccountsApi({ baseUrl }: GlobalAccountsApiConfig) {
  // Resolved on each call, so a base given as a function may change later. One trailing slash is
  // dropped: "/v1/" and "/account/match" give "/v1/global-accounts/account/match".
  const at = (path: string) => `${resolvePamApiBaseUrl(baseUrl).replace(/\/$/, '')}/global-accounts${path}`;

  return {
    /** Exactly `true` means that the identifier is free. */
    validateUniqueness: async (query: Record<string, string>): Promise<unknown> =>
      (await ApiGatewayClient.get(at(`/identifier-uniqueness?${formEncode(query)}`))).json(),

    syncProfile: async (input: {
      /**
       * Either the email or the phone, to be applied to the accounts in globalIds.
       */
      patch: { email: string } | { phone: string };
      globalIds: string[];
    }): Promise<ProfileSyncResponse> => {
      const url = at('/account/profile/sync');
      const response = await ApiGatewayClient.patch(url, JSON.stringify(input));
      return ProfileSyncResponseSchema.parse(await response.json());
    },

    mergeProfile: async (input: { globalIds: string[] }): Promise<ProfileMergeResponse> => {
      const url = at('/account/profile/merge');
      const response = await ApiGatewayClient.post(url, JSON.stringify(input));
      return ProfileMergeResponseSchema.parse(await response.json());
    },

    /** Null when the player has no other accounts. */
    getAccountMatch: async (): Promise<AccountMatchResponse | null> => {
      try {
        const response = await ApiGatewayClient.get(at('/account/match'));
        return AccountMatchResponseSchema.parse(await response.json());
      } catch (error) {
        // Only a 404 means no match. Other statuses, network failures and schema errors are
        // thrown, so null never hides a failure.
        if (error instanceof ResponseNotOKError && error.response.status === 404) return null;
        throw error;
      }
    },
  };
}

export type GlobalAccountsApi = ReturnType<typeof createGlobalAccountsApi>;
