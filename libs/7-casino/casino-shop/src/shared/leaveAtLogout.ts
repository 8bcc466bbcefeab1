import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, routeStateTopic } from '@varantis/core-data-stream';

import type { ShopNavigationService } from '../navigation/shopNavigation';

/**
 * A page of the shop belongs to one player and makes way when they log out. Under another tab it can't, and would
 * wait there for the next player: it goes as soon as it is seen again.
 */
export function leaveAtLogout({
  isShown,
  navigateToForYou,
}: Pick<ShopNavigationService, 'isShown' | 'navigateToForYou'>) {
  let isOver = false;
  const leave = () => {
    if (isOver && isShown()) navigateToForYou();
  };
  return [
    messageBus.on(sessionStateTopic, ({ status }) => {
      isOver ||= status !== 'loggedIn';
      leave();
    }),
    messageBus.on(routeStateTopic, leave),
  ];
}
