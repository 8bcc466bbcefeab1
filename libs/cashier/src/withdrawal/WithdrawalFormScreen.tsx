/*
 * Lets the player type an amount for the chosen method and submit it. The typed text lives in the
 * component and its value in cents in the store's transaction, where the checks on the amount read
 * it. Each keystroke updates both, and useAmountProblem turns the stored amount, the balance and
 * the focus of the field into the message below it.
 */
import { usePerformWithdrawalGeoCheckRequirement } from '@varantis/core-geolocation/cashier';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { TextField } from '@varantis/ui/TextField';
import { useState } from 'react';
import { DEPOSIT_AMOUNT_SELECTOR_CONFIG, sanitizeDepositAmountInputValue } from '../deposit/amount/amountInput';
import { KeyboardAwareView } from '../deposit/amount/KeyboardAwareView';
import { SelectedMethodCard } from '../deposit/amount/SelectedMethodCard';
import { useCurrency } from '../money/currency';
import { HorizontalLineItem } from '../parts/LineItem';
import { goBack, navigateWithoutHistory, updateTransaction } from '../store/navigation';
import { WITHDRAWAL_MIN_CENTS, WITHDRAWAL_PROCESSING_TIME } from '../store/selectors';
import { useCashierStore } from '../store/useCashierStore';
import { selectMayWithdraw, submitWithdrawal } from './submitWithdrawal';

/**
 * Whole dollars lose their decimals and others get two: 2000 becomes '20' and 2050 becomes
 * '20.50'.
 */
const asTyped = (cents: number) => (cents % 100 === 0 ? String(cents / 100) : (cents / 100).toFixed(2));

/** What is wrong with the amount, once the player has had the time to type it. */
function useAmountProblem(isTyping: boolean): string | undefined {
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  // Until the balance is known it counts as 0, so an amount above 0 is reported as too much.
  const most = useCashierStore(({ withdrawal }) => withdrawal.withdrawableBalance ?? 0);
  const { format, toDollars } = useCurrency();
  // Shown even during typing, since further digits would only make the amount larger.
  if (amount > most) return `You can withdraw up to ${format(toDollars(most))}.`;
  // Too small an amount is let pass while the field has focus, as a 5 may be on its way to 50. An
  // amount of 0 is an untouched field, not a mistake.
  if (isTyping || amount === 0 || amount >= WITHDRAWAL_MIN_CENTS) return undefined;
  return `The smallest withdrawal is ${format(toDollars(WITHDRAWAL_MIN_CENTS))}.`;
}

function changeMethod(): void {
  // With an empty history there is nothing to go back to, so the method list is opened directly.
  if (useCashierStore.getState().ui.viewHistory.length > 0) goBack();
  else navigateWithoutHistory('WITHDRAWAL_METHODS');
}

/** How much goes to the chosen method. */
export function WithdrawalFormScreen() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  const balance = useCashierStore(({ withdrawal }) => withdrawal.withdrawableBalance ?? 0);
  const isSubmitting = useCashierStore(({ withdrawal }) => withdrawal.isSubmitting);
  const mayWithdraw = useCashierStore(selectMayWithdraw);
  const checkLocation = usePerformWithdrawalGeoCheckRequirement();
  const { format, toDollars, toCents } = useCurrency();
  // The stored amount fills the field on mounting, so it is still there after a change of method.
  // Later renders ignore this value, and the field follows the typing alone.
  const [text, setText] = useState(amount > 0 ? asTyped(amount) : '');
  const [isTyping, setTyping] = useState(false);
  const problem = useAmountProblem(isTyping);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (!method) return null;

  const type = (typed: string) => {
    // The cleaned text is what the field shows, so characters that were taken out don't appear.
    const next = sanitizeDepositAmountInputValue({ inputValue: typed });
    setText(next);
    // A lone point is a valid start of an amount, but Number('.') is NaN, so it is stored as 0.
    // The text keeps the point, and typing can go on from there.
    updateTransaction({ amount: toCents(Number(next === '.' ? 0 : next)) });
  };
  const withdraw = () => {
    if (!isSubmitting) checkLocation();
    void submitWithdrawal();
  };
  return (
    <KeyboardAwareView testID="withdrawal-form" className="w-full gap-md px-md pb-lg">
      <HorizontalLineItem label="Available to Withdraw:" value={format(toDollars(balance))} />
      <TextField
        label="Amount"
        labelTextSize="sm-bold"
        value={text}
        placeholder="0.00"
        keyboardType="decimal-pad"
        inputMode="decimal"
        maxLength={DEPOSIT_AMOUNT_SELECTOR_CONFIG.maxInputLength}
        leadingIcon={
          <Body size="md-bold" color="fg-moderate" aria-hidden>
            $
          </Body>
        }
        disabled={isSubmitting}
        status={problem ? 'negative' : undefined}
        statusMessage={problem}
        onChange={type}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        testID="withdrawal-amount"
      />
      <SelectedMethodCard
        method={method}
        accessibilityLabel="Change withdrawal method"
        testID="change-withdrawal-method"
        onPress={() => !isSubmitting && changeMethod()}
      />
      <HorizontalLineItem label="Processing Time:" value={WITHDRAWAL_PROCESSING_TIME} />
      <Button
        fluid
        size="lg"
        text={mayWithdraw ? `Withdraw ${format(toDollars(amount))}` : 'Withdraw'}
        disabled={!mayWithdraw}
        status={isSubmitting ? 'pending' : null}
        testID="submit-withdrawal"
        onPress={withdraw}
      />
    </KeyboardAwareView>
  );
}
