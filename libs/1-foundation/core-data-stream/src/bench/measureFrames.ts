/**
 * Counts animation frames and the longest gap between two of them, reports both once at least 1000
 * ms have passed, and then starts again from zero. The rate is scaled to the time that really
 * passed: 61 frames in 1016 ms give 60.
 */
export interface FrameReport {
  framesPerSecond: number;
  /** The longest time between two frames. */
  worstGapMs: number;
}

/** Reports each full second; returns the way to stop. */
export function measureFrames(report: (frames: FrameReport) => void): () => void {
  let running = true;
  let since = performance.now();
  let last = since;
  let frames = 0;
  let worst = 0;
  const frame = () => {
    // A frame requested before the stop may still come; it neither reports nor requests another.
    if (!running) return;
    const now = performance.now();
    frames += 1;
    worst = Math.max(worst, now - last);
    last = now;
    if (now - since >= 1000) {
      report({ framesPerSecond: Math.round((frames * 1000) / (now - since)), worstGapMs: Math.round(worst) });
      since = now;
      frames = 0;
      worst = 0;
    }
    requestAnimationFrame(frame);
  };
  requestAnimationFrame(frame);
  return () => {
    running = false;
  };
}
