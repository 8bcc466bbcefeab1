/*
 * Picks the stacked or the default drawing by variant, memoised so that an item redraws only when
 * a prop changes by shallow comparison.
 */
import { memo } from 'react';
import { NavItemDefault } from './NavItemDefault';
import { NavItemStacked } from './NavItemStacked';
import type { NavItemProps } from './types';

export const NavItem = memo((props: NavItemProps) =>
  props.variant === 'stacked' ? <NavItemStacked {...props} /> : <NavItemDefault {...props} />,
);
NavItem.displayName = 'NavItem';
