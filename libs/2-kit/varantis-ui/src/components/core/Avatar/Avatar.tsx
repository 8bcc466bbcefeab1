/*
 * Lets useAvatar work out classes, sizes and colours, then nests two boxes of the same size. The
 * inner one clips the background element, picture and children to the avatar's shape; the slot
 * sits outside it, so the corner mark is not cut off.
 */
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Pressable } from '../Pressable/Pressable';
import { AvatarBgElement, AvatarImage } from './AvatarImage';
import { type AvatarProps, useAvatar } from './useAvatar';

/** A round (or square) picture on a neutral disc, with an optional mark in its corner. */
export const Avatar = (props: AvatarProps) => {
  const bundle = useAvatar(props);
  const { _classes, _sizeMap, _colorStyle } = bundle._props;
  // Taking the avatar's own props out here keeps them from reaching the native wrapper through
  // `rest`.
  const {
    size,
    type,
    src,
    altText,
    icon,
    bgElement,
    bgColor,
    border,
    borderColor,
    showBorder,
    mode,
    slot,
    children,
    onPress,
    className,
    style,
    ...rest
  } = props;
  const Wrapper = onPress ? Pressable : View;
  return (
    <Wrapper
      {...rest}
      {...(onPress && { role: 'button', onPress, hitSlop: 8 })}
      className={cx(_classes.wrapper(), className)}
      style={[_sizeMap, style]}
    >
      <View className={_classes.container()} style={[_sizeMap, _colorStyle]}>
        <AvatarBgElement {...bundle} />
        <AvatarImage {...bundle} />
        {children}
      </View>
      {slot}
    </Wrapper>
  );
};
