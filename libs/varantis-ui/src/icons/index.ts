export { type Drawing } from './getDrawing';
