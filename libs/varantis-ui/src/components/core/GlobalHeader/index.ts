export { GlobalHeader } from './GlobalHeader';
export { getGlobalHeaderBackground, useGlobalHeaderBackground } from './globalHeaderBackground';
export { GlobalHeaderMobile } from './GlobalHeaderMobile';
export { GlobalHeaderStyles } from './globalHeaderStyles';
export { themeBackgroundDefaultsMobile, themeBackgroundDefaultsWeb } from './themeBackgroundDefaults';
export { themeLogoDefaults } from './themeLogoDefaults';
export type { GlobalHeaderProps, HeaderAuth, HeaderBackground, LogoIcon } from './types';
