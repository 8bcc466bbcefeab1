/*
 * Draws a thin bar with the length of the session on one side and the time of day on the other.
 * `useSessionTimer` supplies both values, and the helpers from `clockTexts` turn them into text,
 * the time according to the effective jurisdiction.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { formatAccessibilityDuration, formatClock, formatTime } from './clockTexts';
import { useSessionTimer } from './useSessionTimer';

interface GameTimeBarProps {
  color?: string;
  bgColor?: string;
}

/** How long the player has been logged in, and what time it is: over a game nothing else tells them. */
export function GameTimeBar({ color, bgColor }: GameTimeBarProps) {
  const { isActive, elapsed, currentTime } = useSessionTimer();
  const jurisdiction = useEffectiveJurisdiction().jurisdictionCode;
  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!isActive) return null;
  // Digits of equal width keep the texts from shifting as the figures change.
  const figures = { fontVariant: ['tabular-nums' as const] };
  return (
    <View
      accessible
      role="timer"
      aria-live="off"
      accessibilityLabel={`Session duration: ${formatAccessibilityDuration(elapsed)}`}
      testID="game-time-bar"
      className="flex-row justify-between px-md py-2xs"
      style={{ backgroundColor: bgColor }}
    >
      <Body size="xs" color={color} style={figures}>{`Session ${formatClock(elapsed)}`}</Body>
      <Body size="xs" color={color} style={figures}>
        {formatTime(currentTime, jurisdiction)}
      </Body>
    </View>
  );
}
