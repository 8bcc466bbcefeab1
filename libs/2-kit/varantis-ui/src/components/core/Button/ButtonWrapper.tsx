import { type ReactNode, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeSyntheticEvent,
  Platform,
  type PressableProps,
  type TargetedEvent,
} from 'react-native';
import { cx } from '../../../styling/cx';
import type { ButtonSize } from '../../../theme/tables/buttonTokens';
import { Pressable } from '../Pressable/Pressable';
import type { ButtonBundle } from './useButton';
import type { ButtonState } from './useButtonFgColor';

/** What a small button lacks to a touch target of 44 points, on each side. */
const slopBySize: Record<ButtonSize, number> = { xs: 10, sm: 6, md: 0, lg: 0 };

/** Browsers show a ring for the keyboard only; a press with a finger or a mouse leaves none. */
const isKeyboardFocus = (event: NativeSyntheticEvent<TargetedEvent>) => {
  const target = event.target as unknown as { matches?: (selector: string) => boolean } | null;
  return Platform.OS !== 'web' || !target?.matches || target.matches(':focus-visible');
};

/** Apart, because a handler that names `$state.isPressed` has it read with every drawing. */
const tell = ($state: ButtonBundle['$state'], flag: keyof ButtonState, value: boolean) => $state[flag].set(value);

export const ButtonWrapper = ({ $state, _props, children }: ButtonBundle & { children?: ReactNode }) => {
  const {
    _classes,
    _flags,
    _pressableProps,
    type,
    size,
    status,
    showFocusRing,
    minWidth,
    onPress,
    onClick,
    className,
    style,
  } = _props;
  const { role, asLink, onPressIn, onPressOut, onHoverIn, onHoverOut, onFocus, onBlur, ...rest } = _pressableProps;
  const isBusy = status === 'pending';
  const press = onPress ?? onClick;
  // The body knows its own state first; to follow `$state` as well would only cost.
  const [isPressed, setPressed] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const body = _classes.vui__button_wrapper({ isPressed, isFocused });
  const showPressed = (pressed: boolean) => {
    setPressed(pressed);
    tell($state, 'isPressed', pressed);
  };
  const showFocused = (focused: boolean) => {
    setFocused(focused);
    tell($state, 'isFocused', focused);
  };

  return (
    <Pressable
      role={(role ?? (asLink ? 'link' : rest.accessibilityRole ? undefined : 'button')) as PressableProps['role']}
      hitSlop={slopBySize[size]}
      // Android says "busy" in place of the button's text, and never takes it back.
      aria-busy={(isBusy && Platform.OS !== 'android') || undefined}
      aria-selected={_props._spokenSelected}
      {...rest}
      // A second press while the first one's request runs would place it twice.
      onPress={press && ((event: GestureResponderEvent) => (isBusy ? undefined : press(event)))}
      disabled={_flags.isDisabled || type === 'skeleton'}
      onPressIn={(event) => {
        showPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        showPressed(false);
        onPressOut?.(event);
      }}
      onHoverIn={(event) => {
        tell($state, 'isHovered', true);
        onHoverIn?.(event);
      }}
      onHoverOut={(event) => {
        tell($state, 'isHovered', false);
        onHoverOut?.(event);
      }}
      onFocus={(event) => {
        showFocused(showFocusRing && isKeyboardFocus(event));
        onFocus?.(event);
      }}
      onBlur={(event) => {
        showFocused(false);
        onBlur?.(event);
      }}
      className={className ? cx(body, className) : body}
      style={minWidth === undefined ? style : [{ minWidth }, style]}
    >
      {children}
    </Pressable>
  );
};
