/*
 * Gives components the current player together with a permission check bound to that player. The
 * check looks at the user record alone, not at the status, so without a user it refuses
 * everything.
 */
import { useValue } from '@varantis/state';
import { authState } from '../state/authState';
import { authUser$ } from '../state/authUser';
import { AuthStatus, type Permission, type User } from '../state/types';

/** One of the asked permissions is enough. */
const holds = (user: User | null, permissions: Permission | readonly Permission[]): boolean =>
  [permissions].flat().some((permission) => user?.permissions.includes(permission));

export function useUser() {
  const user = useValue(authUser$);
  const status = useValue(authState.status);
  return {
    user,
    isAuthenticated: status === AuthStatus.AUTHENTICATED,
    hasPermission: (permissions: Permission | readonly Permission[]) => holds(user, permissions),
  };
}
