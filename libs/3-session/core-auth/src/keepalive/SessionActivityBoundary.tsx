import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { sessionKeepalive } from './sessionKeepalive';
import { watchOtherActivity } from './watchOtherActivity';

/** Sees each touch on its way down and never takes it, so lists scroll and buttons press as before. */
function noteTouch(): boolean {
  sessionKeepalive.ping();
  return false;
}

/** A screen reader's double tap is a click without a touch. The types leave the handler out. */
const spokenPress = { onClickCapture: noteTouch };

export function SessionActivityBoundary({ children }: { children: ReactNode }) {
  useEffect(() => watchOtherActivity(sessionKeepalive.ping), []);
  return (
    <View className="flex-1" onStartShouldSetResponderCapture={noteTouch} {...spokenPress}>
      {children}
    </View>
  );
}
