import { cashierApi } from '../api/cashierApi';
import type { CashierApiContext } from '../api/context';
import type { RefundableDeposit } from '../api/schemas';
import { useVisitData } from '../store/useVisitData';

const NONE: readonly RefundableDeposit[] = [];

/** Without a readable date it comes last. */
const timeOf = ({ paymentDate }: RefundableDeposit) => Date.parse(paymentDate ?? '') || 0;

const fetchNewestFirst = async (context: CashierApiContext) =>
  (await cashierApi.getRefundableDeposits(context)).sort((one, other) => timeOf(other) - timeOf(one));

/** The deposits that can be sent back. */
export const useRefundableDeposits = () => useVisitData('refundableDeposits', NONE, fetchNewestFirst);
