export { PageScrolledList } from './PageScrolledList';
export { RecycledCell, useVisualOrder } from './recycling';
