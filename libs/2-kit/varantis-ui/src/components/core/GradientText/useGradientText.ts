/*
 * Prepares the props for both renderers: native end points and browser style come from the same
 * angle, and each renderer picks its own.
 */
import { tv } from '../../../styling/tv';
import { gradientCoords, webGradientStyle } from './gradientCoords';
import type { GradientTextProps } from './types';

const GradientTextStyles = tv({ slots: { wrapper: 'self-start' } });

export const useGradientText = ({ angle = 180, ...props }: GradientTextProps) => ({
  $state: {},
  _props: {
    ...props,
    angle,
    _classes: GradientTextStyles(),
    _nativeCoords: gradientCoords(angle),
    _webGradientStyle: webGradientStyle(props.colors, angle),
  },
});
