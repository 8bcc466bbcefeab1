export { SwipeOptions } from './SwipeOptions';
