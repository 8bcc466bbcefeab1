import {
  messageBus,
  QUICK_PLAY_STORAGE_KEY,
  quickPlayFeatureDisabledTopic,
  quickPlayFeatureEnabledTopic,
} from '@varantis/core-data-stream';
import { useCasinoFlag, useFlag } from '@varantis/feature-flags';
import { createPersistentStorage } from '@varantis/storage';
import { useEffect, useState } from 'react';

/** Whether the casino's quick-play menu is offered: both flags on, and not switched off by the player. */
export function useQuickPlayFeature(): { quickPlayEnabled: boolean } {
  const [quickPlayEnabled, setEnabled] = useState(true);
  const hasQuickPlay = useFlag('ff_igamingQuickplayV2').value;
  const isOffered = useCasinoFlag() && hasQuickPlay;
  useEffect(() => {
    // A switch that was heard meanwhile is newer than the stored value.
    let isReadWanted = true;
    const follow = (isWanted: boolean) => {
      isReadWanted = false;
      setEnabled(isWanted && isOffered);
    };
    createPersistentStorage()
      .get(QUICK_PLAY_STORAGE_KEY)
      .then(
        (stored) => isReadWanted && follow(stored !== 'false'),
        () => {},
      );
    const stops = [
      messageBus.on(quickPlayFeatureDisabledTopic, () => follow(false)),
      messageBus.on(quickPlayFeatureEnabledTopic, () => follow(true)),
    ];
    return () => {
      isReadWanted = false;
      stops.forEach((stop) => stop());
    };
  }, [isOffered]);
  return { quickPlayEnabled };
}
