export { RgLogoMa } from './RgLogoMa';
