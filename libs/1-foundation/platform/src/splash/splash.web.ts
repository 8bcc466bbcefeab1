/** A page has no native splash: the app's own is the first thing it shows. */
export const keepSplash = (): void => {};
export const hideSplash = (): void => {};
