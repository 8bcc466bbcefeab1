/*
 * Loads the passkey list through React Query, under a key that ends in the player's global id. It
 * waits for a session, counts as stale at once and reloads on every mount.
 */
import { useQuery } from '@tanstack/react-query';
import { playerScope } from '@varantis/platform';
import { useAuthState } from '../hooks/useAuthState';
import { useIdentityMfaApi } from '../mfa/api/IdentityMfaProvider';
import { firePasskeyAnalyticsEvent } from './firePasskeyAnalyticsEvent';
import { errorText } from './passkeyErrors';
import { requireSessionToken } from './requireSessionToken';

/**
 * A prefix: invalidating it reaches the list whatever id follows.
 */
export const PASSKEY_CREDENTIALS_QUERY_KEY = ['passkey', 'credentials'] as const;

playerScope.register({ name: 'passkeys', keys: [PASSKEY_CREDENTIALS_QUERY_KEY] });

/** The player's passkeys. */
export function usePasskeyCredentials() {
  const api = useIdentityMfaApi();
  const { user, sessionToken } = useAuthState();
  return useQuery({
    queryKey: [...PASSKEY_CREDENTIALS_QUERY_KEY, user?.globalId],
    queryFn: async () => {
      // Outside the try, so a missing session is not reported as a failed load.
      const token = requireSessionToken();
      try {
        return await api.getPasskeyCredentials(token);
      } catch (error) {
        firePasskeyAnalyticsEvent({ name: 'passkey_list_load_failed', error: errorText(error) });
        // Thrown again, or the query would count as successful.
        throw error;
      }
    },
    enabled: Boolean(sessionToken),
    staleTime: 0,
    refetchOnMount: 'always',
  });
}
