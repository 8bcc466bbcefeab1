import type { PasskeyCreationOptions, PasskeyRequestOptions } from '../identity/passkeySchemas';
import { toBytes } from './base64url';

/** The platform sends null for what it leaves open; the browser takes null for 0 or refuses it. */
function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutNulls);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([, entry]) => entry !== null && entry !== undefined)
      .map(([key, entry]) => [key, withoutNulls(entry)]),
  );
}

type Descriptors = { id: string }[] | null | undefined;

const withBytes = (descriptors: Descriptors) =>
  descriptors?.map((descriptor) => ({ ...descriptor, id: toBytes(descriptor.id) }));

/** The option records of the platform as the browser takes them: binary values as bytes. */
export const toCreationOptions = (options: PasskeyCreationOptions) =>
  ({
    ...(withoutNulls(options) as PasskeyCreationOptions),
    challenge: toBytes(options.challenge),
    user: { ...options.user, id: toBytes(options.user.id) },
    excludeCredentials: withBytes(withoutNulls(options.excludeCredentials ?? []) as Descriptors),
  }) as PublicKeyCredentialCreationOptions;

export const toRequestOptions = (options: PasskeyRequestOptions) =>
  ({
    ...(withoutNulls(options) as PasskeyRequestOptions),
    challenge: toBytes(options.challenge),
    allowCredentials: withBytes(withoutNulls(options.allowCredentials ?? []) as Descriptors),
  }) as PublicKeyCredentialRequestOptions;
