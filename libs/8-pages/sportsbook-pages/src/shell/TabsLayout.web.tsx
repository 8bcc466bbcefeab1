import { TabBarHeightContext, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { View } from 'react-native';
import { NationalModeProvider } from '../nationalMode';
import { Betslip } from './betslip/Betslip';
import { SkipLinks } from './desktop/SkipLinks';
import { DesktopLayout } from './desktop/DesktopLayout';
import { GlobalHeader } from './header/GlobalHeader';
import { SportsbookTabBar, SportsbookTabs } from './SportsbookTabs';
import { useKeptPages } from './useKeptPages';
import { useSportsbookLayout } from './useSportsbookLayout';

const header = <GlobalHeader />;

/**
 * The phone's frame in a narrow window, the desktop site in a wide one. The tab navigator stays
 * mounted in both, on the desktop without its bar, so that a resized window keeps its page and history.
 */
function WebTabsLayout() {
  const layout = useSportsbookLayout();
  const isDesktop = useIsDesktopWeb();
  useKeptPages(isDesktop);
  return (
    <NationalModeProvider>
      <TabBarHeightContext value={layout.betslipTabBarHeight}>
        <View className="flex-1 bg-bg-base">
          <SkipLinks hasBetslipColumn={isDesktop && !layout.isCasinoOrPromosRoute} />
          {header}
          <DesktopLayout layout={layout} hideSidebar={layout.isCasinoOrPromosRoute} hideFooter={layout.isCasinoRoute}>
            <SportsbookTabs
              layout={layout}
              tabBar={(props) =>
                isDesktop ? null : <SportsbookTabBar props={props} onHeightChange={layout.setTabBarHeight} />
              }
            />
          </DesktopLayout>
          {!isDesktop && <Betslip layout={layout} />}
        </View>
      </TabBarHeightContext>
    </NationalModeProvider>
  );
}

export { WebTabsLayout as TabsLayout };
