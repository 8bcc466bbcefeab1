/*
 * Hands three pictures to casinoAssets, which spreads the background over several places; only the
 * loading picture is added.
 */
import type { BrandFolder } from '../../src/assets/types';
import { casinoAssets } from '../casinoAssets';
import { LogoSVG } from './LogoSVG';

export const folder: BrandFolder = {
  assets: casinoAssets({
    LogoSVG,
    OnboardingBg: require('./OnboardingBg.webp'),
    SplashLogo: require('./SplashLogo.webp'),
  }),
  loader: { GameLoading: require('./GameLoading.webp') },
};
