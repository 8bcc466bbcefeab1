/*
 * A Pressable without frame or background that takes onClick as well as onPress.
 */
import type { PressableProps } from 'react-native';
import { Pressable } from '../Pressable/Pressable';

interface IconButtonProps extends PressableProps {
  onClick?: PressableProps['onPress'];
}

/**
 * onClick wins when both are given. A role in rest replaces the default, but onPress and className
 * stand behind the spread and hold.
 */
export const IconButton = ({ onClick, onPress, className, ...rest }: IconButtonProps) => (
  <Pressable
    accessibilityRole="button"
    {...rest}
    onPress={onClick ?? onPress}
    className={`flex-row items-center justify-center border-0 bg-transparent p-0 outline-none transition-transform duration-150 focus-visible:ring-1 focus-visible:ring-fg-focus active:scale-90 ${className ?? ''}`}
  />
);
