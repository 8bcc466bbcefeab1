/*
 * Offers the device's location and the jurisdictions as rows, and ticks by how the current
 * jurisdiction came about, not by its code alone. A jurisdiction row just reports its code through
 * `onPick` and leaves applying it to the caller. The location row runs the detection here, applies
 * the code itself and then calls `onDismiss`; a failed or empty detection changes nothing and
 * leaves the list open.
 */
import {
  getSortedJurisdictionOptions,
  followDeviceLocation,
  useCurrentJurisdiction,
  useJurisdictionSource,
} from '@varantis/core-jurisdiction';
import { detectJurisdictionFromLocation } from '@varantis/onboarding-screens';
import { ListRow } from '@varantis/ui/ListRow';
import { useEffect, useRef, useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * An inset of 0 gives 32 below the last row, one of 34 gives 34.
 */
const MIN_BOTTOM_PADDING = 32;
const ROW_LOOK = { labelProps: { size: 'md' }, tick: { size: 16 } } as const;

interface SelectLocationListProps {
  onPick: (code: string) => void;
  /** After a successful detection. */
  onDismiss: () => void;
}

export function SelectLocationList({ onPick, onDismiss }: SelectLocationListProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const source = useJurisdictionSource();
  const { bottom } = useSafeAreaInsets();
  const [busy, setBusy] = useState(false);
  const isWorking = useRef(false);
  const isShown = useRef(true);
  useEffect(() => {
    // React's Strict Mode runs the cleanup and then the effect again in development; without this
    // line the ref would stay false and each detection would be dropped.
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  const locate = async () => {
    // Two quick presses come before the row is drawn as busy.
    if (isWorking.current) return;
    isWorking.current = true;
    setBusy(true);
    // A rejection becomes null here, so the guard below is released after a failure too.
    const code = await detectJurisdictionFromLocation().catch(() => null);
    isWorking.current = false;
    // Who has left the list meanwhile no longer waits for another jurisdiction.
    if (!isShown.current) return;
    setBusy(false);
    if (!code) return;
    followDeviceLocation(code);
    onDismiss();
  };

  return (
    <ScrollView className="flex-1" contentContainerStyle={{ paddingBottom: Math.max(bottom, MIN_BOTTOM_PADDING) }}>
      <ListRow
        {...ROW_LOOK}
        label="Current Location"
        selected={source === 'detected'}
        busy={busy}
        onPress={() => void locate()}
      />
      {getSortedJurisdictionOptions().map(({ code, label }) => (
        <ListRow
          key={code}
          {...ROW_LOOK}
          label={label}
          selected={source === 'manual' && code === jurisdictionCode}
          onPress={() => onPick(code)}
        />
      ))}
    </ScrollView>
  );
}
