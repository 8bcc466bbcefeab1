import { platformNow } from '@varantis/platform';
import { Platform } from 'react-native';

const DEVICES: Record<string, string | undefined> = {
  android: 'Android device',
  ios: 'iPhone or iPad',
  web: 'Web browser',
};

/** A second attempt names the second too: labels of one player must differ. */
export function generatePasskeyLabel(attempt = 0, now = new Date(platformNow())): string {
  const time = now.toLocaleString('en-US', {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
    ...(attempt > 0 ? { second: '2-digit' } : {}),
  });
  return `${DEVICES[Platform.OS] ?? 'Device'} \u00b7 ${time}`;
}
