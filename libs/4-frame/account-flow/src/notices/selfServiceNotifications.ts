/*
 * Holds the wording of the notices for account changes that fail. One helper builds them, which
 * gives them all the negative status. The constants are single objects shared by every place that
 * shows them, so nobody may change one in place.
 */
import { openUrl } from '@varantis/platform';
import { CUSTOMER_SUPPORT_URL } from '../support/supportLinks';
import type { FlowNotification } from './types';

const failure = (title: string, description: string): FlowNotification => ({ status: 'negative', title, description });

export const LIMIT_REACHED_NOTIFICATION = failure(
  'Update Limit Reached',
  "You've reached the limit for account information updates. To request another change, please contact customer support.",
);
export const GENERIC_ERROR_NOTIFICATION = failure('Update Failed', 'An error occurred. Please try again.');
export const PHONE_TAKEN_NOTIFICATION = failure('Phone Number Taken', 'This phone number is already registered');
/**
 * Has the description of `GENERIC_ERROR_NOTIFICATION` under another title, so new wording has to
 * go into both.
 */
export const PHONE_UNIQUENESS_ERROR_NOTIFICATION = failure('Error', 'An error occurred. Please try again.');
export const ADDRESS_UNCHANGED_NOTIFICATION = failure(
  'Address Unchanged',
  'The address you entered matches your current address on file',
);
export const NOTHING_CHANGED_NOTIFICATION = failure(
  'Update Failed',
  'No change to apply. Please enter something different.',
);
export const PASSWORD_UPDATE_FAILED_NOTIFICATION = failure(
  'Password Update Failed',
  'An error occurred while updating your password. Please try again.',
);

/**
 * A function, unlike the constants above: each call makes a new notice with its own button.
 */
export const LIMIT_REACHED_NAME_CHANGE_NOTIFICATION = (): FlowNotification => ({
  ...failure(
    'Update Not Approved',
    "You've reached the limit for name changes within the past year. To request another change, please contact support.",
  ),
  primaryAction: {
    label: 'Contact Support',
    // Asks for the system browser by option, which `openExternalUrl` does not pass. `void` drops
    // the promise, as `onPress` returns nothing.
    onPress: () => void openUrl(CUSTOMER_SUPPORT_URL, { browser: 'system' }),
  },
});
