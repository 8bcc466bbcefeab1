/*
 * Lets the player choose how long to exclude themselves, from periods that useSelfExclusionConfig
 * loads. A load that fails or offers nothing shows a message with a retry, a finished one the
 * radio group, and a pending one a skeleton. The choice lives in the parent: a press goes out
 * through onSelect and comes back as selectedPeriod, which enables Continue.
 */
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { PERMANENT_VALUE } from '../../coolOff/exclusionOptions';
import { useSelfExclusionConfig } from '../useSelfExclusionConfig';

/**
 * The label is for the confirmation and success texts, the value for the request.
 */
export interface ExclusionPeriod {
  label: string;
  /** An ISO 8601 duration, or `PERMANENT_VALUE`. */
  value: string;
}

interface SelfExclusionPeriodSelectionProps {
  selectedPeriod: ExclusionPeriod | null;
  onSelect: (period: ExclusionPeriod) => void;
  onContinue: () => void;
  onCancel: () => void;
}

export function SelfExclusionPeriodSelection(props: SelfExclusionPeriodSelectionProps) {
  const { selectedPeriod, onSelect, onContinue, onCancel } = props;
  const { data, isError, isFetching, refetch } = useSelfExclusionConfig();
  const periods = data?.periods ?? [];
  // Permanent comes last, and only when the configuration allows it: three periods and the flag
  // give four options. Before data arrives the list is empty too, so the message below also asks
  // for data.
  const options = data?.permanent ? [...periods, { label: 'Permanent', value: PERMANENT_VALUE }] : periods;
  return (
    <>
      <Heading size="md-bold" role="heading" className="mb-sm">
        How long do you want to exclude yourself?
      </Heading>
      {isError || (data && options.length === 0) ? (
        <Callout
          announce
          status="negative"
          title="We could not load the periods"
          description="Nothing has changed in your account."
          primaryCta={{ text: 'Try Again', loading: isFetching, onPress: () => void refetch() }}
          showSecondaryCta={false}
        />
      ) : data ? (
        <RadioGroup
          accessibilityLabel="Exclusion period"
          options={options}
          value={selectedPeriod?.value}
          onChange={(value) => {
            // The group reports only the value, and the parent needs the label too; a value
            // without an option changes nothing.
            const period = options.find((option) => option.value === value);
            if (period) onSelect(period);
          }}
        />
      ) : (
        <View className="gap-xs" aria-busy accessibilityLabel="Loading">
          {[0, 1, 2, 3].map((row) => (
            <Skeleton key={row} width="100%" height={44} rounded="md" />
          ))}
        </View>
      )}
      <View className="mt-lg gap-sm">
        <Button fluid size="lg" text="Continue" disabled={!selectedPeriod} onPress={onContinue} />
        <Button fluid size="lg" type="secondary" text="Cancel" onPress={onCancel} />
      </View>
    </>
  );
}
