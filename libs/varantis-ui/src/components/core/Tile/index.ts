export { Tile } from './Tile';
export {
  tileDescriptionSizeDefaults,
  tileIconSizeDefaults,
  tileReferenceWidths,
  tileSizePresets,
  tileStyles,
  tileTitleSizeDefaults,
} from './tileStyles';
export { useTile } from './useTile';
export type { TileProps } from './useTile';
