/*
 * Submits a PayPal deposit, together with whether the player agrees to the billing agreement. A
 * saved account is sent by its id and hides the save toggle, while the agreement is asked for
 * either way.
 */
import { Toggle } from '@varantis/ui/Toggle';
import { useState } from 'react';
import { View } from 'react-native';
import { useCashierStore } from '../../store/useCashierStore';
import { CashierSubmitButton } from '../submit/CashierSubmitButton';
import { TransactionSummary } from '../submit/TransactionSummary';
import { useSubmitDeposit } from '../submit/useSubmitDeposit';
import { SavePaymentToggle } from './SavePaymentToggle';
import { ToggleRow } from './ToggleRow';

interface PayPalBillingToggleProps {
  value: boolean;
  onChange: (value: boolean) => void;
}

/**
 * Holds no state of its own: a press reports the opposite of `value`, and the toggle moves once
 * the parent passes that back.
 */
const PayPalBillingToggle = ({ value, onChange }: PayPalBillingToggleProps) => (
  <ToggleRow text="Agree to the PayPal Billing Agreement for faster deposits">
    <Toggle
      controlled
      size="sm"
      selected={value}
      accessibilityLabel="PayPal billing agreement"
      onToggle={() => onChange(!value)}
    />
  </ToggleRow>
);

export function PayPalDepositForm() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const { submit, isLoading } = useSubmitDeposit();
  // Starts as agreed, so the flag is sent as true unless the player switches it off.
  const [isSigned, setSigned] = useState(true);
  if (!method) return null;
  // Rebuilt on each render, so a press submits the toggle's current state.
  const formData = {
    type: 'paypal' as const,
    signPayPalBillingAgreement: isSigned,
    ...(method.isSaved && { userPaymentOptionId: method.id }),
  };
  return (
    <View className="w-full gap-md">
      {method.isSaved ? null : <SavePaymentToggle />}
      <PayPalBillingToggle value={isSigned} onChange={setSigned} />
      <TransactionSummary testID="deposit-transaction-summary" />
      <CashierSubmitButton
        brand="PAYPAL"
        isLoading={isLoading}
        submitEnabled={!isLoading}
        onSubmit={() => void submit({ formData })}
      />
    </View>
  );
}
