import { isRawCSSColor } from '../../../theme/cssValues';
import { resolveRawColor } from '../../../theme/resolveRawColor';
import { themeInMode } from '../../../theme/themeKeys';
import { useVUITheme } from '../../../theme/useVUITheme';
import { useVUIConfig } from '../../../setup/vuiConfig';
import { getDrawing } from '../../../icons/getDrawing';
import { getCustomIcon } from './customIcons';
import { getRenderedSize } from './renderedSize';
import { fullIconName, resolveImage } from './resolveImage';
import type { ImageProps } from './imageProps';

const TEXT_COLOR = /(?:^|\s)!?text-((?:fg|bg|status|highlight|neutrals|brand|rewards|border)-[\w-]+)/;

/** What the renderer needs to draw one named picture: where it comes from, its box and its colour. */
export const useImage = ({ name, src, size, color, mode, className }: ImageProps) => {
  const current = useVUITheme();
  const imagesDir = useVUIConfig()?.imagesDir ?? '';
  const theme = themeInMode(current.theme, mode);

  // An icon takes its colour from a class as text does, since callers style both alike.
  const token = (color ?? TEXT_COLOR.exec(className ?? '')?.[1] ?? 'fg-default').replace(/^text-/, '');
  const iconName = name && fullIconName(name);
  const image = resolveImage(src ?? iconName ?? '', imagesDir, size);

  return {
    _iconName: iconName,
    _image: image,
    _drawing: iconName && !src ? getDrawing(iconName) : undefined,
    // A drawing of its own fits itself into a square box.
    _size: getRenderedSize(size, iconName, iconName && getCustomIcon(iconName) ? {} : image),
    _colorClass: isRawCSSColor(token) ? undefined : `text-${token}`,
    _rawColor: resolveRawColor(token, 'fg-default', theme),
    // A mark in letters has no colour of its own, only a surface it is made for.
    _inkColor: /_onDark$/.test(name ?? '')
      ? '#FFFFFF'
      : /_onLight$/.test(name ?? '')
        ? '#14181B'
        : resolveRawColor(token, 'fg-default', theme),
  };
};
