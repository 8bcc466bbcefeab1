/*
 * Asks whether the opened withdrawal should be cancelled, and shows the result once it is. The
 * question takes the opened id from the store, finds its entry in the query data and follows the
 * cancellation's request under the same reference. Pressing Yes starts cancelOpenedWithdrawal,
 * which moves on to the success view if the player still looks at this question; otherwise the
 * outcome is told as a late one.
 */
import { Body } from '@varantis/ui/Body';
import { Button, NewButtons } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { OpenRequestNotice } from '../outcomes/OpenRequestNotice';
import { assertUnreachable } from '../reports/capture';
import { cancellations } from './cancellations';
import { PendingWithdrawalHooks } from './PendingWithdrawalHooks';

export function PendingWithdrawalCancellationConfirmation() {
  const id = PendingWithdrawalHooks.useOpenedId();
  const withdrawal = PendingWithdrawalHooks.useParsedDetails(id);
  // Read from the open request and not from state of this view, so it still holds when the player
  // leaves and comes back.
  const isBeingCancelled = PendingWithdrawalHooks.useIsBeingCancelled(id ?? null);
  // Takes no id: it acts on the store's openedId, the same one read above, and returns early while
  // a request for it is open.
  const cancel = PendingWithdrawalHooks.useCancel();
  // Leaving doesn't stop a request already sent, so No reads Back while one is pending.
  const leave = PendingWithdrawalHooks.useCloseCancellationConfirmation();
  if (!withdrawal) return assertUnreachable({ message: `Withdrawal Details were not available from ${id} to` });
  return (
    <View className="w-full items-center gap-md px-md pb-lg">
      <Icon name="icon_ui_warning" size="3xl" color="status-positive" decorative />
      <Heading size="xl-bold" accessibilityRole="header" className="text-center">
        {`Cancel ${withdrawal.parsedAmount} withdrawal to ${withdrawal.accountName}?`}
      </Heading>
      <Body size="md" color="fg-moderate" className="text-center">
        You&apos;ll no longer withdraw the funds and they will be returned back to your balance.
      </Body>
      <OpenRequestNotice
        outcomes={cancellations}
        requestKey={withdrawal.paymentReference}
        what={(amount) => `your withdrawal of ${amount} was cancelled`}
        whereToLook="Please check your balance."
      />
      <NewButtons className="w-full gap-xs">
        <Button
          fluid
          size="lg"
          text="Yes"
          accessibilityLabel="Yes, cancel the withdrawal"
          status={isBeingCancelled ? 'pending' : null}
          onPress={() => void cancel()}
        />
        <Button
          fluid
          size="sm"
          type="secondary"
          text={isBeingCancelled ? 'Back' : 'No'}
          accessibilityLabel={isBeingCancelled ? 'Back' : 'No, keep the withdrawal'}
          onPress={leave}
        />
      </NewButtons>
    </View>
  );
}

/**
 * Names no amount, as cancelOpenedWithdrawal takes the withdrawal out of the data before it comes
 * here. Done first drops the details view from the history, and the list too if it is now empty.
 */
export function PendingWithdrawalCancellationSuccess() {
  const leave = PendingWithdrawalHooks.useCloseCancellationSuccess();
  return (
    <View className="w-full items-center gap-md px-md pb-lg">
      <Icon name="icon_ui_checkmark-circle" size="3xl" color="status-positive" decorative />
      <Heading size="xl-bold" accessibilityRole="header" className="text-center">
        Your withdrawal has been cancelled
      </Heading>
      <Button fluid size="lg" text="Done" onPress={leave} />
    </View>
  );
}
