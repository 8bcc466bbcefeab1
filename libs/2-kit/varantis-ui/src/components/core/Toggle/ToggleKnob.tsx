/*
 * Draws the knob as two views: the outer one is moved by the animation, the inner one carries the
 * classes and custom colours.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '../Icon/Icon';
import { Loading } from '../Loading/Loading';
import { knobIcon } from './toggleRules';
import type { ToggleViewProps } from './useToggle';

function KnobContent({ isPending, icon, size, styleType, selected, _custom }: ToggleViewProps) {
  // Checked first, so a pending switch shows the spinner even when the caller gave an icon.
  if (isPending) return <Loading size="xs" type="spinner" variant="subtle" />;
  const shown = knobIcon({ icon, size }, styleType, selected);
  if (!shown) return null;
  // Spread after the icon's own props, so a custom colour wins over theirs.
  return <Icon {...shown} {...(_custom.iconColor && { color: _custom.iconColor })} decorative />;
}

export function ToggleKnob(props: ToggleViewProps) {
  const { knobAnimation, _classes, _custom } = props;
  return (
    <Animated.View ref={knobAnimation.ref} style={[{ position: 'absolute', left: 1, top: 1 }, knobAnimation.style]}>
      <View className={_classes.knob()} style={_custom.knob}>
        <KnobContent {...props} />
      </View>
    </Animated.View>
  );
}
