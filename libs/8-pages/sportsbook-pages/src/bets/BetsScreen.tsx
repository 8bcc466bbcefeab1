/*
 * Sets the Bets tab's page header and draws the player's bets in the tab's container; the header
 * config is built once, so every render passes the same object.
 */
import { MyBets } from '@varantis/betslip-ui/myBets';
import { tabRootHeader, UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';

import { TabScreenContainer } from '../tabScreen';

const HEADER = tabRootHeader({
  title: 'My Bets',
  titleIcon: 'icon_ui_receipt',
  background: UNBRANDED_PAGE_BACKGROUND,
});

/** The first page of the Bets tab. */
export function BetsScreen() {
  usePageHeaderConfig(HEADER);
  return (
    <TabScreenContainer testID="bets-screen" bgColor="bg-bg-base">
      <MyBets />
    </TabScreenContainer>
  );
}
