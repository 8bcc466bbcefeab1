import { Body } from '@varantis/ui/Typography';
import { Platform, View } from 'react-native';
import { formatAccessibilityDuration, formatClock, formatDateTime, getLastLogin, getTimeLabel } from './clockTexts';
import { useSessionTimer } from './useSessionTimer';

/** A screen reader would otherwise hear a new text every second. */
const SPOKEN_EVERY_S = 30;

/** When the player last logged in, how long this session has lasted, and the time where they play. */
export function SessionTimerFooter({ jurisdiction }: { jurisdiction: string }) {
  const { isActive, elapsed, currentTime, lastLoginDatetime } = useSessionTimer();
  if (!isActive) return null;
  const spoken = formatAccessibilityDuration(elapsed - (elapsed % SPOKEN_EVERY_S));
  const lines = [
    ['timebar-last-logged-in', getLastLogin(lastLoginDatetime, jurisdiction)],
    ['timebar-duration', `Session Duration: ${formatClock(elapsed)}`],
    ['timebar-current-time', `${getTimeLabel(jurisdiction)}: ${formatDateTime(currentTime, jurisdiction)}`],
  ] as const;
  return (
    <View
      accessible
      role="timer"
      // Android would speak of each second, since the texts within change.
      aria-live={Platform.OS === 'web' ? 'polite' : 'off'}
      accessibilityLabel={`Session duration: ${spoken}`}
      testID="session-timer-footer"
      className="flex-row flex-wrap gap-x-md px-md py-2xs"
    >
      {lines.map(([testID, text]) => (
        <Body key={testID} size="xs" testID={testID} aria-live="off" style={{ fontVariant: ['tabular-nums'] }}>
          {text}
        </Body>
      ))}
    </View>
  );
}
