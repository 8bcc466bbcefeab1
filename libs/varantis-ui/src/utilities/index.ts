export { ForceDarkTheme, useDarkTokens } from './darkTokens';
export { imageNativeStyles } from './imageNativeStyles';
export { randomIdString } from './randomIdString';
export { styled } from './styled';
