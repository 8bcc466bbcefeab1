/*
 * Shows the form for the amount of a withdrawal to the selected method. Method and amount live in
 * the store's `transaction`, the amount in cents, while the text being typed is kept in the
 * component. Each change writes both, and the button reports the click, checks the location and
 * calls `submitWithdrawal`, which gets no arguments.
 */
import { usePerformWithdrawalGeoCheckRequirement } from '@varantis/core-geolocation/cashier';
import { Button, NewButtons } from '@varantis/ui/Button';
import { useState } from 'react';
import { View } from 'react-native';
import { AmountField } from '../deposit/amount/AmountField';
import { asTyped } from '../deposit/amount/amountInput';
import { SelectedMethodCard } from '../deposit/amount/SelectedMethodCard';
import { useCurrency } from '../money/currency';
import { HorizontalLineItem } from '../parts/LineItem';
import { trackWithdrawalCtaClick } from '../reports/analytics';
import { goBack, navigateWithoutHistory, updateTransaction } from '../store/navigation';
import { WITHDRAWAL_MIN_CENTS } from '../money/smallestAmounts';
import { WITHDRAWAL_PROCESSING_TIME } from '../store/selectors';
import { useCashierStore } from '../store/useCashierStore';
import { selectMayWithdraw, submitWithdrawal, useIsWithdrawing } from './submitWithdrawal';
import { WithdrawalNotice } from './WithdrawalNotice';

function changeMethod(): void {
  // With no history there is no view to return to, so the list of methods is opened without adding
  // an entry.
  if (useCashierStore.getState().ui.viewHistory.length > 0) goBack();
  else navigateWithoutHistory('WITHDRAWAL_METHODS');
}

/** How much goes to the chosen method. */
export function WithdrawalFormScreen() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  // Until the balance has been read it counts as 0, which is then also the upper limit given to
  // the field.
  const balance = useCashierStore(({ withdrawal }) => withdrawal.withdrawableBalance ?? 0);
  const isSubmitting = useIsWithdrawing();
  const mayWithdraw = useCashierStore(selectMayWithdraw);
  const modal = useCashierStore(({ ui }) => ui.modal?.type);
  const checkLocation = usePerformWithdrawalGeoCheckRequirement();
  const { format, toDollars } = useCurrency();
  // The stored amount only fills the field on the first render, so an amount kept from before
  // shows again and later store changes leave the typing alone; 0 gives an empty field.
  const [text, setText] = useState(amount > 0 ? asTyped(amount) : '');
  // This stands after all the hooks, as React needs the same hooks on each render.
  if (!method) return null;

  const type = (typed: string, cents: number) => {
    setText(typed);
    updateTransaction({ amount: cents });
  };
  const withdraw = () => {
    trackWithdrawalCtaClick({
      ctaText: 'Withdraw',
      location: 'withdrawal_form',
      paymentMethod: method.type,
      amount: toDollars(amount),
    });
    // A press while a withdrawal is being sent asks for no second location check.
    if (!isSubmitting) checkLocation();
    void submitWithdrawal();
  };
  // While sending, the field is disabled and the method card ignores presses, so neither can be
  // changed from here.
  return (
    <View testID="withdrawal-form" className="w-full gap-md px-md pb-lg">
      <HorizontalLineItem label="Available to Withdraw:" value={format(toDollars(balance))} />
      <AmountField
        label="Amount"
        text={text}
        smallest={{ cents: WITHDRAWAL_MIN_CENTS, tell: (least) => `The smallest withdrawal is ${least}.` }}
        largest={{ cents: balance, tell: (most) => `You can withdraw up to ${most}.` }}
        disabled={isSubmitting}
        onChange={type}
        testID="withdrawal-amount"
      />
      <SelectedMethodCard
        method={method}
        accessibilityLabel="Change withdrawal method"
        testID="change-withdrawal-method"
        onPress={() => !isSubmitting && changeMethod()}
      />
      <HorizontalLineItem label="Processing Time:" value={WITHDRAWAL_PROCESSING_TIME} />
      <WithdrawalNotice />
      {/* A row of the methods, or a dialog's button, may have stood here a moment ago. */}
      <NewButtons question={modal}>
        <Button
          fluid
          size="lg"
          text={mayWithdraw ? `Withdraw ${format(toDollars(amount))}` : 'Withdraw'}
          disabled={!mayWithdraw}
          status={isSubmitting ? 'pending' : null}
          testID="submit-withdrawal"
          onPress={withdraw}
        />
      </NewButtons>
    </View>
  );
}
