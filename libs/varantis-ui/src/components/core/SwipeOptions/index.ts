export { SwipeOptions } from './SwipeOptions';
export type { SwipeOption, SwipeOptionPress, SwipeOptionRecord } from './SwipeOptions';
