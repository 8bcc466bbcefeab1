/*
 * Decides where a press on the racebook entry leads and holds the state of the question before
 * leaving. With the flag on, it navigates inside the app; otherwise the stored choice decides
 * between opening the site and asking.
 */
import { useEnableRacebookExtensionFlag } from '@varantis/feature-flags';
import { openExternalUrl } from '@varantis/sportsbook-shared/quickLinks';
import { trackAllSportsMenuClick } from '@varantis/sportsbook-shared/tracking';
import { createPersistentStorage } from '@varantis/storage';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { RACEBOOK_ROUTE_PATH } from '../routes/paths';
import { defaultRacebookUrl } from './racebookUrls';

const AUTO_LAUNCH_KEY = 'AutoLaunchRacebook';
const storage = createPersistentStorage('');

/** Opens the racebook: inside the app, or else its site, after a question that the player can turn off. */
export function useRacebookLaunch() {
  const router = useRouter();
  const internal = useEnableRacebookExtensionFlag();
  const [confirmVisible, setConfirmVisible] = useState(false);

  async function leave() {
    // A failed read counts as no choice, so the player is asked.
    const choice = await storage.get(AUTO_LAUNCH_KEY).catch(() => undefined);
    if (choice === 'true') openExternalUrl(defaultRacebookUrl());
    else setConfirmVisible(true);
  }

  return {
    internal,
    confirmVisible,
    launch() {
      trackAllSportsMenuClick('Racebook');
      if (internal) router.navigate(RACEBOOK_ROUTE_PATH);
      else void leave();
    },
    confirm(remember: boolean) {
      // The write isn't awaited, so the site opens without delay; if it fails, the question simply
      // comes again next time.
      if (remember) storage.set(AUTO_LAUNCH_KEY, 'true').catch(() => {});
      setConfirmVisible(false);
      openExternalUrl(defaultRacebookUrl());
    },
    dismiss: () => setConfirmVisible(false),
  };
}
