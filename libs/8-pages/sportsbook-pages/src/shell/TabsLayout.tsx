/*
 * Stacks the header, the tab navigator with its bar, and the betslip, which comes last so that it
 * is drawn over the others. They share one layout object: the bar writes its measured height into
 * it, and the betslip and, through the context, the pages read a height back.
 */
import { TabBarHeightContext } from '@varantis/sportsbook-shared';
import { useVUITheme } from '@varantis/ui/theme';
import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';
import { NationalModeProvider } from '../nationalMode';
import { Betslip } from './betslip/Betslip';
import { GlobalHeader } from './header/GlobalHeader';
import { SportsbookTabBar, SportsbookTabs } from './SportsbookTabs';
import { useSportsbookLayout } from './useSportsbookLayout';

/**
 * Made once, outside the component, so that React meets the same element at each render and can
 * skip the header when only the layout's state changes.
 */
const header = <GlobalHeader />;

/**
 * The upper layer is 70% opaque, so about 30% of the blurred page shows through.
 */
function FrostedGlass() {
  const { mode } = useVUITheme();
  return (
    <View style={StyleSheet.absoluteFill}>
      <BlurView intensity={80} tint={mode} style={StyleSheet.absoluteFill} />
      <View className="absolute inset-0 bg-bg-layer-one opacity-70" />
    </View>
  );
}

/** The frame of the app's main pages: the header above them, the tab bar floating over them. */
export function TabsLayout() {
  const layout = useSportsbookLayout();
  return (
    <NationalModeProvider>
      <TabBarHeightContext value={layout.betslipTabBarHeight}>
        <View className="flex-1 bg-bg-base">
          {header}
          <SportsbookTabs
            layout={layout}
            tabBar={(props) => (
              <SportsbookTabBar props={props} background={<FrostedGlass />} onHeightChange={layout.setTabBarHeight} />
            )}
          />
          <Betslip layout={layout} />
        </View>
      </TabBarHeightContext>
    </NationalModeProvider>
  );
}
