import { getSettings } from '@varantis/core-buildtime-config';

export const liveChatConfig = {
  /** The chat application of the edition. It only shows the form of such an id: no chat vendor is connected. */
  appId: '000000000000000000000000_app_0000000',
  get priorSprinklrChatUrl(): string {
    return getSettings().liveChatUrl;
  },
  get oracleChatUrl(): string {
    return getSettings().liveChatUrl;
  },
};
