/*
 * Builds a client for the player endpoints of one universe: login, reading details, and two ways
 * to write the profile. Each method composes its address, sends the request through
 * `ApiGatewayClient` and returns the parsed JSON as `unknown`, so the caller has to check its
 * shape. Only the account update turns a 403 into a `PamApiHttpError`; elsewhere errors reach the
 * caller as they were thrown.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import { resolvePamApiBaseUrl } from '../identity/mfaWire';
import { PamApiHttpError } from './PamApiHttpError';

interface PlayerApiConfig {
  baseUrl: string | (() => string);
  /** Fixed for the client's life: the adapter makes a new client for a new session. */
  universe: string;
  platformHeaders?: Record<string, string>;
}

interface PlayerUpdate {
  playerId: string;
  updatedData: object;
  regionCode?: string;
}

/**
 * Reads a clone, so the body of the original response can still be read by whoever holds the
 * error. A body that is not JSON leaves `body` undefined, and the message then falls back to that
 * of the error.
 */
async function refusalOf(error: ResponseNotOKError): Promise<PamApiHttpError> {
  let body: unknown;
  try {
    body = await error.response.clone().json();
  } catch {
    // The refusal says nothing more than its status.
  }
  const message = body !== null && typeof body === 'object' && 'message' in body ? body.message : undefined;
  return new PamApiHttpError(typeof message === 'string' ? message : error.message, {
    status: 403,
    body,
  });
}

export function createPlayerApi({ baseUrl, universe, platformHeaders = {} }: PlayerApiConfig) {
  // The base address is resolved for each request, not once at creation. With universe `bq-ms`,
  // `1/profile` ends in `/players/v1/bq-ms/1/profile`.
  const at = (rest: string) => `${resolvePamApiBaseUrl(baseUrl)}/players/v1/${universe}/${rest}`;

  return {
    postLogin: async (idToken: string): Promise<unknown> => {
      const body = JSON.stringify({ token: idToken, grant_type: 'idToken' });
      // The content type comes last, so a platform header of the same spelling cannot replace it.
      const headers = { ...platformHeaders, 'Content-Type': 'application/json' };
      return (await ApiGatewayClient.post(at('login'), body, headers)).json();
    },

    getDetails: async (playerId: string): Promise<unknown> =>
      (await ApiGatewayClient.get(at(playerId), { ...platformHeaders })).json(),

    updateDetails: async ({ playerId, updatedData }: PlayerUpdate): Promise<unknown> => {
      const url = at(`${playerId}/profile`);
      const body = JSON.stringify(updatedData);
      return (await ApiGatewayClient.put(url, body, { ...platformHeaders })).json();
    },

    updateAccountInfo: async ({ playerId, updatedData }: PlayerUpdate): Promise<unknown> => {
      const url = at(`${playerId}/profile`);
      const body = JSON.stringify(updatedData);
      try {
        return await (await ApiGatewayClient.patch(url, body, { ...platformHeaders })).json();
      } catch (error) {
        if (error instanceof ResponseNotOKError && error.response.status === 403) {
          throw await refusalOf(error);
        }
        throw error;
      }
    },
  };
}

export type PlayerApi = ReturnType<typeof createPlayerApi>;
