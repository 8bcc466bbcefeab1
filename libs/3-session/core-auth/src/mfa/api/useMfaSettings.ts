import { useQuery } from '@tanstack/react-query';
import { playerScope } from '@varantis/platform';
import { useUser } from '../../hooks/useUser';
import { useIdentityMfaApi } from './IdentityMfaProvider';

export const MFA_SETTINGS_QUERY_KEY = ['mfa', 'settings'] as const;

playerScope.register({ name: 'mfa-settings', keys: [MFA_SETTINGS_QUERY_KEY] });

/** Whether the player is asked for codes. The platform's answer is passed on as it is. */
export function useMfaSettings() {
  const api = useIdentityMfaApi();
  const globalId = useUser().user?.globalId;
  return useQuery({
    queryKey: [...MFA_SETTINGS_QUERY_KEY, globalId],
    queryFn: () => {
      if (!globalId) throw new Error('No username available');
      return api.getMfaActiveStatus(globalId);
    },
    enabled: Boolean(globalId),
    staleTime: 0,
    refetchOnMount: 'always',
  });
}
