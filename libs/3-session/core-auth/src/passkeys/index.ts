export { hasPennsylvaniaAccount } from './hasPennsylvaniaAccount';
export { isAlreadyRegisteredError, isUserCancelledError, passkeyErrorMessage } from './passkeyErrors';
export { usePasskeyCapability } from './usePasskeyCapability';
export { usePasskeyCredentials } from './usePasskeyCredentials';
export {
  resumePasskeyChanges,
  useDeletePasskey,
  useRegisterPasskey,
  useUnknownPasskeyChange,
} from './usePasskeyMutations';

/** The most passkeys that the platform keeps for a player. */
export const MAX_PASSKEYS_PER_USER = 10;
