const LOOK_EVERY_MS = 500;

export async function playerIsBack(): Promise<void> {
  // Asked for, since a window beside the app leaves it visible, and not every browser tells of each change.
  while (!document.hasFocus()) await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY_MS));
}
