import { CashierRoot } from '@varantis/cashier/root';
import { SessionTimerFooterWrapper } from '@varantis/sportsbook-pages/shell';

/** Its sheet lies over the session's clock, so it has one of its own. */
export const Cashier = () => <CashierRoot sessionClock={<SessionTimerFooterWrapper />} />;
