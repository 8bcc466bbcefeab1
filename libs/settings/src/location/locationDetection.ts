type Detect = () => Promise<string | null>;

let detect: Detect = async () => null;

/**
 * The screens of the first start own the detection of a jurisdiction from the device's position;
 * start-up hands it over.
 */
export function registerLocationDetection(detection: Detect): void {
  detect = detection;
}

/** A code of the edition, or null when there is none to be found, whatever the reason. */
export async function detectLocation(): Promise<string | null> {
  try {
    return await detect();
  } catch {
    return null;
  }
}
