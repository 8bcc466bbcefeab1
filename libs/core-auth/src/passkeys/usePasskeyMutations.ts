/*
 * Registers and deletes passkeys as React Query mutations for the logged-in player. A registration
 * asks the API for options, has the phone create a credential from them and sends that credential
 * back under a generated label. Both hooks report success or failure as an analytics event, and a
 * success also marks the cached passkey list as stale so that it is fetched again.
 */
import { useMutation, useQueryClient, type QueryClient } from '@tanstack/react-query';
import type { IdentityApi } from '../identity/createIdentityApi';
import type { PasskeyCredential } from '../identity/passkeySchemas';
import { useIdentityMfaApi } from '../mfa/api/IdentityMfaProvider';
import { firePasskeyAnalyticsEvent, type PasskeyEvent } from './firePasskeyAnalyticsEvent';
import { generatePasskeyLabel } from './generatePasskeyLabel';
import { passkeyAdapter } from './passkeyAdapter';
import {
  errorText,
  isAlreadyRegisteredError,
  isDuplicateLabelError,
  isPasskeyLimitError,
  isUserCancelledError,
} from './passkeyErrors';
import { requireSessionToken } from './requireSessionToken';
import { PASSKEY_CREDENTIALS_QUERY_KEY } from './usePasskeyCredentials';

function reloadList(queryClient: QueryClient): void {
  // Not awaited, so the mutation counts as finished before the fresh list has arrived.
  void queryClient.invalidateQueries({ queryKey: PASSKEY_CREDENTIALS_QUERY_KEY });
}

/**
 * The token is read once, so that the options and the completion belong to the same session.
 */
async function register(api: IdentityApi): Promise<PasskeyCredential> {
  const token = requireSessionToken();
  const { publicKey } = await api.passkeyRegisterOptions(token);
  const credential = await passkeyAdapter.create(publicKey);
  // The credential is made once, outside this function: a second attempt sends the same one with
  // another label and doesn't prompt the player again.
  const complete = (attempt: number) =>
    api.passkeyRegisterComplete(token, { credential, label: generatePasskeyLabel(attempt) });
  try {
    return await complete(0);
  } catch (error) {
    // Two passkeys within one minute.
    if (isDuplicateLabelError(error)) return complete(1);
    throw error;
  }
}

/**
 * The first match wins, and the error's text goes along only when none of the three known causes
 * fits.
 */
function registrationFailure(error: unknown): PasskeyEvent {
  if (isUserCancelledError(error)) return { name: 'passkey_add_cancelled' };
  if (isPasskeyLimitError(error)) return { name: 'passkey_limit_reached' };
  if (isAlreadyRegisteredError(error)) return { name: 'passkey_add_duplicate' };
  return { name: 'passkey_add_failed', error: errorText(error) };
}

export function useRegisterPasskey() {
  const api = useIdentityMfaApi();
  const queryClient = useQueryClient();
  return useMutation<PasskeyCredential, Error, void>({
    mutationKey: ['passkey', 'register'],
    mutationFn: () => register(api),
    onSuccess: () => {
      firePasskeyAnalyticsEvent({ name: 'passkey_added' });
      reloadList(queryClient);
    },
    onError: (error) => firePasskeyAnalyticsEvent(registrationFailure(error)),
  });
}

export function useDeletePasskey() {
  const api = useIdentityMfaApi();
  const queryClient = useQueryClient();
  return useMutation<void, Error, { credentialId: string }>({
    mutationKey: ['passkey', 'delete'],
    // The token is read when the deletion runs, not when the hook renders, so a token renewed in
    // between is used.
    mutationFn: async ({ credentialId }) => api.deletePasskeyCredential(requireSessionToken(), credentialId),
    onSuccess: () => {
      firePasskeyAnalyticsEvent({ name: 'passkey_removed' });
      reloadList(queryClient);
    },
    onError: (error) => firePasskeyAnalyticsEvent({ name: 'passkey_remove_failed', error: errorText(error) }),
  });
}
