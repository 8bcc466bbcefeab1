export { drawingSvg } from './drawingSvg';
export { type Drawing, getDrawing } from './getDrawing';
export { iconKey } from './iconKey';
