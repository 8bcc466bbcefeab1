/*
 * Decides whether a ring is coloured by a class or by a raw value.
 */
import { isRawCSSColor } from './cssValues';
import { semanticRingColorClasses } from './semanticClasses';

interface RingColor {
  className?: string;
  rawColor?: string;
}

export const resolveRingColor = (color?: string | null): RingColor => {
  if (!color) return { className: 'ring-fg-focus' };
  const known = semanticRingColorClasses[color];
  if (known) return { className: known };
  return isRawCSSColor(color) ? { rawColor: color } : { className: `ring-${color}` };
};

/**
 * A raw colour has no class, so here it ends up as the focus ring; resolveRingColor keeps it.
 */
export const resolveRingColorClass = (color?: string | null): string =>
  resolveRingColor(color).className ?? 'ring-fg-focus';
