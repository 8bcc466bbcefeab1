// On a phone the style sheet brings the themes along.
export const registerThemes = (): void => {};
