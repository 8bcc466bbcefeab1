import type { AuthState } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';
import { batch, observe, type Observable } from '@varantis/state';
import { liveChatService } from '../service/liveChatService';
import { liveChatState$ } from '../state/liveChatState';
import { fetchPreAuthSignature } from './preAuthSignature';

function forgetIdentity(): void {
  batch(() => {
    liveChatState$.globalId.set(null);
    liveChatState$.signature.set(null);
  });
}

/** The next person on this device must never reach support as the one before. */
function forgetPlayer(): void {
  forgetIdentity();
  if (liveChatState$.isChatOpen.peek()) liveChatService.close();
}

async function identify(globalId: string, appId: string): Promise<void> {
  const player = playerScope.mark();
  // The request reads the session, which the turn at hand may still be writing.
  await Promise.resolve();
  const signature = await fetchPreAuthSignature(appId);
  // A late answer: the player may have left, or another one have come.
  if (!playerScope.isCurrent(player) || liveChatState$.globalId.peek() !== globalId) return;
  liveChatState$.signature.set(signature);
}

/** Keeps the chat's identity in step with the session, until the app ends. */
export function observeAuthForLiveChat(authState$: Observable<AuthState>, appId: string): void {
  playerScope.register({ name: 'live-chat', reset: forgetPlayer });
  observe(() => {
    const status = authState$.status.get();
    const globalId = authState$.user.globalId.get();
    if (status === 'authenticated' && globalId) {
      if (liveChatState$.globalId.peek() !== globalId) forgetIdentity();
      liveChatState$.globalId.set(globalId);
      // Without a signature the chat still opens; the player is a guest to it.
      identify(globalId, appId).catch(() => {});
    } else if (status === 'unauthenticated') {
      forgetIdentity();
      liveChatService.clearUser();
    }
  });
}
