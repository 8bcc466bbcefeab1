/*
 * Getters read the settings at each access, so settings replaced after import still take effect.
 */
import { getSettings } from '@varantis/core-buildtime-config';

export const liveChatConfig = {
  get appId(): string {
    return getSettings().liveChatAppId;
  },
  get priorSprinklrChatUrl(): string {
    return getSettings().liveChatUrl;
  },
  get oracleChatUrl(): string {
    return getSettings().liveChatUrl;
  },
};
