/*
 * Combines props and focus into the classes and inline styles that an input is drawn with. Size,
 * status, icons and focus choose the classes, while colours named in the props are resolved to raw
 * values for the style objects. The focus is kept here: the view reports it through
 * `setIsFocused`, and the next render gives the new look.
 */
import { useState } from 'react';
import { Platform } from 'react-native';
import type { ViewStyle } from 'react-native';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { InputStyles } from './InputStyles';
import type { InputProps } from './types';

/** The look of an input for its props and for whether it has the focus. */
export const useInput = (props: InputProps) => {
  const [isFocused, setIsFocused] = useState(false);
  const resolveColor = useResolveRawColor();
  const { type = 'text', size = 'lg', disabled = false, status, borderSize } = props;

  const styles = InputStyles({
    size,
    inputType: type === 'search-input' ? 'search-input' : 'default',
    disabled,
    status,
    isFocused,
    hasLeadingIcon: Boolean(props.leadingIcon),
    hasTrailingIcon: Boolean(props.trailingIcon ?? props.trailingIconEnd),
    hasInsetLabel: Boolean(props.insetLabel),
    _isWeb: Platform.OS === 'web',
  });

  const frame: ViewStyle = {};
  if (props.bgColor) frame.backgroundColor = resolveColor(props.bgColor);
  // The focus colour needs both the focus and a value; otherwise the border colour stands in for
  // it.
  const lineColor = (isFocused && props.focusColor) || props.borderColor;
  // Without a colour or a size from the props no inline ring is set, and the look is left to the
  // classes. A `borderSize` of 0 does get in and draws a ring of 0px. With a colour alone the ring
  // is 1px, or 2px in focus; '3px' reads as 3, and text without a number as 0.
  if (lineColor || borderSize !== undefined) {
    // The frame's line is a ring, so that it can grow without moving the text.
    const width = Number.parseFloat(String(borderSize ?? (isFocused ? 2 : 1))) || 0;
    frame.boxShadow = `0px 0px 0px ${width}px ${resolveColor(lineColor ?? 'fg-subtle')}`;
  }

  return {
    setIsFocused,
    _props: {
      type,
      size,
      disabled,
      _frameStyle: frame,
      _textStyle: props.textColor ? { color: resolveColor(props.textColor) } : undefined,
      _placeholderColor: resolveColor(
        props.placeholderColor ?? (type === 'search-input' ? 'fg-moderate' : 'fg-subtle'),
      ),
      _labelColors: {
        topColor: resolveColor('bg-default'),
        bottomColor: resolveColor(
          props.bgColor ??
            (disabled ? 'bg-layer-two' : status === 'negative' ? 'status-negative-minimal' : 'bg-default'),
        ),
      },
      _classes: {
        wrapper: styles.wrapper({ class: props.className }),
        input: styles.input({ class: props.entryClassName }),
        leadingIcon: styles.leadingIcon(),
        trailingIcon: styles.trailingIcon(),
        insetLabel: styles.insetLabel(),
      },
    },
  };
};
