/*
 * Draws an icon by handing its props unchanged to Image.
 */
import { Image } from '../Image/Image';
import type { ImageProps } from '../Image/imageProps';

export type IconProps = ImageProps;

export const Icon = (props: IconProps) => <Image {...props} />;
