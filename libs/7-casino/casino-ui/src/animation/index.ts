/** Vector animations. Import it with the view that plays one, not with a page. */
export { CELEBRATION } from './celebration';
export { draw, type Shape, type Sprite } from './draw';
export type { AnimationDocument } from './types';
export { VectorAnimation } from './VectorAnimation';
