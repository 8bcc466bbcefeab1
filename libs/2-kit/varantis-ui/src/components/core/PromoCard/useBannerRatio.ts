import { useEffect, useState } from 'react';
import { Image as NativeImage } from 'react-native';
import { resolveImage } from '../Image/resolveImage';
import { useVUIConfig } from '../../../setup/vuiConfig';

/** Width by height of a named banner, as far as it is known or the platform can tell. */
export const useBannerRatio = (name?: string): number | undefined => {
  const config = useVUIConfig();
  const image = name ? resolveImage(name, config?.imagesDir ?? '') : undefined;
  const source = typeof image?.src === 'string' ? image.src : undefined;
  const known =
    image?.intrinsicWidth && image.intrinsicHeight ? image.intrinsicWidth / image.intrinsicHeight : undefined;
  const [measured, setMeasured] = useState<{ source: string; ratio: number } | undefined>(undefined);

  useEffect(() => {
    if (known || !source || !/^https?:/.test(source)) return;
    // The answer is kept with its source: a late one must not shape the next banner.
    NativeImage.getSize(
      source,
      (width, height) => {
        if (width && height) setMeasured({ source, ratio: width / height });
      },
      () => {},
    );
  }, [known, source]);

  return known ?? (measured?.source === source ? measured?.ratio : undefined);
};
