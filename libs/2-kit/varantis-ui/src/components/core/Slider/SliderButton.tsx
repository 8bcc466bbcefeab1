/*
 * Draws one of the two buttons beside the track: the direction picks the icon and the spoken
 * label, while the move itself is left to the caller.
 */
import { View } from 'react-native';
import { Button } from '../Button/Button';
import type { ButtonProps } from '../Button/types';
import { SLIDER_DEFAULTS } from './sliderDefaults';
import { sliderStyles } from './sliderStyles';

interface SliderButtonProps {
  direction: 'decrement' | 'increment';
  onPress: () => void;
  disabled?: boolean;
  buttonType?: ButtonProps['type'];
  /** What the slider sets: several may stand on one page. */
  name?: string;
}

/**
 * The name tells several sliders apart for a screen reader: "Volume" gives "Increase Volume", and
 * without a name the trim leaves plain "Increase". Only the secondary type is scaled to 0.6, which
 * shrinks the drawing but not its space in the layout.
 */
export const SliderButton = ({
  direction,
  onPress,
  disabled,
  buttonType = 'secondary',
  name = '',
}: SliderButtonProps) => (
  <View className={sliderStyles().buttonWrapper()} style={{ height: SLIDER_DEFAULTS.thumbArea }}>
    <Button
      type={buttonType}
      size="sm"
      leftIcon={{ name: direction === 'decrement' ? 'icon_ui_minus' : 'icon_ui_plus', color: 'fg-primary' }}
      accessibilityLabel={`${direction === 'decrement' ? 'Decrease' : 'Increase'} ${name}`.trim()}
      hitSlop={12}
      onPress={onPress}
      disabled={disabled}
      style={buttonType === 'secondary' ? { transform: [{ scale: 0.6 }] } : undefined}
    />
  </View>
);
