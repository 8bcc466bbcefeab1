/*
 * Lays a dismissible reminder over the page with the session's duration and the local time.
 * useSessionToast decides when it opens and supplies the figures; SessionToast turns them into
 * text, and Reminder draws them. Pressing the reminder calls the hook's dismiss, after which
 * nothing is rendered until the hook opens it again.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatClock, formatTime } from './clockTexts';
import { useSessionToast } from './useSessionToast';

/**
 * Added to the safe area's top inset: with an inset of 47 the reminder starts at 111.
 */
const BELOW_HEADER = 64;

/** Reminds a player every half hour of how long they have been playing. */
export function SessionToast({ frequencySeconds }: { frequencySeconds?: number }) {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { isOpen, dismiss, elapsed, currentTime } = useSessionToast(frequencySeconds);
  if (!isOpen) return null;
  // Without a known jurisdiction the empty code leads to New York time, the fallback in
  // clockTexts.
  const time = formatTime(currentTime, jurisdictionCode ?? '');
  return <Reminder duration={formatClock(elapsed)} time={time} onPress={dismiss} />;
}

/**
 * Has to remain a component of its own that is mounted only while the reminder is open. Its state
 * keeps the sentence from the first render, although duration and time go on changing on screen;
 * closing unmounts it, so the next opening starts with a fresh sentence. The outer View lets
 * touches beside the box through to the page below.
 */
function Reminder({ duration, time, onPress }: { duration: string; time: string; onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  // Spoken once, when it opens, and not anew with every second.
  const [spoken] = useState(`Session awareness: Duration ${duration}, Current time ${time}. Tap to dismiss.`);
  return (
    <View
      pointerEvents="box-none"
      className="absolute inset-x-0 items-center"
      // Keypads and the buttons that place a bet lie at the lower end.
      style={{ top: top + BELOW_HEADER, zIndex: 9999 }}
      role="alert"
    >
      <Pressable
        role="button"
        accessibilityLabel={spoken}
        testID="session-toast-container"
        className="min-h-11 w-2/3 max-w-[360px] items-center gap-2xs rounded-md px-md py-sm shadow-lg"
        style={{ backgroundColor: 'rgba(64, 64, 64, 0.95)' }}
        onPress={onPress}
      >
        <Body
          size="sm"
          color="neutrals-white"
          aria-live="off"
          testID="session-toast-duration"
        >{`Session Duration: ${duration}`}</Body>
        <Body
          size="sm"
          color="neutrals-white"
          aria-live="off"
          testID="session-toast-time"
        >{`Current Time: ${time}`}</Body>
        <Body size="xs" color="neutrals-white" className="opacity-80">
          Tap to dismiss
        </Body>
      </Pressable>
    </View>
  );
}
