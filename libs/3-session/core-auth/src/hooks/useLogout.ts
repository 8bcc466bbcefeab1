/*
 * Logs out through the service; unlike the login's actions, a failed logout rejects, with its
 * error also kept.
 */
import { authService } from '../facade/authService';
import { useAuthAction } from './useAuthAction';

export function useLogout() {
  const { run, isLoading, error } = useAuthAction();
  const logout = (options?: { logoutMethod?: string }) => run(() => authService.logout(options));
  return { logout, isLoading, error };
}
