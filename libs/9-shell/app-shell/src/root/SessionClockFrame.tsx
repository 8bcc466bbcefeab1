import { useUser } from '@varantis/core-auth';
import { SessionTimerFooterWrapper } from '@varantis/sportsbook-pages/shell';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

interface SessionClockFrameProps {
  routeName: string;
  presentation?: string;
  children: ReactNode;
}

export const ClockBar = ({ bottom = 0 }: { bottom?: number }) => (
  <View className="items-center border-t border-fg-minimal bg-bg-layer-one" style={{ paddingBottom: bottom }}>
    <SessionTimerFooterWrapper />
  </View>
);

/** A game has a clock in its own frame. */
const GAME = 'casino/play';
/** On a phone these pages are sheets, and cover the clock on the tabs' bar. */
const SHEETS = ['(modals_reward_center)', 'offline-settings'];

/**
 * One screen of the root stack above the session's clock, which the law wants in sight. On a phone the tabs carry it on
 * their bar, and what lets the screen below show through leaves that one's clock in view.
 */
export function SessionClockFrame({ routeName, presentation, children }: SessionClockFrameProps) {
  const insets = useSafeAreaInsets();
  const isDesktop = useIsDesktopWeb();
  const { isAuthenticated } = useUser();
  const isSeenThrough = presentation === 'transparentModal' && (isDesktop || !SHEETS.includes(routeName));
  const hasNone = routeName === '(tabs)' ? !isDesktop : routeName === GAME || isSeenThrough;
  const isShown = isAuthenticated && !hasNone;
  return (
    <>
      <SafeAreaInsetsContext value={isShown ? { ...insets, bottom: 0 } : insets}>{children}</SafeAreaInsetsContext>
      {isShown && <ClockBar bottom={insets.bottom} />}
    </>
  );
}
