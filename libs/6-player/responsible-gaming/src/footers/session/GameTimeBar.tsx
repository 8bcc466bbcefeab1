/*
 * Shows session length, local time and last login in one compact row, in colours that the caller
 * may set. useSessionTimer supplies the figures, and the helpers from clockTexts word them for the
 * effective jurisdiction. Live announcements are off, so a screen reader hears the duration when
 * it reaches the bar and not on each tick.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { formatAccessibilityDuration, formatClock, formatTime, getLastLogin } from './clockTexts';
import { useSessionTimer } from './useSessionTimer';

interface GameTimeBarProps {
  color?: string;
  bgColor?: string;
}

/** What the footer above the tabs tells about the session: over a game nothing else does. */
export function GameTimeBar({ color, bgColor }: GameTimeBarProps) {
  const { isActive, elapsed, currentTime, lastLoginDatetime } = useSessionTimer();
  const jurisdiction = useEffectiveJurisdiction().jurisdictionCode;
  // Comes after both hooks, because React needs them called in the same order on every render,
  // whether or not a session is active.
  if (!isActive) return null;
  // Digits of equal width keep the row from shifting as the seconds change.
  const figures = { fontVariant: ['tabular-nums' as const] };
  return (
    <View
      accessible
      role="timer"
      aria-live="off"
      accessibilityLabel={`Session duration: ${formatAccessibilityDuration(elapsed)}`}
      testID="game-time-bar"
      className="flex-row flex-wrap justify-between gap-x-md px-md py-2xs"
      style={{ backgroundColor: bgColor }}
    >
      <Body size="xs" color={color} style={figures}>{`Session ${formatClock(elapsed)}`}</Body>
      <Body size="xs" color={color} style={figures}>
        {formatTime(currentTime, jurisdiction)}
      </Body>
      <Body size="xs" color={color} style={figures}>
        {getLastLogin(lastLoginDatetime, jurisdiction)}
      </Body>
    </View>
  );
}
