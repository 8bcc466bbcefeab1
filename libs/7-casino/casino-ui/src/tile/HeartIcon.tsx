/*
 * Draws the heart button and lays a short burst over it when its state turns to filled. The caller
 * owns the state: a press only calls `onPress`, and the burst waits until the new state comes back
 * as a prop. The burst removes itself through `onEnd`.
 */
import { fetchedOnUse } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';

/**
 * Handed over as a function, since a static import would load the animation's code along with
 * every heart.
 */
const HeartBurst = fetchedOnUse(async () => (await import('./HeartBurst')).HeartBurst);

export type HeartState = 'filled' | 'empty';

type IconSize = ComponentProps<typeof Icon>['size'];

/** The square of the burst, and how far it begins up and left of the heart. */
const BURSTS: Record<string, readonly [square: number, offset: number]> = {
  '2xs': [24, -8],
  xs: [28, -9],
  sm: [32, -10],
  md: [40, -12],
  lg: [44, -13],
  xl: [56, -16],
  '2xl': [80, -22],
  '3xl': [104, -28],
  '4xl': [136, -36],
  '5xl': [152, -40],
};

export function burstOf(size: string | number): readonly [square: number, offset: number] {
  // A name missing from the table gets the measures of `md`.
  if (typeof size !== 'number') return BURSTS[size] ?? BURSTS.md!;
  // For a heart of 20 the square is 50, and half of the surplus of 30 gives an offset of -15.
  const square = Math.round(size * 2.5);
  return [square, -Math.round((square - size) / 2)];
}

interface HeartIconProps {
  state: HeartState;
  onPress?: () => void;
  size?: IconSize;
  /** Of the outline. */
  emptyColor?: string;
}

/** Marks a game as a favourite. It bursts when it fills, and not when it is first seen full. */
export function HeartIcon({ state, onPress, size = 'md', emptyColor = 'fg-global-white' }: HeartIconProps) {
  // Starts equal to the state, so a heart mounted as filled doesn't burst.
  const [seen, setSeen] = useState(state);
  const [isBursting, setIsBursting] = useState(false);
  // Set while rendering, so React renders again before it shows the old picture. The comparison
  // stops this from looping. Emptying the heart also cuts off a running burst.
  if (state !== seen) {
    setSeen(state);
    setIsBursting(state === 'filled');
  }
  const isFilled = state === 'filled';
  const [square, offset] = burstOf(size as string | number);
  return (
    <Pressable
      role="button"
      accessibilityLabel="favorite"
      aria-pressed={isFilled}
      testID="heart-icon"
      hitSlop={14}
      onPress={onPress}
      className="items-center justify-center"
      style={{ width: 16, height: 16 }}
    >
      <Icon
        name={isFilled ? 'icon_ui_heart' : 'icon_ui_heart_outline'}
        size={size}
        color={isFilled ? '#FF3465' : emptyColor}
        accessibilityLabel={isFilled ? 'favorited' : 'not favorited'}
      />
      {isBursting && (
        <View pointerEvents="none" testID="heart-burst" style={{ position: 'absolute', left: offset, top: offset }}>
          <HeartBurst size={square} onEnd={() => setIsBursting(false)} />
        </View>
      )}
    </Pressable>
  );
}
