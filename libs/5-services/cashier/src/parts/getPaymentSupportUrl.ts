import { getHelpTopicUrl } from '@varantis/account-flow/support';
import { getApiContext } from '../api/context';

/** The help page about payments, for the player's state where it is known. */
export const getPaymentSupportUrl = (): string => getHelpTopicUrl('payments', getApiContext()?.jurisdictionCode);
