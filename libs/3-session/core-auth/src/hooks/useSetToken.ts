import { authService } from '../facade/authService';
import { useAuthAction } from './useAuthAction';

export function useSetToken() {
  const { run, isLoading, error } = useAuthAction();
  /** True when the session was adopted; a failure stands in `error`. */
  const setToken = (...session: Parameters<typeof authService.setToken>): Promise<boolean> =>
    run(() => authService.setToken(...session)).then(
      () => true,
      () => false,
    );
  return { setToken, isLoading, error };
}
