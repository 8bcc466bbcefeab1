/** On the phone every activity is a touch, and the boundary sees those. */
export const watchOtherActivity =
  (_onActivity: () => void): (() => void) =>
  () =>
    undefined;
