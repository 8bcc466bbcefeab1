import type { ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { isRawCSSColor } from '../../../theme/cssValues';
import { type TypographySize, typographyMap, type TypographyVariant } from './typographyMap';

export interface TypographyProps extends Omit<TextProps, 'children'> {
  variant?: TypographyVariant;
  size?: TypographySize;
  /** A colour token, bare ("fg-subtle") or with its prefix ("text-fg-subtle"), or a raw colour. */
  color?: string;
  className?: string;
  /** The element of the web build; nothing on the phone. */
  tag?: string;
  id?: string;
  children?: ReactNode;
}

/** Text without a colour of its own takes the theme's, or it would stay black in a dark theme. */
const DEFAULT_COLOR = 'text-fg-default';

/** What TypographyStyles gives, without a walk through its rows for every text of a screen. */
const typeClass = (variant: TypographyVariant, size: TypographySize) => {
  const found = (typographyMap[variant] as Partial<Record<TypographySize, string>>)[size];
  return found ? `vui__typography ${found}` : 'vui__typography';
};

export const useTypography = (props: TypographyProps) => {
  const { variant = 'body', size = 'md', color, className } = props;
  const isRaw = isRawCSSColor(color);
  const colorClass = !color || isRaw ? DEFAULT_COLOR : color.startsWith('text-') ? color : `text-${color}`;
  const ownClasses = `${typeClass(variant, size)} ${colorClass}`;
  const _customColorStyle: TextStyle | undefined = isRaw ? { color } : undefined;

  return {
    _props: {
      ...props,
      variant,
      size,
      _classes: className ? cx(ownClasses, className) : ownClasses,
      _customColorStyle,
    },
  };
};
