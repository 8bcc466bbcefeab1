import LottieView from 'lottie-react-native';
import { useReducedMotion } from 'react-native-reanimated';

import type { VectorAnimationProps } from './types';

/** A drawing that moves. For those who ask for less motion it stands at its end, and says so at once. */
export function VectorAnimation({ source, loop = false, onEnd, style, width, height }: VectorAnimationProps) {
  const isStill = useReducedMotion();
  return (
    <LottieView
      source={typeof source === 'string' ? { uri: source } : source}
      autoPlay={!isStill}
      progress={isStill ? 1 : undefined}
      loop={loop && !isStill}
      onAnimationFinish={(wasCancelled) => !wasCancelled && onEnd?.()}
      onLayout={() => isStill && onEnd?.()}
      style={[{ width, height }, style]}
    />
  );
}
