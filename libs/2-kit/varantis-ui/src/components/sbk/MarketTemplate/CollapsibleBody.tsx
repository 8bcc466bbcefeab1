import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useCollapse } from '../../core/Card/useCollapse';

const UNMOUNT_DELAY_MS = 500;
/** The sliding box clips, so it reaches into the card's padding, where focus rings and scroll hints are drawn. */
const bleed = { marginHorizontal: -12, paddingHorizontal: 12 };

interface CollapsibleBodyProps {
  isOpen: boolean;
  isAnimated: boolean;
  children: ReactNode;
}

/**
 * Stays mounted while it slides shut, and long enough after for a change of mind. In a file of its own,
 * so that a page of open groups starts without the animation package.
 */
export function CollapsibleBody({ isOpen, isAnimated, children }: CollapsibleBodyProps) {
  const { style, onMeasure, isGone } = useCollapse(isOpen);
  const [isMounted, setIsMounted] = useState(isOpen);
  if (isOpen && !isMounted) setIsMounted(true);
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(() => setIsMounted(false), UNMOUNT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);

  const isHidden = isAnimated ? isGone : !isOpen;
  return (
    <Animated.View style={[bleed, isAnimated && style]}>
      <View onLayout={onMeasure} style={isHidden ? { display: 'none' } : undefined}>
        {isMounted && children}
      </View>
    </Animated.View>
  );
}
