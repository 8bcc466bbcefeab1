/*
 * Resolves an item's icon setting to an element and stacks a picture out of layers. A ready-made
 * element passes through as it is, while a name goes through a table of special icons that bring a
 * size and colour of their own. The layers are returned as data, with the order of the array as
 * the stacking order.
 */
import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { stackedIconSize } from './navSizes';
import type { NavIcon } from './types';

const liveSizes: Record<string, number> = { lg: 24, md: 18, sm: 16, xs: 12 };
/**
 * An absent or unknown size gives 18. These icons stay smaller than the rest: 'lg' gives 24 here,
 * but 48 from `stackedIconSize`.
 */
const liveAnimated = { size: (size?: string) => liveSizes[size ?? ''] ?? 18, color: 'highlight-accent' };
const boost = { size: stackedIconSize, color: 'highlight-five' };

const specialIcons: Record<string, { size: (size?: string) => number; color: string } | undefined> = {
  icon_ui_live: { size: stackedIconSize, color: 'status-live' },
  icon_ui_live_animated: liveAnimated,
  ui_live_animated: liveAnimated,
  icon_ui_boost: boost,
  ui_boost: boost,
};

/** The leading icon of a stacked item. */
export function buildIconElement(
  icon: NavIcon | undefined | null,
  size?: string,
  color = 'fg-default',
): ReactElement | null {
  if (!icon) return null;
  // An element is an object without a `name`, so the lookup below would turn it into null.
  if (isValidElement(icon)) return icon;
  const name = typeof icon === 'string' ? icon : (icon as { name?: string }).name;
  if (!name) return null;
  const special = specialIcons[name];
  // The record's own colour wins: 'ui_boost' with the colour 'fg-primary' is drawn in that colour,
  // and without one in 'highlight-five'.
  const own = typeof icon === 'string' ? undefined : (icon as { color?: string }).color;
  return (
    <Icon name={name} size={special?.size(size) ?? stackedIconSize(size)} color={own ?? special?.color ?? color} />
  );
}

export interface IconLayer {
  background?: { primaryColor: string };
  foreground?: { element: ReactNode };
  positioning: { position: 'absolute'; justify?: 'center' | 'bottomRight' };
}

/** The layers of a stacked item's picture, from the lowest to the highest. */
export function buildIconComposerElements(icon: ReactNode, extra: ReactNode, width: number): IconLayer[] {
  // The transparent layer is there even without an icon or extra, so the list is never empty.
  const layers: IconLayer[] = [
    { background: { primaryColor: 'rgba(0,0,0,0)' }, positioning: { position: 'absolute' } },
  ];
  if (icon) {
    const element = (
      <View style={{ width, height: width, alignItems: 'center', justifyContent: 'center' }}>{icon}</View>
    );
    layers.push({ foreground: { element }, positioning: { position: 'absolute', justify: 'center' } });
  }
  if (extra)
    layers.push({ foreground: { element: extra }, positioning: { position: 'absolute', justify: 'bottomRight' } });
  return layers;
}
