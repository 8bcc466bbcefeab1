/** On the phone a screen on its way out still covers the one below. */
export function ignoreSecondTap(): void {}

export const isSecondTap = (): boolean => false;
