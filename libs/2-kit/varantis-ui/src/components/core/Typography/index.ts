export { Body, Display, Heading, Typography } from './Typography';
export { type TypographySize } from './typographyMap';
export { type TypographyProps } from './useTypography';
export { useAppFonts } from './useAppFonts';
export { vuiFontAssets } from './vuiFontAssets';
