import { setStringAsync } from 'expo-clipboard';
import { Platform, Share } from 'react-native';

type ShareOutcome = 'shared' | 'copied' | 'dismissed';

const canShare = () => Platform.OS !== 'web' || typeof navigator.share === 'function';

/** Hands a text, perhaps with a link, to the device's share sheet. Few browsers on a computer have one: there it is copied. */
export async function shareText(message: string, url?: string): Promise<ShareOutcome> {
  if (canShare()) {
    try {
      const { action } = (await Share.share(url === undefined ? { message } : { message, url })) ?? {};
      return action === Share.dismissedAction ? 'dismissed' : 'shared';
    } catch (error) {
      if (error instanceof Error && error.name === 'AbortError') return 'dismissed';
    }
  }
  if (!(await setStringAsync(message))) throw new Error('The device allowed neither sharing nor copying');
  return 'copied';
}
