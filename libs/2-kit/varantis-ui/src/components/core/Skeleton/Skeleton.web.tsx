import { View } from 'react-native';
import { type SkeletonProps, useSkeleton } from './useSkeleton';

/** The style sheet makes it pulse, so a page that is still loading doesn't first start the animation package. */
export function Skeleton(props: SkeletonProps) {
  const { skeletonClasses, className = '', _style, animation, ...rest } = useSkeleton(props)._props;
  const pulse = animation ? 'motion-safe:animate-[vui-pulse_3s_ease-in-out_infinite]' : '';
  return <View className={`${skeletonClasses} ${pulse} ${className}`} style={_style} {...rest} />;
}
