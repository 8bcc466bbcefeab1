import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ButtonBundle } from './useButton';

export const ButtonLayout = ({ _props, children }: ButtonBundle & { children?: ReactNode }) => (
  <View className={_props._classes.inner}>
    {/* Answers the spacer in front of the right icon, or the label would leave the middle. */}
    {_props.fluid && _props._flags.hasRightIcon && !_props._flags.iconOnly && (
      <View className={_props._classes.spacer} />
    )}
    {children}
  </View>
);
