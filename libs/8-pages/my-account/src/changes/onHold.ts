import type { FlowNotification } from '@varantis/account-flow';

/** A password can still be changed: somebody else may know it. */
export const CHANGES_ON_HOLD_NOTIFICATION: FlowNotification = {
  status: 'info',
  title: 'Changes are on hold',
  description: 'You are within a Cool Off period. You can change your details again when it ends.',
};
