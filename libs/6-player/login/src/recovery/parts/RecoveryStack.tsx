import { FlowFrame } from '@varantis/account-flow';
import { Stack } from 'expo-router';

const steps = { headerShown: false, animation: 'slide_from_right' } as const;

/** The stack of a recovery flow. From its last step nothing leads back: the code before it is spent. */
export const RecoveryStack = ({ label }: { label: string }) => (
  <FlowFrame label={label}>
    <Stack initialRouteName="index" screenOptions={steps}>
      <Stack.Screen name="index" />
      <Stack.Screen name="verify-mfa" />
      <Stack.Screen name="success" options={{ gestureEnabled: false }} />
    </Stack>
  </FlowFrame>
);
