import { CashierRoot } from '@varantis/cashier/root';
import { SessionTimerFooterWrapper } from '@varantis/sportsbook-pages/shell';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';

/** On a phone its sheet lies over the session's clock, so it has one of its own. */
export const Cashier = () => <CashierRoot sessionClock={useIsDesktopWeb() ? null : <SessionTimerFooterWrapper />} />;
