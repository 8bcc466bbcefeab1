export { useDrag } from './useDrag';
