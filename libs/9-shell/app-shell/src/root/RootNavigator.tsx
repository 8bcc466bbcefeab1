/*
 * Draws the app's root stack inside the navigation theme and decides how each route opens. Tabs
 * keep the shared options, while modals, dialogs and sheets bring their own. Each page passes
 * through `pageLayout`, which adds the status bar and the session's clock, and `RootStack` adjusts
 * the router's rules so that a page inside the tabs opens in the set already there.
 */
import { SHARED_STACK_SCREEN_OPTIONS } from '@varantis/sportsbook-shared';
import { dialogScreenOptions, modalScreenOptions, sheetScreenOptions } from '@varantis/modal-shell';
import { ACCOUNT_FLOW_ROUTES, ACCOUNT_FLOW_SCREEN_OPTIONS, SUPPORT_FLOW_ROUTES } from '@varantis/account-flow/routes';
import { needHelpScreenOptions } from '@varantis/login/needHelpScreenOptions';
import { Stack, ThemeProvider } from 'expo-router';
import { pageLayout } from './pageLayout';
import { RootStack } from './RootStack';
import { useNavigationTheme } from './useNavigationTheme';

export function RootNavigator() {
  // Route names double as React keys, so the two lists and 'verification' must not share one.
  return (
    <ThemeProvider value={useNavigationTheme()}>
      <RootStack screenLayout={pageLayout} screenOptions={SHARED_STACK_SCREEN_OPTIONS}>
        <Stack.Screen name="(tabs)" />
        <Stack.Screen name="(modal)" options={modalScreenOptions} />
        <Stack.Screen name="(dialog)" options={dialogScreenOptions} />
        {/* The group itself moves: the first screen inside a stack never does. */}
        <Stack.Screen name="(modals_reward_center)" options={sheetScreenOptions} />
        <Stack.Screen name="offline-settings" options={sheetScreenOptions} />
        {[...ACCOUNT_FLOW_ROUTES, ...SUPPORT_FLOW_ROUTES, 'verification'].map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            options={name === 'support/need-help' ? needHelpScreenOptions : ACCOUNT_FLOW_SCREEN_OPTIONS}
          />
        ))}
      </RootStack>
    </ThemeProvider>
  );
}
