/* oxlint-disable device/no-device-time -- the animations' thread has no other clock on every phone */
import { useSharedValue } from 'react-native-reanimated';

/** A finger that has not moved for so long (in milliseconds) rests. */
const REST = 80;

/**
 * The speed at which a finger lets go. Browsers report the speed of its last move, however long it has
 * stood still since: a sheet held in place and let go would fly off.
 */
export function useReleaseSpeed() {
  const movedAt = useSharedValue(0);
  return {
    noteMove: () => {
      'worklet';
      movedAt.set(Date.now());
    },
    speedOf: (velocity: number) => {
      'worklet';
      return Date.now() - movedAt.get() > REST ? 0 : velocity;
    },
  };
}
