/*
 * Gives components the wallet balance by handing `useVisitData` the 'walletBalance' key and a
 * loader that calls the cashier API.
 */
import { cashierApi } from '../../api/cashierApi';
import type { CashierApiContext } from '../../api/context';
import { useVisitData } from '../../store/useVisitData';

const fetchBalance = (context: CashierApiContext) => cashierApi.getWalletBalance(context);

export const useWalletBalanceBreakdown = () => useVisitData('walletBalance', null, fetchBalance);
