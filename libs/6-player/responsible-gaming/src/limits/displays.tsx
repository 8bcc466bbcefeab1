/*
 * Two displays that take the place of a whole view, one for an expired session and one for a
 * failed load. Both share a centred frame with the alert role, so that assistive technology can
 * announce them when they appear.
 */
import { useLogout } from '@varantis/core-auth';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

const Centred = ({ children }: { children: ReactNode }) => (
  <View className="flex-1 items-center justify-center gap-md p-lg" role="alert">
    {children}
  </View>
);

/** In place of a view whose session the platform no longer accepts. */
export function SessionExpiredDisplay({ onLogout }: { onLogout?: () => void }) {
  const { logout, isLoading } = useLogout();
  // The caller hears of it only once the logout has gone through. If it fails, the display stays
  // and the button can be pressed again.
  const leave = async () => {
    try {
      await logout();
    } catch {
      return;
    }
    onLogout?.();
  };
  return (
    <Centred>
      <Body className="text-center">Your session has expired. Please log out and log back in.</Body>
      <Button fluid size="lg" text="Log Out" status={isLoading ? 'pending' : undefined} onPress={() => void leave()} />
    </Centred>
  );
}

/**
 * A null error or an empty message shows the general text instead. Without onRetry there is no
 * button.
 */
interface ErrorDisplayProps {
  error: { message?: string } | null;
  onRetry?: () => void;
}

/** In place of a view that could not be loaded. */
export const ErrorDisplay = ({ error, onRetry }: ErrorDisplayProps) => (
  <Centred>
    <Heading size="md-bold" role="heading">
      Something went wrong
    </Heading>
    <Body size="sm" color="fg-subtle" className="text-center">
      {error?.message || 'An unexpected error occurred'}
    </Body>
    {onRetry && <Button type="secondary" className="self-center" text="Try Again" onPress={onRetry} />}
  </Centred>
);
