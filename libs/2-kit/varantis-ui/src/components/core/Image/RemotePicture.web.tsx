import { cx } from '../../../styling/cx';
import type { RemotePictureProps } from './remotePictureTypes';

const VISIBLE = 'vui__image inline-block box-border !not-italic !text-[0px] !leading-[0px] align-middle';

/** An address from outside stands inside quotes in a style: it must not be able to end them. */
const quoted = (address: string) => `url("${encodeURI(decodeURISafely(address)).replaceAll('"', '%22')}")`;

function decodeURISafely(address: string) {
  try {
    return decodeURI(address);
  } catch {
    return address;
  }
}

export const RemotePicture = (props: RemotePictureProps) => {
  const { image, width, height, color, colorClass, alt = '', lazy, elementTiming, onLoad, onError } = props;
  const file = {
    src: image.src,
    srcSet: image.srcSet,
    alt,
    loading: lazy ? ('lazy' as const) : undefined,
    onLoad,
    onError,
  };
  const timing = elementTiming ? { elementtiming: elementTiming } : {};

  if (!image.canColor) {
    return <img {...file} {...timing} className={VISIBLE} style={{ width, height, objectFit: 'contain' }} />;
  }
  // A picture in an element can't be recoloured; as a mask it takes any colour. The hidden element
  // keeps the load and error events, which a mask doesn't have.
  const mask = `${quoted(image.src)} center / contain no-repeat`;
  return (
    <>
      <span
        className={cx(VISIBLE, colorClass)}
        style={{ width, height, backgroundColor: color ?? 'currentColor', mask, WebkitMask: mask }}
        {...timing}
      />
      <img
        {...file}
        alt=""
        aria-hidden
        className="vui__image-hidden invisible"
        style={{ position: 'absolute', width: 0, height: 0 }}
      />
    </>
  );
};
