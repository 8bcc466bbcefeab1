import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';

/**
 * What a sheet that moves with the finger must know of the scrolling content inside it: how far it
 * is scrolled, and whether the finger lies on it (and not on the sheet's header).
 */
export function useSheetContent() {
  const scrollOffset = useSharedValue(0);
  const isTouched = useSharedValue(false);
  const gesture = Gesture.Native()
    .onBegin(() => {
      'worklet';
      isTouched.set(true);
    })
    .onFinalize(() => {
      'worklet';
      isTouched.set(false);
    });
  return { gesture, scrollOffset, isTouched };
}

export type SheetContent = ReturnType<typeof useSheetContent>;
