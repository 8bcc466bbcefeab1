import { FlowFrame } from '@varantis/account-flow';
import { Stack } from 'expo-router';

const steps = { headerShown: false, animation: 'slide_from_right' } as const;

/** The steps of one change. From the last one nothing leads back: the code before it is spent. */
export const ChangeStack = ({ label, first }: { label: string; first: string }) => (
  <FlowFrame label={label}>
    <Stack initialRouteName={first} screenOptions={steps}>
      <Stack.Screen name={first} />
      <Stack.Screen name="verify-mfa" />
      <Stack.Screen name="success" options={{ gestureEnabled: false }} />
    </Stack>
  </FlowFrame>
);
