/*
 * Renders a status line: a spinner or an icon, followed by text. A hook works out icon, colours
 * and classes from the props, and this component decides what counts as content and which mark
 * goes in front.
 */
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Loading } from '../Loading/Loading';
import { Body } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';
import { useStatusMessage } from './useStatusMessage';
import type { StatusMessageProps } from './useStatusMessage';

/**
 * Booleans count as empty because a condition in JSX can leave false as the child. The number 0 is
 * real content.
 */
const isEmpty = (content: unknown) =>
  content === undefined || content === null || content === '' || typeof content === 'boolean';

/** One line with the icon of its status; a screen reader hears it when it changes. */
export const StatusMessage = (props: StatusMessageProps) => {
  const {
    text,
    children,
    status,
    size,
    textSize,
    icon,
    iconColor,
    textColor,
    fgColor,
    className,
    style,
    id,
    role = 'status',
    'aria-live': ariaLive = 'polite',
    _icon,
    _iconSize,
    _iconColor,
    _color,
    _classes,
    ...rest
  } = useStatusMessage(props)._props;
  // Children win, but empty ones, such as a false condition, fall back to the text.
  const content = isEmpty(children) ? text : children;
  if (isEmpty(content)) return null;

  // Pending comes first, so its spinner replaces any icon.
  const mark =
    status === 'pending' ? (
      <Loading type="spinner" size="xs" />
    ) : _icon ? (
      <Icon name={_icon} size={_iconSize} color={_iconColor} decorative />
    ) : null;
  // The text size is the part after the first dash: "body-sm" gives "sm", and a name without a
  // dash falls back to "md".
  return (
    <View
      {...rest}
      id={id}
      nativeID={id}
      className={_classes.container}
      style={style}
      role={role as ViewProps['role']}
      aria-live={ariaLive}
    >
      {mark && <View className={_classes.iconWrapper}>{mark}</View>}
      <Body
        tag="span"
        size={(textSize?.split('-')[1] ?? 'md') as TypographyProps['size']}
        color={_color}
        className={_classes.text}
      >
        {content}
      </Body>
    </View>
  );
};
