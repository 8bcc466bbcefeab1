/*
 * Draws the button's label on one line. It works out the place in the type scale and the colour,
 * then hands both to `Typography`. Content that is neither string nor number is put in a plain box
 * instead and gets none of that styling.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { TypographySize, TypographyVariant } from '../Typography/typographyMap';
import { Typography } from '../Typography/Typography';
import type { ButtonBundle } from './useButton';
import { useButtonFgColor } from './useButtonFgColor';

/**
 * 'body-sm' splits into 'body' and 'sm'; a token without one of these prefixes does not match and
 * is taken whole as a heading size.
 */
const TOKEN = /^(body|heading|display)-(.+)$/;
const nextSize: Record<string, string> = { xs: 'sm', sm: 'md', md: 'lg', lg: 'xl' };

/** The label's place in the type scale: the theme's token, else one step above the button's size. */
export const getLabelType = (token: string | undefined, size: string, type: string, variant?: string) => {
  const found = TOKEN.exec(token ?? '');
  if (found) return { variant: found[1] as TypographyVariant, size: found[2] as TypographySize };
  const isPlain = !!variant || type === 'tertiary' || type === 'minimal';
  // Without a token, `md` gives 'lg-bold' for a primary button and 'lg' for a pill.
  return {
    variant: 'heading' as const,
    size: (token || `${nextSize[size] ?? 'md'}${isPlain ? '' : '-bold'}`) as TypographySize,
  };
};

/** `isAlone`: directly in the body, without a row around it. */
export const ButtonText = ({ $state, _props, isAlone }: ButtonBundle & { isAlone?: boolean }) => {
  const { _classes, _componentTokens, _flags, _validatedText, size = 'md', type = 'primary', variant, status } = _props;
  const color = useButtonFgColor({
    $state,
    tokenVars: _componentTokens?.vars,
    isDisabled: _flags.isDisabled,
    readableColor: _props.readableColor,
    readableToken: _props.color ? _props.readableToken : undefined,
  });

  // Compared one by one, so that the number 0 still counts as a label.
  if (_validatedText === undefined || _validatedText === null || _validatedText === '') return null;
  if (typeof _validatedText !== 'string' && typeof _validatedText !== 'number') {
    return <View className={_classes.content}>{_validatedText as ReactNode}</View>;
  }
  const classes = isAlone ? _classes.textAlone : _classes.text;
  // The colour goes one of three ways: as a class if the theme has one for it, as a style if it
  // starts with '#' or 'rgb', else through the `color` prop.
  const colorClass = color && _componentTokens?.colorClasses?.[color];
  const isRaw = !!color && !colorClass && /^(#|rgb)/.test(color);
  // A line that shrinks: the label of a running action is often longer than the one before.
  const fit = status === 'pending' ? { adjustsFontSizeToFit: true, minimumFontScale: 0.8 } : undefined;
  return (
    <Typography
      {...getLabelType(_componentTokens?.typography?.[size], size, type, variant)}
      className={colorClass ? `${classes} ${colorClass}` : classes}
      numberOfLines={1}
      {...fit}
      style={isRaw ? { color } : undefined}
      color={isRaw || colorClass ? undefined : color}
    >
      {_validatedText}
    </Typography>
  );
};
