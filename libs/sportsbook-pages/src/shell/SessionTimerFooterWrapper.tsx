import { useUser } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { fetchedOnUse } from './fetchedOnUse';

const SessionTimerFooter = fetchedOnUse(
  async () => (await import('@varantis/responsible-gaming/footers/session')).SessionTimerFooter,
);

/** Stands on the tab bar and belongs to its height, so that no page ends below it. */
export function SessionTimerFooterWrapper() {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isAuthenticated } = useUser();
  return isAuthenticated && jurisdictionCode ? <SessionTimerFooter jurisdiction={jurisdictionCode} /> : null;
}
