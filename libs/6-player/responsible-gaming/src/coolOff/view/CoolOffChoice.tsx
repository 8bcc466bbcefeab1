/*
 * Lets the player pick a number of days and go on, while the parent holds that number and hears of
 * changes through onChange. The lengths on offer come from a query, whose state and the
 * jurisdiction decide between an error with a retry, a placeholder, a radio list and a typed
 * field. Continue stays disabled while the number is null.
 */
import { isCanadianRegion, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';
import { useCoolOffConfig } from '../useChangeCoolOff';
import { FreeFormDaysInput } from './FreeFormDaysInput';

/**
 * 1 gives "1 Day", 7 gives "7 Days".
 */
export const daysLabel = (days: number) => `${days} ${days === 1 ? 'Day' : 'Days'}`;

interface CoolOffChoiceProps {
  days: number | null;
  onChange: (days: number | null) => void;
  onContinue: () => void;
  onCancel: () => void;
}

/** How long the break is to last: typed where every length between two bounds is on offer, else chosen. */
export function CoolOffChoice({ days, onChange, onContinue, onCancel }: CoolOffChoiceProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { data: durations, isError, isFetching, refetch } = useCoolOffConfig();
  // An empty list is treated like a failure: there would be nothing to choose, and the typed field
  // would take its bounds from Math.min and Math.max of nothing, which are Infinity and -Infinity.
  if (isError || durations?.length === 0) {
    return (
      <Callout
        announce
        status="negative"
        title="We could not load the lengths of a Cool Off"
        description="Nothing has changed in your account."
        primaryCta={{ text: 'Try Again', loading: isFetching, onPress: () => void refetch() }}
        showSecondaryCta={false}
      />
    );
  }
  return (
    <>
      {!durations ? (
        <Skeleton width="100%" height={72} rounded="md" />
      ) : isCanadianRegion(jurisdictionCode) ? (
        <RadioGroup
          accessibilityLabel="Length of the Cool Off"
          options={durations.map((value) => ({ value, label: daysLabel(value) }))}
          value={days ?? undefined}
          onChange={onChange}
        />
      ) : (
        <FreeFormDaysInput durations={durations} onValueChange={onChange} />
      )}
      <View className="mt-lg gap-sm">
        <Button fluid size="lg" text="Continue" disabled={days === null} onPress={onContinue} />
        <Button fluid size="lg" type="secondary" text="Cancel" onPress={onCancel} />
      </View>
    </>
  );
}
