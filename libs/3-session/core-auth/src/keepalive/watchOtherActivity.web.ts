const EVENTS = ['pointerdown', 'keydown', 'wheel'] as const;

/** A player with a mouse and a keyboard never touches the screen, and is not idle for that. */
export function watchOtherActivity(onActivity: () => void): () => void {
  const report = () => onActivity();
  for (const event of EVENTS) {
    document.addEventListener(event, report, { capture: true, passive: true });
  }
  return () => {
    for (const event of EVENTS) document.removeEventListener(event, report, { capture: true });
  };
}
