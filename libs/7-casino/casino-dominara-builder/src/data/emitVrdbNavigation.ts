/*
 * Sends one navigation event to analytics for the move that the caller describes. The reward
 * credit balance comes from the last rewards state on the message bus, and the field is left out
 * unless that state is ready.
 */
import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { messageBus, varantisRewardsStateTopic } from '@varantis/core-data-stream';

interface Move {
  screenName?: string;
  menuLocation: string;
  component: string;
  subType: string;
}

export function emitVrdbNavigation({ screenName = 'VRDB', menuLocation, component, subType }: Move): void {
  const loyalty = messageBus.last(varantisRewardsStateTopic);
  messageBus.emit(analyticsEventTopic, {
    name: 'navigation',
    event: {
      event: 'navigation',
      varantis_screen_name: screenName,
      menu_location: menuLocation,
      component,
      sub_type: subType,
      ...(loyalty?.status === 'ready' && { reward_credit_balance: loyalty.rewardCreditBalance }),
    },
  });
}
