import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { fetchedOnUse } from './fetchedOnUse';

const SessionTimerFooter = fetchedOnUse(
  async () => (await import('@varantis/responsible-gaming/footers/session')).SessionTimerFooter,
);

/** The session's clock: on the tab bar, to whose height it belongs, and below every page that has none. */
export function SessionTimerFooterWrapper() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isAuthenticated } = useUser();
  return isAuthenticated && jurisdictionCode ? <SessionTimerFooter jurisdiction={jurisdictionCode} /> : null;
}
