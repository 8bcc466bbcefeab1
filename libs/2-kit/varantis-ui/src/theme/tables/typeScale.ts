/** Font size and line height in pixels of each level; the same in every theme. */
export const typeScale = {
  display: { '3xl': [52, 60], '2xl': [42, 50], xl: [34, 42], lg: [28, 36], md: [24, 32], sm: [20, 28], xs: [18, 24] },
  heading: { '2xl': [28, 36], xl: [24, 32], lg: [20, 28], md: [18, 24], sm: [16, 22], xs: [14, 20] },
  body: { xl: [20, 28], lg: [18, 26], md: [16, 24], sm: [14, 20], xs: [12, 16] },
} as const satisfies Record<string, Record<string, readonly [number, number]>>;
