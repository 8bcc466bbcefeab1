export type AuthSessionResult =
  | { type: 'success'; url: string }
  /** The player closed the page, or the session ended in some other way. */
  | { type: 'dismiss' }
  /** The browser refused to open a window. */
  | { type: 'blocked' };
