export { createPasskeyAdapter } from './createPasskeyAdapter';
export { firePasskeyAnalyticsEvent } from './firePasskeyAnalyticsEvent';
export { generatePasskeyLabel } from './generatePasskeyLabel';
export { hasPennsylvaniaAccount } from './hasPennsylvaniaAccount';
export { passkeyAdapter, passkeyState } from './passkeyAdapter';
export {
  isAlreadyRegisteredError,
  isDuplicateLabelError,
  isPasskeyLimitError,
  isUserCancelledError,
  passkeyErrorMessage,
} from './passkeyErrors';
export { usePasskeyCapability } from './usePasskeyCapability';
export { PASSKEY_CREDENTIALS_QUERY_KEY, usePasskeyCredentials } from './usePasskeyCredentials';
export { useDeletePasskey, useRegisterPasskey, useUnknownPasskeyChange } from './usePasskeyMutations';

/** The most passkeys that the platform keeps for a player. */
export const MAX_PASSKEYS_PER_USER = 10;
