import { FlowFrame } from '@varantis/account-flow';
import { Stack } from 'expo-router';
import type { ComponentProps } from 'react';

const steps = { headerShown: false, animation: 'slide_from_right' } as const;

interface ChangeStackProps extends Pick<ComponentProps<typeof FlowFrame>, 'label' | 'size'> {
  first: string;
}

/** The steps of one change. From the last one nothing leads back: the code before it is spent. */
export const ChangeStack = ({ label, size, first }: ChangeStackProps) => (
  <FlowFrame label={label} size={size}>
    <Stack initialRouteName={first} screenOptions={steps}>
      <Stack.Screen name={first} />
      <Stack.Screen name="verify-mfa" />
      <Stack.Screen name="success" options={{ gestureEnabled: false }} />
    </Stack>
  </FlowFrame>
);
