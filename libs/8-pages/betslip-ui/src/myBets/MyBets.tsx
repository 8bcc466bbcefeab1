/*
 * Shows a single tab in retail mode, and otherwise the open and settled bets with the state that
 * both share. `OnlineBets` keeps the active tab and mounts one list at a time, or the logged-out
 * state in place of either. The list about to be shown has its cache reset first, both on a change
 * of tab and when a new bet calls for the open tab. One share drawer serves both lists, fed by the
 * config hook.
 */
import { useOpenBetsCache, useSettledBetsCache } from '@varantis/betslip-data/bets';
import { isRetailMode } from '@varantis/core-buildtime-config';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { useState } from 'react';
import { View } from 'react-native';

import { ShareBetContent } from '../receipt/ShareBetContent';
import { type MyBetsTab, MyBetsTabBar } from './MyBetsTabBar';
import { OpenBetsList } from './OpenBetsList';
import { SettledBetsList } from './SettledBetsList';
import { EmptyBetsState, LoggedOutState } from './states';
import { useMyBetsConfig } from './useMyBetsConfig';
import { useNewBets } from './useNewBets';

function OnlineBets() {
  const [activeTab, setActiveTab] = useState<MyBetsTab>('open');
  const config = useMyBetsConfig();
  const { isAuthenticated, onShare, shareBet } = config;
  // `saved` has no cache, but its key lets `caches[tab]` accept any tab, and the optional call
  // then does nothing.
  const caches = { saved: undefined, open: useOpenBetsCache(), settled: useSettledBetsCache() };

  // Resets the open bets even if their tab is active already, which `changeTab` would skip.
  useNewBets(() => {
    setActiveTab('open');
    caches.open.reset();
  });

  const changeTab = (tab: MyBetsTab) => {
    // A press on the active tab must not reset the list that the player is looking at.
    if (tab === activeTab) return;
    setActiveTab(tab);
    caches[tab]?.reset();
  };
  return (
    <>
      <MyBetsTabBar activeTab={activeTab} onTabPress={changeTab} />
      {!isAuthenticated && <LoggedOutState />}
      {isAuthenticated &&
        (activeTab === 'open' ? (
          <OpenBetsList onShare={onShare} enableCashout={config.cashOutEnabled} />
        ) : (
          <SettledBetsList onShare={onShare} />
        ))}
      <ShareBetContent
        location="my bets"
        open={isAuthenticated && shareBet !== null}
        bet={shareBet}
        shareMessage={config.shareMsg}
        onClose={config.handleCloseShareDrawer}
      />
    </>
  );
}

/** In a shop the player's bets are those that they saved on its device. */
const SavedBets = () => (
  <>
    <MyBetsTabBar activeTab="saved" onTabPress={() => {}} />
    <EmptyBetsState />
  </>
);

/** The player's bets after they were placed. */
export function MyBets() {
  // In the desktop's betslip panel it scrolls by itself, as on a phone.
  const isPageScrolled = usePageScroll() !== null;
  // Without page scroll, `min-h-0` lets this view shrink below its content, so that the list
  // inside can scroll; with it, the view grows with the list.
  return (
    <View testID="my-bets" className={isPageScrolled ? 'grow' : 'min-h-0 flex-1'}>
      {isRetailMode() ? <SavedBets /> : <OnlineBets />}
    </View>
  );
}
