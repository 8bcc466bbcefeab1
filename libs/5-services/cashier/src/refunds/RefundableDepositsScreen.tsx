/*
 * Lets the player pick an earlier deposit to refund, or go on to the withdrawal.
 * useRefundableDeposits supplies the rows and how the read went. Pressing a row puts the deposit
 * into the store's transaction, reports the start and opens the confirmation; the success screen
 * takes the chosen deposit from the same place. Continuing needs no deposit to be chosen.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { useEffect } from 'react';
import { View } from 'react-native';
import type { RefundableDeposit } from '../api/schemas';
import { METHOD_CARD_CLASS, METHOD_DIVIDER_CLASS } from '../methodList/methodCard';
import { MethodListSkeleton } from '../methodList/MethodListSkeleton';
import { getBrandIcon } from '../methods/display';
import { useCurrency } from '../money/currency';
import { formatDate } from '../parts/formatDate';
import { StatusBanner } from '../parts/StatusBanner';
import { trackRefundScreenView, trackRefundStart } from '../reports/analytics';
import { openModal, updateTransaction } from '../store/navigation';
import { getRefundDisplayLabel } from './getRefundDisplayLabel';
import { InfoTrigger } from './InfoTrigger';
import { useContinueToWithdrawal } from './useContinueToWithdrawal';
import { useRefundableDeposits } from './useRefundableDeposits';

function DepositRow({ deposit }: { deposit: RefundableDeposit }) {
  const { format, toDollars } = useCurrency();
  const { paymentMethod, description, paymentDate, refundableAmount } = deposit;
  const label = getRefundDisplayLabel(paymentMethod, description);
  // The row shows the formatted text, while tracking below gets the plain number in dollars.
  const amount = format(toDollars(refundableAmount));
  // May be empty; then both the second line and the comma and date in the spoken label are left
  // out.
  const date = formatDate(paymentDate);
  const choose = () => {
    // Comes before the modal, which is opened without data of its own: the store is how the choice
    // gets any further.
    updateTransaction({ selectedRefundDeposit: deposit });
    trackRefundStart({ paymentType: paymentMethod, amount: toDollars(refundableAmount) });
    openModal({ type: 'REFUND_CONFIRM' });
  };
  // The label joins amount, method and date, so the row is spoken as one button that says what
  // pressing it is for.
  return (
    <Pressable
      role="button"
      accessibilityLabel={`Refund ${amount} to ${label}${date && `, ${date}`}`}
      className="vui-focus-inset min-h-[60px] flex-row items-center gap-sm px-sm py-xs active:opacity-80"
      onPress={choose}
    >
      <Icon name={getBrandIcon(paymentMethod)} size={32} decorative />
      <View className="flex-1">
        <Body size="md-bold" numberOfLines={1}>
          {label}
        </Body>
        {date ? (
          <Body size="xs" color="fg-subtle">
            {date}
          </Body>
        ) : null}
      </View>
      <Body size="md-bold">{amount}</Body>
      <Icon name="icon_ui_chevron_right" size={17} color="fg-subtle" decorative />
    </Pressable>
  );
}

/** Deposits that go back to where they came from, before the rest of the balance is withdrawn. */
export function RefundableDepositsScreen() {
  // Rows depend on data alone, so deposits already there stay listed beside a skeleton or an
  // error. The empty notice needs a finished read without an error, or it would show while
  // loading.
  const { data, isLoading, error, refetch } = useRefundableDeposits();
  // Its button is offered whatever the read gave, so an error here doesn't hide the way on.
  const { isBusy, proceed } = useContinueToWithdrawal();
  // No dependencies: the view is reported when the screen mounts, and not again when loading or a
  // refetch renders it anew.
  useEffect(() => {
    trackRefundScreenView({ screenName: 'refunds', subType: 'refund', className: 'RefundableDepositsScreen' });
  }, []);
  return (
    <View testID="refundable-deposits-screen" className="w-full gap-md px-md pb-lg">
      <View className="flex-row items-start gap-xs">
        <Body size="md" color="fg-moderate" className="flex-1">
          Choose a deposit to send it back to the payment method that it came from.
        </Body>
        <InfoTrigger infoType="refunds" testID="refunds-info" />
      </View>
      {isLoading ? <MethodListSkeleton count={2} noTitle /> : null}
      {error ? (
        <View className="gap-xs">
          <StatusBanner type="error" message="We couldn't load your refundable deposits." />
          <Button fluid type="minimal" size="sm" text="Try Again" onPress={() => void refetch()} />
        </View>
      ) : null}
      {!isLoading && !error && data.length === 0 ? (
        <StatusBanner type="info" message="You have no deposits to refund." />
      ) : null}
      {data.length > 0 ? (
        <View className={METHOD_CARD_CLASS}>
          {data.map((deposit, row) => (
            <View key={deposit.paymentReference}>
              {row > 0 ? <View className={METHOD_DIVIDER_CLASS} /> : null}
              <DepositRow deposit={deposit} />
            </View>
          ))}
        </View>
      ) : null}
      <Button
        fluid
        size="lg"
        type="secondary"
        text="Continue to Withdraw"
        status={isBusy ? 'pending' : null}
        onPress={() => void proceed()}
      />
    </View>
  );
}
