/*
 * Puts the header, the desktop layout and the casino's tabs together, and shares the tab bar's
 * height with the pages. The bar reports its height through onHeightChange into state, and from
 * there it reaches readers by context during render and by tabBarHeight$ in an effect afterwards.
 */
import { CASINO_NAV_ITEMS, SurfaceSwitch } from '@varantis/global-header';
import {
  DesktopLayout,
  GlobalHeader,
  SportsbookTabBar,
  SportsbookTabs,
  type TabEntry,
  useTabBarColors,
} from '@varantis/sportsbook-pages/shell';
import { TabBarHeightContext, tabBarHeight$, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

const places: Record<string, Pick<TabEntry, 'name' | 'href' | 'icon'>> = {
  casino: { name: '(casino)', href: '/(casino)', icon: 'ui_casino' },
  rewards: { name: 'rewards', href: '/rewards', icon: 'ui_promotions' },
};

/**
 * An id in CASINO_NAV_ITEMS must have an entry in places: spreading undefined raises no error, and
 * the tab would lack its name, href and icon.
 */
const tabs = CASINO_NAV_ITEMS.map(({ id, label, route }) => ({
  ...places[id]!,
  path: route,
  firstPage: 'index',
  label,
  testID: `tab-${id}`,
}));

/** The frame of an app that is a casino alone: two tabs, the lobby first, and nothing to bet on. */
export function CasinoTabsLayout() {
  const colors = useTabBarColors();
  const isDesktop = useIsDesktopWeb();
  const [measuredHeight, setMeasuredHeight] = useState(0);
  // Desktop renders no bar, so a height measured earlier must count as 0 there.
  const tabBarHeight = isDesktop ? 0 : measuredHeight;
  // The void keeps the result of set from being taken for the effect's cleanup.
  useEffect(() => void tabBarHeight$.set(tabBarHeight), [tabBarHeight]);
  return (
    <TabBarHeightContext value={tabBarHeight}>
      <View className="flex-1 bg-bg-base">
        <GlobalHeader hasSports={false} desktopNavigation={<SurfaceSwitch />} />
        <DesktopLayout hideSidebar hideFooter={false}>
          <SportsbookTabs
            layout={{ colors, showCasino: true, liveCount: undefined }}
            tabs={tabs}
            tabBar={(props) =>
              isDesktop ? null : <SportsbookTabBar props={props} onHeightChange={setMeasuredHeight} />
            }
          />
        </DesktopLayout>
      </View>
    </TabBarHeightContext>
  );
}
