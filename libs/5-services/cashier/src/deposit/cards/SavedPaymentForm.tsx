/*
 * Deposits with a payment option that is already stored, identified by its id instead of fresh
 * card details. What the player must add depends on the method: a CVV when the store requires it
 * and the method is a card, and a postal code when one is stored with it. The same two conditions
 * decide which inputs appear, which values are sent and what the button waits for, so they must
 * stay in step.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Divider } from '../../parts/LineItem';
import { openModal } from '../../store/navigation';
import { useCashierStore } from '../../store/useCashierStore';
import { CashierSubmitButton } from '../submit/CashierSubmitButton';
import { TransactionSummary } from '../submit/TransactionSummary';
import { useSubmitDeposit } from '../submit/useSubmitDeposit';
import { CvvInput, getCvvLength } from './CvvInput';
import { ZipInput } from './ZipInput';

/** A saved card keeps the country of its bills, wherever its player plays now. */
const isCanadianCode = (code: string | null | undefined) => /[a-z]/i.test(code ?? '');

/** A card or an account that the player has used before. */
export function SavedPaymentForm() {
  const method = useCashierStore(({ transaction }) => transaction.selectedMethod);
  const cvvRequired = useCashierStore(({ paymentMethods }) => paymentMethods.cvvRequired);
  const { submit, isLoading } = useSubmitDeposit();
  const [cvv, setCvv] = useState({ value: '', isComplete: false, isTouched: false });
  // The stored code counts as complete without being measured, so the player can pay without
  // touching it. From the first edit on, `ZipInput` decides: shortening "12345" to "1234" closes
  // the button.
  const [zip, setZip] = useState({ value: method?.playerZip ?? '', isComplete: true });
  // Must stay below the hooks, which React needs to run in the same order on each render.
  if (!method) return null;

  const cvvLength = getCvvLength(method.pmDetails?.brand);
  // An account that isn't a card gets no CVV input, even when `cvvRequired` is set.
  const needsCvv = cvvRequired && method.type === 'Cards';
  // Judged by the stored code and not by the edited one, so clearing the input doesn't make it
  // disappear.
  const needsZip = Boolean(method.playerZip);
  // Waits for the first blur, so the error doesn't show while the code is first being typed.
  const hasCvvError = cvv.isTouched && !cvv.isComplete;

  const pay = async () => {
    // Without an id there is nothing to charge against, so nothing is submitted.
    if (!method.id) return;
    // Spreading false adds no key: `cvv` and `billingZip` are absent, not empty, when they aren't
    // needed.
    const formData = {
      type: 'saved' as const,
      userPaymentOptionId: method.id,
      ...(needsCvv && { cvv: cvv.value }),
      ...(needsZip && { billingZip: zip.value }),
    };
    try {
      await submit({ formData });
    } catch {
      openModal({
        type: 'CASHIER_ERROR',
        data: { code: '-1', message: 'Your deposit could not be processed. Please try again.', origin: 'deposit' },
      });
    }
  };

  return (
    <View className="w-full gap-md">
      {needsCvv || needsZip ? (
        <>
          {method.type === 'Cards' ? <Divider /> : null}
          <View className="w-full flex-row items-start gap-sm">
            {needsCvv ? (
              <View className="flex-[2]">
                <CvvInput
                  value={cvv.value}
                  maxLength={cvvLength}
                  error={hasCvvError ? `Enter a valid ${cvvLength}-digit CVV` : undefined}
                  onChange={(value, isComplete) => setCvv((current) => ({ ...current, value, isComplete }))}
                  onBlur={() => setCvv((current) => ({ ...current, isTouched: true }))}
                  testID="saved-cvv-input"
                />
              </View>
            ) : null}
            {needsZip ? (
              <View className="flex-[3]">
                <ZipInput
                  value={zip.value}
                  isCanadian={isCanadianCode(method.playerZip)}
                  onChange={(value, isComplete) => setZip({ value, isComplete })}
                  testID="saved-zip-input"
                />
              </View>
            ) : null}
          </View>
        </>
      ) : null}
      <TransactionSummary testID="deposit-transaction-summary" />
      <CashierSubmitButton
        isLoading={isLoading}
        submitEnabled={(!needsCvv || cvv.isComplete) && (!needsZip || zip.isComplete) && !isLoading}
        onSubmit={() => void pay()}
      />
    </View>
  );
}
