/*
 * Shows its children only to a logged-in player, or only to one who holds a permission. The
 * permission guard nests inside the login guard, so while the status is loading neither the
 * children nor the refusal appears.
 */
import type { ReactNode } from 'react';
import type { Permission } from '../state/types';
import { useAuthState } from './useAuthState';
import { useUser } from './useUser';

interface GuardProps {
  children: ReactNode;
  fallback?: ReactNode;
  loadingFallback?: ReactNode;
}

function RequiresAuthenticated({ children, fallback = null, loadingFallback = null }: GuardProps) {
  const { isAuthenticated, isLoading } = useAuthState();
  if (isLoading) return loadingFallback;
  return isAuthenticated ? children : fallback;
}

export function RequiresPermission({
  permissions,
  ...guard
}: GuardProps & { permissions: Permission | readonly Permission[] }) {
  // The same fallback serves both refusals: not logged in, and logged in without any of the
  // permissions.
  const { hasPermission } = useUser();
  const { children, fallback = null } = guard;
  return <RequiresAuthenticated {...guard}>{hasPermission(permissions) ? children : fallback}</RequiresAuthenticated>;
}
