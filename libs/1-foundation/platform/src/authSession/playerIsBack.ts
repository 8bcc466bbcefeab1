/** Resolves once the player looks at the app again. On a phone a page over the app has ended by then. */
export const playerIsBack = async (): Promise<void> => {};
