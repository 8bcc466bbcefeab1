/*
 * Lets the player pick a suggested amount or type one, and writes the result to the transaction in
 * the store. amountIndex tells the two apart: a position in the list for a suggestion, the list's
 * length for an own amount, -1 for none. The typed text is kept here, since the store holds only
 * cents. Both ways are locked while a payment runs.
 */
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useCurrency } from '../../money/currency';
import { trackCustomAmountSelected } from '../../reports/analytics';
import { updateTransaction } from '../../store/navigation';
import { DEPOSIT_MIN_CENTS } from '../../money/smallestAmounts';
import { useCashierStore } from '../../store/useCashierStore';
import { useIsPaying } from '../submit/submitDeposit';
import { AmountButton } from './AmountButton';
import { AmountField } from './AmountField';
import { asTyped } from './amountInput';

/** Sets the amount: one of those on offer, or the player's own. */
export function DepositAmountSelector() {
  const amounts = useCashierStore(({ paymentMethods }) => paymentMethods.suggestedAmounts);
  const amount = useCashierStore(({ transaction }) => transaction.amount);
  const amountIndex = useCashierStore(({ transaction }) => transaction.amountIndex ?? -1);
  const fundsNeeded = useCashierStore(({ ui }) => ui.fundsNeeded) ?? 0;
  // || and not ??, so that a maximum of 0 means no limit, just as a missing one does.
  const largest = useCashierStore(({ transaction }) => transaction.selectedMethod?.maxAmount) || Infinity;
  const isFirstDeposit = useCashierStore(({ ui }) => ui.entryPoint === 'FTQD');
  const isLocked = useIsPaying();
  const { format, toDollars } = useCurrency();
  // Back from the list of methods, the field shows what was typed before.
  const [text, setText] = useState(amount && amountIndex === amounts.length ? asTyped(amount) : '');

  const choose = (index: number) => {
    // Emptied so that the field doesn't show an own amount beside a highlighted suggestion.
    setText('');
    updateTransaction({ amount: amounts[index], amountIndex: index });
  };
  const type = (typed: string, cents: number) => {
    setText(typed);
    // With three suggestions, a typed 1250 cents gets index 3, which highlights no button; 0 cents
    // gets -1.
    updateTransaction({ amount: cents, amountIndex: cents > 0 ? amounts.length : -1 });
  };

  // A bet that waits for money names the amount; less than the smallest deposit can't be paid in.
  useLayoutEffect(() => {
    // Only an undefined amount is filled in. One already set, even 0, is the player's and stays.
    // As a layout effect this runs before the screen is painted, so no empty field flashes up.
    if (amount !== undefined || fundsNeeded <= 0) return;
    const needed = Math.max(fundsNeeded, DEPOSIT_MIN_CENTS);
    // Say the offers are 1000 and 2500 and the smallest deposit is 500. A need of 2500 selects
    // index 1 and leaves the field empty. A need of 300 is raised to 500, isn't on offer, and so
    // goes into the field with index 2.
    const index = amounts.indexOf(needed);
    if (index < 0) setText(asTyped(needed));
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
      <AmountField
        label={amounts.length > 0 ? 'Other Amount' : 'Amount'}
        text={text}
        smallest={{ cents: DEPOSIT_MIN_CENTS, tell: (least) => `The smallest deposit is ${least}.` }}
        largest={{ cents: largest, tell: (most) => `The most you can deposit with this method is ${most}.` }}
        disabled={isLocked}
        onChange={type}
        onBlur={() => isFirstDeposit && text && trackCustomAmountSelected(text)}
        testID="deposit-custom-amount"
      />
    </View>
  );
}
