export { RG_LOGO_MA_DARK_SVG, RG_LOGO_MA_LIGHT_SVG } from './artwork';
export { RgLogoMa } from './RgLogoMa';
