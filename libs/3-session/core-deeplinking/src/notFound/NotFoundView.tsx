/*
 * Shows the page for an address without a screen and leaves the way out to its caller, which gets
 * each press of the button through onGoHome.
 */
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Heading } from '@varantis/ui/Heading';
import { Stack } from 'expo-router';
import { View } from 'react-native';
import { useNoIndexFollow } from './useNoIndexFollow';

export function NotFoundView({ onGoHome }: { onGoHome: () => void }) {
  useNoIndexFollow();
  // The empty title keeps the header from falling back to the route's name. Tests find the heading
  // by its role and the button by its accessibility label.
  return (
    <>
      <Stack.Screen options={{ title: '' }} />
      <View aria-label="Page not found" className="flex-1 items-center justify-center gap-4 bg-bg-base p-6">
        <Heading size="lg" accessibilityRole="header" aria-level={1} className="text-center">
          Page Not Found
        </Heading>
        <Body size="md" color="fg-moderate" className="text-center">
          Sorry, the page you're looking for doesn't exist or has been moved.
        </Body>
        <Button
          type="primary"
          size="md"
          className="self-center"
          text="Go Home"
          accessibilityLabel="Go to home screen"
          onPress={onGoHome}
        />
      </View>
    </>
  );
}
