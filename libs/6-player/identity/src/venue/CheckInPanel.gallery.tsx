/*
 * Offers the check-in panel as a gallery sample, behind a button and below a switch that makes
 * every place count. The switch reads and writes the shared tetheredReg$ state, so it reaches
 * beyond this sample, while whether the panel is open is local and starts over with each mount.
 */
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { Toggle } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { CheckInPanel } from './CheckInPanel';
import { isProdRuntime } from './places';
import { tetheredReg$, tetheredRegActions } from './tetheredReg';

/**
 * Serves as visible text and as the switch's accessibility label, so the two can't drift apart.
 */
const label = 'Every place counts as a sportsbook';

/**
 * With the switch on every check-in succeeds, wherever the player is, until the app closes or its player changes.
 * Production has no such switch.
 */
function Sample() {
  const isAnywhere = useValue(tetheredReg$.devBypassBeacon);
  const [isCheckingIn, setIsCheckingIn] = useState(false);
  return (
    <View className="gap-md">
      <View className="flex-row items-center gap-md">
        <Body className="flex-1">{label}</Body>
        <Toggle
          controlled
          accessibilityLabel={label}
          selected={isAnywhere}
          disabled={isProdRuntime()}
          onToggle={() => tetheredRegActions.setDevBypassBeacon(!isAnywhere)}
        />
      </View>
      {isCheckingIn ? <CheckInPanel /> : <Button text="Check in" onPress={() => setIsCheckingIn(true)} />}
    </View>
  );
}

export const gallery: GalleryEntry = { name: 'CheckInPanel', component: Sample, width: 343 };
