export { VUIImage } from './VUIImage';
