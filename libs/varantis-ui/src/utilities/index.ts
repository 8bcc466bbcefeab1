export { ForceDarkTheme, useDarkTokens } from './darkTokens';
export type { DarkTokens } from './darkTokens';
export { imageNativeStyles } from './imageNativeStyles';
export { randomIdString } from './randomIdString';
export { styled } from './styled';
