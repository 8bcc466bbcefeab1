import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { swallowClick } from '../Gesture/swallowClick';
import { useReleaseSpeed } from '../Gesture/useReleaseSpeed';
import type { SheetContent } from '../Gesture/useSheetContent';
import { OVERLAY_ANIMATION } from './constants';
import { isSwipeDismissal } from './swipeRules';

const HEAD_HEIGHT = 56;

interface SwipeDown {
  enabled: boolean;
  panelOffset: SharedValue<number>;
  backdropOpacity: SharedValue<number>;
  content: SheetContent;
  windowHeight: number;
  /** The content scrolls by itself: it gets all touches but those on the sheet's head. */
  hasOwnScroll: boolean;
  onSweptOut: () => void;
}

/** The half-sheet's downward swipe. It takes the sheet from wherever it is, also in mid-animation. */
export function useSwipeDown(options: SwipeDown) {
  const { enabled, panelOffset, backdropOpacity, content, windowHeight, hasOwnScroll, onSweptOut } = options;
  const grabbedAt = useSharedValue(0);
  const scrolledAway = useSharedValue(0);
  const { noteMove, speedOf } = useReleaseSpeed();
  const duration = OVERLAY_ANIMATION.halfSheetOut;

  const { scrollOffset, isTouched } = content;
  return Gesture.Pan()
    .withTestId('overlay-swipe')
    .enabled(enabled)
    .hitSlop(hasOwnScroll ? { top: 0, height: HEAD_HEIGHT } : { top: 40, bottom: 10, left: 40, right: 40 })
    .activeOffsetY([-10, 10])
    .simultaneousWithExternalGesture(content.gesture)
    .onStart(() => {
      'worklet';
      scheduleOnRN(swallowClick);
      grabbedAt.set(panelOffset.get());
      scrolledAway.set(0);
    })
    .onUpdate((event) => {
      'worklet';
      noteMove();
      // Scrolled content goes back to its top first; from there on the sheet follows.
      if (isTouched.get() && scrollOffset.get() > 0 && panelOffset.get() <= 0) {
        scrolledAway.set(Math.max(0, event.translationY));
        return;
      }
      const next = grabbedAt.get() + event.translationY - scrolledAway.get();
      if (next > 0) panelOffset.set(next);
      else if (panelOffset.get() > 0) panelOffset.set(0);
    })
    .onEnd((event, isReleased) => {
      'worklet';
      const travel = panelOffset.get();
      // A list that scrolls by itself takes the finger away in mid-move, which must not count as a throw.
      if (isReleased && travel > 0 && isSwipeDismissal(travel, speedOf(event.velocityY))) {
        backdropOpacity.set(withTiming(0, { duration }));
        panelOffset.set(
          withTiming(windowHeight, { duration }, (finished) => {
            'worklet';
            if (finished) scheduleOnRN(onSweptOut);
          }),
        );
        return;
      }
      panelOffset.set(withTiming(0, { duration }));
      backdropOpacity.set(withTiming(1, { duration }));
    });
}
