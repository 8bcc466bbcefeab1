/** For a view that is covered or turned away: neither the Tab key nor a screen reader goes there. */
export const OUT_OF_REACH = {
  'aria-hidden': true,
  importantForAccessibility: 'no-hide-descendants',
  inert: true,
} as const;
