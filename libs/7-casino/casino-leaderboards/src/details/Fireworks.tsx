/*
 * Builds three bursts of 24 dots as one vector animation, once at import, and plays it behind the
 * page's content without catching touches.
 */
import { draw, type Sprite, VectorAnimation } from '@varantis/casino-ui/animation';
import { StyleSheet, View } from 'react-native';

const ROCKETS = [
  { at: [110, 150], begin: 0, color: '#FFD75E' },
  { at: [290, 90], begin: 6, color: '#FF5C8A' },
  { at: [210, 270], begin: 12, color: '#4DA3FF' },
] as const;
const SPARKS = 24;

const fireworks = draw(
  400,
  400,
  45,
  ROCKETS.flatMap(({ at: [x, y], begin, color }) =>
    Array.from({ length: SPARKS }, (_, index): Sprite => {
      // The sparks stand 15 degrees apart; index 6 gives 6 / 24 of a turn, a right angle.
      const angle = (index / SPARKS) * 2 * Math.PI;
      // Neighbouring sparks fly to different distances, which repeat after three.
      const reach = [96, 52, 76][index % 3]!;
      // At angle 0 and reach 96 a spark is 96 to the right at begin + 20, then 100.8 to the right
      // and 18 lower at begin + 33, shrunk to nothing. The last rocket's final key is 12 + 33 =
      // 45, the same as draw's third argument.
      return {
        shapes: [{ kind: 'circle', size: [7, 7], color }],
        position: [
          [begin, [x, y]],
          [begin + 20, [x + reach * Math.cos(angle), y + reach * Math.sin(angle)]],
          [begin + 33, [x + reach * 1.05 * Math.cos(angle), y + 18 + reach * Math.sin(angle)]],
        ],
        scale: [
          [begin, [0, 0]],
          [begin + 8, [110, 110]],
          [begin + 33, [0, 0]],
        ],
      };
    }),
  ),
);

/** For a player who has just joined, under what stands on the page. */
export const Fireworks = ({ onEnd }: { onEnd: () => void }) => (
  <View pointerEvents="none" style={[StyleSheet.absoluteFill, { zIndex: -1 }]} testID="leaderboard-fireworks">
    <VectorAnimation source={fireworks} onEnd={onEnd} style={StyleSheet.absoluteFill} />
  </View>
);
