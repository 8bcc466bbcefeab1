import type { BrandFolder } from '../../src/assets/types';
import { folder as mississippi } from '../varantis-mississippi';

/** One brand, one look: only the goblets are this edition's own. */
export const folder: BrandFolder = {
  ...mississippi,
  assets: {
    ...mississippi.assets,
    SplashGoblet: require('./SplashGoblet.webp'),
    SplashGobletDark: require('./SplashGobletDark.webp'),
  },
};
