import type { NativeStackNavigationOptions } from 'expo-router';

/**
 * Every tab's stack looks the same; the app's own header stands above them. Covered pages aren't frozen: with five or
 * more of them React would try for ever to draw them. Their live values pause by themselves.
 */
export const SHARED_STACK_SCREEN_OPTIONS = {
  headerShown: false,
  headerTitle: '',
  contentStyle: { backgroundColor: 'transparent' },
  animation: 'default',
  gestureEnabled: true,
  fullScreenGestureEnabled: true,
} as const satisfies NativeStackNavigationOptions;
