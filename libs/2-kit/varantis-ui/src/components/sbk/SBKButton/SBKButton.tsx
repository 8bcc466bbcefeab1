/*
 * Draws the core button with an avatar in front and, if asked, another corner radius. SBKButton
 * sends the skeleton type to the core Button and the rest to DressedButton, which calls useButton
 * and hands one bundle of its result to the core parts. In that bundle only the wrapper's class
 * function is replaced, so the parts go on sharing the state that useButton returned.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import {
  Button,
  ButtonDescription,
  ButtonLayout,
  ButtonLeftIcon,
  type ButtonProps,
  ButtonRightIcon,
  ButtonText,
  ButtonWrapper,
  useButton,
} from '../../core/Button';
import { AvatarSBK } from '../TeamAvatar';
import {
  addMinPaddingY,
  borderRadiusMap,
  stripAvatarConstraints,
  stripAvatarPadding,
  stripBorderRadius,
} from './wrapperClasses';

const SBKButtonStyles = tv({ slots: { wrapper: '', childrenWrapper: 'flex flex-1 flex-row items-center' } });

const avatarEdgeInsets = {
  xs: 'mr-1 self-center',
  sm: 'mr-1 self-center pb-px',
  md: 'mr-2 self-center',
  lg: 'mr-2 self-center pb-px',
};

/**
 * Defaults only: the avatar's own props are spread after the size, so a size given there wins.
 */
const avatarSizes = { xs: 18, sm: 24, md: 32, lg: 36 };

interface SBKButtonProps extends ButtonProps {
  avatar?: ComponentProps<typeof AvatarSBK>;
  borderRadius?: keyof typeof borderRadiusMap;
}

function DressedButton({ avatar, borderRadius, children, ...buttonProps }: SBKButtonProps) {
  const { size = 'md', fluid, description } = buttonProps;
  const own = useButton(buttonProps);
  const { _classes } = own._props;
  // Wraps the core's class function instead of a finished string, since the classes are worked out
  // from the state passed in.
  const wrapper: typeof _classes.vui__button_wrapper = (state) => {
    let classes = _classes.vui__button_wrapper(state);
    // With a description the wrapper keeps the core's padding and height, and the avatar below
    // falls back to 18.
    if (avatar && !description) {
      classes = addMinPaddingY((fluid ? stripAvatarConstraints : stripAvatarPadding)(classes), size, fluid);
    }
    return borderRadius ? `${stripBorderRadius(classes)} ${borderRadiusMap[borderRadius]}` : classes;
  };
  const bundle = { ...own, _props: { ...own._props, _classes: { ..._classes, vui__button_wrapper: wrapper } } };
  return (
    <ButtonWrapper {...bundle}>
      <ButtonLayout {...bundle}>
        {avatar && (
          <View aria-hidden className={avatarEdgeInsets[size]}>
            <AvatarSBK size={avatarSizes[description ? 'xs' : size]} {...avatar} />
          </View>
        )}
        <ButtonLeftIcon {...bundle} />
        {children ? (
          <View className={SBKButtonStyles().childrenWrapper()}>{children}</View>
        ) : (
          <ButtonText {...bundle} />
        )}
        <ButtonRightIcon {...bundle} />
      </ButtonLayout>
      <ButtonDescription {...bundle} />
    </ButtonWrapper>
  );
}

/** The kit's button with a team's or athlete's avatar in front. */
export function SBKButton(props: SBKButtonProps) {
  // Takes out what the core Button is not to receive, so a skeleton shows no avatar, children or
  // special radius.
  const { avatar: _avatar, borderRadius: _radius, children: _children, ...plain } = props;
  return props.type === 'skeleton' ? <Button {...plain} /> : <DressedButton {...props} />;
}
