/*
 * Maps the pictures of one sportsbook brand to the names that the screens ask for. Some keys
 * differ from their files: Splash is the upright picture, while the wide one sits outside
 * `assets`, where getSplashPicture looks for it. Names left out here, such as SplashGoblet, reach
 * the screens as null.
 */
import type { BrandFolder } from '../../src/assets/types';
import { LogoSVG } from './LogoSVG';

/**
 * The paths must stay literal, because the bundler resolves each require while it builds.
 */
export const folder: BrandFolder = {
  assets: {
    LogoSVG,
    Splash: require('./splash-port.webp'),
    BG_Light: require('./BG_Light.webp'),
    BG_Dark: require('./BG_Dark.webp'),
    Notification: require('./Notification.webp'),
    BackgroundMapLight: require('./BackgroundMapLight.webp'),
    BackgroundMapDark: require('./BackgroundMapDark.webp'),
    SplashLaurelDark: require('./SplashLaurelDark.webp'),
    SplashLaurelLight: require('./SplashLaurelLight.webp'),
    MapLight: require('./MapLight.webp'),
    MapDark: require('./MapDark.webp'),
    OnboardingHeader: require('./OnboardingHeader.webp'),
    RewardsGoblet: require('./RewardsGoblet.webp'),
    GameBackgroundGradient: require('./PortraitGameBackgroundGradient.webp'),
  },
  splashLandscape: require('./splash-land.webp'),
  outage: {
    brandLogo: require('./outage/brand-logo.webp'),
    badge: require('./outage/rg-badge.png'),
    background: require('./outage/outage-background.webp'),
  },
};
