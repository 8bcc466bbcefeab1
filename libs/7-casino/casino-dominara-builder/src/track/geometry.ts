/** The track's measures, in points. */
export const TILE_SIZE = 120;
const PADDING = 16;
const GAP = 32;
export const TILE_TOP = 16;
const PITCH = TILE_SIZE + GAP;
export const CLAIM_BUTTON = { width: 96, height: 24 };
export const ROW_TOP = 185 - CLAIM_BUTTON.height;
export const BAR_HEIGHT = 14;
export const TRACK_HEIGHT = 201;

export const tileLeft = (index: number): number => PADDING + index * PITCH;
export const tileCentre = (index: number): number => tileLeft(index) + TILE_SIZE / 2;
export const contentWidth = (tiles: number): number => tileLeft(tiles) - GAP + PADDING;

/** Where the track has to be scrolled to, to show a tile in the middle. */
export const scrollTarget = (index: number, tiles: number, viewport: number): number =>
  Math.min(Math.max(0, contentWidth(tiles) - viewport), Math.max(0, tileCentre(index) - viewport / 2));

/** Half a millisecond for each point, but neither a jump nor a journey. */
export const scrollDuration = (distance: number): number =>
  Math.round(Math.min(1400, Math.max(550, Math.abs(distance) / 2)));
