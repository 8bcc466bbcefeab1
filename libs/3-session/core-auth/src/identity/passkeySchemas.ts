/*
 * Checks the passkey answers of the identity service and gives their types. The option schemas for
 * creating and for using a passkey are each wrapped in a response with `publicKey` and a possible
 * `mfaId`. Both share the descriptor that names an existing credential. The credential schema is
 * more lenient than the options, and fills in a text for an odd date or label.
 */
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

// The option records of Web Authentication, with binary values as text.

const PasskeyCredentialDescriptorSchema = z.object({
  type: z.string(),
  id: z.string(),
  transports: z.array(z.string()).nullish(),
});

/**
 * Fields not listed here are dropped by the parse, so a further option has to be added before
 * callers can see it. `challenge`, `user.id` and the descriptor ids are still text, whereas the
 * browser's own call wants bytes.
 */
const PasskeyCreationOptionsSchema = z.object({
  rp: z.object({ name: z.string(), id: z.string().nullish() }),
  user: z.object({ id: z.string(), name: z.string(), displayName: z.string() }),
  challenge: z.string(),
  pubKeyCredParams: z.array(z.object({ type: z.string(), alg: z.number() })),
  timeout: z.number().nullish(),
  excludeCredentials: z.array(PasskeyCredentialDescriptorSchema).nullish(),
  authenticatorSelection: z
    .object({
      authenticatorAttachment: z.string().nullish(),
      residentKey: z.string().nullish(),
      requireResidentKey: z.boolean().nullish(),
      userVerification: z.string().nullish(),
    })
    .nullish(),
  attestation: z.string().nullish(),
});
export type PasskeyCreationOptions = z.infer<typeof PasskeyCreationOptionsSchema>;

/**
 * Only `challenge` is required; the other fields may be missing or `null`.
 */
const PasskeyRequestOptionsSchema = z.object({
  challenge: z.string(),
  timeout: z.number().nullish(),
  rpId: z.string().nullish(),
  allowCredentials: z.array(PasskeyCredentialDescriptorSchema).nullish(),
  userVerification: z.string().nullish(),
});
export type PasskeyRequestOptions = z.infer<typeof PasskeyRequestOptionsSchema>;

export const PasskeyRegistrationOptionsResponseSchema = z.object({
  publicKey: PasskeyCreationOptionsSchema,
  mfaId: z.string().nullish(),
});

export const PasskeyAuthenticationOptionsResponseSchema = z.object({
  publicKey: PasskeyRequestOptionsSchema,
  mfaId: z.string().nullish(),
});

/**
 * A `verified` of `false` is a valid answer and doesn't make the parse throw.
 */
export const PasskeyAuthenticationResultSchema = z.object({ verified: z.boolean() });

/** It opens the account, so it stays in the list whatever is odd about it, but for its id. */
export const PasskeyCredentialSchema = z.object({
  credentialId: z.string(),
  createdAt: z.string().catch(''),
  label: z.string().catch('Passkey'),
});
/**
 * `createdAt` can be an empty text, so code that shows it as a date must expect that.
 */
export type PasskeyCredential = z.infer<typeof PasskeyCredentialSchema>;

/**
 * An answer without `credentials` reads as an empty list.
 */
export const PasskeyCredentialsResponseSchema = z.object({
  credentials: listOf(PasskeyCredentialSchema).default([]),
});
