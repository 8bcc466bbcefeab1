import { useEffect } from 'react';
import { vuiFontAssets } from './vuiFontAssets';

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

/**
 * A browser fetches a font when a text first asks for it and swaps it in by itself. Telling it where
 * they are is enough; the font package would also fetch and watch each of them before the first screen.
 */
function nameFonts(): void {
  if (document.getElementById(STYLE_ID)) return;
  const style = document.createElement('style');
  style.id = STYLE_ID;
  // In a browser's bundle an asset is its address.
  style.textContent = Object.entries(vuiFontAssets)
    .map(([name, address]) => `@font-face{font-family:"${name}";src:url("${String(address)}");font-display:swap}`)
    .join('\n');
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
