import { useUser } from '@varantis/core-auth';
import type { HeaderAuth } from '@varantis/ui/GlobalHeader';
import { getUserInitials } from '../auth/getUserInitials';
import { useGlobalHeaderAuth } from '../auth/useGlobalHeaderAuth';

/** The header's auth model with the player's initials, and with the alert that the caller knows of. */
export function useHeaderPlayer(avatarStatus?: 'alert'): HeaderAuth {
  const auth = useGlobalHeaderAuth();
  const { user } = useUser();
  if (!auth.avatar) return auth;
  const hasName = Boolean(user?.firstName && user.lastName);
  return {
    ...auth,
    avatar: {
      ...auth.avatar,
      status: avatarStatus ?? auth.avatar.status,
      // Without a name the avatar shows a person, which says more than "NA".
      initials: hasName ? getUserInitials(user?.firstName, user?.lastName) : undefined,
    },
  };
}
