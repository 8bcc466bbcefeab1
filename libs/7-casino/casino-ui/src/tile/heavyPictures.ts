/*
 * Reports a loaded picture to monitoring when it is animated or has more than a million pixels. A
 * set kept for the module's lifetime remembers the reported paths, so remounted tiles don't repeat
 * a report.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';

const HEAVY_IMAGE_PIXEL_THRESHOLD = 1_000_000;

interface LoadedPicture {
  url: string;
  width: number;
  height: number;
  mediaType: string | null;
  cacheType: string;
  isAnimated: boolean;
}

const isHeavyTileImage = (width: number, height: number, isAnimated: boolean): boolean =>
  isAnimated || width * height > HEAVY_IMAGE_PIXEL_THRESHOLD;

/**
 * Grows by one path for each reported picture until it is reset.
 */
const reported = new Set<string>();

/** The same picture in another size is the same picture. */
function pathOf(url: string): string {
  const address = url.split('?', 1)[0]!;
  // The host is dropped too. An address that can't be parsed serves as its own key, since `new
  // URL` would throw.
  return URL.canParse(address) ? new URL(address).pathname : address;
}

/** Tells operations of each very large or moving picture once. */
export function reportHeavyTileImage({ url, width, height, mediaType, cacheType, isAnimated }: LoadedPicture): void {
  if (!isHeavyTileImage(width, height, isAnimated)) return;
  const path = pathOf(url);
  if (reported.has(path)) return;
  reported.add(path);
  monitoring.captureUserEvent({
    domain: DOMAIN.CASINO,
    metric: 'image.heavy_load',
    value: width * height,
    context: JSON.stringify({ path, width, height, mediaType, cacheType, animated: isAnimated }),
  });
}

export const resetHeavyTileImageReports = (): void => reported.clear();
