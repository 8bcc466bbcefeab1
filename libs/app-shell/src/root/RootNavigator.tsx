/*
 * Lays out the root stack: which screens it has, how each is presented, and what is wrapped around
 * every one of them. The theme is derived from the app's own and handed to the router, so that the
 * area below the pages has the app's background. The layout gives each screen a status bar and a
 * session clock frame, both told the route's name and presentation.
 */
import { SHARED_STACK_SCREEN_OPTIONS } from '@varantis/sportsbook-shared';
import { coverablePage, dialogScreenOptions, modalScreenOptions, sheetScreenOptions } from '@varantis/modal-shell';
import { ACCOUNT_FLOW_SCREEN_OPTIONS } from '@varantis/account-flow/routes';
import { needHelpScreenOptions } from '@varantis/login/needHelpScreenOptions';
import { getThemeMode, resolveRawColor, useVUITheme } from '@varantis/ui/theme';
import { DefaultTheme, Stack, ThemeProvider } from 'expo-router';
import { RootStack } from './RootStack';
import { ScreenStatusBar } from './ScreenStatusBar';
import { SessionClockFrame } from './SessionClockFrame';

/** Every navigator paints this below its pages; the router's own theme is light grey in any appearance. */
function useNavigationTheme(): typeof DefaultTheme {
  // Read through a hook, so a change of theme renders the navigator again with the new background.
  const { theme } = useVUITheme();
  // The spread keeps the rest of the router's theme, and a second one keeps its other colours:
  // only the dark flag and the background are replaced.
  return {
    ...DefaultTheme,
    dark: getThemeMode(theme) === 'dark',
    colors: { ...DefaultTheme.colors, background: resolveRawColor('bg-base', 'transparent', theme) },
  };
}

/**
 * The shared options are the defaults, and a screen's own options win over them; the tabs have
 * none and take the defaults as they are. A name has to match its route exactly, group brackets
 * included. The status bar is a sibling placed before the frame, so it is not part of what the
 * frame wraps.
 */
export function RootNavigator() {
  return (
    <ThemeProvider value={useNavigationTheme()}>
      <RootStack
        screenLayout={(screen) => (
          <>
            <ScreenStatusBar routeName={screen.route.name} presentation={screen.options.presentation} />
            <SessionClockFrame routeName={screen.route.name} presentation={screen.options.presentation}>
              {coverablePage(screen)}
            </SessionClockFrame>
          </>
        )}
        screenOptions={SHARED_STACK_SCREEN_OPTIONS}
      >
        <Stack.Screen name="(tabs)" />
        <Stack.Screen name="(modal)" options={modalScreenOptions} />
        <Stack.Screen name="(dialog)" options={dialogScreenOptions} />
        {/* The group itself moves: the first screen inside a stack never does. */}
        <Stack.Screen name="(modals_reward_center)" options={sheetScreenOptions} />
        <Stack.Screen name="offline-settings" options={sheetScreenOptions} />
        <Stack.Screen name="support/need-help" options={needHelpScreenOptions} />
        <Stack.Screen name="support/forgot-email-address" options={ACCOUNT_FLOW_SCREEN_OPTIONS} />
        <Stack.Screen name="support/forgot-password" options={ACCOUNT_FLOW_SCREEN_OPTIONS} />
        <Stack.Screen name="verification" options={ACCOUNT_FLOW_SCREEN_OPTIONS} />
      </RootStack>
    </ThemeProvider>
  );
}
