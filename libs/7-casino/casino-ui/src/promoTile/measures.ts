import { VOG_GOLD_BORDER } from '../brand/colors';

/** In points. A tile has one size everywhere. */
export const CARD_WIDTH = 300;
export const CARD_HEIGHT = 150;
export const CORNER_RADIUS = 14;
export const HEADER_EXPIRY_GAP = 4;
export const PROGRESS_BAR_HEIGHT = 12;
export const PROGRESS_BAR_TRACK_COLOR = '#000000';
export const CTA_HEIGHT = 22;
export const CHIP_BACKGROUND = '#3F448A';
export const CHIP_BORDER_COLOR = VOG_GOLD_BORDER;
export const CHIP_WIDTH = 75;
export const CHIP_HEIGHT = 42;
export const CHIP_BORDER_RADIUS = 7;
export const GAME_TILE_WIDTH = 79;
export const GAME_TILE_HEIGHT = 53;
export const GAME_TILE_BORDER_RADIUS = 12;
export const GAME_TILE_BORDER_COLOR = '#FF7E5E';
export const PLAY_BUTTON_WIDTH = 55;

/** Between a face's edge and what stands on it. */
export const CARD_PADDING = 12;
/** What the control that turns the tile takes of the back's first line. */
export const TURN_BUTTON_SPACE = CTA_HEIGHT + 6;

/** A tile is dark in every theme, and so are its badges: the light themes' own colours can't be read on it. */
export const POSITIVE_ON_DARK = '#5FD13C';
export const NEGATIVE_ON_DARK = '#FF7B7B';

/** The kit's display face. */
export const PROTEST_STRIKE_FONT_FAMILY = 'ProtestStrikeRegular';

export const clampPercent = (percent: number): number => Math.min(100, Math.max(0, percent || 0));
