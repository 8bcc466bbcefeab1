import type { ReactElement, ReactNode, Ref } from 'react';
import type { Role, StyleProp, ViewStyle } from 'react-native';
import type { Observable } from '@varantis/state';
import type { ForceReadability } from '../Button/useForceReadability';

export type NavVariant = 'tab' | 'pill' | 'stacked';
export type NavType = 'default' | 'minimal' | 'ghost';
export type NavSize = 'xs' | 'sm' | 'md' | 'lg';
type NavItemId = string | number;
export type NavIcon = string | { name: string; color?: string } | ReactElement;

export interface NavItemRecord {
  id?: NavItemId;
  label?: string;
  leadingIcon?: NavIcon;
  /** Takes the place of `leadingIcon`. */
  iconName?: string;
  disabled?: boolean;
  onClick?: () => void;
  className?: string;
  /** The count on a stacked item. */
  $badge?: Observable<string | number | undefined>;
  testID?: string;
  [field: string]: unknown;
}

export type NavEntry = string | NavItemRecord;

export type ItemBorderColor = string | { selected?: string; unselected?: string };

/** Settings that the bar hands to every item unchanged. */
export interface NavLook {
  variant?: NavVariant;
  type?: NavType;
  size?: NavSize;
  animation?: string;
  /** The mode that pictures on the bar are drawn for. */
  mode?: 'light' | 'dark';
  boldText?: boolean;
  labelWeight?: 'regular' | 'bold';
  boldSelected?: boolean;
  equalWidth?: boolean;
  skeleton?: boolean;
  itemBorderColor?: ItemBorderColor;
  forceRounded?: boolean;
  pressMode?: 'gesture';
}

export interface NavItemMaps {
  itemsObjByIdMap: Record<string, NavEntry>;
  /** Item id to its position. */
  itemsObjByIndexMap: Record<string, number>;
}

export interface NavItemProps extends NavLook, Partial<NavItemMaps> {
  id: string;
  label: string;
  leadingIcon?: NavIcon;
  readableToken?: string;
  readableColor?: string;
  hasForceReadability?: boolean;
  className?: string;
  role?: Role;
  disabled?: boolean;
  selected?: boolean;
  onClick?: () => void;
  $badge?: Observable<string | number | undefined>;
  /** A plain value or a record with colours of its own, as quick links carry it. */
  badge?: string | number | { text?: string | number; bgColor?: string; fgColor?: string };
  showDropShadow?: boolean;
  textColor?: string;
  dataQa?: string;
  testID?: string;
  accessibilityLabel?: string;
}

export interface NavHandle {
  setActive: (id: NavItemId) => void;
  getActive: () => string | undefined;
  scrollToItem: (id: NavItemId) => void;
  getItems: () => string[];
}

export interface NavProps extends NavLook {
  items: readonly NavEntry[];
  ref?: Ref<NavHandle>;
  /** Called with the id of the item that the player chooses. */
  onActiveItem?: (id: string) => void;
  /** Makes an item active from outside. */
  activateItem?: NavItemId;
  /** The item active at first; -1 for none. Without it the first tab or pill is. */
  initialActive?: NavItemId;
  /** Keeps the active item in view. */
  followSelected?: boolean;
  /** Reports a press on the active item too. */
  allowReselect?: boolean;
  /** A plain bar that does not scroll. */
  simple?: boolean;
  fullWidth?: boolean;
  forceMaxWidth?: boolean;
  textLimitType?: 'character' | 'line';
  textLimit?: number;
  showBottomBorder?: boolean;
  bgColor?: string;
  forceReadability?: ForceReadability;
  leftPadding?: number;
  rightPadding?: number;
  topPadding?: number;
  bottomPadding?: number;
  itemSpacing?: number;
  /** "hover": while a pointer rests on the bar, so never on a phone. */
  showControls?: 'hover' | 'always' | 'none' | boolean;
  controlSize?: NavSize;
  controlButtonsHideAtEdge?: boolean;
  /** The controls lie over the items instead of beside them. */
  overlay?: boolean;
  showFade?: boolean;
  showPagination?: boolean;
  draggable?: boolean;
  /** For the browser's own pages; the app has nothing to skip to. */
  skipLink?: { label: string; anchorTag: string };
  id?: string;
  'data-testid'?: string;
  testID?: string;
  className?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
}
