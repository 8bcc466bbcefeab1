export { GlobalHeader } from './GlobalHeader';
export { useGlobalHeaderBackground } from './globalHeaderBackground';
export type { HeaderAuth, HeaderBackground, LogoIcon } from './types';
