import Animated, { useReducedMotion } from 'react-native-reanimated';
import { type SkeletonProps, useSkeleton } from './useSkeleton';

/** Left to the platform whole: a page full of placeholders must not cost a step of ours at every frame. */
const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.5 } },
  animationDuration: 1500,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;

/** Stands in for content of known shape while that loads. */
export function Skeleton(props: SkeletonProps) {
  const { skeletonClasses, className = '', _style, animation, ...rest } = useSkeleton(props)._props;
  const isStill = useReducedMotion() || !animation;
  return (
    <Animated.View className={`${skeletonClasses} ${className}`.trim()} style={[_style, !isStill && pulse]} {...rest} />
  );
}
