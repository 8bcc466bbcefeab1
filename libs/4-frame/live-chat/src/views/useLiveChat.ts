/*
 * Gives components the chat's state and its two actions, and copies the feature flags into the
 * shared state. The copy happens in effects, so the service sees a changed flag only after the
 * render that read it.
 */
import { useEnableSprinklrChatFlag, useVrnPamNewSprinklrFlowFlag } from '@varantis/feature-flags';
import { useValue } from '@varantis/state';
import { useEffect } from 'react';
import { liveChatService } from '../service/liveChatService';
import { liveChatState$ } from '../state/liveChatState';

export function useLiveChat() {
  const isNewFlowEnabled = useVrnPamNewSprinklrFlowFlag();
  const isPriorFlowEnabled = useEnableSprinklrChatFlag();
  // The service is called from outside components too, where no hook can read a flag.
  useEffect(() => liveChatState$.isNewFlowEnabled.set(isNewFlowEnabled), [isNewFlowEnabled]);
  useEffect(() => liveChatState$.isPriorFlowEnabled.set(isPriorFlowEnabled), [isPriorFlowEnabled]);

  // The actions are handed out detached from the service, which works because neither uses "this".
  return {
    status: useValue(liveChatState$.status),
    mode: useValue(liveChatState$.mode),
    isChatOpen: useValue(liveChatState$.isChatOpen),
    error: useValue(liveChatState$.error),
    openChat: liveChatService.open,
    closeChat: liveChatService.close,
  };
}
