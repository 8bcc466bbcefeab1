import { getSettings } from '@varantis/core-buildtime-config';

export interface PictureLayout {
  /** In points. */
  width: number;
  /** Width divided by height. */
  aspectRatio: number;
}

/** Gives the address to ask for, or null when the address is not its business. */
type PictureStep = (url: string, layout: PictureLayout) => string | null;

const isOfPictureService = (url: string) => url.includes(getSettings().pictureServiceHost);
const pathOf = (url: string) => url.split('?', 1)[0]!.toLowerCase();
const withQuery = (url: string, query: string) => `${url}${url.includes('?') ? '&' : '?'}${query}`;

const createImagePipeline =
  (steps: readonly PictureStep[]) =>
  (url: string | undefined, layout: PictureLayout): string => {
    if (!url) return '';
    for (const step of steps) {
      const result = step(url, layout);
      if (result !== null) return result;
    }
    return url;
  };

const svgPassthrough: PictureStep = (url) => (url.endsWith('.svg') ? url : null);

/** Asks the picture service for the size in which the tile shows. */
const contentstackResize =
  ({ quality = 70, scale }: { quality?: number; scale?: number } = {}): PictureStep =>
  (url, layout) => {
    if (!isOfPictureService(url) || !URL.canParse(url)) return null;
    const isWebp = new URL(url).pathname.endsWith('.webp');
    const factor = scale ?? (isWebp ? 1 : 2);
    const width = Math.round(layout.width * factor);
    const height = Math.round((layout.width / layout.aspectRatio) * factor);
    return withQuery(url, `width=${width}&height=${height}${isWebp ? '' : `&quality=${quality}`}`);
  };

export const optimizeGameTileImage = createImagePipeline([svgPassthrough, contentstackResize()]);

/** What to try when the picture can't be loaded: of an animation, the one at half the size. */
export const gameTileImageFallback = (url: string, layout: PictureLayout): string =>
  pathOf(url).endsWith('.gif') ? (contentstackResize({ scale: 1 })(url, layout) ?? url) : url;

export const isContentstackAnimatable = (url: string): boolean =>
  isOfPictureService(url) && /\.(webp|gif)$/.test(pathOf(url));

export const CONTENTSTACK_WEBP_ACCEPT = 'image/webp,image/*';

/** An animation is a fraction of its size as WebP. */
export const toContentstackWebpDelivery = (url: string): string =>
  isContentstackAnimatable(url) && !/[?&]auto=/.test(url) ? withQuery(url, 'auto=webp') : url;
