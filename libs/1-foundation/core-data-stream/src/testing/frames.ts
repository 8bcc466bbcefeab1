/** Animation frames that pass only when a test says so. */
export function holdFrames(): { next: () => void; count: () => number; restore: () => void } {
  const platform = globalThis.requestAnimationFrame;
  let waiting: FrameRequestCallback[] = [];
  globalThis.requestAnimationFrame = (callback) => waiting.push(callback);
  return {
    next: () => {
      // The list is swapped before the callbacks run, so a frame requested from inside one waits
      // for the following next() instead of running in this loop.
      const due = waiting;
      waiting = [];
      for (const callback of due) callback(Date.now());
    },
    count: () => waiting.length,
    restore: () => {
      globalThis.requestAnimationFrame = platform;
    },
  };
}
