import { useFonts } from 'expo-font';
import { vuiFontAssets } from './vuiFontAssets';

/** False until the app's fonts are there: a phone would keep the first text in the wrong one. */
export function useAppFonts(): boolean {
  const [hasFonts, fontError] = useFonts(vuiFontAssets);
  return hasFonts || fontError !== null;
}
