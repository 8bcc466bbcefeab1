import { SHARED_STACK_SCREEN_OPTIONS } from '@varantis/sportsbook-shared';
import { Stack } from 'expo-router';

/** The stack inside every tab. */
export function TabStack() {
  return <Stack screenOptions={SHARED_STACK_SCREEN_OPTIONS} />;
}
