import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { Toggle } from '@varantis/ui/Toggle';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { CheckInPanel } from './CheckInPanel';
import { tetheredReg$, tetheredRegActions } from './tetheredReg';

const label = 'Every place counts as a sportsbook';

/** With the switch on, the check-in succeeds far from any venue. It lasts until the app closes or its player changes. */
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
          onToggle={() => tetheredRegActions.setDevBypassBeacon(!isAnywhere)}
        />
      </View>
      {isCheckingIn ? <CheckInPanel /> : <Button text="Check in" onPress={() => setIsCheckingIn(true)} />}
    </View>
  );
}

export const gallery: GalleryEntry = { name: 'CheckInPanel', component: Sample, width: 375 };
