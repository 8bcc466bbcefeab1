/*
 * Splits its props between an outer View, which carries size, position and the caller's style, and
 * the layers inside it. Those follow in drawing order: base colour, patterns, fades, children. The
 * outer View clips whatever reaches past its edges.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { BackgroundBase } from './BackgroundBase';
import { BackgroundFade, type BackgroundFadeProps } from './BackgroundFade';
import { BackgroundPattern, type BackgroundPatternProps } from './BackgroundPattern';
import type { BackgroundBaseProps } from './buildBackgroundStyles';

export interface BackgroundProps extends BackgroundBaseProps {
  patterns?: BackgroundPatternProps[];
  fades?: BackgroundFadeProps[];
  position?: 'absolute' | 'relative';
  /** Fills its parent. */
  inset?: boolean | number;
  className?: string;
  testID?: string;
  children?: ReactNode;
}

/** A surface in one colour or two, with patterns, then fades, then the content on top. */
export const Background = ({
  patterns = [],
  fades = [],
  position = 'relative',
  inset,
  className,
  testID,
  children,
  ...base
}: BackgroundProps) => {
  // Size and style stay on the outer View. Passed on to the base as well, they would be applied
  // twice, for instance a margin or an opacity; without them the base simply fills its parent.
  const { width, height, style, ...paint } = base;
  return (
    <View
      testID={testID}
      className={cx(
        'vui__background overflow-hidden',
        position,
        inset !== undefined && inset !== false && 'inset-0',
        className,
      )}
      style={[{ width, height }, style]}
    >
      <BackgroundBase {...paint} />
      {patterns.map((pattern, index) => (
        <BackgroundPattern key={index} {...pattern} />
      ))}
      {fades.map((fade, index) => (
        <BackgroundFade key={fade.id ?? index} {...fade} />
      ))}
      {children}
    </View>
  );
};
