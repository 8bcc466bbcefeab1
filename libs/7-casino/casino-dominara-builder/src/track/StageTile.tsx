/*
 * Draws one stage of the track as a square tile with a button below it that fills with gold. The
 * tile's state decides everything: StageTile takes its look from it, and ClaimButton derives a
 * label, a fill percentage and the choice between a pressable and a plain box. A press changes
 * nothing here. It emits a topic on the bus, and the outcome comes back through
 * progressTrack$.claimingAwardId and a new tile prop.
 */
import { messageBus } from '@varantis/core-data-stream';
import { useValue } from '@varantis/state';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { progressClaimRequestedTopic, progressGeoModalOpenedTopic } from '../data/topics';
import { GOLD_FILL } from '../look/palette';
import { RewardIcon } from '../look/RewardIcon';
import { CLAIM_BUTTON, ROW_TOP, TILE_SIZE, TILE_TOP, tileLeft } from './geometry';
import { progressTrack$, type TrackTile } from './progressTrack';

/** The button fills after the track itself has begun to. */
function useFill(percentage: number): SharedValue<number> {
  // Begins at 0, so a button that mounts already complete still fills up from empty.
  const share = useSharedValue(0);
  useEffect(() => {
    // Kept between 0 and 1 because it is used as a horizontal scale: 25 gives 0.25, and 130 gives
    // 1.
    const to = Math.min(1, Math.max(0, percentage / 100));
    // A new percentage replaces the animation under way and, after the same delay, goes on from
    // the width reached so far.
    share.set(withDelay(1500, withTiming(to, { duration: 1000, easing: Easing.inOut(Easing.ease) })));
  }, [percentage, share]);
  return share;
}

function ButtonFill({ share }: { share: SharedValue<number> }) {
  const style = useAnimatedStyle(() => ({ transform: [{ scaleX: share.get() }] }));
  return (
    <Animated.View pointerEvents="none" style={[{ position: 'absolute', inset: 0, transformOrigin: 'left' }, style]}>
      <LinearGradient {...GOLD_FILL} style={{ flex: 1 }} />
    </Animated.View>
  );
}

const GLOW = { textShadowColor: '#000', textShadowRadius: 6.194, textShadowOffset: { width: 0, height: 0 } };

/**
 * What is left at the end is "ahead", which shows the total from the start of the track, 12500 as
 * "12,500 pts". Points are rounded down, so 99.7 of 100 reads "99 / 100" and not as complete.
 */
function labelOf({ state, points, target, total, isBoost }: TrackTile): string {
  if (state === 'start') return 'Start';
  if (state === 'done') return isBoost ? 'Active' : 'Claimed';
  if (state === 'claimable') return 'Claim';
  if (state === 'current') return `${Math.floor(points)} / ${Math.floor(target)}`;
  return state === 'reached' ? 'Reached' : `${Math.floor(total).toLocaleString('en-US')} pts`;
}

function ClaimButton({ tile }: { tile: TrackTile }) {
  const claiming = useValue(progressTrack$.claimingAwardId);
  const { state, awardId, isElsewhere, title, points, target } = tile;
  // The request has to carry an award id, so a claimable tile without one stays a plain box.
  const isClaimable = state === 'claimable' && awardId !== undefined;
  const isClaiming = claiming !== null && claiming === awardId;
  const isGolden = state !== 'ahead';
  // Only the current stage is in between: 30 of 120 points give 25. The others are full, or empty
  // when ahead.
  const percentage = state === 'current' ? (points / target) * 100 : isGolden ? 100 : 0;
  // Kept here, so that it stays full when a claimed reward's button turns into a label.
  const share = useFill(percentage);
  const label = isClaiming ? 'Claiming…' : labelOf(tile);
  const box = `items-center justify-center overflow-hidden rounded-xs border bg-[#030407] ${isGolden ? 'border-[#F8E755]' : 'border-[#444]'}`;
  const content = (
    <>
      <ButtonFill share={share} />
      <View className="flex-row items-center gap-2xs">
        {state === 'done' && <Icon name="ui_checkmark" size={12} color="fg-global-white" decorative />}
        {isElsewhere && state !== 'done' && <Icon name="ui_lock" size={12} color="fg-global-white" decorative />}
        <Body size="xs-bold" color="fg-global-white" style={GLOW}>
          {label}
        </Body>
      </View>
    </>
  );
  if (!isClaimable) {
    return (
      <View className={box} style={CLAIM_BUTTON}>
        {content}
      </View>
    );
  }
  // A single id holds the claim in progress, so while it is set the buttons of the other tiles are
  // disabled too. A reward offered elsewhere opens the geo modal instead of starting a claim.
  return (
    <Pressable
      role="button"
      accessibilityLabel={`${label} ${title}`}
      disabled={claiming !== null}
      hitSlop={12}
      onPress={() =>
        isElsewhere
          ? messageBus.emit(progressGeoModalOpenedTopic, {})
          : messageBus.emit(progressClaimRequestedTopic, { awardId })
      }
      className={`${box} active:opacity-80`}
      style={CLAIM_BUTTON}
    >
      {content}
    </Pressable>
  );
}

/**
 * Tiles are placed absolutely by index: with a pitch of 152, index 2 sits at 16 + 304 = 320.
 */
export function StageTile({ tile, index }: { tile: TrackTile; index: number }) {
  const { state, title, iconLink } = tile;
  const isBright = state === 'claimable' || state === 'current';
  return (
    <View className="absolute items-center" style={{ left: tileLeft(index), top: 0, width: TILE_SIZE }}>
      <View
        className={`absolute items-center justify-center gap-xs rounded-md border px-xs ${
          isBright ? 'border-[#F8E755] bg-fg-global-black/70' : 'border-[#A57D24]/60 bg-fg-global-black/40'
        } ${state === 'ahead' ? 'opacity-70' : ''}`}
        style={{ top: TILE_TOP, width: TILE_SIZE, height: TILE_SIZE }}
      >
        {state === 'start' ? (
          <Icon name="ui_flag" size={40} color="#F1DD80" decorative />
        ) : (
          <RewardIcon iconLink={iconLink} size={52} />
        )}
        <Body size="xs-bold" color="fg-global-white" numberOfLines={2} className="text-center">
          {state === 'start' ? 'You’re in!' : title}
        </Body>
      </View>
      <View className="absolute" style={{ top: ROW_TOP }}>
        <ClaimButton tile={tile} />
      </View>
    </View>
  );
}
