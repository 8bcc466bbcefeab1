import { trackCasinoSettingsViewed } from '@varantis/account-flow/analytics';
import { ViewLayout } from '@varantis/account-flow/views';
import {
  messageBus,
  QUICK_PLAY_STORAGE_KEY,
  quickPlayFeatureDisabledTopic,
  quickPlayFeatureEnabledTopic,
} from '@varantis/core-data-stream';
import { createPersistentStorage } from '@varantis/storage';
import { useEffect, useRef, useState } from 'react';
import { SwitchRow } from './SwitchRow';

const storage = createPersistentStorage();

// Quick taps are written in their order, or an earlier one could be the last on the device.
let lastWrite: Promise<void> = Promise.resolve();

function keepChoice(isOn: boolean): void {
  lastWrite = lastWrite
    .then(() => storage.set(QUICK_PLAY_STORAGE_KEY, String(isOn)))
    .then(() => messageBus.emit(isOn ? quickPlayFeatureEnabledTopic : quickPlayFeatureDisabledTopic, {}))
    // The switch keeps its place; the quick-play menu asks the device again at the next start.
    .catch(() => undefined);
}

export function CasinoSettingsView() {
  const [isOn, setIsOn] = useState(true);
  const hasTapped = useRef(false);

  useEffect(() => {
    trackCasinoSettingsViewed();
    storage.get(QUICK_PLAY_STORAGE_KEY).then(
      // A tap that came before the answer is the newer choice.
      (stored) => {
        if (!hasTapped.current) setIsOn(stored !== 'false');
      },
      () => undefined,
    );
  }, []);

  return (
    <ViewLayout>
      <SwitchRow
        label="Casino Quick Play Menu"
        description="Allow menu to float over screen for quick play casino games"
        size="lg"
        selected={isOn}
        onToggle={() => {
          hasTapped.current = true;
          setIsOn(!isOn);
          keepChoice(!isOn);
        }}
      />
    </ViewLayout>
  );
}
