/*
 * Confirms a finished self-exclusion and tells the rest of the app that its confirmation is on
 * screen. The text starts from the period that the player chose, but gives way to the cool-off
 * record when that holds a different exclusion. Meanwhile ownExclusion$ goes to 'shown' on mount
 * and to 'left' on unmount.
 */
import { formatEndDate } from '@varantis/account-flow/format';
import { playerScope } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect } from 'react';
import { View } from 'react-native';
import { isSelfExcluded } from '../../coolOff/coolOffState';
import { isAnotherExclusion } from '../../coolOff/exclusionOptions';
import { ownExclusion$ } from '../../coolOff/selfExclusion';
import { useCoolOffStatus } from '../../coolOff/useCoolOffStatus';
import { SELF_EXCLUSION_BRAND_LABEL } from '../regions';
import { fireSelfExclusionAnalyticsEvent } from '../selfExclusionApi';

interface SelfExclusionSuccessProps {
  /** Its label. */
  selectedPeriod: string;
  /** ISO 8601, or `PERMANENT_VALUE`. */
  duration: string;
  regionDisplayName: string;
  onDone: () => void;
}

export function SelfExclusionSuccess(props: SelfExclusionSuccessProps) {
  const { selectedPeriod, duration, regionDisplayName, onDone } = props;
  const { data: record } = useCoolOffStatus();
  // Undefined while no record has loaded, so the player's own choice is shown first and the
  // wording can change once the query answers.
  const other = record && isSelfExcluded(record) && isAnotherExclusion(record, duration) ? record : undefined;
  // When the record prevails, its status decides; otherwise the label must be exactly 'Permanent'.
  const isPermanent = other ? other.status === 'permanent' : selectedPeriod === 'Permanent';
  // With the label "1 Year" and no other exclusion this gives "for 1 Year". The permanent wording
  // does not use it.
  const period = other ? `until ${formatEndDate(other.exclusionEnd)}` : `for ${selectedPeriod}`;
  useEffect(() => {
    // Reports the label that the player chose, even where the text above follows the record. It
    // runs again only if that label changes, not when the record arrives.
    fireSelfExclusionAnalyticsEvent({ name: 'exclusion_from_brand_started', period: selectedPeriod });
  }, [selectedPeriod]);
  useEffect(() => {
    // Taken on mount and compared on unmount: if the player has changed in between, the cleanup
    // writes nothing, so 'left' does not end up in the next player's state.
    const player = playerScope.mark();
    ownExclusion$.set('shown');
    return () => {
      if (playerScope.isCurrent(player)) ownExclusion$.set('left');
    };
  }, []);

  const place = `${SELF_EXCLUSION_BRAND_LABEL} ${regionDisplayName}.`;
  return (
    <View className="items-center gap-md pt-lg" role="alert" accessibilityLiveRegion="assertive">
      <Icon name="icon_ui_checkmark-circle" size={90} color="status-positive" decorative />
      <Heading size="lg-bold" role="heading">
        Success
      </Heading>
      <Body className="text-center">
        {isPermanent
          ? `You have been successfully self-excluded from online gambling Permanently in ${place}`
          : `You have been successfully self-excluded from online gambling ${period} in ${place}`}
      </Body>
      {other && (
        <Body className="text-center">
          This is what our records say.
          {!isPermanent && ' If you asked for a longer time, please contact Customer Support.'}
        </Body>
      )}
      <Button fluid size="lg" text="OK" onPress={onDone} />
    </View>
  );
}
