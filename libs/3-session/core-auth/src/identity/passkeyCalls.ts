/*
 * Makes the passkey calls for one base address: registering, listing, deleting and authenticating.
 * Answers with a body go through `sendForJson` and then a schema, so a promise rejects both on a
 * refusal and on an answer of the wrong shape. Registering and authenticating take two calls each:
 * the options come first, and the credential made from them goes to the matching complete call.
 */
import { bearer, sendForJson, sendIdentity, type IdentityCall } from './identityRequest';
import {
  PasskeyAuthenticationOptionsResponseSchema,
  PasskeyAuthenticationResultSchema,
  PasskeyCredentialSchema,
  PasskeyCredentialsResponseSchema,
  PasskeyRegistrationOptionsResponseSchema,
} from './passkeySchemas';

export function createPasskeyCalls(baseUrl: string | (() => string)) {
  // `keepErrorBody` stands after the spread, so no call made through this helper can turn it off.
  const json = (call: IdentityCall) => sendForJson(baseUrl, { ...call, keepErrorBody: true });

  return {
    passkeyRegisterOptions: async (sessionToken: string) =>
      PasskeyRegistrationOptionsResponseSchema.parse(
        await json({
          method: 'POST',
          path: '/passkey/register/options',
          headers: bearer(sessionToken),
        }),
      ),

    passkeyRegisterComplete: async (sessionToken: string, body: { credential: object; label: string }) =>
      PasskeyCredentialSchema.parse(
        await json({
          method: 'POST',
          path: '/passkey/register/complete',
          headers: bearer(sessionToken),
          body,
        }),
      ),

    getPasskeyCredentials: async (sessionToken: string) =>
      PasskeyCredentialsResponseSchema.parse(
        await json({ method: 'GET', path: '/passkey/credentials', headers: bearer(sessionToken) }),
      ).credentials,

    // Uses `sendIdentity` because the answer's body isn't read. The id is encoded to stay one path
    // segment: `a/b` becomes `a%2Fb`.
    deletePasskeyCredential: async (sessionToken: string, credentialId: string): Promise<void> => {
      await sendIdentity(baseUrl, {
        method: 'DELETE',
        path: `/passkey/credentials/${encodeURIComponent(credentialId)}`,
        headers: bearer(sessionToken),
        keepErrorBody: true,
      });
    },

    // Takes no session token, unlike the register calls.
    passkeyAuthenticateOptions: async (body: object) =>
      PasskeyAuthenticationOptionsResponseSchema.parse(
        await json({ method: 'POST', path: '/passkey/authenticate/options', body }),
      ),

    // Resolving doesn't mean success: `verified` may be `false`, and the caller has to look at it.
    passkeyAuthenticateComplete: async (body: object) =>
      PasskeyAuthenticationResultSchema.parse(
        await json({ method: 'POST', path: '/passkey/authenticate/complete', body }),
      ),
  };
}
