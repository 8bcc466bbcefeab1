import type { NativeStackNavigationOptions } from 'expo-router';

/** Full screens that slide up over the tabs. Also for the group's own entry in the root stack. */
export const modalScreenOptions = {
  presentation: 'modal',
  animation: 'slide_from_bottom',
  headerShown: false,
} as const satisfies NativeStackNavigationOptions;

/** The screen below stays visible around the content, at once and without motion. */
export const dialogScreenOptions = {
  presentation: 'transparentModal',
  animation: 'none',
  headerShown: false,
  contentStyle: { backgroundColor: 'transparent' },
} as const satisfies NativeStackNavigationOptions;

/** The same for a sheet that slides up over the screen. */
export const sheetScreenOptions = {
  ...dialogScreenOptions,
  animation: 'slide_from_bottom',
} as const satisfies NativeStackNavigationOptions;
