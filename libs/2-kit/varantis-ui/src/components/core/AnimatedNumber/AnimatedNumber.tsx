import { useEffect, useState } from 'react';
import type { TextStyle } from 'react-native';
import { type ObservableProp, useObservableProp } from '../../../hooks/useObservableProp';
import { Typography } from '../Typography/Typography';
import type { TypographySize, TypographyVariant } from '../Typography/typographyMap';
import type { NumberFormat } from './formatNumber';
import { type Direction, useAnimatedNumber } from './useAnimatedNumber';

interface AnimatedNumberProps {
  value?: ObservableProp<number | null | undefined>;
  format?: NumberFormat;
  locale?: string;
  duration?: number;
  /** False shows each value at once. */
  animated?: boolean;
  variant?: TypographyVariant;
  size?: TypographySize;
  color?: string;
  /** Colour after a rise. */
  upColor?: string;
  /** Colour after a fall. */
  downColor?: string;
  /** How long that colour stays once the number has arrived. */
  colorHoldDuration?: number;
  colorFadeDuration?: number;
  testID?: string;
}

/** The direction of the last change, for as long as its colour is to be seen. */
function useTint(direction: Direction, isActive: boolean, holdDuration: number): Direction {
  const [tint, setTint] = useState<Direction>('none');
  // Taken over while drawing, so that number and colour change in the same frame.
  if (isActive && direction !== 'none' && direction !== tint) setTint(direction);
  useEffect(() => {
    if (direction !== 'none' || tint === 'none') return;
    const timer = setTimeout(() => setTint('none'), holdDuration);
    return () => clearTimeout(timer);
  }, [direction, tint, holdDuration]);
  return isActive ? tint : 'none';
}

/** A number that counts from its old value to the new one, and may show by colour which way it went. */
export function AnimatedNumber(props: AnimatedNumberProps) {
  const { format = 'currency', locale = 'en-US', duration = 300, animated = true, variant = 'body' } = props;
  const { size = 'sm-bold', color = 'fg-default', upColor, downColor, testID } = props;
  const { colorHoldDuration = 2000, colorFadeDuration = 400 } = props;
  const value = useObservableProp(props.value) ?? 0;
  const { displayText, direction } = useAnimatedNumber(value, { format, locale, duration: animated ? duration : 0 });

  const isTinting = upColor !== undefined || downColor !== undefined;
  const tint = useTint(direction, isTinting, colorHoldDuration);
  const tintColor = { up: upColor, down: downColor, none: undefined }[tint];
  // The browser fades the colour; a phone, which has no such style for text, changes it at once.
  const fade = {
    transitionProperty: 'color',
    transitionDuration: `${colorFadeDuration}ms`,
    transitionTimingFunction: 'ease-out',
  } as TextStyle;
  return (
    <Typography variant={variant} size={size} color={tintColor ?? color} style={isTinting && fade} testID={testID}>
      {displayText}
    </Typography>
  );
}
