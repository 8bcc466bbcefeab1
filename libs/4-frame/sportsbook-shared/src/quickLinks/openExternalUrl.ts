import { monitoring } from '@varantis/core-monitoring';
import { openUrl } from '@varantis/platform';
import { Platform } from 'react-native';

/** Hands a URL to the system, without waiting. A failure is reported and not shown. */
export function openExternalUrl(url: string, options: { metric?: string; context?: string } = {}): void {
  // A browser would run some schemes in the app's own origin, and hand others to programs on the computer.
  const isAllowed = Platform.OS !== 'web' || /^https?:/i.test(url);
  void Promise.resolve(isAllowed && openUrl(url, { browser: 'system' })).then((opened) => {
    if (opened) return;
    monitoring.captureError(new Error('The URL could not be opened'), {
      domain: 'navigation',
      metric: options.metric ?? 'navigation.open_external',
      context: options.context ?? 'openExternalUrl',
    });
  });
}
