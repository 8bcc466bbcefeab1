/** What the page's fraud-detection script offers, where the page loads one. */
interface FraudDetection {
  isInitialized(): boolean;
  getDeviceProperties(): object;
}

export function readDeviceFraudFootprint(): object | null {
  const { fraudDetection } = globalThis as { fraudDetection?: FraudDetection };
  try {
    // A page without the script ends here too, since the optional call then yields undefined.
    if (!fraudDetection?.isInitialized()) return null;
    // The two fixed fields follow the spread, so they win over script properties of the same name.
    return {
      ...fraudDetection.getDeviceProperties(),
      isMobileAppInstalled: false,
      eventSource: 'web',
    };
  } catch (error) {
    console.warn('CoreAuth: Failed to get device properties:', error);
    return null;
  }
}
