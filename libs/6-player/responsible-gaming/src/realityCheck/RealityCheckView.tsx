/*
 * Lets the player choose a reminder interval, saves it and then swaps the form for a success page.
 * The pending choice in selectedDuration is compared with the stored activeDuration, and a
 * difference enables Save and arms the navigation guard. An attempt to leave then lands in putOff,
 * which opens the question about unsaved changes. Saving or discarding clears putOff, and a
 * finished save fills saved, which ends the unsaved state.
 */
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLayout } from '@varantis/account-flow/views';
import { toJurisdictionDisplayName, useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { getState } from '@varantis/core-jurisdiction/states';
import { Button } from '@varantis/ui/Button';
import { Callout } from '@varantis/ui/Callout';
import { RadioGroup } from '@varantis/ui/RadioGroup';
import { Skeleton } from '@varantis/ui/Skeleton';
import { useEffect, useRef, useState } from 'react';

import { ErrorDisplay } from '../limits/displays';
import { UnsavedChangesModal } from '../views/UnsavedChangesModal';
import { trackRealityCheckSet } from './realityCheckEvents';
import { AVAILABLE_DURATIONS, STATE_SPECIFIC_TEXT } from './realityCheckRules';
import { RealityCheckSuccess } from './RealityCheckSuccess';
import { useRealityCheckDuration, useRealityCheckSave } from './useRealityCheckInterval';

/** How often the player wants to be reminded of how long they have played. */
export function RealityCheckView({ navigationContext }: AccountViewProps) {
  const { navigateBack, close, setNavigationGuard } = navigationContext ?? {};
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { activeDuration, selectedDuration, setSelectedDuration, isError, refetch } = useRealityCheckDuration();
  const { mutateAsync, isPending, isError: hasFailed } = useRealityCheckSave();
  const [saved, setSaved] = useState<number | null>(null);
  /** The step that the question about unsaved changes has put off. */
  const [putOff, setPutOff] = useState<'back' | 'close' | null>(null);
  // A ref changes at once, while isPending needs a new render, so a second press in between can't
  // send the interval twice.
  const isBusy = useRef(false);

  const code = jurisdictionCode ?? '';
  // Picking the stored value again is no change: with 30 active, choosing 30 leaves Save disabled,
  // while choosing 60 enables it.
  const isChanged = saved === null && selectedDuration !== null && selectedDuration !== activeDuration;

  useEffect(() => {
    setNavigationGuard?.(
      isChanged
        ? (way) => {
            setPutOff(way);
            return false;
          }
        : null,
    );
    // Without this cleanup the guard would outlive the view and go on holding back navigation for
    // a form that is gone.
    return () => setNavigationGuard?.(null);
  }, [isChanged, setNavigationGuard]);

  // Builds the handler that drops the choice and then leaves. The guard is lifted by hand before
  // the step is taken, because the effect would lift it only after the next render and the step
  // would be put off again.
  const leaveBy = (way: (() => void) | undefined) => () => {
    setPutOff(null);
    setSelectedDuration(null);
    setNavigationGuard?.(null);
    way?.();
  };
  const save = async () => {
    setPutOff(null);
    if (isBusy.current || selectedDuration === null) return;
    isBusy.current = true;
    try {
      const interval = await mutateAsync(selectedDuration);
      // This activeDuration is the one from the render in which Save was pressed, so the refetch
      // that follows a save can't alter the interval reported as the previous one.
      trackRealityCheckSet(activeDuration ?? 0, interval);
      setSaved(interval);
    } catch {
      // Shown above the choices.
    } finally {
      isBusy.current = false;
    }
  };

  // Checked before isError, since a save also reads the interval again, and a failure of that read
  // must not hide a save that went through.
  if (saved !== null) {
    const stateDisplayName = code && toJurisdictionDisplayName(code);
    return <RealityCheckSuccess newDuration={saved} stateDisplayName={stateDisplayName} onOk={leaveBy(navigateBack)} />;
  }
  if (isError) {
    const error = { message: 'We couldn’t load your reminder. Check your connection and try again.' };
    return <ErrorDisplay error={error} onRetry={() => void refetch()} />;
  }
  const stateText = STATE_SPECIFIC_TEXT[code];
  // Compared with undefined, so it is the presence of a required interval that takes the choice of
  // 0 away.
  const isRequired = getState(code)?.realityCheckMinutes !== undefined;
  const options = [
    // Where the regulator asks for a reminder, there is none to take away.
    ...(isRequired ? [] : [{ value: 0, label: 'No reminder' }]),
    ...AVAILABLE_DURATIONS.map((minutes) => ({ value: minutes as number, label: `Every ${minutes} minutes` })),
  ];
  return (
    <ViewLayout
      subtitle={`A reality check tells you from time to time how long you have been logged in and how much you have wagered.${stateText ? `${stateText}.` : ''}`}
    >
      {hasFailed && !isPending && isChanged && (
        <Callout
          announce
          status="negative"
          title="Your reminder was not saved"
          description="Please try again."
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      )}
      {activeDuration === null ? (
        <Skeleton width="100%" height={52 * options.length} rounded="md" />
      ) : (
        <RadioGroup
          accessibilityLabel="Remind me"
          options={options}
          value={selectedDuration ?? activeDuration}
          onChange={setSelectedDuration}
        />
      )}
      <Button
        fluid
        className="mt-lg"
        text="Save"
        disabled={!isChanged}
        status={isPending ? 'pending' : undefined}
        onPress={() => void save()}
      />
      <UnsavedChangesModal
        visible={putOff !== null}
        onSave={() => void save()}
        onDiscard={leaveBy(putOff === 'close' ? close : navigateBack)}
      />
    </ViewLayout>
  );
}
