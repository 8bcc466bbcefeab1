import { useEffect } from 'react';
import { vuiFontAssets } from './vuiFontAssets';
import { wholeFonts } from './wholeFonts';

const STYLE_ID = 'app-fonts';

/** The faces of the header, the tab bar, the markets and the top of the rewards. */
const FIRST_PAGE_FONTS = [
  'RobotoCondensedRegular',
  'RobotoCondensedMedium',
  'RobotoCondensedSemiBold',
  'RobotoCondensedBold',
  'OswaldRegular',
  'OswaldSemiBold',
];

/** What `scripts/fonts.mjs` leaves out of a browser's fonts: a name in Greek has the whole font fetched. */
const FURTHER_LETTERS = 'U+180-1FFF';

// In a browser's bundle an asset is its address.
const fontFace = ([name, address]: [string, unknown], more = '') =>
  `@font-face{font-family:"${name}";src:url("${String(address)}");font-display:swap${more}}`;

/**
 * A browser fetches a font when a text first asks for it and swaps it in by itself. Telling it where
 * they are is enough; the font package would also fetch and watch each of them before the first screen.
 */
function nameFonts(): void {
  if (document.getElementById(STYLE_ID)) return;
  const style = document.createElement('style');
  style.id = STYLE_ID;
  // Of two with one name a browser asks the later one first, for its own letters.
  style.textContent = [
    ...Object.entries(vuiFontAssets).map((font) => fontFace(font)),
    ...Object.entries(wholeFonts).map((font) => fontFace(font, `;unicode-range:${FURTHER_LETTERS}`)),
  ].join('\n');
  document.head.append(style);
}

export function useAppFonts(): boolean {
  nameFonts();
  useEffect(() => {
    // The splash has no text. Left to the first page, these would come late and have it laid out twice.
    for (const name of FIRST_PAGE_FONTS) document.fonts.load(`1em "${name}"`).catch(() => {});
  }, []);
  return true;
}
