/*
 * Binds the views of pending withdrawals to the cashier store and to the actions that change it.
 * Reads go from pendingWithdrawalsQuery.data, where an entry is found by its payment reference, to
 * texts ready for display. Controls get module functions that read the store when called, so views
 * pass at most a reference. Until the list has been read, data is undefined, which the total keeps
 * apart from an empty list.
 */
import { useEffect, useMemo } from 'react';
import type { PendingWithdrawal } from '../api/schemas';
import { getPaymentMethodIcon, getPaymentMethodTitleAndSubtitle } from '../methods/display';
import { useCurrency } from '../money/currency';
import { useOpenRequest } from '../outcomes/OpenRequestNotice';
import { leaveView } from '../store/navigation';
import { initializePendingWithdrawals } from '../store/pendingWithdrawals';
import type { PendingWithdrawalsEntryPoint } from '../store/types';
import { useCashierStore } from '../store/useCashierStore';
import { cancellations } from './cancellations';
import {
  cancelOpenedWithdrawal,
  closeCancellationSuccess,
  openCancellationConfirmation,
  openDetails,
  openPendingWithdrawalsList,
} from './pendingWithdrawalActions';
import { sumCents } from './withdrawalStages';

/**
 * The entry as it was read, plus texts for display. The amount keeps its sign and stays in cents;
 * parsedAmount is made from its absolute value.
 */
export interface ParsedDetails extends PendingWithdrawal {
  accountName: string;
  accountType: string;
  parsedAmount: string;
  iconName: string;
}

/** Reads them when a screen that shows them opens. A failure leaves what was known. */
export function useInitializePendingWithdrawalsQuery({ entryPoint }: { entryPoint: PendingWithdrawalsEntryPoint }) {
  // Reads again when entryPoint changes; the catch keeps a failed read from becoming an unhandled
  // rejection.
  useEffect(() => {
    initializePendingWithdrawals({ entryPoint }).catch(() => undefined);
  }, [entryPoint]);
}

const useQueryData = () => useCashierStore(({ pendingWithdrawalsQuery }) => pendingWithdrawalsQuery.data);

/** Null while nothing is known. */
function useParsedTotalAmount(): string | null {
  const data = useQueryData();
  const { format, toDollars } = useCurrency();
  // An empty list is truthy, so it gives the text for 0 cents and not null.
  return data ? format(toDollars(sumCents(data))) : null;
}

const useDetails = (id: string | undefined) => useQueryData()?.find(({ paymentReference }) => paymentReference === id);

function useParsedDetails(id: string | undefined): ParsedDetails | null {
  const withdrawal = useDetails(id);
  const { format, toDollars } = useCurrency();
  return useMemo(() => {
    if (!withdrawal) return null;
    const { paymentMethod, pmDetails, upoName, amount } = withdrawal;
    const { name, subtitle } = getPaymentMethodTitleAndSubtitle({
      displayName: paymentMethod,
      type: paymentMethod,
      isSaved: true,
      pmDetails,
      restricted: [],
      upoName: upoName ?? '',
    });
    // Amounts of -2550 and 2550 both show as 2550 cents.
    return {
      ...withdrawal,
      accountName: name,
      accountType: subtitle,
      parsedAmount: format(toDollars(Math.abs(amount))),
      iconName: getPaymentMethodIcon({
        isMethodSaved: true,
        paymentMethodName: paymentMethod,
        paymentMethodBrand: pmDetails?.brand,
      }),
    };
  }, [withdrawal, format, toDollars]);
}

/** How the views of pending withdrawals read them, and what their controls do. */
export const PendingWithdrawalHooks = {
  useInitializeQuery: useInitializePendingWithdrawalsQuery,
  useQueryData,
  useParsedTotalAmount,
  useDetails,
  useParsedDetails,
  useOpenedId: () => useCashierStore(({ pendingWithdrawalsQuery }) => pendingWithdrawalsQuery.openedId),
  // Hooks like this one return the module's function itself, so its identity is the same in every
  // render.
  useOpenPendingWithdrawalsList: () => openPendingWithdrawalsList,
  useClosePendingWithdrawalsList: () => leaveView,
  /** None when the account menu opened the list: closing the sheet leads back there. */
  useListViewBackButtonLabel: () =>
    useCashierStore(({ ui }) => (ui.viewHistory.at(-1) === 'WITHDRAWAL_METHODS' ? 'Withdraw' : undefined)),
  useOpenDetails: () => openDetails,
  useOpenCancellationConfirmation: () => openCancellationConfirmation,
  useCloseCancellationConfirmation: () => leaveView,
  useCancel: () => cancelOpenedWithdrawal,
  // Requests are keyed by payment reference, the key cancelOpenedWithdrawal sends under. The hook
  // has to run in every render, so a null id is looked up as well and not skipped.
  useIsBeingCancelled: (id: string | null) => useOpenRequest(cancellations, id ?? '') !== undefined,
  useCloseCancellationSuccess: () => closeCancellationSuccess,
  useShouldShowPendingWithdrawalsBanner: () =>
    useCashierStore(({ pendingWithdrawalsQuery }) => (pendingWithdrawalsQuery.data?.length ?? 0) > 0),
};
