/*
 * Merges the bar's settings with one entry into the props of an item. A plain string serves as the
 * label, and a record may override the shared look. The press handler is wrapped so that the bar
 * hears of each press first and decides when the entry's own handler runs.
 */
import type { NavEntry, NavItemMaps, NavItemProps, NavLook } from './types';

export interface NavItemSettings extends NavLook, NavItemMaps {
  id: string;
  textLimitType?: 'character' | 'line';
  textLimit?: number;
  readableToken?: string;
  readableColor?: string;
  hasForceReadability?: boolean;
  /** Told of each press, with the item's own handler. */
  activate: (id: string, ownHandler?: () => void) => void;
}

const CLAMPS: Record<number, string> = { 1: 'line-clamp-1', 2: 'line-clamp-2', 3: 'line-clamp-3' };

/**
 * An id of 0 counts as given and becomes "0". Without an id the position decides: the third entry
 * of the bar "main" is "main-item-2", so its id changes when entries move.
 */
export const navItemId = (barId: string, entry: NavEntry, index: number) =>
  typeof entry !== 'string' && entry.id !== undefined && entry.id !== null
    ? String(entry.id)
    : `${barId}-item-${index}`;

function limitLabel(label: string | undefined, settings: NavItemSettings): { label: string; clamp: string } {
  const { textLimitType, textLimit } = settings;
  if (!label) return { label: '', clamp: '' };
  if (typeof textLimit !== 'number') return { label, clamp: '' };
  if (textLimitType === 'character') return { label: label.slice(0, textLimit), clamp: '' };
  // Only limits of 1 to 3 lines have a class; a limit of 5 lines is clamped to one.
  return { label, clamp: textLimitType === 'line' ? (CLAMPS[textLimit] ?? 'line-clamp-1') : '' };
}

/** The props of one item of the bar. */
export function buildNavMenuItem(settings: NavItemSettings, entry: NavEntry, index: number): NavItemProps {
  // The text limits are taken out here so that the spread below does not hand them to the item.
  const { id: barId, textLimitType: _type, textLimit: _limit, activate, pressMode, ...look } = settings;
  const id = navItemId(barId, entry, index);
  const record = typeof entry === 'string' ? undefined : entry;
  const { label, clamp } = limitLabel(typeof entry === 'string' ? entry : entry.label, settings);
  return {
    ...look,
    role: 'menuitem',
    ...record,
    id,
    label,
    leadingIcon: record?.iconName || record?.leadingIcon,
    className: `${clamp} ${record?.className ?? ''}`.trim(),
    onClick: () => activate(id, record?.onClick),
    pressMode,
  };
}
