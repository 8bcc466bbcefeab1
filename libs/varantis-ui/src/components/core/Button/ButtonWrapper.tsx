/*
 * The pressable shell of a button. It takes the bundle from `useButton`, writes press, hover and
 * focus into the shared `$state`, and passes each event on to the caller's own handler. Parts that
 * read `$state` can react to those writes without the caller tracking anything.
 */
import { useValue } from '@varantis/state';
import type { ReactNode } from 'react';
import { type GestureResponderEvent, type NativeSyntheticEvent, Platform, Pressable, type PressableProps, type TargetedEvent } from 'react-native';
import { cx } from '../../../styling/cx';
import type { ButtonSize } from '../../../theme/tables/buttonTokens';
import type { ButtonBundle } from './useButton';

/** What a small button lacks to a touch target of 44 points, on each side. */
const slopBySize: Record<ButtonSize, number> = { xs: 10, sm: 6, md: 0, lg: 0 };

/** Browsers show a ring for the keyboard only; a press with a finger or a mouse leaves none. */
const isKeyboardFocus = (event: NativeSyntheticEvent<TargetedEvent>) => {
  // In a browser the target is a DOM element with `matches`; on native it has none, and then any
  // focus counts as keyboard focus.
  const target = event.target as unknown as { matches?: (selector: string) => boolean } | null;
  return Platform.OS !== 'web' || !target?.matches || target.matches(':focus-visible');
};

export const ButtonWrapper = ({ $state, _props, children }: ButtonBundle & { children?: ReactNode }) => {
  const isPressed = useValue($state.isPressed);
  const isFocused = useValue($state.isFocused);
  // Everything named here is kept out of `rest`, which is spread onto the `Pressable`. A new prop
  // meant only for styling must be added to this list, or it reaches the `Pressable` as well.
  const {
    _classes, _componentTokens, _flags, _validatedText, _descriptionProps, _gradientBorder, readableColor, readableToken,
    text, children: _children, type, size, variant, status, fluid, selected, loading, disabled, leftIcon, rightIcon, description,
    descriptionSize, descriptionColor, notification, forceReadability, showFocusRing, showDisabledCursor, minWidth, color,
    onPress, onClick, onPressIn, onPressOut, onHoverIn, onHoverOut, onFocus, onBlur, className, style, role, accessibilityRole, ...rest
  } = _props;
  // `useButton` has already turned `loading` into this status, so `loading` needs no check of its
  // own. A busy button stays enabled and merely ignores presses.
  const isBusy = status === 'pending';
  // `onPress` wins when both are given; `onClick` is never called in addition.
  const press = onPress ?? onClick;

  return (
    <Pressable
      role={(role ?? (accessibilityRole ? undefined : 'button')) as PressableProps['role']}
      accessibilityRole={accessibilityRole}
      hitSlop={slopBySize[size]}
      aria-busy={isBusy || undefined}
      aria-selected={selected || undefined}
      {...rest}
      // A second press while the first one's request runs would place it twice.
      onPress={press && ((event: GestureResponderEvent) => (isBusy ? undefined : press(event)))}
      disabled={_flags.isDisabled || type === 'skeleton'}
      onPressIn={(event) => {
        $state.isPressed.set(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        $state.isPressed.set(false);
        onPressOut?.(event);
      }}
      onHoverIn={(event) => {
        $state.isHovered.set(true);
        onHoverIn?.(event);
      }}
      onHoverOut={(event) => {
        $state.isHovered.set(false);
        onHoverOut?.(event);
      }}
      onFocus={(event) => {
        // With `showFocusRing` off the state stays false, but the caller's `onFocus` still hears
        // of the focus.
        $state.isFocused.set(showFocusRing && isKeyboardFocus(event));
        onFocus?.(event);
      }}
      onBlur={(event) => {
        $state.isFocused.set(false);
        onBlur?.(event);
      }}
      className={cx(_classes.vui__button_wrapper({ isPressed, isFocused }), _classes.wrapper, className)}
      style={minWidth === undefined ? style : [{ minWidth }, style]}
    >
      {children}
    </Pressable>
  );
};
