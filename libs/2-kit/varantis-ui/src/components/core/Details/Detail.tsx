/*
 * Draws one item of a line: a divider, then badge, left icon, content and right icon in a row. The
 * tag is read out of its observable, both icons are brought to one shape by makeIcon, and the
 * row's classes follow from its place in the line and its background. The result is memoised, so
 * an item whose props are unchanged isn't drawn again with its line.
 */
import { isValidElement, memo } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useObservableProp } from '../../../hooks/useObservableProp';
import { semanticColorsAsBackgroundClasses } from '../../../theme/semanticClasses';
import { Badge } from '../Badge/Badge';
import { Divider } from '../Divider/Divider';
import { Icon } from '../Icon/Icon';
import { Typography } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';
import { detailStyles } from './detailsStyles';
import { makeIcon } from './makeIcon';
import type { DetailProps } from './types';

/**
 * These two names count as no background, so they bring neither a class nor the margin around a
 * coloured item.
 */
const isTransparent = (color?: string) => color === 'bg-default' || color === 'neutrals-transparent';

/**
 * A name missing from the semantic table is used as it stands: 'abc' would become 'bg-abc'.
 */
const backgroundClass = (color?: string) => {
  if (!color || isTransparent(color)) return '';
  return (semanticColorsAsBackgroundClasses as Record<string, string>)[color] ?? `bg-${color}`;
};

/**
 * A lone item is first and last at once and gets 'only', which has no side padding.
 */
const positionOf = (isFirst: boolean, isLast: boolean) => {
  if (isFirst) return isLast ? 'only' : 'first';
  return isLast ? 'last' : 'middle';
};

/**
 * Cuts at the first hyphen only: 'body-sm-bold' gives variant 'body' and size 'sm-bold'. The text
 * must therefore contain a hyphen.
 */
const splitType = (textSize: string) => {
  const cut = textSize.indexOf('-');
  return { variant: textSize.slice(0, cut), size: textSize.slice(cut + 1) } as Pick<
    TypographyProps,
    'variant' | 'size'
  >;
};

const DetailView = ({
  tag,
  fgColor = 'fg-moderate',
  textSize = 'body-sm-bold',
  bgColor,
  leftIcon,
  rightIcon,
  leftBadge,
  dividerColor,
  showDivider = true,
  isFirst = false,
  isLast = false,
  padRight = false,
  noMargin = false,
  classes = '',
  allowTextWrap = false,
  style,
}: DetailProps) => {
  const content = useObservableProp<ReactNode>(tag);
  const left = makeIcon(leftIcon);
  const right = makeIcon(rightIcon);
  // With `classes` given, the item's place in the line is not passed on. The background margin is
  // left out under `noMargin`.
  const styles = detailStyles({
    position: classes ? undefined : positionOf(isFirst, isLast),
    hasBackground: Boolean(bgColor) && !isTransparent(bgColor) && !noMargin,
    noMargin,
    allowTextWrap,
    padRight,
  });
  // Zero is not empty: it reaches the Typography as the text "0".
  const isEmpty = content === undefined || content === null || content === '';
  return (
    <>
      {showDivider && !isFirst && <Divider dividerColor={dividerColor} />}
      <View className={styles.wrapper({ class: [backgroundClass(bgColor), classes] })} style={style}>
        {leftBadge && <Badge {...leftBadge} />}
        {left && <Icon {...left} />}
        {isValidElement(content) ? (
          content
        ) : isEmpty ? null : (
          <Typography
            {...splitType(textSize)}
            color={fgColor}
            className={styles.text()}
            numberOfLines={allowTextWrap ? undefined : 1}
          >
            {String(content)}
          </Typography>
        )}
        {right && <Icon {...right} />}
      </View>
    </>
  );
};

/** One fact of a line: text, icons and badge, with the divider before it. */
export const Detail = memo(DetailView);
Detail.displayName = 'Detail';
