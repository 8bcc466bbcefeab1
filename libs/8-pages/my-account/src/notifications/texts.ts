/**
 * Holds the wording of the notification switches and of what can go wrong with them, with `as
 * const` keeping each text a read-only literal.
 */
export const NOTIFICATION_LABELS = {
  masterOptOut: 'Opt Out Of All Marketing Communication',
  push: 'Receive Push Notifications',
  marketingEmails: 'Receive Marketing Emails',
  accountAccess: 'Account Access Notifications',
} as const;

/**
 * The entry `unmade` is an object because the save queue hands it whole to unmadeChange$.
 */
export const NOTIFICATION_ERROR = {
  loadFailed: 'There was an error, Try again.',
  saveFailed: 'We couldn’t save your changes. Try again.',
  /** For who has left the page. */
  unmade: {
    title: 'Your notification preferences may not be saved',
    body: 'Please check them in your account under “Preferences”.',
  },
  permissionUnknown: 'We couldn’t determine your notification permission.',
  settingsOpenFailed: 'We couldn’t open notification settings.',
  pushDenied: 'Push notifications require permission from your device settings.',
} as const;
