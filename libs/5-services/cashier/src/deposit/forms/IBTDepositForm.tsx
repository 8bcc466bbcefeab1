/*
 * Submits a bank transfer with no input but the choice to save the account, which is offered only
 * while the method isn't saved yet.
 */
import { View } from 'react-native';
import { useCashierStore } from '../../store/useCashierStore';
import { CashierSubmitButton } from '../submit/CashierSubmitButton';
import { TransactionSummary } from '../submit/TransactionSummary';
import { useSubmitDeposit } from '../submit/useSubmitDeposit';
import { SavePaymentToggle } from './SavePaymentToggle';

/** An instant bank transfer, which the player approves at their bank. */
export function IBTDepositForm() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const { submit, isLoading } = useSubmitDeposit();
  if (!method) return null;
  // A saved account adds its id and keeps the type 'ibt'; for a new one the key is absent.
  const formData = { type: 'ibt' as const, ...(method.isSaved && { userPaymentOptionId: method.id }) };
  return (
    <View className="w-full gap-md">
      {method.isSaved ? null : <SavePaymentToggle />}
      <TransactionSummary testID="deposit-transaction-summary" />
      <CashierSubmitButton
        isLoading={isLoading}
        submitEnabled={!isLoading}
        onSubmit={() => void submit({ formData })}
      />
    </View>
  );
}
