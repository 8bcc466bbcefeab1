import { getSettings } from '@varantis/core-buildtime-config';

/** A developer's build that was made for one temporary sportsbook back-end switches it on. */
export async function startTempSportsbook(): Promise<void> {
  // Written out, so that the bundler can decide it: a release build doesn't hold the tool.
  if (process.env.EXPO_PUBLIC_BUILD !== 'release') {
    if (!getSettings().tempSbkNamespace) return;
    const { ensureBuildtimeConfigInHistory } = await import('@varantis/temp-sportsbook');
    ensureBuildtimeConfigInHistory();
  }
}
