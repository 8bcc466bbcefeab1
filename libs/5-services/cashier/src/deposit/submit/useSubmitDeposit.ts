/*
 * Asks for a location check before a payment is handed to submitDeposit, whose rejection passes
 * through to the form that called.
 */
import { usePerformDepositGeoCheckRequirement } from '@varantis/core-geolocation/cashier';
import { useCashierStore } from '../../store/useCashierStore';
import { resetSubmission, submitDeposit, useIsPaying, type DepositFormSource } from './submitDeposit';

/** How every deposit form pays. */
export function useSubmitDeposit() {
  const isLoading = useIsPaying();
  const isFirstTimeUsingMethod = useCashierStore(({ transaction }) => !transaction.selectedMethod?.isSaved);
  const checkLocation = usePerformDepositGeoCheckRequirement();
  const submit = async ({ formData }: { formData: DepositFormSource }): Promise<void> => {
    // While a payment is under way no new check is asked for; submitDeposit turns the extra press
    // away itself.
    if (!isLoading) checkLocation({ isFirstTimeUsingMethod });
    await submitDeposit(formData);
  };
  return { submit, isLoading, reset: resetSubmission };
}
