/*
 * Works out what a tile needs to draw itself: icon props, text sizes, classes, accessibility props
 * and the press handler. Defaults are filled in here, so the components only place the results.
 * The tile keeps no state; whether it is selected is up to the owner.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import type { TypographySize } from '../Typography/typographyMap';
import {
  tileDescriptionSizeDefaults,
  tileIconSizeDefaults,
  type TileSize,
  tileStyles,
  tileTitleSizeDefaults,
} from './tileStyles';

/**
 * Further keys are handed on to the icon.
 */
interface TileIcon {
  name: string;
  [iconProp: string]: unknown;
}

export interface TileProps extends Omit<ViewProps, 'children' | 'style'> {
  title?: string;
  description?: string;
  icon?: string | TileIcon;
  size?: TileSize;
  titleSize?: TypographySize;
  descriptionSize?: TypographySize;
  /**
   * From 1 to 6, for the tag of the title; 3 if not given.
   */
  headingLevel?: number;
  rounded?: 'none' | 'sm' | 'md' | 'lg' | 'inherit';
  selected?: boolean;
  disabled?: boolean;
  /** Shows the placeholder in place of the content. */
  skeleton?: boolean;
  /** Told of a press with the state that it asks for; without it the tile is not pressable. */
  onSelect?: (event: { id?: string; selected: boolean }) => void;
  /** In place of icon, title and description. */
  children?: ReactNode;
  /**
   * Replaces the label made from title and description. A tile with children alone has no other
   * source for one.
   */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

export function useTile(props: TileProps) {
  const {
    id,
    title,
    description,
    icon,
    size = 'md',
    titleSize,
    descriptionSize,
    headingLevel = 3,
    rounded,
    selected = false,
    disabled = false,
    skeleton = false,
    onSelect,
    children,
    accessibilityLabel,
    className,
    style,
    ...rest
  } = props;
  // A disabled tile still counts as interactive: it stays a button, announced as disabled, and the
  // `disabled` prop stops the press.
  const isInteractive = onSelect !== undefined && !skeleton;
  const iconProps = typeof icon === 'string' ? { name: icon } : icon;
  const _classes = tileStyles({ rounded, size, selected, disabled, pressable: isInteractive, skeleton });
  // The visible texts are hidden from assistive technology: the tile is read as one thing.
  const label = accessibilityLabel ?? ([title, description].filter(Boolean).join(', ') || undefined);
  // The caller's icon props come last and win over the default size and colour. `hasIcon` shapes
  // the placeholder: a title without an icon gives false, while a tile with none of the three
  // gives true. A tile that isn't interactive is one accessible group if it has a label; without
  // one it is no element of its own, so its children can be reached.
  return {
    id,
    iconProps: iconProps && {
      size: tileIconSizeDefaults[size],
      color: selected ? 'fg-primary' : 'fg-default',
      ...iconProps,
    },
    hasIcon: iconProps !== undefined || (!title && !description),
    title,
    description,
    skeleton,
    disabled,
    headingLevel,
    resolvedTitleSize: titleSize ?? tileTitleSizeDefaults[size],
    resolvedDescriptionSize: descriptionSize ?? tileDescriptionSizeDefaults[size],
    children,
    isInteractive,
    baseClassName: _classes.base({ className }),
    resolvedStyle: style,
    accessibilityProps: isInteractive
      ? ({
          role: 'button',
          'aria-label': label,
          'aria-selected': selected,
          'aria-disabled': disabled,
        } as const)
      : {
          accessible: label !== undefined,
          'aria-label': label,
          role: label === undefined ? undefined : ('group' as const),
        },
    // Reports the opposite of the present state and changes nothing itself; the owner has to pass
    // the new `selected` back.
    handleSelect: () => onSelect?.({ id, selected: !selected }),
    _classes,
    rest,
  };
}

/**
 * Derived from the hook, so the parts that pick from it follow any change to what it returns.
 */
export type ResolvedTile = ReturnType<typeof useTile>;
