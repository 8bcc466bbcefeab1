/** The game keeps its own dark red and gold, whatever the app's theme. */
export const VRDB_GRADIENT = {
  colors: ['#431019', '#8F2437', '#8F2437', '#431019'],
  locations: [0, 0.3172, 0.6346, 1],
  start: { x: 0.15, y: 0 },
  end: { x: 0.85, y: 1 },
} as const;
export const VRDB_GOLD_TEXT_GRADIENT = ['#F1DD80', '#A57D24'] as const;

/** Whatever fills up: the track, its buttons, the tile's bar. */
export const GOLD_FILL = {
  colors: ['#FBD481', '#FFEB85', '#E1A229', '#FEE17A'],
  locations: [0.0748, 0.1416, 0.4886, 0.9611],
} as const;
