export { DRAWN_AHEAD } from './drawnAhead';
export { PageScrolledList } from './PageScrolledList';
export { RecycledCell, useVisualOrder } from './recycling';
