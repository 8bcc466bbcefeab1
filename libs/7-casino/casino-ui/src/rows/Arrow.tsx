/*
 * Draws a round chevron button for one direction of a carousel, laid over the left or right edge
 * of its parent.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';

interface ArrowProps {
  side: 'left' | 'right';
  onPress: () => void;
}

/**
 * The negative margin is half the height of 52, which brings the button's middle to the parent's.
 */
export const Arrow = ({ side, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    testID={`carousel-arrow-${side}`}
    accessibilityLabel={side === 'left' ? 'Previous slide' : 'Next slide'}
    onPress={onPress}
    className="absolute z-10 items-center justify-center rounded-full bg-fg-global-black/70"
    style={{ width: 52, height: 52, top: '50%', marginTop: -26, [side]: 0 }}
  >
    <Icon name={`icon_ui_chevron-${side}`} size="md" color="fg-global-white" />
  </Pressable>
);
