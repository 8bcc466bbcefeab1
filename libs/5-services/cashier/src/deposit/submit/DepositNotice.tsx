/*
 * Shows the notice for a deposit whose outcome is still open, under the one key that sendDeposit
 * sends with.
 */
import { OpenRequestNotice } from '../../outcomes/OpenRequestNotice';
import { ONE } from '../../outcomes/paymentRules';
import { deposits } from './deposits';

export const DepositNotice = () => (
  <OpenRequestNotice
    outcomes={deposits}
    requestKey={ONE}
    what={(amount) => `your deposit of ${amount} went through`}
    whereToLook="Please check your balance, or finish the payment if its page is still open."
  />
);
