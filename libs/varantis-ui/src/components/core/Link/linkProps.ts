import { Platform, type GestureResponderEvent } from 'react-native';
import { openLink, type LinkOpener } from './openLink';

/**
 * Makes a text or a pressable a link. In the browser it becomes an element with a target of its own:
 * only such a link is reached and pressed with the keyboard.
 */
export const linkProps = (url: string | null | undefined, onLinkPress?: LinkOpener) => ({
  role: 'link' as const,
  ...(Platform.OS === 'web' && url ? { href: url } : {}),
  onPress: (event?: GestureResponderEvent) => {
    // Without this the browser would follow the target as well, and one press would open two things.
    event?.preventDefault?.();
    openLink(url, onLinkPress);
  },
});
