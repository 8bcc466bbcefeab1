/*
 * A ready-made notice that leaves open whether the answer arrived.
 */
import type { FlowNotification } from '@varantis/account-flow';

export const FAILURE: FlowNotification = {
  status: 'negative',
  title: 'Something went wrong',
  description: 'Your answer may not have reached us. Please try again.',
};
