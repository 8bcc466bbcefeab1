import { useEffect } from 'react';
import { AppState, View } from 'react-native';
import { useCashierStore } from '../../store/useCashierStore';
import { CashierSubmitButton } from '../submit/CashierSubmitButton';
import { TransactionSummary } from '../submit/TransactionSummary';
import { useSubmitDeposit } from '../submit/useSubmitDeposit';
import { SavePaymentToggle } from './SavePaymentToggle';

/** Cash, paid at a shop's register against a code. */
export function PayNearMeDepositForm() {
  const id = useCashierStore(({ transaction }) => transaction.selectedMethod?.id);
  const { submit, isLoading, reset } = useSubmitDeposit();
  // The shop's page leads out of the app: whoever comes back should find a form that can be used.
  useEffect(() => {
    if (!isLoading) return undefined;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') reset();
    });
    return () => subscription.remove();
  }, [isLoading, reset]);
  return (
    <View className="w-full gap-md">
      {id ? null : <SavePaymentToggle />}
      <TransactionSummary testID="deposit-transaction-summary" />
      <CashierSubmitButton
        isLoading={isLoading}
        submitEnabled={!isLoading}
        onSubmit={() =>
          void submit({ formData: id ? { type: 'saved', userPaymentOptionId: id } : { type: 'paynearme' } })
        }
      />
    </View>
  );
}
