/*
 * Places the horizontal and vertical layouts side by side in a row twice the visible width and
 * slides between them by swipe or by dot. A drag moves a shared offset directly, and on release
 * the pager either turns or springs back. Both ways of turning end in turnTo, which animates the
 * offset, records the page for the gesture and then hands over to React for the dots, the hidden
 * state and the onSwipe callback.
 */
import { memo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { VUITheme } from '../../../theme/VUITheme';
import { swallowClick } from '../../core/Gesture/swallowClick';
import { useReleaseSpeed } from '../../core/Gesture/useReleaseSpeed';
import { BoxScoreHorizontal } from './BoxScoreHorizontal';
import { BoxScoreVertical } from './BoxScoreVertical';
import { Pagination } from './Pagination';
import type { LayoutProps } from './Surface';
import type { BoxScoreProps } from './types';
import { useBoxScoreContext } from './useBoxScore';

/** Of a page's width. */
const SNAP_THRESHOLD = 0.2;
/**
 * In points per second, the unit in which the gesture reports its velocity.
 */
const VELOCITY_THRESHOLD = 500;
const SPRING_CONFIG = { damping: 28, stiffness: 300, mass: 0.8 };

/** The horizontal layout and, a swipe away, the vertical one. */
export const BoxScoreLivePaginated = memo(function BoxScoreLivePaginated({
  onSwipe,
  ...layout
}: LayoutProps & Pick<BoxScoreProps, 'onSwipe'>) {
  const { _containerWidth, _scopedTheme, onClick } = useBoxScoreContext()._props;
  const screenWidth = useWindowDimensions().width;
  // Falls back to the screen's width while the container's is 0 or unknown, which also keeps the
  // division in the drag handler away from zero.
  const width = _containerWidth || screenWidth;
  const [page, setPage] = useState(0);
  // The same page as the state above, held where the gesture worklets can read it at once. Change
  // both through turnTo, or the dots and the swipe will disagree.
  const currentPage = useSharedValue(0);
  // In pages, so that the pager stays on its page when its width changes.
  const offset = useSharedValue(0);
  const { noteMove, speedOf } = useReleaseSpeed();

  // Runs on the React Native side, since it sets state and calls the caller's function. It is
  // scheduled only when the page really changes, so a drag that springs back reports nothing.
  const fireSwipe = (shown: number) => {
    setPage(shown);
    if (shown === 1) onSwipe?.('horizontal', 'vertical');
    else onSwipe?.('vertical', 'horizontal');
  };
  const turnTo = (target: number) => {
    'worklet';
    // Started before the check below because a drag given up halfway must also return to its page.
    offset.set(withSpring(target, SPRING_CONFIG));
    if (target === currentPage.get()) return;
    currentPage.set(target);
    scheduleOnRN(fireSwipe, target);
  };

  const pan = Gesture.Pan()
    .withTestId('box-score-swipe')
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onStart(() => {
      'worklet';
      scheduleOnRN(swallowClick);
    })
    .onUpdate(({ translationX }) => {
      'worklet';
      noteMove();
      // A drag to the left is negative and raises the offset: from page 0 at a width of 400, -100
      // gives 0.25. The clamp stops the row at its two ends.
      offset.set(Math.min(1, Math.max(0, currentPage.get() - translationX / width)));
    })
    .onEnd(({ translationX, velocityX }) => {
      'worklet';
      const from = currentPage.get();
      // The sign makes movement towards the other page positive from either side. At a width of
      // 400, a drag of -100 from page 0 counts as 100, passes the 80 needed and turns. A shorter
      // drag still turns if released fast enough, and one the wrong way stays negative.
      const towardsOther = from === 0 ? -1 : 1;
      const turns =
        translationX * towardsOther > width * SNAP_THRESHOLD || speedOf(velocityX) * towardsOther > VELOCITY_THRESHOLD;
      turnTo(turns ? 1 - from : from);
    });
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.get() * width }] }));

  return (
    // Around the dots too: their touch area reaches into the pages, and a swipe may begin there.
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View collapsable={false} className="w-full overflow-hidden">
        <Animated.View className="w-[200%] select-none flex-row" style={moved}>
          <View className="w-1/2" aria-hidden={page !== 0}>
            <BoxScoreHorizontal {...layout} className="pb-md" />
          </View>
          <View className="w-1/2" aria-hidden={page !== 1}>
            <BoxScoreVertical {...layout} className="pb-md" />
          </View>
        </Animated.View>
        <VUITheme theme={_scopedTheme}>
          <View className="absolute bottom-1.5 self-center">
            {/* A box score that is a button itself can hold no others. */}
            <Pagination currentPage={page} totalPages={2} onPagePress={onClick ? undefined : turnTo} />
          </View>
        </VUITheme>
      </View>
    </GestureDetector>
  );
});
