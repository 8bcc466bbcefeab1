import type { PressableProps } from 'react-native';
import { cx } from '../../../styling/cx';
import { Pressable } from '../Pressable/Pressable';
import { Typography } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';
import { getInlineTextLinkProps, linkProps } from './linkProps';

type Shared = 'children' | 'onPress' | 'testID' | 'accessibilityLabel' | 'accessibilityHint';

export interface LinkProps
  extends
    Pick<TypographyProps, Shared | 'variant' | 'size' | 'color' | 'className' | 'style'>,
    Pick<PressableProps, 'hitSlop'> {
  /** Opened outside the app, in place of `onPress`. Phone numbers are dialled. */
  url?: string;
  /** Runs inside a sentence. Otherwise it is a box of its own, high enough for a finger. */
  inline?: boolean;
  /** Leads to the page that is open. */
  current?: boolean;
  /** For the text inside the box; `className` is the box's. */
  textClassName?: string;
}

export function Link(props: LinkProps) {
  const { url, onPress, inline, current, hitSlop, children, className, textClassName, ...others } = props;
  const { variant, size, color = 'fg-text-link', style, ...rest } = others;
  const link = url ? linkProps(url) : getInlineTextLinkProps(onPress);
  const text = { variant, size, color, style };
  if (inline) {
    return (
      <Typography tag="span" {...text} className={className} {...link} {...rest}>
        {children}
      </Typography>
    );
  }
  return (
    <Pressable
      className={cx('min-h-11 justify-center', className)}
      hitSlop={hitSlop}
      aria-selected={current}
      {...link}
      {...rest}
    >
      {typeof children === 'string' ? (
        <Typography {...text} className={textClassName}>
          {children}
        </Typography>
      ) : (
        children
      )}
    </Pressable>
  );
}
