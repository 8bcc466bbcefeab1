/*
 * Draws the progress track as a row of tiles over a gold bar in a horizontal scroller, and moves
 * it to where the player should look. Once the stages and the width are known, it scrolls once to
 * the current stage. When successTileId is set, a celebration and a tooltip lie over that tile
 * until a tap or a timer clears it, and the track goes on to the next claimable one. Animated
 * scrolling runs through scrollX, while scrollOffset follows where the track really is.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { progressSuccessTooltipTappedTopic } from '../data/topics';
import { GOLD_FILL } from '../look/palette';
import { ClaimCelebration } from './ClaimCelebration';
import { GeoRestrictedModal } from './GeoRestrictedModal';
import {
  BAR_HEIGHT,
  CLAIM_BUTTON,
  contentWidth,
  ROW_TOP,
  scrollDuration,
  scrollTarget,
  TILE_SIZE,
  TILE_TOP,
  tileCentre,
  TRACK_HEIGHT,
} from './geometry';
import { findCurrentStageIndex, findNextClaimableIndex, progressTrack$, stagesFilled } from './progressTrack';
import { StageTile } from './StageTile';

const EASING = Easing.bezier(0.25, 0.1, 0.25, 1);
/**
 * Shared by the bar and the opening scroll, so that both set off together.
 */
const DELAY_MS = 200;
const FILL_MS = 1400;
const CELEBRATION = 180;
/**
 * Used both for the style and for the sums that keep the tooltip inside the track.
 */
const TOOLTIP = { width: 235, height: 51, top: -41.6 };
const SUCCESS_MS = 4000;
/** Above the tiles, of which they would cover the outer ones. */
const ARROW = { top: -28 };

/** The gold keeps its size while the bar grows over it. */
function FillBar({ targetWidth, fullWidth }: { targetWidth: number; fullWidth: number }) {
  // Starts at zero, so the bar fills up on opening. A later change of the target goes on from the
  // width reached by then.
  const width = useSharedValue(0);
  useEffect(() => {
    width.set(withDelay(DELAY_MS, withTiming(targetWidth, { duration: FILL_MS, easing: EASING })));
  }, [targetWidth, width]);
  const style = useAnimatedStyle(() => ({ width: width.get() }));
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        { position: 'absolute', left: 0, top: 0, bottom: 0, overflow: 'hidden' },
        { borderTopLeftRadius: 5, borderBottomLeftRadius: 5 },
        style,
      ]}
    >
      <LinearGradient {...GOLD_FILL} style={{ width: fullWidth, height: '100%' }} />
    </Animated.View>
  );
}

export function ProgressTrackContainer() {
  const stages = useValue(progressTrack$.stages);
  const successTileId = useValue(progressTrack$.successTileId);
  // Zero until the first layout; nothing scrolls before that.
  const [viewport, setViewport] = useState(0);
  // A ref and not state, since it only keeps the opening scroll from running twice and changes
  // nothing on the screen.
  const hasOpened = useRef(false);
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useSharedValue(0);
  const scrollX = useSharedValue(0);
  const follow = useAnimatedScrollHandler((event) => {
    scrollOffset.set(event.contentOffset.x);
  });
  // Carries each step of the animated value to the scroller. The first run has no value before it
  // and is skipped, so mounting moves nothing.
  useAnimatedReaction(
    () => scrollX.get(),
    (x, before) => {
      if (before !== null && x !== before) scrollTo(scroller, x, 0, false);
    },
  );
  // A drag ends the running animation, which would otherwise pull the track away from the finger.
  const stopScrolling = () => cancelAnimation(scrollX);
  const scrollOn = (target: number) => {
    const from = scrollOffset.get();
    if (Math.abs(target - from) < 1) return;
    // Dragging moves the track but not scrollX, so the animation must first be set to the real
    // place. After a scroll to 300 and a drag to 500, a move to 700 would otherwise jump back to
    // 300.
    scrollX.set(from);
    scrollX.set(withTiming(target, { duration: scrollDuration(target - from), easing: EASING }));
  };

  const count = stages.length;
  useEffect(() => {
    if (hasOpened.current || viewport === 0 || count === 0) return;
    // Set before the target is looked at, so a track that opens at its very start counts as opened
    // too and doesn't jump later when the number of stages changes.
    hasOpened.current = true;
    const target = scrollTarget(findCurrentStageIndex(progressTrack$.stages.peek()), count, viewport);
    if (target <= 0) return;
    scrollX.set(0);
    scrollX.set(withDelay(DELAY_MS, withTiming(target, { duration: scrollDuration(target), easing: EASING })));
  }, [viewport, count, scrollX]);

  /** The player has seen what was claimed: on to the next that can be. */
  const clearSuccess = useEffectEvent(() => {
    // Read before it is cleared, as the next claimable stage is looked for from this one.
    const id = progressTrack$.successTileId.peek();
    progressTrack$.successTileId.set(null);
    const next = findNextClaimableIndex(
      stages,
      stages.findIndex((tile) => tile.id === id),
    );
    // With no later stage to claim, the track stays where it is.
    if (!id || viewport === 0 || next < 0) return;
    scrollOn(scrollTarget(next, count, viewport));
  });
  // The tooltip's tap and the timer both end the celebration, whichever comes first. Clearing the
  // id runs the cleanup, which takes away the other; a new id starts its own four seconds.
  useEffect(() => {
    if (!successTileId) return undefined;
    const timer = setTimeout(() => clearSuccess(), SUCCESS_MS);
    const unsubscribe = messageBus.on(progressSuccessTooltipTappedTopic, () => clearSuccess());
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [successTileId]);

  // It is -1 without a claimed tile or when its id is no longer among the stages. The stage is
  // then undefined and nothing is drawn over the track, so the centre worked out from -1 is not
  // seen.
  const successIndex = stages.findIndex(({ id }) => id === successTileId);
  const success = stages[successIndex];
  const centre = tileCentre(successIndex);
  // The celebration lies outside the scroller, so the offset is taken off by hand: a centre at 500
  // with the track scrolled by 300 gives 500 - 300 - 90 = 110. It follows the tile as the track
  // moves.
  const celebrationStyle = useAnimatedStyle(() => ({ left: centre - scrollOffset.get() - CELEBRATION / 2 }));
  // Centred on the tile, but 8 from either edge at least. In a viewport of 375 the left side stops
  // at 375 - 235 - 8 = 132, so a tile centred at 350 gets 132 instead of 232.5. Where the tooltip
  // has no room for both margins, the left one wins.
  const tooltipStyle = useAnimatedStyle(() => ({
    left: Math.min(
      Math.max(8, centre - scrollOffset.get() - TOOLTIP.width / 2),
      Math.max(8, viewport - TOOLTIP.width - 8),
    ),
  }));
  // The bar ends at the centre of the last tile, and the gold at the centre of the tile that
  // stagesFilled gives.
  const barWidth = tileCentre(count - 1);
  // A mouse has no way along the track of its own.
  const hasArrows = useIsDesktopWeb() && viewport > 0 && contentWidth(count) > viewport;

  // Only the bar and the tiles scroll; arrows, celebration and tooltip are siblings of the
  // scroller. An arrow moves the track by half the viewport and stops at its ends: with a content
  // of 1000 and a viewport of 400, from 500 it goes to 600 and not to 700.
  return (
    <View
      accessibilityLabel="Progress Track"
      role="group"
      style={{ height: TRACK_HEIGHT, width: '100%', maxWidth: contentWidth(count) }}
      className="self-center"
    >
      <Animated.ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={follow}
        onScrollBeginDrag={stopScrolling}
        onLayout={({ nativeEvent }) => setViewport(nativeEvent.layout.width)}
        contentContainerStyle={{ width: contentWidth(count), height: TRACK_HEIGHT }}
      >
        <View
          className="absolute left-0 border-y border-r border-[#272626] bg-fg-global-black"
          style={{ top: ROW_TOP + (CLAIM_BUTTON.height - BAR_HEIGHT) / 2, height: BAR_HEIGHT, width: barWidth }}
        >
          <FillBar targetWidth={tileCentre(stagesFilled(stages))} fullWidth={barWidth} />
        </View>
        {stages.map((tile, index) => (
          <StageTile key={tile.id} tile={tile} index={index} />
        ))}
      </Animated.ScrollView>
      {hasArrows && (
        <>
          <View className="absolute left-xs" style={ARROW}>
            <Button
              type="tertiary"
              size="sm"
              leftIcon="ui_chevron_left"
              accessibilityLabel="Earlier rewards"
              onPress={() => scrollOn(Math.max(0, scrollOffset.get() - viewport / 2))}
            />
          </View>
          <View className="absolute right-xs" style={ARROW}>
            <Button
              type="tertiary"
              size="sm"
              leftIcon="ui_chevron_right"
              accessibilityLabel="Later rewards"
              onPress={() => scrollOn(Math.min(contentWidth(count) - viewport, scrollOffset.get() + viewport / 2))}
            />
          </View>
        </>
      )}
      {success && (
        <>
          <Animated.View
            pointerEvents="none"
            style={[{ position: 'absolute', top: TILE_TOP + TILE_SIZE / 2 - CELEBRATION / 2 }, celebrationStyle]}
          >
            <ClaimCelebration size={CELEBRATION} />
          </Animated.View>
          <Animated.View style={[{ position: 'absolute', ...TOOLTIP }, tooltipStyle]}>
            <Pressable
              role="button"
              accessibilityLabel={`Claimed: ${success.title}. Continue`}
              onPress={() => messageBus.emit(progressSuccessTooltipTappedTopic, {})}
              className="flex-1 items-center justify-center rounded-sm border border-[#F8E755] bg-fg-global-black px-sm"
            >
              <Body size="sm-bold" color="#F1DD80">
                Congratulations!
              </Body>
              <Body size="xs" color="fg-global-white" numberOfLines={1}>
                {`Enjoy your ${success.title}`}
              </Body>
            </Pressable>
          </Animated.View>
        </>
      )}
      <GeoRestrictedModal />
    </View>
  );
}
