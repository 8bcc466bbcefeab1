/*
 * Draws the tab navigator that holds the app's main pages, and the bar that floats over them. The
 * layout hands its colours and live count down and decides through `tabBar` what is drawn as the
 * bar. The bar measures itself and reports its height back, so that what lies above can keep clear
 * of it. Each entry of the tab list becomes one screen, whose route exists even when its button is
 * hidden.
 */
import { createTabPressListener } from '@varantis/sportsbook-shared';
import { tabs as sportsbookTabs, type TabEntry, useHiddenTabs } from '@varantis/sportsbook-shared/tabs';
import { Icon } from '@varantis/ui/Icon';
import { themeFaces, useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { BottomTabBar, Tabs, type BottomTabBarProps } from 'expo-router/js-tabs';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boundedPage } from './boundedPage';
import { dismissToTab } from './dismissToTab';
import { SessionTimerFooterWrapper } from './SessionTimerFooterWrapper';
import type { SportsbookLayout } from './useSportsbookLayout';

/**
 * The row of buttons alone. The bottom inset is added to it, so an inset of 34 makes the row 94
 * high. The clock above comes on top of that, which is why the whole bar is measured and not
 * computed.
 */
const BAR_HEIGHT = 60;

interface SportsbookTabBarProps {
  props: BottomTabBarProps;
  /**
   * With one the bar stays unpainted, so that the pages show through it. Without one it paints its
   * own colour.
   */
  background?: ReactNode;
  /**
   * Gets the height of the whole bar after layout, and again when the clock appears or wraps.
   */
  onHeightChange: (height: number) => void;
}

/** Floats over the pages, which learn its height through `useTabBarHeight`. */
export function SportsbookTabBar({ props, background, onHeightChange }: SportsbookTabBarProps) {
  return (
    <View
      testID="tab-bar"
      className={`absolute inset-x-0 bottom-0 ${background ? '' : 'bg-bg-layer-one'}`}
      onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)}
    >
      {background}
      <SessionTimerFooterWrapper />
      <BottomTabBar {...props} />
    </View>
  );
}

interface SportsbookTabsProps {
  /**
   * `liveCount` ends as the badge of the live tab. Both 0 and undefined give no badge, not a "0".
   */
  layout: Pick<SportsbookLayout, 'colors' | 'liveCount'>;
  tabs?: readonly TabEntry[];
  tabBar: (props: BottomTabBarProps) => ReactNode;
}

export function SportsbookTabs({ layout: { colors, liveCount }, tabs = sportsbookTabs, tabBar }: SportsbookTabsProps) {
  const { bottom } = useSafeAreaInsets();
  const hiddenTabs: readonly string[] = useHiddenTabs();
  const fontFamily = themeFaces[useVUITheme().theme].bodyBold;
  // The navigator's styles take plain values and no class names, so the theme's colours are read
  // out as strings.
  const badgeColor = String(useThemeVar('--color-highlight-accent'));
  const onBadgeColor = String(useThemeVar('--color-fg-inverse'));
  return (
    <Tabs
      tabBar={tabBar}
      UNSTABLE_router={dismissToTab}
      // A browser's history follows this one. With the shorter ones a press on a tab would take steps away from it.
      backBehavior={Platform.OS === 'web' ? 'fullHistory' : 'firstRoute'}
      screenLayout={boundedPage}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.active,
        tabBarInactiveTintColor: colors.inactive,
        tabBarLabelPosition: 'below-icon',
        tabBarAllowFontScaling: false,
        // With six tabs the smallest phones need a tab's own padding for its label.
        tabBarLabelStyle: { fontFamily, fontSize: 12, marginHorizontal: -5, maxWidth: 64 },
        tabBarStyle: {
          backgroundColor: 'transparent',
          borderTopColor: colors.fgMinimal,
          elevation: 0,
          height: BAR_HEIGHT + bottom,
        },
        tabBarItemStyle: { paddingVertical: 4 },
        tabBarBadgeStyle: {
          backgroundColor: badgeColor,
          color: onBadgeColor,
          fontFamily,
          fontSize: 11,
          end: -10,
        },
        sceneStyle: { backgroundColor: 'transparent' },
      }}
    >
      {tabs.map(({ name, href, firstPage, label, icon, testID }) => (
        <Tabs.Screen
          key={name}
          name={name}
          listeners={createTabPressListener(name, href, firstPage) as never}
          options={{
            title: label,
            tabBarButtonTestID: testID,
            // The navigator passes the active or inactive tint from above, so the icon takes the
            // colour of its label.
            tabBarIcon: ({ color }) => <Icon name={icon} size={24} color={color as string} decorative />,
            ...(name === '(inplay)' && liveCount ? { tabBarBadge: liveCount } : {}),
            // A tab that is not offered keeps its routes and loses its button.
            ...(hiddenTabs.includes(name) ? { href: null } : {}),
          }}
        />
      ))}
    </Tabs>
  );
}
