/** What a chat vendor has to offer. */
export interface LiveChatProvider {
  init: () => Promise<void>;
  open: () => Promise<void>;
  close: () => void;
  updateUser: () => void;
  clearUser: () => void;
  updateConversationContext: () => void;
  destroy: () => void;
}

/** Where the player comes from. */
export type LiveChatSource =
  | 'footer'
  | 'withdrawal-footer'
  | 'nuvei-cashier'
  | 'cool-off'
  | 'self-exclusion-details'
  | 'request-security-code'
  | 'registration-pep-hio'
  | 'registration-claim-error'
  | 'forced-logout-self-excluded'
  | 'forced-logout-suspended'
  | 'settings'
  // Any other text too, while editors still offer these.
  | (string & {});
