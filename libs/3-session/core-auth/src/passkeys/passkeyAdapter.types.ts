import type { PasskeyCreationOptions, PasskeyRequestOptions } from '../identity/passkeySchemas';

/**
 * The device's own passkeys. A ceremony that the player cancels fails with an error named
 * "NotAllowedError" or the message "UserCancelled"; one for which the device already holds a
 * passkey of the account with an error named "InvalidStateError".
 */
export interface PasskeyAdapter {
  isSupported: () => Promise<boolean>;
  /** The new credential, in the form in which the platform takes it. */
  create: (options: PasskeyCreationOptions) => Promise<object>;
  get: (options: PasskeyRequestOptions) => Promise<object>;
}
