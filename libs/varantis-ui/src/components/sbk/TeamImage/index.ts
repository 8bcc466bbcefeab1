export { useVUIImage, VUIImage, type VUIImageProps } from './VUIImage';
