export const CAROUSEL_GAP = 4;

interface CarouselGeometry {
  count: number;
  itemWidth: number;
  snapInterval: number;
  viewportWidth: number;
}

const inset = ({ viewportWidth, itemWidth }: CarouselGeometry) => (viewportWidth - itemWidth) / 2;

const lastOffset = ({ count, snapInterval, itemWidth, viewportWidth }: CarouselGeometry) =>
  Math.max(0, (count - 1) * snapInterval + itemWidth - viewportWidth);

/** Where the strip rests with an item in its middle, as far as its ends allow. */
export const offsetOf = (index: number, geometry: CarouselGeometry) =>
  Math.min(Math.max(0, index * geometry.snapInterval - inset(geometry)), lastOffset(geometry));

/** The item in the middle; at either end the outermost, since no step leads further. */
export function indexAt(offset: number, geometry: CarouselGeometry): number {
  if (offset < 1) return 0;
  if (offset > lastOffset(geometry) - 1) return geometry.count - 1;
  return Math.round((offset + inset(geometry)) / geometry.snapInterval);
}

/** Several items near an end share its offset. A step passes them, or the press would seem dead. */
export function stepFrom(index: number, direction: 1 | -1, geometry: CarouselGeometry): number {
  const last = geometry.count - 1;
  const from = offsetOf(Math.min(index, last), geometry);
  for (let next = index + direction; next > 0 && next < last; next += direction) {
    const offset = offsetOf(next, geometry);
    if (Math.abs(offset - from) > CAROUSEL_GAP) return indexAt(offset, geometry);
  }
  return direction > 0 ? last : 0;
}
