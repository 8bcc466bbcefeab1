import { playerScope } from '@varantis/platform';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect } from 'react';
import { View } from 'react-native';
import { ownExclusion$ } from '../../coolOff/selfExclusion';
import { SELF_EXCLUSION_BRAND_LABEL } from '../regions';
import { fireSelfExclusionAnalyticsEvent } from '../selfExclusionApi';

interface SelfExclusionSuccessProps {
  /** Its label. */
  selectedPeriod: string;
  regionDisplayName: string;
  onDone: () => void;
}

export function SelfExclusionSuccess({ selectedPeriod, regionDisplayName, onDone }: SelfExclusionSuccessProps) {
  useEffect(() => {
    fireSelfExclusionAnalyticsEvent({ name: 'exclusion_from_brand_started', period: selectedPeriod });
  }, [selectedPeriod]);
  useEffect(() => {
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
        {selectedPeriod === 'Permanent'
          ? `You have been successfully self-excluded from online gambling Permanently in ${place}`
          : `You have been successfully self-excluded from online gambling for ${selectedPeriod} in ${place}`}
      </Body>
      <Button fluid size="lg" text="OK" onPress={onDone} />
    </View>
  );
}
