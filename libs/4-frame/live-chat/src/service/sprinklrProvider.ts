import type { LiveChatProvider } from './types';

/** Stands where the vendor's chat would be connected. */
export const sprinklrProvider: LiveChatProvider = {
  init: async () => {},
  open: async () => {},
  close: () => {},
  updateUser: () => {},
  clearUser: () => {},
  updateConversationContext: () => {},
  destroy: () => {},
};
