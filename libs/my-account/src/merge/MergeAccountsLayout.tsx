/*
 * Frames the account merge as one stack that begins at the intro. The provider sits outside the
 * stack, so moving between steps doesn't remount it. The last two screens switch off the back
 * gesture.
 */
import { FlowFrame } from '@varantis/account-flow';
import { Stack } from 'expo-router';
import { MergeAccountsProvider } from './MergeAccountsProvider';

const steps = { headerShown: false, animation: 'slide_from_right' } as const;

export const MergeAccountsLayout = () => (
  <MergeAccountsProvider>
    <FlowFrame label="Merge accounts">
      <Stack initialRouteName="intro" screenOptions={steps}>
        <Stack.Screen name="intro" />
        <Stack.Screen name="confirm-email" />
        <Stack.Screen name="confirm-phone" />
        <Stack.Screen name="verify-mfa" />
        <Stack.Screen name="sync-success" options={{ gestureEnabled: false }} />
        <Stack.Screen name="merge-progress" options={{ gestureEnabled: false }} />
      </Stack>
    </FlowFrame>
  </MergeAccountsProvider>
);
