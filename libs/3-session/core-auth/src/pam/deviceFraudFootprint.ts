/**
 * The footprint is two fixed fields, so this variant never answers null, though its type allows
 * it.
 */
export const readDeviceFraudFootprint = (): object | null => ({
  isMobileAppInstalled: true,
  eventSource: 'mobileApp',
});
