import { liveChatConfig } from '../liveChatConfig';
import { liveChatState$ } from '../state/liveChatState';
import type { LiveChatSource } from './types';

/** The page learns where the player came from, and nothing about who they are: addresses end up in logs. */
export function chatPageUrl(source: LiveChatSource): string {
  const { isNewFlowEnabled, isPriorFlowEnabled } = liveChatState$.peek();
  const page =
    isNewFlowEnabled || isPriorFlowEnabled ? liveChatConfig.priorSprinklrChatUrl : liveChatConfig.oracleChatUrl;
  return `${page}${page.includes('?') ? '&' : '?'}source=${encodeURIComponent(source)}`;
}
