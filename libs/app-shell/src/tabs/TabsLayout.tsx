/*
 * Renders the tab navigator beneath a header and a location bar. Theme variables, the bottom inset
 * and the desktop check feed the navigator's shared options, while each entry of `tabs` becomes
 * one screen whose press listener is built from its name and address. The casino check touches a
 * single entry.
 */
import { createTabPressListener, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { LocationBar } from '@varantis/core-geolocation/store';
import { GlobalHeader } from '@varantis/global-header';
import { coverablePage } from '@varantis/modal-shell';
import { Icon } from '@varantis/ui/Icon';
import { useThemeVar } from '@varantis/ui/theme';
import { Tabs } from 'expo-router';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tabs } from './tabs';
import { useIsCasinoOffered } from './useIsCasinoOffered';

/**
 * Excludes the bottom inset, which the bar's style adds: with an inset of 34 the bar becomes 94
 * high.
 */
const BAR_HEIGHT = 60;

/** The app's main pages with the bar that leads to them. */
export function TabsLayout() {
  // When false, the casino screen gets `href: null`, which makes Expo Router hide its button. The
  // other tabs leave the key out altogether, since a null there would hide them too.
  const isCasinoOffered = useIsCasinoOffered();
  const isDesktop = useIsDesktopWeb();
  const { bottom } = useSafeAreaInsets();
  const active = String(useThemeVar('--color-fg-primary'));
  const inactive = String(useThemeVar('--color-fg-moderate'));
  const background = String(useThemeVar('--color-bg-layer-one'));
  const border = String(useThemeVar('--color-border-subtle'));

  return (
    <View className="flex-1 bg-bg-layer-one">
      {/* The bar below leads to the same surfaces. */}
      <GlobalHeader showSurfaces={false} />
      <LocationBar />
      <Tabs
        screenLayout={coverablePage}
        screenOptions={{
          headerShown: false,
          tabBarActiveTintColor: active,
          tabBarInactiveTintColor: inactive,
          tabBarLabelPosition: isDesktop ? 'beside-icon' : 'below-icon',
          tabBarLabelStyle: { fontFamily: 'RobotoCondensedSemiBold', fontSize: 12 },
          tabBarStyle: { backgroundColor: background, borderTopColor: border, height: BAR_HEIGHT + bottom },
          tabBarItemStyle: { paddingVertical: 4 },
          sceneStyle: { backgroundColor: 'transparent' },
        }}
      >
        {tabs.map(({ name, href, label, icon }) => (
          <Tabs.Screen
            key={name}
            name={name}
            listeners={createTabPressListener(name, href) as never}
            options={{
              title: label,
              tabBarButtonTestID: `tab-${label.toLowerCase().replace(' ', '-')}`,
              // The navigator passes in the active or inactive tint, so the icon changes colour
              // together with its label.
              tabBarIcon: ({ color }) => <Icon name={icon} size={24} color={color as string} decorative />,
              ...(name === 'casino' && !isCasinoOffered ? { href: null } : {}),
            }}
          />
        ))}
      </Tabs>
    </View>
  );
}
