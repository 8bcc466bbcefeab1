import type { NativeStackNavigationOptions } from 'expo-router';

/** Every tab's stack looks the same; the app's own header stands above them. */
export const SHARED_STACK_SCREEN_OPTIONS = {
  headerShown: false,
  headerTitle: '',
  contentStyle: { backgroundColor: 'transparent' },
  freezeOnBlur: true,
  animation: 'default',
  gestureEnabled: true,
  fullScreenGestureEnabled: true,
} as const satisfies NativeStackNavigationOptions;
