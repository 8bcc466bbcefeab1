import { withoutNulls } from '@varantis/core-networking/answers';
import type { PasskeyCreationOptions, PasskeyRequestOptions } from '../identity/passkeySchemas';
import { toBytes } from './base64url';

type Descriptors = { id: string }[] | null | undefined;

const withBytes = (descriptors: Descriptors) =>
  descriptors?.map((descriptor) => ({ ...descriptor, id: toBytes(descriptor.id) }));

/** The option records of the platform as the browser takes them: binary values as bytes, and no null, which it takes for 0 or refuses. */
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
