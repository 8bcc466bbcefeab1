export { Tile } from './Tile';
export { tileStyles } from './tileStyles';
