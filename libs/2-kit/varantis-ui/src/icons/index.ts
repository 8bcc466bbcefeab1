export { getDrawing } from './getDrawing';
