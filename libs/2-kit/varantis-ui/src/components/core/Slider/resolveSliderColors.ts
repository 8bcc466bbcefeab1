/*
 * Turns a caller's colour names into styles for the thumb, the thumb while dragged and the fill,
 * by way of the resolver passed in.
 */
import type { ViewStyle } from 'react-native';
import type { SliderColors } from './types';

type Resolve = (name?: string) => string;

/**
 * A missing name adds no key at all, so the colour from the class name stays in force. The width
 * is compared with undefined so that 0 still counts and removes the border.
 */
const paint = (resolve: Resolve, background?: string, border?: string, borderWidth?: number): ViewStyle => ({
  ...(background && { backgroundColor: resolve(background) }),
  ...(border && { borderColor: resolve(border) }),
  ...(borderWidth !== undefined && { borderWidth }),
});

/** The styles that a caller's own colours lay over thumb and fill; a colour left out changes nothing. */
export const resolveSliderColors = (
  colors: SliderColors | undefined,
  borderWidth: number | undefined,
  disabled: boolean,
  resolve: Resolve,
) => {
  if (!colors) return { thumb: {}, thumbActive: {}, fill: {}, iconColor: undefined };
  const iconColor = colors.thumbIconColor && resolve(colors.thumbIconColor);
  const { thumbColor, thumbBorderColor, fillColor } = colors;
  // Each disabled colour falls back to the ordinary one. The active style is empty, as a disabled
  // track starts no drag.
  if (disabled) {
    return {
      thumb: paint(
        resolve,
        colors.thumbColorDisabled ?? thumbColor,
        colors.thumbBorderColorDisabled ?? thumbBorderColor,
        borderWidth,
      ),
      thumbActive: {},
      fill: paint(resolve, colors.fillColorDisabled ?? fillColor),
      iconColor,
    };
  }
  // The active style is laid over the thumb's during a drag, so a missing active colour repeats
  // the ordinary one.
  return {
    thumb: paint(resolve, thumbColor, thumbBorderColor, borderWidth),
    thumbActive: paint(
      resolve,
      colors.thumbColorActive ?? thumbColor,
      colors.thumbBorderColorActive ?? thumbBorderColor,
      borderWidth,
    ),
    fill: paint(resolve, fillColor),
    iconColor,
  };
};
