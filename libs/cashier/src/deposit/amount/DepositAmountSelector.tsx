/*
 * Sets the deposit amount from a row of suggested buttons or a free text field, both writing cents
 * to the same transaction in the store. The index stored beside the amount tells them apart: a
 * position in the suggested list for a button, the list's length for a typed amount, -1 for none.
 * The field's text is local state, so each handler here must set it along with the stored amount.
 * A layout effect fills in an amount when a bet needs funds and none has been set. Buttons and
 * field are both locked while a payment runs.
 */
import { Body } from '@varantis/ui/Body';
import { TextField } from '@varantis/ui/TextField';
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useCurrency } from '../../money/currency';
import { updateTransaction } from '../../store/navigation';
import { DEPOSIT_MIN_CENTS } from '../../store/selectors';
import { useCashierStore } from '../../store/useCashierStore';
import { selectIsPaying } from '../submit/submitDeposit';
import { AmountButton } from './AmountButton';
import { DEPOSIT_AMOUNT_SELECTOR_CONFIG, sanitizeDepositAmountInputValue } from './amountInput';

/**
 * Whole dollars lose their decimals: 2500 becomes "25", while 2550 becomes "25.50".
 */
const asTyped = (cents: number) => (cents % 100 === 0 ? String(cents / 100) : (cents / 100).toFixed(2));

/** What is wrong with the amount, once the player has had the time to type it. */
function useAmountProblem(isTyping: boolean): string | undefined {
  const amount = useCashierStore(({ transaction }) => transaction.amount ?? 0);
  // With || rather than ??, a maximum of 0 counts as no limit, just like a missing one.
  const maxAmount = useCashierStore(({ transaction }) => transaction.selectedMethod?.maxAmount) || Infinity;
  const { format, toDollars } = useCurrency();
  // Checked before isTyping, because typing further digits can't bring an amount back under the
  // maximum.
  if (amount > maxAmount) return `The most you can deposit with this method is ${format(toDollars(maxAmount))}.`;
  // Typing 25 passes through 2, so the minimum is held back until the field loses focus. An amount
  // of 0 means nothing was entered and is no error.
  if (isTyping || amount === 0 || amount >= DEPOSIT_MIN_CENTS) return undefined;
  return `The smallest deposit is ${format(toDollars(DEPOSIT_MIN_CENTS))}.`;
}

/** Sets the amount: one of those on offer, or the player's own. */
export function DepositAmountSelector() {
  const amounts = useCashierStore(({ paymentMethods }) => paymentMethods.suggestedAmounts);
  const amount = useCashierStore(({ transaction }) => transaction.amount);
  const amountIndex = useCashierStore(({ transaction }) => transaction.amountIndex ?? -1);
  const fundsNeeded = useCashierStore(({ ui }) => ui.fundsNeeded) ?? 0;
  const isLocked = useCashierStore(selectIsPaying);
  const { format, toDollars, toCents } = useCurrency();
  // Back from the list of methods, the field shows what was typed before.
  const [text, setText] = useState(amount && amountIndex === amounts.length ? asTyped(amount) : '');
  const [isTyping, setTyping] = useState(false);
  const problem = useAmountProblem(isTyping);

  const choose = (index: number) => {
    setText('');
    // The text is emptied as well, or the field would still show a typed amount that is no longer
    // the one to be paid.
    updateTransaction({ amount: amounts[index], amountIndex: index });
  };
  const type = (typed: string) => {
    const next = sanitizeDepositAmountInputValue({ inputValue: typed });
    setText(next);
    // A lone point is a valid start of ".5", but Number('.') is NaN, so it counts as 0 until a
    // digit follows.
    const cents = toCents(Number(next === '.' ? 0 : next));
    updateTransaction({ amount: cents, amountIndex: cents > 0 ? amounts.length : -1 });
  };

  // A bet that waits for money names the amount; less than the smallest deposit can't be paid in.
  useLayoutEffect(() => {
    // Only an undefined amount is filled in. Emptying the field stores a number, so the player's
    // own deletion isn't overwritten, and the update below makes the next run stop here.
    if (amount !== undefined || fundsNeeded <= 0) return;
    const needed = Math.max(fundsNeeded, DEPOSIT_MIN_CENTS);
    const index = amounts.indexOf(needed);
    if (index < 0) setText(asTyped(needed));
    // With three suggestions, a needed sum equal to the second selects index 1; one that matches
    // none goes into the field with index 3.
    updateTransaction({ amount: needed, amountIndex: index < 0 ? amounts.length : index });
  }, [amount, amounts, fundsNeeded]);

  return (
    <View className="w-full gap-sm" testID="deposit-amount">
      {amounts.length > 0 ? (
        <View className="w-full flex-row gap-xs" role="group" aria-label="Amount">
          {amounts.map((cents, index) => (
            <AmountButton
              key={cents}
              label={format(toDollars(cents), { stripZeros: true })}
              selected={index === amountIndex}
              accessibilityState={{ disabled: isLocked }}
              testID={`deposit-amount-${index}`}
              onPress={() => !isLocked && choose(index)}
            />
          ))}
        </View>
      ) : null}
      <TextField
        label={amounts.length > 0 ? 'Other Amount' : 'Amount'}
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
        disabled={isLocked}
        status={problem ? 'negative' : undefined}
        statusMessage={problem}
        onChange={type}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        testID="deposit-custom-amount"
      />
    </View>
  );
}
