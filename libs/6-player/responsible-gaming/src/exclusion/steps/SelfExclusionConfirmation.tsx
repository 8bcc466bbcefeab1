/*
 * Asks for a last yes before the request is sent, naming the brand, the region and the chosen
 * period. It keeps no state: the parent passes the period's label, the sending state and the
 * error, and gets the press back through onConfirm or onCancel. Sending itself happens in the
 * parent.
 */
import { Button, NewButtons } from '@varantis/ui/Button';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { SELF_EXCLUSION_BRAND_LABEL } from '../regions';

interface SelfExclusionConfirmationProps {
  regionDisplayName: string;
  /** Its label. */
  selectedPeriod: string;
  onConfirm: () => void;
  onCancel: () => void;
  /**
   * While true, Cancel is disabled and Confirm shows as pending, so the player cannot cancel from
   * here with a request on its way.
   */
  isSending: boolean;
  /**
   * Null when there is nothing to report; it becomes undefined for StatusMessage.
   */
  error: string | null;
}

export const SelfExclusionConfirmation = (props: SelfExclusionConfirmationProps) => (
  <>
    <Heading size="lg-bold" role="heading" className="text-center">
      CONFIRMATION
    </Heading>
    <View className="mt-md gap-md">
      <Body>
        {`You are about to exclude yourself from participating in ${SELF_EXCLUSION_BRAND_LABEL} ${props.regionDisplayName} account activities. You will not be able to log into your account to participate in promotions online gaming or place any bets during your exclusion period.`}
      </Body>
      <Body>
        {'Exclusion Period: '}
        <Body size="md-bold">{`${props.selectedPeriod}.`}</Body>
      </Body>
      <Body>Are you Sure?</Body>
      <StatusMessage role="alert" status="negative" text={props.error ?? undefined} />
    </View>
    <NewButtons className="mt-lg flex-row gap-sm">
      <View className="flex-1">
        <Button fluid size="lg" type="tertiary" text="Cancel" disabled={props.isSending} onPress={props.onCancel} />
      </View>
      <View className="flex-1">
        <Button
          fluid
          size="lg"
          text="Confirm"
          status={props.isSending ? 'pending' : undefined}
          onPress={props.onConfirm}
        />
      </View>
    </NewButtons>
  </>
);
