/*
 * Shows one pending withdrawal: its amount, account, date and status, how far it has come, and a
 * button to cancel it where that is allowed. The opened id from the store picks the entry, whose
 * stage feeds both the status label and the timeline. The button only leads to the confirmation;
 * the request is sent from there.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { formatDate } from '../parts/formatDate';
import { Divider, HorizontalLineItem } from '../parts/LineItem';
import { assertUnreachable } from '../reports/capture';
import { PendingWithdrawalHooks } from './PendingWithdrawalHooks';
import { getStageLabel, STAGES } from './withdrawalStages';

/** What is behind the withdrawal and what comes next. Nothing for a stage that has no place in it. */
function Timeline({ stage }: { stage: string }) {
  // Stages are compared in upper case, so 'in_review' gives 1: rows 0 and 1 get the checkmark, row
  // 1 is bold and the current step, and rows 2 and 3 get the clock.
  const reached = STAGES.findIndex((each) => each.stage === stage.toUpperCase());
  // With -1 no row would count as reached, and the whole list would look still to come.
  if (reached < 0) return null;
  return (
    <View role="list" aria-label="Progress" className="gap-sm">
      {STAGES.map(({ stage: name, label }, index) => (
        <View key={name} role="listitem" aria-current={index === reached ? 'step' : undefined}>
          <View className="flex-row items-center gap-sm">
            <Icon
              name={index <= reached ? 'icon_ui_checkmark_circle' : 'icon_ui_clock'}
              size={20}
              color={index <= reached ? 'status-positive' : 'fg-subtle'}
              decorative
            />
            <Body size={index === reached ? 'md-bold' : 'md'} color={index <= reached ? 'fg-default' : 'fg-subtle'}>
              {label}
            </Body>
          </View>
        </View>
      ))}
    </View>
  );
}

export function PendingWithdrawalDetails() {
  const id = PendingWithdrawalHooks.useOpenedId();
  const withdrawal = PendingWithdrawalHooks.useParsedDetails(id);
  const openConfirmation = PendingWithdrawalHooks.useOpenCancellationConfirmation();
  if (!withdrawal) return assertUnreachable({ message: `Withdrawal Details were not available from ${id} to` });
  // A stage that isn't listed still has a status text from getStageLabel, though its timeline is
  // left out.
  const { parsedAmount, accountName, creationDate, stage, canCancel, paymentReference } = withdrawal;
  return (
    <View testID="pending-withdrawal-details" className="w-full gap-md px-md pb-lg">
      <HorizontalLineItem label="Amount" value={parsedAmount} />
      <HorizontalLineItem label="To" value={accountName} />
      <HorizontalLineItem label="Submitted" value={formatDate(creationDate)} />
      <HorizontalLineItem label="Status" value={getStageLabel(stage)} />
      <Divider />
      <Timeline stage={stage} />
      {canCancel ? (
        <Button
          fluid
          type="secondary"
          text="Cancel Withdrawal"
          accessibilityLabel={`Cancel withdrawal of ${parsedAmount}`}
          onPress={() => openConfirmation({ paymentReferenceId: paymentReference })}
        />
      ) : null}
    </View>
  );
}
