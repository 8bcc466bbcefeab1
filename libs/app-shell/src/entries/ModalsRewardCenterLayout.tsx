import { Stack } from 'expo-router';

/** Sheets of the rewards centre lie over the page that opened them. */
export function ModalsRewardCenterLayout() {
  return (
    <Stack
      screenOptions={{
        presentation: 'transparentModal',
        animation: 'slide_from_bottom',
        headerShown: false,
        contentStyle: { backgroundColor: 'transparent' },
      }}
    />
  );
}
