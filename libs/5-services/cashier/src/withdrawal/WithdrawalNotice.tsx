/*
 * Binds the shared notice about an open request to withdrawals, with their outcomes, their key and
 * their wording.
 */
import { OpenRequestNotice } from '../outcomes/OpenRequestNotice';
import { ONE } from '../outcomes/paymentRules';
import { withdrawals } from './withdrawals';

export const WithdrawalNotice = () => (
  <OpenRequestNotice
    outcomes={withdrawals}
    requestKey={ONE}
    what={(amount) => `your withdrawal of ${amount} went through`}
    whereToLook="Please check your pending withdrawals."
  />
);
