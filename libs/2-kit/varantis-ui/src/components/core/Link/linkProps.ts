import { resolveUrl } from '@varantis/platform';
import { Platform, type GestureResponderEvent } from 'react-native';
import { pressOnEnter } from '../Pressable/pressOnKey';
import { openLink, type LinkOpener } from './openLink';

/** Makes a text or a pressable a link to a URL. In the browser it becomes an anchor, which brings its own keys. */
export const linkProps = (url: string | null | undefined, onLinkPress?: LinkOpener) => ({
  role: 'link' as const,
  ...(Platform.OS === 'web' && url ? { href: resolveUrl(url) } : {}),
  onPress: (event?: GestureResponderEvent) => {
    // Without this the browser would follow the target as well, and one press would open two things.
    event?.preventDefault?.();
    openLink(url, onLinkPress);
  },
});

/** Makes a text a link that has no URL and runs a handler: it gets the Enter key that a browser would not give it. */
export const getInlineTextLinkProps = (onPress: ((event: GestureResponderEvent) => void) | undefined) => ({
  role: 'link' as const,
  onPress,
  ...(Platform.OS === 'web' ? { onKeyDown: pressOnEnter } : {}),
});
