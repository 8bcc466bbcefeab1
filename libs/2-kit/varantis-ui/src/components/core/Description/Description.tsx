/*
 * Renders a plain or observable description as body text. Empty content and ready elements leave
 * early; for the rest, the colour goes into the classes or into the style, depending on its form.
 */
import { isValidElement } from 'react';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useObservableProp } from '../../../hooks/useObservableProp';
import type { ObservableProp } from '../../../hooks/useObservableProp';
import { Body } from '../Typography/Typography';
import type { FieldSize } from '../Label/types';
import { descriptionTextSizes } from './DescriptionStyles';

export interface DescriptionProps {
  description?: ObservableProp<ReactNode>;
  id?: string;
  size?: FieldSize;
  /** A type class that replaces the one of the size. */
  textSize?: string;
  /** A colour class, or a raw colour. */
  textColor?: string;
  className?: string;
  style?: StyleProp<TextStyle>;
}

/**
 * Judges by the start alone: '#c2410c' is raw, 'text-fg-moderate' is a class.
 */
const isRawColor = (color: string) => /^(#|rgb|hsl)/.test(color);

export const Description = ({
  description,
  id,
  size = 'lg',
  textSize,
  textColor = 'text-fg-moderate',
  className = '',
  style,
}: DescriptionProps) => {
  // Must stay above the early returns, since hooks have to run in the same order on each render.
  const content = useObservableProp<ReactNode>(description);
  // Booleans count as empty, so `condition && text` draws nothing when false; a zero passes and is
  // drawn.
  if (content === undefined || content === null || content === '' || typeof content === 'boolean') return null;
  // An element keeps its own looks: id, size, colours and style don't reach it.
  if (isValidElement(content)) return content;

  const raw = isRawColor(textColor);
  const classes = [textSize ?? descriptionTextSizes[size], raw ? '' : textColor, 'm-0 p-0', className];
  return (
    <Body
      id={id}
      nativeID={id}
      className={classes.filter(Boolean).join(' ')}
      style={raw ? [style, { color: textColor }] : style}
    >
      {content}
    </Body>
  );
};
