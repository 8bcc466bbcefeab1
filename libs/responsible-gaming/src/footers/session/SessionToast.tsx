/*
 * Shows a small overlay with the session's length and the time of day until the player taps it
 * away. `useSessionToast` decides when it opens and supplies the values; the component only
 * formats and draws them.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { formatClock, formatTime } from './clockTexts';
import { useSessionToast } from './useSessionToast';

/** Reminds a player every half hour of how long they have been playing. */
export function SessionToast({ frequencySeconds }: { frequencySeconds?: number }) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isOpen, dismiss, elapsed, currentTime } = useSessionToast(frequencySeconds);
  // Returns only after both hooks have run, as their order must not change between renders.
  if (!isOpen) return null;
  // Formatted once for two uses: the visible lines and the label for screen readers, which
  // therefore agree.
  const duration = formatClock(elapsed);
  const time = formatTime(currentTime, jurisdictionCode ?? '');
  // The wrapper spans the full width, and `box-none` lets touches beside the toast through to what
  // lies below. Without it a strip of the screen would stop responding while the toast is open.
  return (
    <View
      pointerEvents="box-none"
      className="absolute inset-x-0 items-center"
      style={{ bottom: '18%', zIndex: 9999 }}
      role="alert"
    >
      <Pressable
        role="button"
        accessibilityLabel={`Session awareness: Duration ${duration}, Current time ${time}. Tap to dismiss.`}
        testID="session-toast-container"
        className="min-h-11 w-2/3 max-w-[360px] items-center gap-2xs rounded-md px-md py-sm shadow-lg"
        style={{ backgroundColor: 'rgba(64, 64, 64, 0.95)' }}
        onPress={dismiss}
      >
        <Body size="sm" color="neutrals-white" testID="session-toast-duration">{`Session Duration: ${duration}`}</Body>
        <Body size="sm" color="neutrals-white" testID="session-toast-time">{`Current Time: ${time}`}</Body>
        <Body size="xs" color="neutrals-white" className="opacity-80">
          Tap to dismiss
        </Body>
      </Pressable>
    </View>
  );
}
