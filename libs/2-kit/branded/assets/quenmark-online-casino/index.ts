/*
 * Builds a casino brand's folder from its logo, one background and a splash logo, and adds
 * pictures for the waits.
 */
import type { BrandFolder } from '../../src/assets/types';
import { casinoAssets } from '../casinoAssets';
import { LogoSVG } from './LogoSVG';

/**
 * Held in a constant because the dark error screen shows it too.
 */
const OnboardingBg = require('./OnboardingBg.webp');

export const folder: BrandFolder = {
  assets: casinoAssets({ LogoSVG, OnboardingBg, SplashLogo: require('./SplashLogo.webp') }),
  loader: {
    GameLoading: require('./GameLoading.webp'),
    GameErrorBackgroundLight: require('./GameErrorBackgroundLight.webp'),
    GameErrorBackgroundDark: OnboardingBg,
  },
};
