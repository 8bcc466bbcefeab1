import { Platform } from 'react-native';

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
    // A browser takes "adjustable" for a slider, which hides the slides. There the arrows lead from control to control,
    // or scroll the focused strip if it has none.
    ...(Platform.OS === 'web'
      ? ({ role: 'toolbar', tabIndex: 0 } as const)
      : ({ accessibilityRole: 'adjustable' } as const)),
    accessibilityLabel: itemsDescription ? `${itemsDescription} slides` : 'Carousel slides',
  }) as const;
