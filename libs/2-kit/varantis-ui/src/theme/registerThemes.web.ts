/** In a browser the styling engine learns the themes when it first draws, and the start may set one before that. */
export const registerThemes = (): void => void require('uniwind/components/rnw');
