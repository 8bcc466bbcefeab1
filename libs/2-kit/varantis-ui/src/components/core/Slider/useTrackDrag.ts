import { useRef, useState } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';
import { clamp } from '../Gesture/gestureMath';

interface TrackDragOptions {
  width: number;
  disabled: boolean;
  onMove: (x: number) => void;
}

/** Follows a finger on the track: where it is, in points from the track's start, while it is down. */
export const useTrackDrag = ({ width, disabled, onMove }: TrackDragOptions) => {
  const [dragX, setDragX] = useState<number | undefined>(undefined);
  // Later events may name another view as their target, so only the page position is compared.
  const trackPageX = useRef(0);

  const follow = (event: GestureResponderEvent) => {
    const x = clamp(event.nativeEvent.pageX - trackPageX.current, 0, width);
    setDragX(x);
    onMove(x);
  };
  const release = () => setDragX(undefined);
  const handlers: ViewProps = {
    onStartShouldSetResponder: () => !disabled,
    onMoveShouldSetResponder: () => !disabled,
    // A list around the slider must not take a drag that has begun.
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event) => {
      trackPageX.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
      follow(event);
      // Android asks no more once this is true. Lists and sheets around the slider would take the finger all the same.
      return true;
    },
    onResponderMove: follow,
    onResponderRelease: release,
    onResponderTerminate: release,
  };
  return { dragX, handlers };
};
