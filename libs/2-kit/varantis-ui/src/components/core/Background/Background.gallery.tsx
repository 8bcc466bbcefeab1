/*
 * Registers the background in the gallery with every gradient direction, colour mode and colour
 * type. The base props are a two-colour horizontal gradient.
 */
import type { GalleryEntry } from '../../../gallery/types';
import { Background } from './Background';
import { gradientDirections } from './gradientTable';

/**
 * The `fallback` state clears both main colours, since a fallback is used only when its main
 * colour is missing.
 */
export const gallery: GalleryEntry = {
  name: 'Background',
  component: Background,
  variants: {
    gradient: gradientDirections,
    colorMode: { both: {}, primary: {}, secondary: {} },
    colorType: { normal: {}, light: {}, dark: {} },
  },
  props: {
    primaryColor: '#00338D',
    secondaryColor: '#E31837',
    colorMode: 'both',
    gradient: 'horizontal',
    width: 240,
    height: 80,
  },
  states: {
    fallback: {
      primaryColor: undefined,
      secondaryColor: undefined,
      fallbackPrimaryColor: 'bg-primary',
      fallbackSecondaryColor: 'bg-layer-three',
    },
    centerFade: { fades: [{ preset: 'centerFade', width: 160 }] },
    reflection: { patterns: [{ preset: 'reflectionLeading' }, { preset: 'reflectionTrailing' }] },
    sharp: { gradientSharpness: 100 },
  },
};
