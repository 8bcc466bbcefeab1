/*
 * Draws a row with icon and texts on one side and details, action text and chevron on the other.
 * The frame around it is a plain view, or a button as soon as `onClick` is given. The open state
 * belongs to the caller: the head shows `isOpen` and reports the opposite on a press, but changes
 * nothing itself. Its classes come from the card's table, so both share one look.
 */
import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import type { ViewProps } from 'react-native';
import { semanticBgColorClasses } from '../../../theme/semanticClasses';
import { styles } from '../Card/styles';
import { Details } from '../Details/Details';
import type { DetailItem } from '../Details/types';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Body, Heading } from '../Typography/Typography';
import type { TypographyProps } from '../Typography/useTypography';

export interface CardHeadProps extends Omit<ViewProps, 'role'> {
  /**
   * Any node can be drawn, but only a string title yields a label for the button.
   */
  title?: ReactNode;
  description?: ReactNode;
  actionText?: string;
  details?: DetailItem[];
  /**
   * A colour token, looked up in the table of background classes; it is not a class name itself.
   */
  bg?: string;
  leadingIcon?: ReactElement | null;
  trailingIcon?: ReactElement | null;
  /**
   * Without it the head has no padding of this kind; a card passes `p-3` or its own choice.
   */
  paddingClasses?: string;
  titleSize?: TypographyProps['size'];
  /**
   * Becomes the tag of the heading: 3 gives `h3`. The text size is set apart from it, by
   * `titleSize`.
   */
  headingLevel?: 1 | 2 | 3 | 4 | 5 | 6;
  /** Shows a chevron for the open state. */
  collapsible?: boolean;
  /**
   * Counts as open when left out, so a collapsible head without it shows the chevron pointing up.
   */
  isOpen?: boolean;
  /** Called with the state that the press asks for. */
  onClick?: (isOpen: boolean) => void;
}

/**
 * Built once on load with the default variants, so the variants of the card around it do not
 * change the head.
 */
const classes = styles();

/** The title line of a card, and of a group of markets. */
export const CardHead = ({
  title,
  description,
  actionText,
  details = [],
  bg,
  leadingIcon,
  trailingIcon,
  paddingClasses = '',
  titleSize = 'sm-bold',
  headingLevel = 3,
  collapsible = false,
  isOpen = true,
  onClick,
  className,
  ...rest
}: CardHeadProps) => {
  // An unknown token gives no class at all instead of passing the raw string on.
  const background = bg ? ((semanticBgColorClasses as Record<string, string>)[bg] ?? '') : '';
  const frame = classes.head({ class: [paddingClasses, background, className] });
  // A label takes the place of the button's texts, so it has to carry them all.
  const label =
    typeof title === 'string'
      ? [title, description, actionText].filter((text) => text && typeof text === 'string').join(', ')
      : undefined;
  // Shared by both frames below, so the button and the plain form cannot drift apart.
  const row = (
    <View className={classes.headRow()}>
      <View className={classes.headTitleCol()}>
        {leadingIcon ? <View className="mr-2 shrink-0">{leadingIcon}</View> : null}
        <View className={classes.headTitleInner()}>
          {title ? (
            <Heading size={titleSize} tag={`h${headingLevel}`} color="fg-default">
              {title}
            </Heading>
          ) : null}
          {description ? (
            <Body size="sm" color="fg-moderate">
              {description}
            </Body>
          ) : null}
        </View>
      </View>
      <View className={classes.headActionsCol()}>
        {details.length > 0 && <Details list={details} noPad noMinHeight noWrap />}
        {actionText ? (
          <Body size="sm-bold" color="fg-primary">
            {actionText}
          </Body>
        ) : null}
        {trailingIcon}
        {collapsible && (
          <Icon
            name={isOpen ? 'icon_ui_chevron_up' : 'icon_ui_chevron_down'}
            size="sm"
            color="fg-moderate"
            decorative
          />
        )}
      </View>
    </View>
  );
  // The chevron depends on `collapsible` alone, so it can appear here too, without a press to go
  // with it.
  if (!onClick)
    return (
      <View {...rest} className={frame}>
        {row}
      </View>
    );
  // A title `Points` with description `Includes overtime` is read as `Points, Includes overtime`,
  // unless the caller gives a label. For a title that is not a string the label stays undefined,
  // and the name comes from the content. The expanded state is announced only when `collapsible`.
  // A press on an open head calls `onClick(false)`.
  return (
    <Pressable
      {...rest}
      role="button"
      aria-expanded={collapsible ? isOpen : undefined}
      accessibilityLabel={rest.accessibilityLabel ?? label}
      onPress={() => onClick(!isOpen)}
      className={`${frame} min-h-11 justify-center vui-focus-inset`}
    >
      {row}
    </Pressable>
  );
};
CardHead.displayName = 'CardHead';
