/*
 * Confirms a withdrawal that has been sent, naming its amount, the method it goes to and the
 * processing time. It reads `withdrawal.sent` from the store and leads either out of the cashier
 * through `close` or to the list of pending withdrawals.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { SuccessMark } from '@varantis/ui/SuccessMark';
import { View } from 'react-native';
import { getCashierMethodDisplayInfo } from '../methods/display';
import { useCurrency } from '../money/currency';
import { HorizontalLineItem } from '../parts/LineItem';
import { openPendingWithdrawalsList } from '../pending/pendingWithdrawalActions';
import { close } from '../store/navigation';
import { WITHDRAWAL_PROCESSING_TIME } from '../store/selectors';
import { useCashierStore } from '../store/useCashierStore';

/** The operator has taken the request; the money is on its way. */
export function WithdrawalSuccessScreen() {
  // This is the record of what was sent, not the `transaction` of the form, which may hold another
  // amount by now: 2500 cents sent show as $25.00 even if the form has 20000 since.
  const sent = useCashierStore(({ withdrawal }) => withdrawal.sent);
  const { format, toDollars } = useCurrency();
  // Without a sent withdrawal there is nothing to confirm, and reading `sent.cents` below would
  // fail.
  if (!sent) return null;
  return (
    <View testID="withdrawal-success" className="w-full items-center gap-lg px-md pb-lg">
      <SuccessMark />
      <View className="items-center gap-xs">
        <Heading
          size="xl-bold"
          accessibilityRole="header"
          aria-level={1}
          accessibilityLiveRegion="assertive"
          className="text-center"
        >
          {`${format(toDollars(sent.cents))} is on its way`}
        </Heading>
        <Body size="md" color="fg-moderate" className="text-center">
          We received your withdrawal request.
        </Body>
      </View>
      <View className="w-full gap-xs">
        <HorizontalLineItem label="To:" value={getCashierMethodDisplayInfo(sent.method).name} />
        <HorizontalLineItem label="Processing Time:" value={WITHDRAWAL_PROCESSING_TIME} />
      </View>
      <View className="w-full gap-xs">
        <Button fluid size="lg" text="Done" onPress={close} />
        <Button fluid type="minimal" text="View Pending Withdrawals" onPress={openPendingWithdrawalsList} />
      </View>
    </View>
  );
}
