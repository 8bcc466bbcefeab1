/*
 * Holds the chat state that the service, the identity observer and the views share. It starts as a
 * guest with a closed chat that would open outside the app. Types alone are imported from the
 * identity code, so no networking is loaded through it.
 */
import { observable } from '@varantis/state';
import type { PreAuthSignature } from '../identity/preAuthSignature';

type LiveChatStatus = 'uninitialized' | 'initializing' | 'ready' | 'error';
type LiveChatMode = 'external-link' | 'in-app';

interface LiveChatState {
  status: LiveChatStatus;
  mode: LiveChatMode;
  isChatOpen: boolean;
  error: Error | null;
  /** Who the player is to support. Never outlives their session. */
  signature: PreAuthSignature | null;
  globalId: string | null;
  jurisdictionFullName: string | null;
  /**
   * Both flags stay false until a component using useLiveChat has mounted.
   */
  isNewFlowEnabled: boolean;
  isPriorFlowEnabled: boolean;
}

export const liveChatState$ = observable<LiveChatState>({
  status: 'uninitialized',
  mode: 'external-link',
  isChatOpen: false,
  error: null,
  signature: null,
  globalId: null,
  jurisdictionFullName: null,
  isNewFlowEnabled: false,
  isPriorFlowEnabled: false,
});
