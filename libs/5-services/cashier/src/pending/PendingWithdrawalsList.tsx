/*
 * Lists the pending withdrawals by day, newest first, with their total and a footer. The list
 * passes only payment references down; each row looks its entry up again and gets the parsed
 * texts. A feature flag then picks the kind of row: one that opens the details view, or one that
 * says when it was submitted and can have its own cancel button. Both kinds share the icon, amount
 * and account.
 */
import { useVrnPamCashierWithdrawalDetailsEnabledFlag } from '@varantis/feature-flags';
import { Badge } from '@varantis/ui/Badge';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Display } from '@varantis/ui/Display';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { View } from 'react-native';
import { METHOD_CARD_CLASS, METHOD_DIVIDER_CLASS } from '../methodList/methodCard';
import { formatDate } from '../parts/formatDate';
import { WithdrawalFooter } from '../parts/WithdrawalFooter';
import { assertUnreachable } from '../reports/capture';
import { PendingWithdrawalHooks, type ParsedDetails } from './PendingWithdrawalHooks';
import { getStageLabel, groupPendingWithdrawalsByDay } from './withdrawalStages';

/**
 * Returns a fragment, so icon and texts become direct children of the row and follow its flex
 * layout. Children go below the account name, where the row without details puts its date and
 * button.
 */
function MethodAndAmount({ withdrawal, children }: { withdrawal: ParsedDetails; children?: React.ReactNode }) {
  return (
    <>
      <Icon name={withdrawal.iconName} size={29} decorative />
      <View className="flex-1 items-start gap-2xs">
        <Heading size="sm-bold">{withdrawal.parsedAmount}</Heading>
        <Body size="sm" color="fg-subtle">
          {withdrawal.accountName}
        </Body>
        {children}
      </View>
    </>
  );
}

function PendingWithdrawalListItemWithoutDetails({ withdrawalDetails }: { withdrawalDetails: ParsedDetails }) {
  const { paymentReference, parsedAmount, creationDate, canCancel } = withdrawalDetails;
  const date = formatDate(creationDate);
  // Looked up by this row's own reference, so only the row whose cancellation is open changes its
  // text.
  const isBeingCancelled = PendingWithdrawalHooks.useIsBeingCancelled(paymentReference);
  // Opens the question and sends nothing; it also makes this reference the store's openedId, which
  // the cancellation acts on.
  const openConfirmation = PendingWithdrawalHooks.useOpenCancellationConfirmation();
  return (
    <View className="flex-row items-start gap-sm p-sm">
      <MethodAndAmount withdrawal={withdrawalDetails}>
        <Body size="xs" color="fg-subtle">
          {date ? `Withdrawal submitted on ${date}` : 'Withdrawal submitted'}
        </Body>
        {canCancel ? (
          <Button
            type="minimal"
            size="sm"
            text={isBeingCancelled ? 'Canceling Withdrawal' : 'Cancel Withdrawal'}
            status={isBeingCancelled ? 'pending' : null}
            accessibilityLabel={`Cancel withdrawal of ${parsedAmount}`}
            onPress={() => openConfirmation({ paymentReferenceId: paymentReference })}
          />
        ) : null}
      </MethodAndAmount>
    </View>
  );
}

function PendingWithdrawalsListItem({ id }: { id: string }) {
  const withdrawal = PendingWithdrawalHooks.useParsedDetails(id);
  const hasDetails = useVrnPamCashierWithdrawalDetailsEnabledFlag();
  const openDetails = PendingWithdrawalHooks.useOpenDetails();
  if (!withdrawal) return assertUnreachable({ message: `Withdrawal Details were not available from ${id} to` });
  // The cancel button is otherwise in the details view, so this row brings its own.
  if (!hasDetails) return <PendingWithdrawalListItemWithoutDetails withdrawalDetails={withdrawal} />;
  return (
    <Pressable
      role="button"
      className="vui-focus-inset flex-row items-center gap-sm p-sm active:opacity-80"
      onPress={() => openDetails({ paymentReferenceId: id })}
    >
      <MethodAndAmount withdrawal={withdrawal} />
      <Badge text={getStageLabel(withdrawal.stage)} shape="square" size="xs" type="subtle" className="self-center" />
      <Icon name="icon_ui_chevron_right" size={17} color="fg-subtle" decorative />
    </Pressable>
  );
}

function PendingWithdrawalsTotal() {
  const total = PendingWithdrawalHooks.useParsedTotalAmount();
  // Nothing is shown while no data is known; an empty list still has a total, of 0 cents.
  if (!total) return null;
  return (
    <View className="flex-row justify-between">
      <Body size="md-bold">Total</Body>
      <Body size="md-bold">{total}</Body>
    </View>
  );
}

export function PendingWithdrawalsList() {
  // Unknown data and an empty list both give no day groups; the footer is rendered in either case.
  const withdrawals = PendingWithdrawalHooks.useQueryData() ?? [];
  return (
    <View testID="pending-withdrawals-list" className="w-full gap-md px-md pb-lg">
      {groupPendingWithdrawalsByDay(withdrawals).map(({ day, items }) => (
        <View key={day} className="gap-xs">
          <Display size="sm-bold" color="fg-subtle">
            {day}
          </Display>
          <View className={METHOD_CARD_CLASS}>
            {items.map(({ paymentReference }, row) => (
              <View key={paymentReference}>
                {row > 0 ? <View className={METHOD_DIVIDER_CLASS} /> : null}
                <PendingWithdrawalsListItem id={paymentReference} />
              </View>
            ))}
          </View>
        </View>
      ))}
      <PendingWithdrawalsTotal />
      <WithdrawalFooter />
    </View>
  );
}
