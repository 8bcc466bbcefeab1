/**
 * Fixed answers for the browser build, where only the web holds.
 */
export const isWeb = (): boolean => true;
export const isIos = (): boolean => false;
export const isAndroid = (): boolean => false;
