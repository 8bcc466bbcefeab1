export { type Drawing, getDrawing } from './getDrawing';
