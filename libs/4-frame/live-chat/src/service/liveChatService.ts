import { openUrl } from '@varantis/platform';
import { batch, observable, opaqueObject } from '@varantis/state';
import { liveChatState$ } from '../state/liveChatState';
import { chatPageUrl } from './chatPageUrl';
import type { LiveChatProvider, LiveChatSource } from './types';

let provider: LiveChatProvider | undefined;
let overlays = 0;

/** The page that the overlay shows. */
export const chatPage$ = observable<string | null>(null);

function fail(reason: unknown): void {
  const message = reason instanceof Error ? reason.message : 'The chat failed';
  console.warn('[live-chat]', message);
  liveChatState$.error.set(opaqueObject(new Error(message, { cause: reason })));
}

function attempt(work: () => void): void {
  try {
    work();
  } catch (error) {
    fail(error);
  }
}

/** The only writer of `status`, `mode`, `isChatOpen` and `error`. None of its operations rejects. */
export const liveChatService = {
  async init(given: LiveChatProvider): Promise<void> {
    provider = given;
    liveChatState$.status.set('initializing');
    try {
      await given.init();
      liveChatState$.status.set('ready');
    } catch (error) {
      fail(error);
      liveChatState$.status.set('error');
    }
  },

  async open(source: LiveChatSource): Promise<void> {
    const url = chatPageUrl(source);
    const isInApp = overlays > 0 && liveChatState$.isNewFlowEnabled.peek();
    batch(() => {
      liveChatState$.error.set(null);
      liveChatState$.mode.set(isInApp ? 'in-app' : 'external-link');
    });
    if (!isInApp) {
      // The page counts as left to itself once it is open: nothing tells when the player closes it.
      if (!(await openUrl(url))) fail(new Error('The chat page could not be opened'));
      return;
    }
    batch(() => {
      chatPage$.set(url);
      liveChatState$.isChatOpen.set(true);
    });
    await provider?.open().catch(fail);
  },

  close(): void {
    liveChatState$.isChatOpen.set(false);
    attempt(() => provider?.close());
  },

  clearUser(): void {
    attempt(() => provider?.clearUser());
  },

  /** Without an overlay on the screen the chat would open where nobody sees it. */
  attachOverlay(): () => void {
    overlays += 1;
    return () => {
      overlays -= 1;
    };
  },
};
