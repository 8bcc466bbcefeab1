/*
 * Starts the chat service with the given provider, then ties the chat's state to the session and
 * the jurisdiction. Nothing here is undone, so a second call would add a second set of observers.
 */
import type { AuthState } from '@varantis/core-auth';
import { jurisdiction$, toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import { observe, type Observable } from '@varantis/state';
import { observeAuthForLiveChat } from './identity/observeAuthForLiveChat';
import { liveChatConfig } from './liveChatConfig';
import { liveChatService } from './service/liveChatService';
import type { LiveChatProvider } from './service/types';
import { liveChatState$ } from './state/liveChatState';

interface LiveChatSetup {
  provider: LiveChatProvider;
  authState$: Observable<AuthState>;
}

/** Once per app start, when the app is first idle. */
export function loadLiveChat({ provider, authState$ }: LiveChatSetup): void {
  // Not awaited: init turns a provider's failure into the state's error and status.
  void liveChatService.init(provider);
  observeAuthForLiveChat(authState$, liveChatConfig.appId);
  observe(() => {
    const code = jurisdiction$.jurisdictionCode.get();
    // Without a code the last name stays.
    if (code) liveChatState$.jurisdictionFullName.set(toJurisdictionDisplayName(code));
  });
}
