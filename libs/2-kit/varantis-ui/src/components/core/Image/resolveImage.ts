/*
 * Turns an icon name or an outside address into what is needed to load it: address, denser
 * versions, folder, and whether it can be recoloured. resolveImage completes a short name, lets
 * legacyResolve build the address by markers in the name, and adds the natural size if there is a
 * built-in drawing. The address is built even then, as the caller decides which of the two to
 * draw.
 */
import { getDrawing } from '../../../icons/getDrawing';
import { buildSrcSet, FMT_PNG, FMT_SVG, getBitmapSizeForFolder } from './bitmaps';

export interface ResolvedImage {
  src: string;
  srcSet?: string;
  folder?: string;
  /** The picture takes the colour it is given. */
  canColor: boolean;
  iconName?: string;
  isBitmapType: boolean;
  intrinsicWidth?: number;
  intrinsicHeight?: number;
}

// The first row wins, so a "brand_" name with "_ui_" in it is a brand icon.
const folders = [
  { marker: 'brand_', folder: 'brand-icons' },
  { marker: '_ui_', folder: 'ui-icons' },
  { marker: 'flag_', without: '_sports_flag_', folder: 'country-flags' },
  { marker: '_sports_', without: '_sports_flag_', folder: 'sports-icons' },
  { marker: '_sports_flag_', folder: 'sports-flag-icons' },
  { marker: '__helmet', folder: 'team-logos-alt' },
  { marker: 'logo_', without: '__helmet', folder: 'team-logos' },
];
/**
 * Files in these folders are PNGs in several tiers; the rest are single SVGs.
 */
const bitmapFolders = ['sports-icons', 'sports-flag-icons', 'team-logos-alt'];
/**
 * Looser than the folder markers: "ui_" without a leading underscore also accepts the short
 * "ui_warning".
 */
const iconMarkers = ['brand_', 'ui_', 'flag_', '_sports_', '_sports_flag_', '__helmet_', 'logo_'];

/**
 * "icon_sports_flag_canada" contains "flag_" and "_sports_" too; the "without" entries skip those
 * rows so that it reaches "sports-flag-icons".
 */
export const getVuiFolder = (name?: string | null): string | undefined =>
  name
    ? folders.find(({ marker, without }) => name.includes(marker) && !(without && name.includes(without)))?.folder
    : undefined;

export const isValidIcon = (name?: string | null): boolean =>
  !!name && iconMarkers.some((marker) => name.includes(marker));

/**
 * Flags, logos, "_color" names and brand marks made for one surface keep their own colours, as do
 * all bitmaps.
 */
const canTakeColor = (name: string, isBitmap: boolean) =>
  !isBitmap &&
  !['flag_', 'logo_', '_color'].some((mark) => name.includes(mark)) &&
  !(name.includes('brand_') && ['_onLight', '_onDark'].some((mark) => name.includes(mark)));

export const legacyResolve = (
  name: string | undefined,
  source: string | undefined,
  imagesDir: string,
  size: string | number = 'md',
): ResolvedImage => {
  if (source?.startsWith('http')) return { src: source, canColor: false, isBitmapType: false };
  const iconName = name ?? '';
  const folder = getVuiFolder(iconName);
  const isBitmapType = !!folder && bitmapFolders.includes(folder);
  const file = isBitmapType
    ? `${iconName}__${getBitmapSizeForFolder(size, folder)}.${FMT_PNG}`
    : `${iconName}.${FMT_SVG}`;
  // A name without a folder loses that part of the path: "nothing" becomes "nothing.svg" directly
  // under imagesDir.
  return {
    src: [imagesDir, folder, file].filter((part) => part !== undefined).join('/'),
    srcSet: isBitmapType && folder ? buildSrcSet(iconName, imagesDir, folder, size) : undefined,
    folder,
    canColor: canTakeColor(iconName, isBitmapType),
    iconName,
    isBitmapType,
  };
};

/** "ui_warning" is short for "icon_ui_warning": no folder knows the short form. */
export const fullIconName = (name: string): string => (/^(ui|sports)_/.test(name) ? `icon_${name}` : name);

export const resolveImage = (name: string, imagesDir: string, size?: string | number): ResolvedImage => {
  const resolved = legacyResolve(fullIconName(name), name.startsWith('http') ? name : undefined, imagesDir, size);
  // An outside address has no iconName, so no drawing is looked up and its natural size stays
  // unknown.
  const drawing = resolved.iconName ? getDrawing(resolved.iconName) : undefined;
  return drawing ? { ...resolved, intrinsicWidth: drawing.width, intrinsicHeight: drawing.height } : resolved;
};
