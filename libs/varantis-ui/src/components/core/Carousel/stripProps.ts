/** The settings that every way of drawing the strip shares. */
export const stripProps = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  bounces: true,
  nestedScrollEnabled: true,
  keyboardShouldPersistTaps: 'handled',
  directionalLockEnabled: true,
} as const;

export const SCROLL_INTERVAL = 16;

export const stripAccessibility = (itemsDescription?: string) =>
  ({
    accessibilityRole: 'adjustable',
    accessibilityLabel: itemsDescription ? `${itemsDescription} slides` : 'Carousel slides',
  }) as const;
