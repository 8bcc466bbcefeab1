/*
 * Runs both passkey ceremonies through navigator.credentials. The JSON options become byte-valued
 * options, the browser is awaited, and the credential it gives goes back to JSON with its binary
 * fields as base64url text. An empty answer is turned into an error in between. What the browser
 * itself throws passes through unchanged, so its error name reaches the callers that sort failures
 * by it.
 */
import { toBase64url } from './base64url';
import type { PasskeyAdapter } from './passkeyAdapter.types';
import { toCreationOptions, toRequestOptions } from './webAuthnOptions';

/**
 * Absent bytes stay undefined, so the field drops out when the record is written as JSON.
 */
const textOf = (bytes: ArrayBuffer | null | undefined) => (bytes ? toBase64url(bytes) : undefined);

/** A credential in its JSON form, written out here since not every browser has `toJSON` for it. */
function toJson(credential: PublicKeyCredential, response: object) {
  return {
    id: credential.id,
    rawId: toBase64url(credential.rawId),
    type: credential.type,
    authenticatorAttachment: credential.authenticatorAttachment ?? undefined,
    clientExtensionResults: credential.getClientExtensionResults(),
    response,
  };
}

/**
 * The getters with ?.() are missing in some browsers; the first two fields are always there.
 */
function attestation(response: AuthenticatorAttestationResponse) {
  return {
    clientDataJSON: toBase64url(response.clientDataJSON),
    attestationObject: toBase64url(response.attestationObject),
    authenticatorData: textOf(response.getAuthenticatorData?.()),
    publicKey: textOf(response.getPublicKey?.()),
    publicKeyAlgorithm: response.getPublicKeyAlgorithm?.(),
    transports: response.getTransports?.() ?? [],
  };
}

const assertion = (response: AuthenticatorAssertionResponse) => ({
  clientDataJSON: toBase64url(response.clientDataJSON),
  authenticatorData: toBase64url(response.authenticatorData),
  signature: toBase64url(response.signature),
  userHandle: textOf(response.userHandle),
});

/**
 * The browser may resolve with null. The cast holds because both calls ask for publicKey
 * credentials only.
 */
function held(credential: Credential | null): PublicKeyCredential {
  if (credential) return credential as PublicKeyCredential;
  throw new Error('The browser returned no passkey');
}

/** The browser's own Web Authentication. */
export const createPasskeyAdapter = (): PasskeyAdapter => ({
  // typeof keeps a missing global from throwing a ReferenceError.
  isSupported: async () => typeof PublicKeyCredential === 'function' && Boolean(navigator.credentials?.create),
  create: async (options) => {
    const credential = held(await navigator.credentials.create({ publicKey: toCreationOptions(options) }));
    return toJson(credential, attestation(credential.response as AuthenticatorAttestationResponse));
  },
  get: async (options) => {
    const credential = held(await navigator.credentials.get({ publicKey: toRequestOptions(options) }));
    return toJson(credential, assertion(credential.response as AuthenticatorAssertionResponse));
  },
});
