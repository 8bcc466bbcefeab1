/*
 * Draws the bar's box as two nested Views without any scrolling: the outer one carries the wrapper
 * classes and the owner's style, the inner one the items, the role and the remaining View props.
 * Nav uses it for its simple form.
 */
import { memo, type ReactNode } from 'react';
import { View, type Role, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { navHeight } from './navSizes';
import { navStyles } from './navStyles';
import type { NavSize, NavType, NavVariant } from './types';

interface NavSimpleContainerProps extends Omit<ViewProps, 'role' | 'style'> {
  children?: ReactNode;
  variant?: NavVariant;
  type?: NavType;
  size?: NavSize;
  showBottomBorder?: boolean;
  fullWidth?: boolean;
  equalWidth?: boolean;
  forceMaxWidth?: boolean;
  itemsLength?: number;
  className?: string;
  role?: Role;
  style?: StyleProp<ViewStyle>;
}

/** The box of a bar that does not scroll. */
export const NavSimpleContainer = memo((props: NavSimpleContainerProps) => {
  const { children, variant, type, size, showBottomBorder, fullWidth, equalWidth, forceMaxWidth, ...more } = props;
  // `itemsLength` is taken out only so that it does not end up on the View. The role is 'tablist'
  // unless the caller names another, as Nav does.
  const { itemsLength: _length, className = '', role = 'tablist', style, ...rest } = more;
  const styles = navStyles({
    variant,
    type,
    size,
    showBottomBorder,
    fullWidth,
    equalWidth,
    forceMaxWidth,
    simple: true,
    isWeb: false,
  });
  // Needs `type` to be exactly 'default': if it is left out, this line is not added.
  const border = showBottomBorder && type === 'default' ? 'border-0 border-b border-fg-minimal' : '';
  // The fixed height comes first in the list, so the owner's style can still override it.
  return (
    <View className={styles.wrapper()} style={forceMaxWidth ? [{ height: navHeight(size) }, style] : style}>
      <View className={cx(styles.innerNav(), border, className)} role={role} {...rest}>
        {children}
      </View>
    </View>
  );
});
NavSimpleContainer.displayName = 'NavSimpleContainer';
