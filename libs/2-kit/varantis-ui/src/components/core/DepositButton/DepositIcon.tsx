/*
 * Draws a plus circle in a centred View: the variant picks the glyph, `disabled` its colour.
 */
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import type { DepositButtonVariant } from './depositButtonStyles';

interface DepositIconProps {
  variant?: DepositButtonVariant;
  disabled?: boolean;
}

export function DepositIcon({ variant = 'filled', disabled = false }: DepositIconProps) {
  // Only the outlined variant takes the open circle and a round background of its own; filled and
  // ghost share the solid glyph.
  const isOutlined = variant === 'outlined';
  return (
    <View
      className={
        isOutlined ? 'items-center justify-center rounded-full bg-bg-layer-one' : 'items-center justify-center'
      }
    >
      <Icon
        name={isOutlined ? 'icon_ui_plus_circle' : 'icon_ui_plus_circle_filled'}
        size="md"
        color={disabled ? 'fg-subtle' : 'bg-primary'}
        // The ghost lies on a dark header in either mode.
        mode={variant === 'ghost' ? 'dark' : undefined}
        decorative
      />
    </View>
  );
}
