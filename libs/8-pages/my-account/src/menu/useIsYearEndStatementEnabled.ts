import { useAuthState } from '@varantis/core-auth';
import { useVrnPamAndKyoYearEndStatementFlag } from '@varantis/feature-flags';

/** On while the session loads: a link to the statement must find its entry. */
export function useIsYearEndStatementEnabled(): boolean {
  const isFlagOn = useVrnPamAndKyoYearEndStatementFlag();
  const { isLoading, isAuthenticated, user } = useAuthState();
  return isLoading || (isAuthenticated && Boolean(user?.id) && isFlagOn);
}
