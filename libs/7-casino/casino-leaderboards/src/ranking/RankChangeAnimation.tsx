import { draw, type Sprite, VectorAnimation } from '@varantis/casino-ui/animation';
import { View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

const arrow = (color: string, begin: number, x: number): Sprite => ({
  shapes: [
    {
      kind: 'path',
      points: [
        [0, 11],
        [-9, 1],
        [-4, 1],
        [-4, -11],
        [4, -11],
        [4, 1],
        [9, 1],
      ],
      color,
    },
  ],
  position: [
    [begin, [x, 4]],
    [begin + 18, [x, 28]],
    [begin + 40, [x, 32]],
  ],
  opacity: [
    [begin, [0]],
    [begin + 8, [100]],
    [begin + 30, [100]],
    [begin + 44, [0]],
  ],
});

const falling = (color: string) => draw(60, 50, 90, [arrow(color, 0, 30), arrow(color, 40, 30)]);

/** Both fall. The one for a better rank is turned round. */
const ANIMATIONS = { up: falling('#40B41C'), down: falling('#F9315B') };

interface RankChangeAnimationProps {
  direction: 'up' | 'down';
  onComplete: () => void;
}

/** Plays once beside the player's rank, without taking room in the row. */
export function RankChangeAnimation({ direction, onComplete }: RankChangeAnimationProps) {
  const isStill = useReducedMotion();
  return (
    <View className="items-center justify-center" style={{ width: 0, height: 0, marginLeft: 16 }}>
      <View
        role="img"
        aria-label={`Your rank went ${direction}`}
        style={{ width: 60, height: 50, transform: direction === 'up' ? [{ rotate: '180deg' }] : undefined }}
      >
        {/* Without motion it would be over at once. So it stays until it is no news any more. */}
        <VectorAnimation
          source={ANIMATIONS[direction]}
          width={60}
          height={50}
          onEnd={isStill ? undefined : onComplete}
        />
      </View>
    </View>
  );
}
