import { getSettings } from '@varantis/core-buildtime-config';
import type { UpdateService } from './types';

/** Null when the settings name no update address, and in a development build. */
export function getUpdateService(): UpdateService | null {
  if (!getSettings().updateUrl) return null;
  // Loaded only now: the package subscribes to its native module while it loads.
  const updates = require('expo-updates') as typeof import('expo-updates');
  if (!updates.isEnabled) return null;
  return {
    hasDownloaded: () => updates.latestContext.isUpdatePending,
    async download() {
      const found = await updates.checkForUpdateAsync();
      // The order to go back to the installed bundle is fetched and applied like any update.
      if (!found.isAvailable && !found.isRollBackToEmbedded) return false;
      const fetched = await updates.fetchUpdateAsync();
      return fetched.isNew || fetched.isRollBackToEmbedded;
    },
    restart: () => updates.reloadAsync(),
  };
}
