/*
 * Confirms the refund of the deposit held in the store's transaction, naming amount and
 * destination, and offers what comes next. Which second button appears depends on the refundable
 * deposits the store still holds: back to their list, or on to the withdrawal.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import { useCurrency } from '../money/currency';
import { close, navigateWithoutHistory } from '../store/navigation';
import { useCashierStore } from '../store/useCashierStore';
import { getRefundDisplayLabel } from './getRefundDisplayLabel';
import { InfoTrigger } from './InfoTrigger';
import { useContinueToWithdrawal } from './useContinueToWithdrawal';

export function RefundSuccessScreen() {
  // Set when a row of the refundable deposits is pressed, and has to be still there when this
  // screen opens.
  const deposit = useCashierStore(({ transaction }) => transaction.selectedRefundDeposit);
  // Follows the store, so the second button changes if the deposits are updated while this is
  // shown.
  const isMoreLeft = useCashierStore(({ withdrawal }) => withdrawal.refundableDeposits.length > 0);
  const { format, toDollars } = useCurrency();
  const { isBusy, proceed } = useContinueToWithdrawal();
  // Without a chosen deposit there is no amount or method to name; the return stays below the
  // hooks so that their order holds.
  if (!deposit) return null;
  const { refundableAmount, paymentMethod, description } = deposit;
  return (
    <View testID="refund-success" className="w-full gap-lg px-md pb-lg">
      <View className="gap-xs">
        <Heading size="xl-bold" accessibilityRole="header" aria-level={1}>
          {`${format(toDollars(refundableAmount))} is on its way back`}
        </Heading>
        <View className="flex-row items-start gap-xs">
          <Body size="md" color="fg-moderate" className="flex-1">
            {`Your refund goes to ${getRefundDisplayLabel(paymentMethod, description)}.`}
          </Body>
          <InfoTrigger infoType="processing" />
        </View>
      </View>
      <View className="w-full gap-xs">
        <Button fluid size="lg" text="Done" onPress={close} />
        {isMoreLeft ? (
          <Button
            fluid
            type="minimal"
            text="Refund Another Deposit"
            onPress={() => navigateWithoutHistory('REFUNDABLE_DEPOSITS')}
          />
        ) : (
          <Button
            fluid
            type="minimal"
            text="Continue to Withdraw"
            status={isBusy ? 'pending' : null}
            onPress={() => void proceed()}
          />
        )}
      </View>
    </View>
  );
}
