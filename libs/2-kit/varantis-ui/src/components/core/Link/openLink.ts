import { openUrl } from '@varantis/platform';

export type LinkOpener = (url: string) => void;

const DIALLED = /^\s*(tel|sms):/i;

/**
 * Hands an address to the screen's own opener. Numbers go to the system whatever that opener does:
 * one that shows pages inside the app can't dial, and helplines must always open.
 */
export function openLink(url: string | null | undefined, onLinkPress?: LinkOpener): void {
  if (!url) return;
  if (onLinkPress && !DIALLED.test(url)) onLinkPress(url);
  else void openUrl(url);
}
