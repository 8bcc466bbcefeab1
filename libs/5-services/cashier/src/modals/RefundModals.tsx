/*
 * Holds the two modals about refunds: an explanation chosen by its type, and the confirmation that
 * sends a refund. The confirmation takes its deposit from the store and its progress from the
 * shared refunds, found by payment reference. Pressing the button reports the attempt and submits;
 * an open request then disables that button and turns the other into "Close".
 */
import { Body } from '@varantis/ui/Body';
import { Button, NewButtons } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import { useCurrency } from '../money/currency';
import { OpenRequestNotice, useOpenRequest } from '../outcomes/OpenRequestNotice';
import { getRefundDisplayLabel } from '../refunds/getRefundDisplayLabel';
import { refunds } from '../refunds/refunds';
import { trackRefundAttempt } from '../reports/analytics';
import { cashierActions } from '../store/cashierActions';
import { useCashierStore } from '../store/useCashierStore';
import { REFUND_INFO, type RefundInfoType } from './refundInfo';

export function RefundInfoModal({ infoType }: { infoType: RefundInfoType }) {
  const { title, body } = REFUND_INFO[infoType];
  return (
    <View className="w-full gap-md">
      <Heading size="xl-bold" accessibilityRole="header">
        {title}
      </Heading>
      <Body size="md">{body}</Body>
      <Button fluid size="lg" text="Got It" onPress={cashierActions.closeModal} />
    </View>
  );
}

/** The last question before the chosen deposit is sent back. */
export function RefundConfirmModal() {
  // Read from the store, not passed in, so question and report follow the current selection.
  const deposit = useCashierStore(({ transaction }) => transaction.selectedRefundDeposit);
  const { format, toDollars } = useCurrency();
  // The hook has to run on every render, hence before the return for a missing deposit. The
  // fallback key only completes the call, as the result goes unused then.
  const isOpen = useOpenRequest(refunds, deposit?.paymentReference ?? '') !== undefined;
  if (!deposit) return null;
  const refund = () => {
    // Counts the attempt, not its success: it is reported before the refund is submitted, in
    // dollars.
    trackRefundAttempt({ paymentType: deposit.paymentMethod, amount: toDollars(deposit.refundableAmount) });
    void cashierActions.submitRefund();
  };
  return (
    <View className="w-full items-center gap-md">
      <Heading size="xl-bold" accessibilityRole="header" className="text-center">
        {`Refund ${format(toDollars(deposit.refundableAmount))}?`}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        {`The money leaves your balance and returns to ${getRefundDisplayLabel(deposit.paymentMethod, deposit.description)}.`}
      </Body>
      <OpenRequestNotice
        outcomes={refunds}
        requestKey={deposit.paymentReference}
        what={(amount) => `your refund of ${amount} went through`}
        whereToLook="Please check your balance."
      />
      <NewButtons className="w-full gap-xs">
        <Button
          fluid
          size="lg"
          text="Yes, Refund"
          disabled={isOpen}
          status={isOpen ? 'pending' : null}
          onPress={refund}
        />
        <Button fluid type="minimal" text={isOpen ? 'Close' : 'No, keep it'} onPress={cashierActions.closeModal} />
      </NewButtons>
    </View>
  );
}
